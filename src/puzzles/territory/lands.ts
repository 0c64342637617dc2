import type { PictureName } from '../../stage';

type Place = readonly [x: number, y: number];

export interface Ground {
  /** Corners from x -325 to 325 and y -385 to 385. Higher screens stretch them. */
  outline: readonly Place[];
  /** Where thieves begin. */
  thieves: readonly Place[];
  /** What the owner gets back. */
  goods: PictureName;
  /** The colour of ground that thieves roam on, where it isn't earth. */
  trodden?: number;
  /** A cut that is shown to newcomers. */
  way?: readonly [from: Place, to: Place];
}

/** So many corners, clockwise from the top. */
const around = (corners: number, at: (angle: number, i: number) => Place): Place[] =>
  Array.from({ length: corners }, (_, i) => at((2 * Math.PI * i) / corners, i));

/** Mice have taken these fields from the farmer. */
export const fields: Record<string, Ground> = {
  // Anywhere but through the mouse.
  level_cut_1: {
    outline: [
      [-300, -370],
      [310, -340],
      [300, 370],
      [-310, 350],
    ],
    thieves: [[-50, -50]],
    goods: 'things/cabbage',
    way: [
      [-335, -230],
      [335, -230],
    ],
  },
  // A piece of cheese: its tip goes first.
  level_cut_2: {
    outline: [
      [-325, -385],
      [325, -200],
      [325, 180],
      [-100, 385],
    ],
    thieves: [
      [0, -100],
      [100, 0],
    ],
    goods: 'things/cheese',
    trodden: 0xffd666,
  },
  // A carrot: short strokes across.
  level_cut_3: {
    outline: [
      [-35, -385],
      [35, -385],
      [230, 190],
      [180, 320],
      [70, 385],
      [-70, 385],
      [-180, 320],
      [-230, 190],
    ],
    thieves: [
      [-50, 150],
      [-60, 50],
    ],
    goods: 'things/carrot',
    trodden: 0xffb066,
  },
  // Two fields and a gap between them: quick, before somebody slips through.
  level_cut_4: {
    outline: [
      [-310, -385],
      [310, -385],
      [310, -90],
      [85, 0],
      [310, 90],
      [310, 385],
      [-310, 385],
      [-310, 90],
      [-85, 0],
      [-310, -90],
    ],
    thieves: [
      [-200, 200],
      [-50, 200],
      [60, 200],
    ],
    goods: 'things/corn',
  },
  // A pumpkin full of mice.
  level_cut_5: {
    outline: [
      [-150, -385],
      [150, -385],
      [290, -260],
      [325, 0],
      [290, 240],
      [150, 340],
      [60, 310],
      [60, 385],
      [-60, 385],
      [-60, 310],
      [-150, 340],
      [-290, 240],
      [-325, 0],
      [-290, -260],
    ],
    thieves: [
      [-100, -100],
      [0, -100],
      [-100, 0],
      [0, 0],
    ],
    goods: 'things/pumpkin',
    trodden: 0xffa27a,
  },
};

/** Thieves are after what belongs to the king. */
export const treasures: Record<string, Ground> = {
  // A gem: cut all around, as jewellers do.
  level_cut_6: {
    outline: [
      [0, -385],
      [325, 130],
      [180, 385],
      [-180, 385],
      [-325, 130],
    ],
    thieves: [
      [-100, 100],
      [0, 100],
    ],
    goods: 'things/gem',
  },
  // His crown: all points go at once.
  level_cut_7: {
    outline: [
      [-270, -385],
      [270, -385],
      [325, 385],
      [155, 110],
      [0, 385],
      [-155, 110],
      [-325, 385],
    ],
    thieves: [
      [-150, -150],
      [-50, -150],
      [50, -150],
    ],
    goods: 'things/ring',
  },
  // A money bag with somebody in its neck.
  level_cut_8: {
    outline: [
      [-130, -385],
      [130, -385],
      [270, -320],
      [325, -120],
      [240, 90],
      [90, 210],
      [150, 385],
      [-150, 385],
      [-90, 210],
      [-240, 90],
      [-325, -120],
      [-270, -320],
    ],
    thieves: [
      [-60, 230],
      [-150, -150],
      [0, -150],
    ],
    goods: 'things/money-bag',
  },
  // A star: most of it is its middle, where they all meet.
  level_cut_9: {
    outline: around(10, (angle, i) => {
      const reach = i % 2 ? 0.6 : 1;
      return [340 * reach * Math.sin(angle), 385 * reach * Math.cos(angle)];
    }),
    thieves: [
      [-100, -100],
      [0, -100],
      [-100, 0],
      [0, 0],
    ],
    goods: 'things/trophy',
  },
  // The castle itself, and the whole gang.
  level_cut_10: {
    outline: [
      [-325, -385],
      [325, -385],
      [325, 385],
      [195, 385],
      [195, 240],
      [65, 240],
      [65, 385],
      [-65, 385],
      [-65, 240],
      [-195, 240],
      [-195, 385],
      [-325, 385],
    ],
    thieves: [
      [-200, -250],
      [100, -250],
      [-50, -100],
      [-200, 50],
      [100, 50],
    ],
    goods: 'things/gold-bar',
  },
};

/** Streets in which the police looks for thieves. */
export const streets: Record<string, Ground> = {
  // One stroke closes two streets.
  level_cut_11: {
    outline: [
      [-325, 385],
      [-325, -385],
      [325, -385],
      [325, 385],
      [115, 385],
      [115, -130],
      [-115, -130],
      [-115, 385],
    ],
    thieves: [
      [-220, 200],
      [220, 200],
    ],
    goods: 'things/house',
  },
  // A crossing, and somebody in every street.
  level_cut_12: {
    outline: [
      [-115, 385],
      [-115, 115],
      [-325, 115],
      [-325, -115],
      [-115, -115],
      [-115, -385],
      [115, -385],
      [115, -115],
      [325, -115],
      [325, 115],
      [115, 115],
      [115, 385],
    ],
    thieves: [
      [0, 280],
      [-220, 0],
      [220, 0],
    ],
    goods: 'things/tree-fir',
  },
  // A road with bends: whoever cuts across them catches up.
  level_cut_13: {
    outline: [
      [-325, 185],
      [125, 185],
      [125, 110],
      [-325, 110],
      [-325, -385],
      [325, -385],
      [325, -185],
      [-125, -185],
      [-125, -110],
      [325, -110],
      [325, 385],
      [-325, 385],
    ],
    thieves: [
      [-200, 285],
      [60, 285],
      [220, 150],
      [0, 0],
    ],
    goods: 'things/car',
  },
};

/** The back of a sheep with its head, from its chest to its hind legs. */
const wool: Place[] = [
  [215, -110],
  [205, -40],
  [250, -85],
  [325, -50],
  [325, 60],
  [285, 125],
  [225, 110],
  [260, 190],
  [200, 240],
  [190, 300],
  [130, 300],
  [80, 370],
  [0, 350],
  [-70, 385],
  [-130, 330],
  [-210, 340],
  [-235, 260],
  [-310, 230],
  [-290, 150],
  [-325, 80],
  [-280, 20],
  [-300, -60],
  [-250, -120],
];

/** Pastures for the farmer's sheep. */
export const pastures: Record<string, Ground> = {
  // A lucky clover: four leaves, and hardly anything between them.
  level_cut_14: {
    outline: around(48, (angle) => {
      const reach = 0.74 + 0.26 * Math.cos(4 * angle + Math.PI);
      return [430 * reach * Math.sin(angle), 500 * reach * Math.cos(angle)];
    }),
    thieves: [
      [-200, 230],
      [200, 230],
      [200, -230],
      [0, 0],
    ],
    goods: 'things/flower',
  },
  // Sheep on a sheep.
  level_cut_15: {
    outline: [
      [-240, -385],
      [-130, -385],
      [-120, -215],
      [30, -215],
      [40, -385],
      [150, -385],
      [160, -170],
      ...wool,
    ],
    thieves: [
      [-200, -300],
      [110, -300],
      [255, 30],
      [-150, 150],
      [0, 100],
    ],
    goods: 'things/sunflower',
  },
};
