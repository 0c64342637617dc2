import { between, direction, distance, type PictureName, type Point } from '../../stage';
import type { Riddle, Slot } from './rules';

/** Of a stick. */
export const LENGTH = 220;

/** A stick between two points. */
const stick = (name: string, from: Point, to: Point): Slot => ({
  name,
  ...between(from, to, 0.5),
  angle: direction(from, to) - 90,
});

const at = (x: number, y: number): Point => ({ x: x * LENGTH, y: y * LENGTH });

/** Uprights in two rows of five, each half a length beside the next, and three sticks on each level. */
const cupSlots: Slot[] = [
  ...[1, 2, 3, 4, 5].flatMap((column) => {
    const x = (column - 3) / 2;
    return [stick(`up${column}`, at(x, 0), at(x, 1)), stick(`down${column}`, at(x, -1), at(x, 0))];
  }),
  ...['top', 'middle', 'bottom'].flatMap((level, row) =>
    [1, 2, 3].map((column) => {
      const x = (column - 2) / 2;
      return stick(`${level}${column}`, at(x - 0.5, 1 - row), at(x + 0.5, 1 - row));
    }),
  ),
];

const corners: Record<string, Point> = Object.fromEntries(
  [3, 4, 3].flatMap((count, row) =>
    Array.from({ length: count }, (_, i) => [
      `${'abc'[row]}${i + 1}`,
      at(i - (count - 1) / 2, (1 - row) * Math.sqrt(0.75)),
    ]),
  ),
);

/** All edges between rows of three, four and three points, named by their ends. */
const triangleSlots: Slot[] = Object.entries(corners).flatMap(([one, from]) =>
  Object.entries(corners).flatMap(([other, to]) => {
    const isEdge = one < other && distance(from, to) < LENGTH * 1.1;
    return isEdge ? [stick(one + other, from, to)] : [];
  }),
);

/** The corners of all triangles that these sticks make. */
export function trianglesIn(names: readonly string[]): Point[][] {
  const all = Object.keys(corners);
  const areJoined = (...ends: string[]) => names.includes(ends.join(''));
  return all.flatMap((a, i) =>
    all.slice(i + 1).flatMap((b, j) =>
      all
        .slice(i + j + 2)
        .filter((c) => areJoined(a, b) && areJoined(b, c) && areJoined(a, c))
        .map((c) => [a, b, c].map((corner) => corners[corner])),
    ),
  );
}

export const sticks = {
  // A glass with a pear in it. The one below turns over when its bottom slides by half its length.
  Level_JOT_match1: {
    slots: cupSlots,
    start: 'up2 up4 middle2 down3',
    wins: ['up4 middle3 down3 down5', 'up2 middle1 down3 down1'],
    moves: 2,
  },
  // Three triangles side by side.
  Level_JOT_match2: {
    slots: triangleSlots,
    start: 'a1b1 a1b2 b1b2 a2b2 a2b3 b2b3 a3b3 a3b4 b3b4',
    wins: [
      'a1a2 a2a3 a1b2 a2b2 a2b3 b2b3 a3b3 a3b4 b3b4',
      'a1a2 a2a3 a1b1 a1b2 b1b2 a2b2 a2b3 b2b3 a3b3',
    ],
    moves: 2,
  },
} satisfies Record<string, Riddle>;

export interface Gathering extends Riddle {
  pitch: number;
  piece: PictureName;
  /** What they call when they have made it. */
  cheer?: string;
  /** They stand in a ring then. */
  isRing?: boolean;
}

interface Rows {
  columns: number;
  counts: readonly number[];
  /** Only those between these columns are there, so that the pieces can be large. */
  from: number;
  to: number;
  /** All rows begin at the same column. */
  isSquare?: boolean;
}

/**
 * Places in rows, numbered from the upper left. Every second row is half a place farther right, and one
 * with more places than the others half a place farther left.
 */
function rowsOf({ columns, counts, from, to, isSquare }: Rows) {
  const high = isSquare ? 1 : 0.88;
  const pitch = Math.floor(Math.min(690 / (to - from + 1), 800 / (high * (counts.length - 1) + 1)));
  let number = 0;
  const slots = counts.flatMap((count, row): Slot[] => {
    const shift = isSquare ? 0 : count > columns ? -0.5 : (row % 2) / 2;
    return Array.from({ length: count }, (_, i) => ({
      name: String(++number),
      x: (i + shift - (from + to) / 2) * pitch,
      y: ((counts.length - 1) / 2 - row) * pitch * high,
      angle: 0,
    }));
  });
  const reach = ((to - from) / 2) * pitch + 1;
  return { slots: slots.filter(({ x }) => Math.abs(x) < reach), pitch };
}

const sevens = [7, 7, 7, 7, 7, 7, 7];
const board49 = rowsOf({ columns: 7, counts: sevens, from: 1, to: 5 });
const board57 = rowsOf({ columns: 7, counts: [...sevens, 8], from: 1, to: 6.5 });
const board30 = rowsOf({ columns: 6, counts: [6, 6, 6, 6, 6], from: 0.5, to: 5 });
const board25 = rowsOf({ columns: 5, counts: [5, 5, 5, 5, 5], from: 0, to: 4, isSquare: true });
const board20 = rowsOf({ columns: 5, counts: [5, 5, 5, 5], from: 0, to: 4.5 });

/** Four rows that shall point the other way. */
const triangle = {
  ...board49,
  start: '18 24 25 31 32 33 37 38 39 40',
  wins: ['23 24 25 26 31 32 33 38 39 46'],
  moves: 3,
};

/** How many stand together, group by group, row by row. */
function groupsIn(rows: readonly (readonly Slot[])[], taken: readonly string[]): string {
  const signs = rows.map((row) =>
    row.map(({ name }) => (taken.includes(name) ? 'o' : ' ')).join(''),
  );
  return signs
    .flatMap((row) => row.match(/o+/g) ?? [])
    .map((group) => group.length)
    .join('');
}

/** All that one move can do, so that it reads 1, 2, 3, 4 or 4, 3, 2, 1 from above or from below. */
function countings({ slots }: { slots: readonly Slot[] }, start: string): string[] {
  const heights = [...new Set(slots.map(({ y }) => y))];
  const rows = heights.map((height) => slots.filter(({ y }) => y === height));
  const names = start.split(' ');
  return names.flatMap((moved) =>
    slots.flatMap(({ name }) => {
      const taken = names.map((one) => (one === moved ? name : one));
      const readings = [rows, [...rows].reverse()].map((order) => groupsIn(order, taken));
      return readings.some((reading) => /^(1234|4321)$/.test(reading)) ? [taken.join(' ')] : [];
    }),
  );
}

const dogs = '8 9 10 11 14 15 16 20 21 22';

export const gatherings = {
  Level_JOT_match3: {
    ...board49,
    piece: 'things/basketball',
    moves: 2,
    start: '18 24 25 31 32 33',
    wins: ['17 18 19 24 25 32', '24 25 26 32 33 39', '23 24 25 31 32 38'],
  },
  Level_JOT_match4: { ...triangle, piece: 'things/basketball' },
  Level_JOT_match5: {
    ...board57,
    piece: 'things/basketball',
    moves: 5,
    start: '11 18 19 24 25 26 31 32 33 34 37 38 39 40 41',
    wins: [
      '17 18 19 20 21 24 25 26 27 32 33 34 47 39 40',
      '16 17 18 19 20 23 24 25 26 31 32 33 38 39 46',
      '11 18 19 24 25 26 31 32 33 34 5 12 20 27 35',
      '11 18 19 24 25 26 31 32 33 34 4 10 17 23 30',
      '23 24 25 26 27 31 32 33 34 38 39 40 46 47 54',
      '19 25 26 32 33 34 38 39 40 41 45 46 47 48 49',
      '12 19 20 25 26 27 32 33 34 35 38 39 40 41 42',
      '18 24 25 31 32 33 37 38 39 40 44 45 46 47 48',
    ],
  },
  Level_JOT_match6: { ...triangle, piece: 'figures/chick', cheer: '叽叽喳喳！' },
  Level_JOT_match7: { ...triangle, piece: 'things/poo', cheer: '奥利给！' },
  Level_SU_86: {
    ...board25,
    piece: 'figures/sheep',
    moves: 1,
    cheer: '站得高，看得远！',
    start: '7 12 13 17 18 19',
    wins: ['7 12 17 17 18 19'],
    pile: { x: 0, y: 66 },
  },
  Level_SU_87: { ...triangle, piece: 'figures/head-wolf', cheer: '嗷呜！' },
  Level_SU_88: {
    ...board30,
    piece: 'figures/head-dog',
    moves: 1,
    cheer: '1、2、3、4！',
    start: dogs,
    wins: countings(board30, dogs),
  },
  Level_SU_89: {
    ...board20,
    piece: 'figures/head-pig',
    moves: 2,
    cheer: '转圈圈！',
    isRing: true,
    start: '7 8 9 12 13 14',
    wins: ['3 4 7 9 13 14', '7 8 12 14 17 18'],
  },
  Level_SU_90: {
    ...board20,
    piece: 'figures/head-monkey',
    moves: 3,
    cheer: '转圈圈！',
    isRing: true,
    start: '6 7 8 13 14 15',
    wins: [
      '2 3 6 8 12 13',
      '8 9 13 15 18 19',
      '3 4 7 9 13 14',
      '4 5 8 10 14 15',
      '6 7 11 13 16 17',
      '7 8 12 14 17 18',
    ],
  },
} satisfies Record<string, Gathering>;

/** Three of four, in all ways. */
const threes = (four: readonly string[]) =>
  four.map((left) => four.filter((one) => one !== left).join(' '));

/** All crosses of five and five that eight stars can make: two of them lie where row and column meet. */
const crosses = board25.slots.flatMap((middle) => {
  const line = (key: 'x' | 'y') =>
    board25.slots.flatMap((slot) =>
      slot !== middle && slot[key] === middle[key] ? [slot.name] : [],
    );
  const { name } = middle;
  return threes(line('x')).flatMap((down) =>
    threes(line('y')).map((across) => `${name} ${name} ${down} ${across}`),
  );
});

export const stars: Riddle = {
  slots: board25.slots,
  start: '3 8 11 12 13 14 15 18',
  wins: crosses,
  moves: Infinity,
  pile: { x: 9, y: 15 },
};
