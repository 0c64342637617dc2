import type { Who } from '../../kit/actors';
import type { PictureName, Point } from '../../stage';
import type { Road, Town } from './rules';

export interface TownLook {
  hunter: Who;
  prey: Who;
  /** From crossroads to crossroads. */
  pitch: Point;
  ground: number;
  road: number;
  /** What stands between the roads. */
  things: readonly PictureName[];
}

export interface Chase extends Town, TownLook {
  /** Where they begin. */
  from: { hunter: number; prey: number };
  /** The player may move the only road that leads from corner to corner. */
  hasLooseRoad?: boolean;
}

/** Places are numbered row by row from the upper left. */
const pairs = (text: string): Road[] =>
  text.split(' ').map((road) => road.split('-').map(Number) as [number, number]);

export const towns = {
  Level_REM_Chess: {
    columns: 4,
    rows: 3,
    from: { hunter: 1, prey: 2 },
    diagonals: pairs('1-4'),
    hasLooseRoad: true,
    hunter: 'policeman',
    prey: 'thief',
    pitch: { x: 184, y: 266 },
    ground: 0xcdeeb0,
    road: 0xaa9fce,
    things: ['things/house', 'things/tree', 'things/house', 'things/tree-fir', 'things/car'],
  },
  Level_REM_Chess2: {
    columns: 3,
    rows: 4,
    from: { hunter: 1, prey: 4 },
    apart: [1],
    diagonals: pairs('1-3 2-4 4-6 5-7 7-9 8-10 1-5 7-11'),
    hunter: 'cat',
    prey: 'mouse',
    pitch: { x: 240, y: 208 },
    ground: 0xf6dfbb,
    road: 0xd29a5c,
    things: ['things/cheese', 'things/bucket', 'things/bread', 'things/crate'],
  },
  Level_REM_9: {
    columns: 3,
    rows: 4,
    from: { hunter: 1, prey: 4 },
    diagonals: pairs('1-3'),
    hasLooseRoad: true,
    hunter: 'wolf',
    prey: 'sheep',
    pitch: { x: 240, y: 208 },
    ground: 0xbfe8a0,
    road: 0xc99a62,
    things: ['things/tree', 'things/bush', 'things/tree-fir', 'things/flower'],
  },
} satisfies Record<string, Chase>;

/** A crossroads, seen from the town's middle. */
export const placeOf = ({ columns, rows, pitch }: Chase, place: number): Point => ({
  x: ((place % columns) - (columns - 1) / 2) * pitch.x,
  y: ((rows - 1) / 2 - Math.floor(place / columns)) * pitch.y,
});
