import { frameBoxes } from '../framework/boxes';
import { MAIN_SCENE } from '../framework/gameManager';
import { modes } from '../framework/modes';
import { coin, crossMark, deathPuff, tickMark } from '../framework/parts';
import { hallScene } from '../shell/hall/hall';
import { allCards } from '../shell/hall/modeSheet';
import type { LevelEntry, LevelLists } from '../shell/levels';
import type { Solution, WayToWin } from '../shell/solution';
import { stage } from '../stage';

// The rows of all levels come in one request, and only once somebody needs them.
const levels = () => import('./levelBundle');

/** Bundles whose levels are played in the scenes of several modes. */
const grabBags = ['MoreGame', 'gameBundle'];

/** Comes with the first request, so that nothing but its pictures is missing after the tap. */
const hallBundle = {
  scene: async () => hallScene,
  prefabs: { cards: async () => allCards },
};

const levelMenus = () => import('../shell/pages/LevelMeun');

/** What levels and pages of every mode use. */
const shellBundle = {
  prefabs: {
    'Page/InGamePage': async () => (await import('../shell/pages/InGamePage')).inGamePage,
    'Page/WinPage': async () => (await import('../shell/pages/WinPage')).winPage,
    'Page/LosePage': async () => (await import('../shell/pages/LosePage')).losePage,
    'Page/TipsShowPage': async () => (await import('../shell/pages/TipsPage')).tipsPage,
    'Page/LevelMenu': async () => (await levelMenus()).levelMenu,
    'Page/LevelSkinMenu': async () => (await levelMenus()).levelSkinMenu,
    'Page/PausePage': async () => (await import('../shell/pages/PausePage')).pausePage,
    'Page/ModeMenu': async () => (await import('../shell/pages/ModeMenu')).modeMenu,
    'Page/AppleSnakePage': async () => (await import('../shell/pages/AppleSnakePage')).snakePage,
    'Obj/Xz_Zq': async () => tickMark,
    'Obj/Xz_Cw': async () => crossMark,
    'Obj/ef_Die': async () => deathPuff,
    'Obj/Coin': async () => coin,
  },
};

/** Tells the stage what every bundle holds; nothing is fetched yet. */
export function offerBundles(): void {
  for (const name of [...Object.values(modes).map((mode) => mode.bundle), ...grabBags])
    stage.bundles.offer({ [name]: async () => (await levels()).levelBundle(name) });
  stage.bundles.offer({
    kvModuleRes: async () => frameBoxes,
    GameFrameBundle: async () => shellBundle,
    [MAIN_SCENE]: async () => hallBundle,
  });
}

export const fetchLists = async (): Promise<LevelLists> => (await levels()).levelLists();

export const fetchTip = async (level: LevelEntry): Promise<WayToWin | undefined> =>
  (await levels()).fetchTip(level);

export const fetchSolution = async (level: LevelEntry): Promise<Solution | undefined> =>
  (await levels()).fetchSolution(level);
