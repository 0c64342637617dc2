import type { Point, Shape } from '../../stage';

export type Place = readonly [x: number, y: number];

export interface Board {
  who: 'orangutan' | 'pig';
  /** How high they are. */
  tall: number;
  /** How often the ground may be cut. */
  maxCutNum?: number;
  /** Corners of each island, and how round they are. */
  grounds: readonly { corners: readonly Place[]; round: number; marks?: readonly Shape[] }[];
  /** Where the animals stand: their middles. */
  animals: readonly Place[];
  /** Somebody else, whom a bush hides. */
  hidden?: Place;
  /** Shown to newcomers. */
  firstCut?: readonly [from: Place, to: Place];
}

export const pointAt = ([x, y]: Place): Point => ({ x, y });

const block = (left: number, bottom: number, right: number, top: number, round = 70) => ({
  corners: [
    [left, bottom],
    [right, bottom],
    [right, top],
    [left, top],
  ] as const,
  round,
});

const snout: Shape[] = [
  { circle: { x: 0, y: -20 }, radius: 92, fill: 0xc4f08a },
  { circle: { x: -36, y: -20 }, radius: 19, fill: 0xb9743c },
  { circle: { x: 36, y: -20 }, radius: 19, fill: 0xb9743c },
];

export const boards: Record<string, Board> = {
  // One gap after the other.
  level_cutAni_4: {
    who: 'orangutan',
    tall: 185,
    grounds: [block(-190, -400, 190, 390, 150)],
    animals: [
      [-40, 270],
      [50, 0],
      [-30, -260],
    ],
    firstCut: [
      [-270, 135],
      [270, 135],
    ],
  },
  // A single cut goes through all four arms, also the thin one, but only when it slants as they do.
  level_cutAni_5: {
    who: 'orangutan',
    tall: 150,
    maxCutNum: 1,
    grounds: [
      {
        corners: [
          [-310, -390],
          [310, -390],
          [310, 160],
          [150, 160],
          [150, -190],
          [132, -190],
          [132, 230],
          [310, 230],
          [310, 390],
          [98, 390],
          [98, -190],
          [80, -190],
          [80, 300],
          [-80, 300],
          [-80, 60],
          [-150, 60],
          [-150, 390],
          [-310, 390],
        ],
        round: 45,
      },
    ],
    animals: [
      [-230, 290],
      [0, 190],
      [230, 50],
      [-80, -260],
      [210, 330],
    ],
  },
  // Cuts may cross. The ground is a pig's head.
  level_cutAni_6: {
    who: 'pig',
    tall: 175,
    grounds: [
      {
        corners: [
          [-160, -385],
          [160, -385],
          [310, -240],
          [318, 60],
          [275, 190],
          [330, 400],
          [110, 290],
          [-110, 290],
          [-330, 400],
          [-275, 190],
          [-318, 60],
          [-310, -240],
        ],
        marks: snout,
        round: 90,
      },
    ],
    animals: [
      [-170, 150],
      [170, 150],
      [-140, -190],
      [140, -190],
    ],
  },
  // Three seem to need no more than two cuts side by side, but there is a fourth one.
  level_cutAni_7: {
    who: 'pig',
    tall: 190,
    grounds: [block(-320, -390, 320, 390, 130)],
    animals: [
      [10, 250],
      [-200, 20],
      [-10, -240],
    ],
    hidden: [165, -10],
  },
  // A river winds through the land: two cuts go through three bends each.
  level_cutAni_8: {
    who: 'orangutan',
    tall: 140,
    grounds: [
      {
        corners: [
          [-310, 200],
          [150, 200],
          [150, 110],
          [-310, 110],
          [-310, -390],
          [310, -390],
          [310, -200],
          [-150, -200],
          [-150, -100],
          [310, -100],
          [310, 390],
          [-310, 390],
        ],
        round: 60,
      },
    ],
    animals: [
      [-220, 290],
      [0, 290],
      [230, 150],
      [0, 5],
      [-230, -150],
      [0, -290],
      [220, -290],
    ],
  },
  // Whoever tilts his head sees the rows.
  level_cutAni_9: {
    who: 'orangutan',
    tall: 145,
    maxCutNum: 4,
    grounds: [block(-325, -390, 325, 390, 120)],
    animals: [-1, 0, 1].flatMap((row) =>
      [-1, 0, 1].map((column) => [185 * column - 40 * row, 235 * row + 33 * column] as const),
    ),
  },
  // Three cuts make seven pieces, but only around a middle one.
  level_cutAni_10: {
    who: 'orangutan',
    tall: 130,
    maxCutNum: 3,
    grounds: [block(-325, -400, 325, 400, 260)],
    animals: [
      [0, 0],
      [0, 190],
      [-255, 160],
      [255, 160],
      [-125, -155],
      [125, -155],
      [0, -325],
    ],
  },
  // The cuts cross on one island and lie side by side on the other.
  level_cutAni_1: {
    who: 'orangutan',
    tall: 112,
    grounds: [block(-320, -40, 320, 405, 180), block(-325, -400, 325, -90, 130)],
    animals: [
      [0, 342],
      [-205, 185],
      [205, 185],
      [0, 24],
      [-250, -235],
      [0, -255],
      [250, -235],
    ],
  },
  // Give me five: all fingers at once.
  level_cutAni_2: {
    who: 'orangutan',
    tall: 120,
    grounds: [
      {
        corners: [
          [-200, -400],
          [320, -400],
          [325, 330],
          [215, 330],
          [205, 50],
          [190, 50],
          [185, 390],
          [75, 390],
          [70, 20],
          [55, 20],
          [50, 370],
          [-60, 370],
          [-65, -10],
          [-80, -10],
          [-85, 300],
          [-195, 300],
          [-200, -140],
          [-220, -140],
          [-225, 80],
          [-335, 80],
          [-335, -220],
        ],
        round: 50,
      },
    ],
    animals: [
      [-280, 0],
      [-140, 215],
      [-5, 285],
      [130, 305],
      [270, 245],
      [-60, -230],
      [200, -190],
    ],
  },
  // All that was learned, at once.
  level_cutAni_3: {
    who: 'orangutan',
    tall: 120,
    maxCutNum: 3,
    grounds: [block(-320, -30, 320, 405, 160), block(-320, -400, 320, -80, 130)],
    animals: [
      [-235, 75],
      [-245, 240],
      [-60, 75],
      [-85, 265],
      [90, 300],
      [150, 110],
      [-245, -230],
      [0, -235],
      [215, -220],
    ],
  },
};
