import { cellWith, type Grid, nextCell, readGrid, shortestChain } from '../../kit/board';
import { type Direction, directions } from '../../stage';

/** The corner at which a door hangs: two of its cell's sides meet there. */
export type Hinge = readonly [side: Direction, foot: Direction];

const hinges: Record<string, Hinge> = {
  bl: ['left', 'down'],
  br: ['right', 'down'],
  tl: ['left', 'up'],
  tr: ['right', 'up'],
};

export const opposite: Record<Direction, Direction> = {
  up: 'down',
  down: 'up',
  left: 'right',
  right: 'left',
};

/**
 * Cells with doors on springs. A door always bars one of the two sides that meet at its hinge. From
 * outside it is pushed open and then bars the other one; who leaves by the open side hears it fall
 * shut behind him.
 */
export interface Maze {
  readonly grid: Grid;
  readonly start: number;
  readonly goal: number;
  readonly hinges: Readonly<Record<number, Hinge>>;
  /** By cells that lie side by side, as "from:to". */
  readonly walls: ReadonlySet<string>;
  /** Which side each door bars, by its cell; steps change it. */
  barred: Record<number, Direction>;
}

/**
 * Reads a maze that is drawn in text:
 *
 *     S  start; G  goal; .  floor; _  no cell
 *     bl| br| tl| tr|  a door that hangs at the bottom left (and so on) corner and stands upright
 *     bl- br- tl- tr-  the same, lying flat
 *     >  behind a cell: a wall at its right side; v: one at its lower side
 *
 * The start may have a door: `Stl-`.
 */
export function readMaze(drawing: string): Maze {
  const drawn = readGrid(drawing);
  const walls = new Set<string>();
  const doors: Record<number, Hinge> = {};
  const barred: Record<number, Direction> = {};
  const signs = drawn.signs.map((sign, cell) => {
    const [, floor, corner, way, wall] = /^([._SG]?)(?:([bt][lr])([|-]))?([>v]?)$/.exec(sign) ?? [];
    if (floor === undefined) throw new Error(`Nobody knows the cell ${sign}`);
    if (corner) {
      doors[cell] = hinges[corner];
      barred[cell] = hinges[corner][way === '|' ? 0 : 1];
    }
    const beside = wall && nextCell(drawn, cell, wall === '>' ? 'right' : 'down');
    if (beside) walls.add(`${cell}:${beside}`).add(`${beside}:${cell}`);
    return floor || '.';
  });
  const grid = { ...drawn, signs };
  const [start, goal] = [cellWith(grid, 'S'), cellWith(grid, 'G')];
  return { grid, start, goal, hinges: doors, walls, barred };
}

/** The next cell that way, -1 where the maze ends or a wall stands. */
export function cellBeside({ grid, walls }: Maze, cell: number, way: Direction): number {
  const next = nextCell(grid, cell, way);
  return next < 0 || grid.signs[next] === '_' || walls.has(`${cell}:${next}`) ? -1 : next;
}

/** The two sides between which a door swings: first the one that it bars. */
export const sidesOf = ([one, other]: Hinge, barred: Direction): [Direction, Direction] =>
  barred === one ? [one, other] : [other, one];

/** Who comes to a door on that side of its cell, from within or from outside, makes it swing. */
function swing({ hinges, barred }: Maze, cell: number, side: Direction): void {
  if (hinges[cell]?.includes(side)) barred[cell] = sidesOf(hinges[cell], barred[cell])[1];
}

/** Goes through the doors between two cells, and swings them. False at one that is shut. */
export function passDoors(maze: Maze, from: number, to: number, way: Direction): boolean {
  const { barred } = maze;
  if (barred[from] === way) return false;
  swing(maze, from, way);
  if (barred[to] === opposite[way]) swing(maze, to, opposite[way]);
  return true;
}

/** The first door that somebody can push open from a free cell beside it, without touching another one. */
export function visitOf(maze: Maze) {
  const { start, goal, hinges, barred } = maze;
  for (const inside of Object.keys(hinges).map(Number)) {
    const [side, other] = sidesOf(hinges[inside], barred[inside]);
    const outside = cellBeside(maze, inside, side);
    const isTaken = [start, goal].some((cell) => cell === inside || cell === outside);
    if (outside < 0 || isTaken || hinges[outside]?.includes(opposite[side])) continue;
    return { outside, inside, side, other };
  }
  throw new Error('There is no door to look in at');
}

const ways = Object.keys(directions) as Direction[];

/** The shortest way to the goal. */
export function wayToGoal(maze: Maze): Direction[] {
  const start = { cell: maze.start, barred: maze.barred };
  const steps = ({ cell, barred }: typeof start) =>
    ways.flatMap((way) => {
      const next = { cell: cellBeside(maze, cell, way), barred: { ...barred } };
      const isOpen = next.cell >= 0 && passDoors({ ...maze, ...next }, cell, next.cell, way);
      return isOpen ? [next] : [];
    });
  const chain = shortestChain(start, steps, ({ cell }) => cell === maze.goal);
  if (!chain) throw new Error('No way leads to the goal');
  const wayFrom = (i: number) =>
    ways.filter((way) => cellBeside(maze, chain[i].cell, way) === chain[i + 1].cell);
  return chain.slice(1).flatMap((_, i) => wayFrom(i));
}
