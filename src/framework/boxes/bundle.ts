import type { BundleContent } from '../../stage';
import { confetti } from '../parts';

/** What the bundle "kvModuleRes" offers. */
export const frameBoxes: BundleContent = {
  prefabs: {
    'preload/frame/versionNotice': async () => (await import('./versionNotice')).versionNotice,
    'preload/control/gameSetting': async () => (await import('./gameSetting')).gameSetting,
    'public/prefab/ef_Confetti': async () => confetti,
  },
};
