import { type Prefab, sprite } from '../../stage';
import { shoal } from './corral';
import { fish, mine, strolling } from './things';

const raft = () => sprite('things/raft', { x: 375, y: 185, width: 240 });

export const prefabs: Record<string, Prefab> = {
  /** Between two mines. */
  Level_JOT_DLSSZNew_3: () =>
    shoal({
      on: 'water',
      who: 'farmer',
      wanted: [fish({ x: 230, y: 740 }), fish({ x: 520, y: 740 }), fish({ x: 375, y: 880 })],
      around: [raft()],
      others: [mine({ x: 160, y: 520 }), mine({ x: 590, y: 520 })],
    }),

  /** They swim to and fro, each on its side. */
  Level_JOT_DLSSZNew_4: () =>
    shoal({
      on: 'water',
      who: 'farmer',
      wanted: [
        strolling(fish({ x: 170, y: 830 }), 90, [370, 830, 0.3], [170, 830, 0.3]),
        strolling(
          fish({ x: 580, y: 600 }, 'things/fish-striped'),
          90,
          [370, 600, 0.3],
          [580, 600, 0.3],
        ),
      ],
      around: [raft()],
      others: [mine({ x: 600, y: 840 }), mine({ x: 140, y: 590 })],
    }),
};
