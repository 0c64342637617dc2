import type { Prefab } from '../../stage';
import { floor } from './floors';
import { corral, thing } from './stage';

export const prefabs: Record<string, Prefab> = {
  Level_JOT_DLSSZNew_1: () =>
    corral({
      who: { who: 'worker', x: 375, y: 190 },
      wanted: [
        thing('things/gold-bar', { x: 210, y: 640, size: 130 }),
        thing('things/gold-bar', { x: 560, y: 600, size: 130 }),
        thing('things/gold-bar', { x: 400, y: 830, size: 130 }),
      ],
      around: [floor('mine')],
    }),
};
