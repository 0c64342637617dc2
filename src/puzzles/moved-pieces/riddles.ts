import { between, direction, distance, type PictureName, type Point } from '../../stage';
import { readFigures } from './readFigures';
import type { Riddle, Slot } from './rules';

/** How long a stick is. */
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

/** Four rows that shall point the other way. */
const triangle = {
  ...readFigures(`
    . . . . . | . . . . .
     . . . .  |  . . . .
    . . o . . | . . . . .
     . o o .  |  o o o o
    . o o o . | . o o o .
     o o o o  |  . o o .
    . . . . . | . . o . .
  `),
  moves: 3,
};

/** How many stand side by side, group after group: 12 for `o.oo`. */
const groupsIn = (rows: readonly string[]): string =>
  (rows.join('.').match(/o+/g) ?? []).map((group) => group.length).join('');

/** All that one move can do, so that it reads 1, 2, 3, 4 or 4, 3, 2, 1 from above or from below. */
function countings({ slots, start }: Pick<Riddle, 'slots' | 'start'>): string[] {
  const heights = [...new Set(slots.map(({ y }) => y))];
  const names = start.split(' ');
  const isCounting = (taken: readonly string[]): boolean => {
    const rows = heights.map((height) =>
      slots
        .filter(({ y }) => y === height)
        .map(({ name }) => (taken.includes(name) ? 'o' : '.'))
        .join(''),
    );
    return [rows, [...rows].reverse()].some((order) => /^(1234|4321)$/.test(groupsIn(order)));
  };
  return names
    .flatMap((moved) =>
      slots.map(({ name }) => names.map((other) => (other === moved ? name : other))),
    )
    .filter(isCounting)
    .map((taken) => taken.join(' '));
}

const dogs = readFigures(`
   . . . . .
  . o o o o
   o o o . .
  . o o o .
   . . . . .
`);

export const gatherings = {
  Level_JOT_match3: {
    ...readFigures(`
      . . . . . | . . . . . | . . . . . | . . . . .
       . . . .  |  . . . .  |  . . . .  |  . . . .
      . . o . . | . o o o . | . . . . . | . . . . .
       . o o .  |  . o o .  |  . o o o  |  o o o .
      . o o o . | . . o . . | . . o o . | . o o . .
       . . . .  |  . . . .  |  . . o .  |  . o . .
      . . . . . | . . . . . | . . . . . | . . . . .
    `),
    piece: 'things/basketball',
    moves: 2,
  },
  Level_JOT_match4: { ...triangle, piece: 'things/basketball' },
  Level_JOT_match5: {
    ...readFigures(`
      . . . . . .  | . . . . . .  | . . . . . .  | . . . o . .  | . . o . . .
       . . o . . . |  . . . . . . |  . . . . . . |  . . o o . . |  . o o . . .
      . . o o . .  | . o o o o o  | o o o o o .  | . . o o o .  | . o o o . .
       . o o o . . |  . o o o o . |  o o o o . . |  . o o o o . |  o o o o . .
      . o o o o .  | . . o o o .  | . o o o . .  | . o o o o o  | o o o o o .
       o o o o o . |  . . o o . . |  . o o . . . |  . . . . . . |  . . . . . .
      . . . . . .  | . . . o . .  | . . o . . .  | . . . . . .  | . . . . . .
       . . . . . . |  . . . . . . |  . . . . . . |  . . . . . . |  . . . . . .

      . . . . . .  | . . . . . .  | . . . . . .  | . . . . . .
       . . . . . . |  . . . . . . |  . . . o . . |  . . . . . .
      . . . . . .  | . . . o . .  | . . . o o .  | . . o . . .
       o o o o o . |  . . o o . . |  . . o o o . |  . o o . . .
      . o o o o .  | . . o o o .  | . . o o o o  | . o o o . .
       . o o o . . |  . o o o o . |  . o o o o o |  o o o o . .
      . . o o . .  | . o o o o o  | . . . . . .  | o o o o o .
       . . o . . . |  . . . . . . |  . . . . . . |  . . . . . .
    `),
    piece: 'things/basketball',
    moves: 5,
  },
  Level_JOT_match6: { ...triangle, piece: 'figures/chick', cheer: '叽叽喳喳！' },
  Level_JOT_match7: { ...triangle, piece: 'things/poo', cheer: '奥利给！' },
  Level_SU_86: {
    ...readFigures(`
      . . . . . | . . . . .
      . o . . . | . o . . .
      . o o . . | . o . . .
      . o o o . | . 2 o o .
      . . . . . | . . . . .
    `),
    piece: 'figures/sheep',
    moves: 1,
    cheer: '站得高，看得远！',
    pile: { x: 0, y: 66 },
  },
  Level_SU_87: { ...triangle, piece: 'figures/head-wolf', cheer: '嗷呜！' },
  Level_SU_88: {
    ...dogs,
    wins: countings(dogs),
    piece: 'figures/head-dog',
    moves: 1,
    cheer: '1、2、3、4！',
  },
  Level_SU_89: {
    ...readFigures(`
      . . . . .  | . . o o .  | . . . . .
       . o o o . |  . o . o . |  . o o . .
      . o o o .  | . . o o .  | . o . o .
       . . . . . |  . . . . . |  . o o . .
    `),
    piece: 'figures/head-pig',
    moves: 2,
    cheer: '转圈圈！',
    isRing: true,
  },
  Level_SU_90: {
    ...readFigures(`
      . . . . .  | . o o . .  | . . . . .  | . . o o .  | . . . o o  | . . . . .  | . . . . .
       o o o . . |  o . o . . |  . . o o . |  . o . o . |  . . o . o |  o o . . . |  . o o . .
      . . o o o  | . o o . .  | . . o . o  | . . o o .  | . . . o o  | o . o . .  | . o . o .
       . . . . . |  . . . . . |  . . o o . |  . . . . . |  . . . . . |  o o . . . |  . o o . .
    `),
    piece: 'figures/head-monkey',
    moves: 3,
    cheer: '转圈圈！',
    isRing: true,
  },
} satisfies Record<string, Gathering>;

/** Three of four, in all ways. */
const threes = (four: readonly string[]) =>
  four.map((left) => four.filter((one) => one !== left).join(' '));

const sky = readFigures(`
  . . o . .
  . . o . .
  o o o o o
  . . o . .
  . . . . .
`);

/** All crosses of five and five that eight stars can make: two of them lie where row and column meet. */
const crosses = sky.slots.flatMap((middle) => {
  const line = (key: 'x' | 'y') =>
    sky.slots.flatMap((slot) => (slot !== middle && slot[key] === middle[key] ? [slot.name] : []));
  const { name } = middle;
  return threes(line('x')).flatMap((down) =>
    threes(line('y')).map((across) => `${name} ${name} ${down} ${across}`),
  );
});

export const stars: Riddle = {
  ...sky,
  wins: crosses,
  moves: Infinity,
  pile: { x: 9, y: 15 },
};
