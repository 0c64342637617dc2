import type { PictureName, Point } from '../../stage';

/** Places joined by tracks. Whoever lives there is one sign, and `.` is nobody. */
export interface Yard {
  places: readonly Point[];
  /** Each is a row of places that hang together. */
  tracks: readonly (readonly number[])[];
  start: string;
  goal: string;
  look: 'table' | 'farm';
  /** What stands beside the tracks, and how high it is. */
  scenery?: readonly (readonly [PictureName, x: number, y: number, height: number])[];
}

/** Places on a grid of this width, from its middle. */
const on = (width: number, ...cells: (readonly [column: number, row: number])[]): Point[] =>
  cells.map(([column, row]) => ({ x: column * width, y: row * width }));

export const yards = {
  // A trident: three arms of three, and a handle of two. Everybody moves on by one arm.
  Level_REM_FruitPlace: {
    places: on(
      140,
      [0, -0.5],
      [-1, -0.5],
      [-2, -0.5],
      [-2, 0.5],
      [0, 0.5],
      [0, 1.5],
      [0, 2.5],
      [1, -0.5],
      [2, -0.5],
      [2, 0.5],
      [0, -1.5],
      [0, -2.5],
    ),
    tracks: [
      [0, 1, 2, 3],
      [0, 4, 5, 6],
      [0, 7, 8, 9],
      [0, 10, 11],
    ],
    start: '..aa.mm.gg..',
    goal: '..gg.aa.mm..',
    look: 'table',
  },
  // A winding way with a bay at its middle. Both ends change places.
  Level_REM_FruitPlace_New2: {
    places: on(
      140,
      [-2, 2],
      [-2, 1],
      [-2, 0],
      [-1, 0],
      [0, 0],
      [1, 0],
      [2, 0],
      [2, -1],
      [2, -2],
      [0, 1],
    ),
    tracks: [
      [0, 1, 2, 3, 4, 5, 6, 7, 8],
      [4, 9],
    ],
    start: 'FF.....CC.',
    goal: 'CC.....FF.',
    look: 'farm',
    scenery: [
      ['things/fence', -110, 250, 92],
      ['things/grass', -130, 150, 64],
      ['things/house', 100, -200, 150],
      ['things/corn', 10, -270, 84],
    ],
  },
  // Two stalls and a lane meet in a triangle.
  Level_REM_FruitPlace_New1: {
    places: on(
      132,
      [-1.8, 0.1],
      [-1.8, 1.1],
      [-1.8, 2.1],
      [-1.8, 3.1],
      [1.8, 0.1],
      [1.8, 1.1],
      [1.8, 2.1],
      [1.8, 3.1],
      [0, -2],
      [0, -3],
      [1, -3],
      [-0.7, 0.1],
      [0.7, 0.1],
      [0, -1],
    ),
    tracks: [
      [11, 0, 1, 2, 3],
      [12, 4, 5, 6, 7],
      [13, 8, 9, 10],
      [11, 12, 13, 11],
    ],
    start: 'CHCHHCHC......',
    goal: 'CCCCHHHH......',
    look: 'farm',
    scenery: [
      ['things/fence', -88, 390, 92],
      ['things/grass', -100, 270, 64],
      ['things/corn', 110, 380, 92],
      ['things/egg', 90, 270, 56],
    ],
  },
} satisfies Record<string, Yard>;
