import { later } from '../../kit/hazards';
import { JOT_gaizi_dog } from '../../kit/JOT_gaizi_dog';
import { type Node, type Prefab, sprite } from '../../stage';
import { herd } from './corral';
import { beast, companion, Disguise, fixed, Retort, strolling, wall } from './things';

const sheep = (x: number, y: number) => beast('sheep', { x, y });
const mouse = (x: number, y: number) => beast('mouse', { x, y, size: 115 });
const dog = (x: number, y: number) => beast('dog', { x, y, size: 125 }).add(JOT_gaizi_dog);
const pig = (x: number, y: number) => beast('pig', { x, y, size: 120 });
const wolf = (x: number, y: number) => beast('hungryWolf', { x, y });

/** A sheep that plays the wolf; its wool looks out all around. */
function inWolfsClothing(x: number, y: number): Node {
  const node = sheep(x, y);
  const costume = sprite('figures/wolf-red', { height: 0.9 * node.height });
  return node
    .append(costume)
    .add(Disguise, { costume })
    .add(Retort, { words: '别丢下我，我也是小羊！' });
}

const cactus = (x: number, y: number) => fixed('things/cactus-red', { x, y, size: 105 });

export const prefabs: Record<string, Prefab> = {
  /** Around a tree, on which the rope would hang. */
  Level_JOT_DLSSZ_1: () =>
    herd({
      on: 'pasture',
      who: 'farmer',
      wanted: [sheep(140, 640), sheep(220, 850), sheep(530, 850), sheep(610, 640)],
      around: [fixed('things/tree', { x: 375, y: 640, size: 190 })],
    }),

  /** Past two wolves. */
  Level_JOT_DLSSZ_2: () =>
    herd({
      on: 'pasture',
      who: 'farmer',
      wanted: [sheep(145, 560), sheep(145, 830), sheep(605, 560), sheep(605, 830)],
      others: [wolf(375, 530), wolf(375, 870)],
    }),

  /** The rope would hang on the trees. */
  Level_JOT_DLSSZ_3: () =>
    herd({
      on: 'pasture',
      who: 'farmer',
      wanted: [sheep(140, 590), sheep(610, 590), sheep(375, 870)],
      around: [
        fixed('things/tree', { x: 175, y: 810, size: 170 }),
        fixed('things/tree', { x: 575, y: 810, size: 170 }),
      ],
    }),

  /** The gate will be closed, so that only the gap is left. */
  Level_JOT_DLSSZ_4: () =>
    herd({
      on: 'pasture',
      who: 'farmer',
      at: { x: 190 },
      wanted: [sheep(160, 740), sheep(330, 860), sheep(570, 760)],
      around: [
        wall('hedge', [-50, 530], [50, 530]),
        wall('hedge', [290, 530], [420, 530]),
        fixed('things/bush', { x: 425, y: 530, size: 110 }),
        later(wall('wood', [455, 530], [655, 530])),
        wall('hedge', [690, 530], [800, 530]),
      ],
    }),

  /** One of the wolves is none. */
  Level_JOT_DLSSZ_5: () =>
    herd({
      on: 'pasture',
      who: 'farmer',
      wanted: [sheep(150, 570), sheep(375, 570), sheep(600, 570), inWolfsClothing(540, 860)],
      others: [wolf(210, 860)],
    }),

  /** In a maze. */
  Level_JOT_DLSSZ_6: () =>
    herd({
      on: 'street',
      who: 'cat',
      wanted: [mouse(400, 620), mouse(530, 620)],
      around: [
        wall(
          'stone',
          [60, 470],
          [60, 950],
          [690, 950],
          [690, 470],
          [230, 470],
          [230, 780],
          [520, 780],
        ),
      ],
    }),

  /** Among those who look alike. */
  Level_JOT_DLSSZ_7: () =>
    herd({
      on: 'snow',
      who: 'man',
      wanted: [dog(150, 570), dog(375, 720), dog(600, 870)],
      others: [
        beast('wolf', { x: 375, y: 510 }),
        beast('wolf', { x: 375, y: 930 }),
        beast('wolf', { x: 150, y: 800 }),
      ],
      around: [companion('figures/girl', { x: 700, y: 930 })],
    }),

  /** In two kennels. */
  Level_JOT_DLSSZ_8: () =>
    herd({
      on: 'pasture',
      who: 'man',
      wanted: [dog(150, 680), dog(600, 580)],
      around: [
        wall('wood', [15, 800], [15, 560], [285, 560], [285, 800]),
        wall('wood', [465, 700], [465, 460], [735, 460], [735, 700]),
        companion('figures/girl', { x: 70, y: 475 }),
      ],
    }),

  /** They meet to share their loot. */
  Level_JOT_DLSSZ_9: () =>
    herd({
      on: 'street',
      who: 'policeman',
      wanted: [
        strolling(beast('thief', { x: 110, y: 880 }), 260, [280, 640, 5], [110, 880, 2]),
        strolling(beast('thief', { x: 640, y: 880 }), 260, [470, 640, 5], [640, 880, 2]),
      ],
      others: [
        beast('worker', { x: 375, y: 860 }),
        beast('rabbit', { x: 100, y: 560 }),
        beast('monkey', { x: 650, y: 560 }),
      ],
      around: [
        sprite('things/money-bag', { x: 375, y: 640, width: 80 }),
        companion('figures/old-man', { x: 696, y: 720 }),
      ],
    }),

  /** All over the place. */
  Level_JOT_DLSSZ_10: () =>
    herd({
      on: 'mine',
      who: 'farmer',
      wanted: [pig(140, 530), pig(375, 710), pig(610, 890), pig(140, 890), pig(610, 530)],
      others: [cactus(375, 530), cactus(140, 710), cactus(610, 710), cactus(375, 890)],
      around: [companion('figures/girl', { x: 700, y: 620 })],
    }),
};
