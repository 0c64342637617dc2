import type { PictureName } from '../../stage';
import { type Cell, type Thing, type World, worldOf } from './rules';

/** A drawing, and the cell of its upper left sign. */
interface WolfMap {
  x: number;
  y: number;
  drawing: string;
  /** The air is laid out with tiles. */
  tiles?: boolean;
  /** A picture for each of the first steps, shown until it is made. */
  lessons?: readonly PictureName[];
}

/**
 * `H` is the wolf's head, `1`, `2` … are the cells behind it, `D` is the door. There is ground (#),
 * food (o), and there may be rocks (*), spikes (^), cakes (c), dogs (d), portals (p) and traps (t).
 */
const maps: readonly WolfMap[] = [
  // Two islands. The wolf is its own bridge.
  {
    x: 4,
    y: 7,
    drawing: `
      ....o..D
      .1H#..##
      ####....`,
  },
  // A crown. Who eats at both ends is long enough for the door.
  {
    x: 4,
    y: 1,
    drawing: `
      .....D...
      .........
      .........
      o....2..o
      ....H1...
      .#.#.#.#.
      ..#.#.#..`,
  },
  // A face with thick eyebrows. One bite is enough; the other one only tempts.
  {
    x: 3,
    y: 1,
    drawing: `
      ......D
      .......
      .......
      .##.##.
      #.#.#.#
      ..###..
      o.....o
      .......
      .#H12#.
      ..###..`,
  },
  // A kite. High food first, then dive for the low one and climb back.
  {
    x: 5,
    y: 2,
    drawing: `
      ....D....
      .........
      .........
      ........o
      .........
      .2.#.....
      H1#.#..o.
      .#...#...
      ..#.#....
      ...#.....`,
  },
  // A question mark. Turning round on a narrow ledge takes a detour.
  {
    x: 2,
    y: 4,
    drawing: `
      ...o.D
      ......
      ......
      o.##H1
      .#..#.
      ....#.
      ...#..
      ......
      ...#..`,
  },
  // A ghost. The long way round its head, and back up with one cell more.
  {
    x: 5,
    y: 4,
    drawing: `
      ..D.....
      ........
      ........
      H1......
      .2###..o
      .#...#..
      #.#.#.#.
      #..#..#.
      .#.#.#..`,
  },
  // A castle under siege by apples. Most of them make the wolf too clumsy to get away.
  {
    x: 3,
    y: 1,
    drawing: `
      ......D....
      ...........
      ......2....
      .....H1....
      o....o....o
      ...........
      ..#..#..#..
      ..#######..
      ..o#o.o#o..
      ..o#.#.#o..
      ...#####...`,
  },
  // Two stones. One bite is for eating, the other one for standing on.
  {
    x: 5,
    y: 4,
    drawing: `
      ....D.
      ......
      ......
      .H...o
      o1....
      .#..#.`,
  },
  // An umbrella. The food lies behind the wolf, so it has to come back from the other side.
  {
    x: 6,
    y: 2,
    drawing: `
      ...D..
      ......
      .2....
      H1....
      .o###.
      .#####
      ...#..
      ...#..
      .#.#..
      ..#...`,
  },
  // A smile without any ground: whatever is eaten no longer carries anybody.
  {
    x: 5,
    y: 3,
    drawing: `
      ....D
      .....
      .....
      .....
      .....
      ..H..
      o.12o
      .ooo.`,
  },
];

/** Maps that only authors meet, by their levels. */
const samples: Partial<Record<number, WolfMap>> = {
  // A portal out of the cave, a rock for the pit, a trap that makes a long neck, and a cake that makes
  // long enough to climb over the dog.
  901: {
    x: 2,
    y: 4,
    drawing: `
      ............D
      .............
      ###..........
      pH1.*..tc.d..
      #####^^####..
      .....##......`,
    tiles: true,
    lessons: ['ui/sign-left', 'ui/sign-right', 'ui/sign-right', 'ui/sign-right'],
  },
};

const signs: Partial<Record<string, Thing['kind']>> = {
  '#': 'ground',
  o: 'food',
  D: 'door',
  '*': 'rock',
  c: 'cake',
  d: 'dog',
  p: 'portal',
  t: 'trap',
};

export function readMap({ x: left, y: top, drawing }: WolfMap): World {
  const things: Thing[] = [];
  const wolf: Cell[] = [];
  const spikes: Cell[] = [];
  for (const [row, line] of drawing.trim().split(/\s+/).entries())
    for (const [column, sign] of line.split('').entries()) {
      const cell = { x: left + column, y: top + row };
      const kind = signs[sign];
      if (kind) things.push({ kind, ...cell });
      else if (sign === '^') spikes.push(cell);
      else if (sign !== '.') wolf[Number(sign === 'H' ? 0 : sign)] = cell;
    }
  return worldOf(wolf, things, spikes);
}

export function mapOfLevel(level: number): WolfMap {
  const map = maps[level - 1] ?? samples[level];
  if (!map) throw new Error(`no map for level ${level}`);
  return map;
}

/** A fresh world for each start of a level. */
export const worldOfLevel = (level: number): World => readMap(mapOfLevel(level));
