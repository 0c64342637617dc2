import type { PictureName } from '../../stage';

/** How a good may lie: the cells that it fills, and where in them its head is. */
export interface Pose {
  /** `x` is a cell, `o` the one with the head, `c` one with a cone or a stick; blanks are none, slashes part rows. */
  cells: string;
  /** Instead of body and head, where one picture says it all. */
  picture?: PictureName;
  headDown?: boolean;
  asleep?: boolean;
}

export interface Good {
  color: number;
  /** Of its belly, or of its stripes. */
  light: number;
  head?: PictureName;
  stripes?: boolean;
  /** Of ice. */
  held?: 'cone' | 'stick';
  poses: readonly [Pose, Pose];
}

/** Cushions to hug, each with two shapes. */
export const goods = {
  // A long cat curls up.
  cat: {
    color: 0xffc93c,
    light: 0xffe9a3,
    head: 'figures/head-cat',
    poses: [{ cells: 'o/x/x' }, { cells: 'o', picture: 'things/cat-asleep' }],
  },
  // He can hold his belly in.
  pig: {
    color: 0xff9dbb,
    light: 0xffcfdd,
    head: 'figures/head-pig',
    poses: [{ cells: 'ox/xx' }, { cells: 'o/x' }],
  },
  robot: {
    color: 0xb9a8e6,
    light: 0x7fd3ff,
    head: 'things/robot',
    poses: [{ cells: 'o/x' }, { cells: 'o' }],
  },
  bear: {
    color: 0x9a6a52,
    light: 0xd9a985,
    head: 'figures/head-bear',
    poses: [{ cells: 'ox/xx' }, { cells: 'xo', asleep: true }],
  },
  // Stands on his head, and needs as much room as before.
  panda: {
    color: 0xe4dcf5,
    light: 0x75689c,
    head: 'things/panda',
    poses: [{ cells: 'ox/xx' }, { cells: 'xx/ox', headDown: true }],
  },
  rabbit: {
    color: 0xdcd6ee,
    light: 0xffffff,
    head: 'figures/head-rabbit',
    poses: [{ cells: 'o/x' }, { cells: 'ox' }],
  },
  // It melts round a corner.
  'ice cream': {
    color: 0xffdba0,
    light: 0xfff3d6,
    held: 'cone',
    poses: [{ cells: 'xo/ c' }, { cells: ' c/xo' }],
  },
  sheep: {
    color: 0xf4effc,
    light: 0xffffff,
    head: 'figures/head-sheep',
    poses: [{ cells: 'o/x' }, { cells: 'ox' }],
  },
  mouse: {
    color: 0xc9bfe2,
    light: 0xf0eafa,
    head: 'figures/head-mouse',
    poses: [{ cells: 'xo' }, { cells: 'o/x' }],
  },
  // Blows itself up.
  blowfish: {
    color: 0xf2b184,
    light: 0xffe0c4,
    poses: [{ cells: 'o/x' }, { cells: 'ox/xx', picture: 'things/blowfish' }],
  },
  // Nothing moves him.
  frog: {
    color: 0x4fcf95,
    light: 0xffdf7a,
    head: 'things/frog',
    poses: [{ cells: 'ox/xx' }, { cells: 'ox/xx' }],
  },
  // A long dog sits up and begs.
  dog: {
    color: 0xe0ab76,
    light: 0xf7dcb8,
    head: 'figures/head-dog',
    poses: [{ cells: 'xxxo' }, { cells: 'o/x/x/x' }],
  },
  // Wants a hug.
  monkey: {
    color: 0x85563f,
    light: 0xf0b59a,
    head: 'figures/head-monkey',
    poses: [{ cells: ' o /xxx' }, { cells: 'o/x' }],
  },
  tiger: {
    color: 0xff8a2b,
    light: 0x6b4a78,
    head: 'figures/head-tiger',
    stripes: true,
    poses: [{ cells: 'o /xx/ x' }, { cells: 'xox/ x ' }],
  },
  fox: {
    color: 0xff8a3d,
    light: 0xffe3cc,
    head: 'figures/head-fox',
    poses: [{ cells: 'xo' }, { cells: 'o/x' }],
  },
  snake: {
    color: 0x35c48c,
    light: 0xc6f263,
    stripes: true,
    poses: [{ cells: 'o /xx/ x' }, { cells: 'o /x /xx' }],
  },
  caterpillar: {
    color: 0x5ec9f0,
    light: 0xffe27a,
    stripes: true,
    poses: [{ cells: 'o /x /xx' }, { cells: 'x o/xxx' }],
  },
  wolf: {
    color: 0x9d97ab,
    light: 0xdedae8,
    head: 'figures/head-wolf',
    poses: [{ cells: 'o /x /xx' }, { cells: 'o /xx/ x' }],
  },
  // Shows his claws.
  crab: {
    color: 0xff5d92,
    light: 0xffb3cb,
    poses: [{ cells: ' o /xxx' }, { cells: 'x x/xox' }],
  },
  // It melts away, round a corner.
  popsicle: {
    color: 0xff9fc4,
    light: 0xffd9e8,
    held: 'stick',
    poses: [{ cells: 'o/c' }, { cells: ' c/xo' }],
  },
  // Draws in its tail.
  slug: {
    color: 0xb98be0,
    light: 0xe6cffa,
    poses: [{ cells: 'ox/x ' }, { cells: 'ox' }],
  },
  eel: {
    color: 0x4d8fe6,
    light: 0xbfe0ff,
    stripes: true,
    poses: [{ cells: 'o/x/x' }, { cells: 'o /xx/ x' }],
  },
  // Sits up, and sits down.
  seal: {
    color: 0x8f9fc4,
    light: 0xdce4f7,
    poses: [{ cells: 'o/x' }, { cells: 'o /xx' }],
  },
  octopus: {
    color: 0xff7f8f,
    light: 0xffc9cf,
    poses: [{ cells: ' o /xxx' }, { cells: 'o /xx/ x' }],
  },
} satisfies Record<string, Good>;

export type GoodName = keyof typeof goods;

/** What is to be packed, into a box with so many rows. */
export interface Order {
  goods: readonly GoodName[];
  rows: number;
}

const order = (rows: number, ...goods: GoodName[]): Order => ({ rows, goods });

export const orders: Record<string, Order> = {
  Level_KAV_Deliver: order(5, 'popsicle', 'snake', 'sheep', 'frog', 'rabbit', 'pig', 'dog'),
  // Only one cell stays free.
  Level_KAV_Deliver3: order(4, 'ice cream', 'mouse', 'blowfish', 'wolf', 'fox', 'frog', 'bear'),
  Level_KAV_Deliver1: order(4, 'cat', 'robot', 'ice cream', 'panda', 'crab', 'tiger'),
  Level_KAV_Deliver2: order(
    5,
    'pig',
    'rabbit',
    'tiger',
    'robot',
    'caterpillar',
    'cat',
    'monkey',
    'wolf',
  ),
  Level_KAV_Deliver4: order(5, 'rabbit', 'bear', 'panda', 'slug', 'sheep', 'eel', 'seal'),
  Level_KAV_Deliver5: order(5, 'cat', 'robot', 'caterpillar', 'sheep', 'caterpillar', 'cat'),
  Level_KAV_Deliver6: order(5, 'blowfish', 'robot', 'monkey', 'wolf', 'octopus', 'cat'),
  Level_KAV_Deliver7: order(5, 'mouse', 'octopus', 'rabbit', 'cat', 'frog', 'pig'),
  Level_KAV_Deliver8: order(5, 'cat', 'rabbit', 'bear', 'slug', 'robot', 'robot', 'ice cream'),
  Level_KAV_Deliver9: order(5, 'robot', 'frog', 'panda', 'cat', 'ice cream', 'caterpillar'),
};
