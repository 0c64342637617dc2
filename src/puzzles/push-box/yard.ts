import {
  cellsWith,
  cellWith,
  type Grid,
  isWall,
  nextCell,
  nextTo,
  reachedFrom,
  readGrid,
  searchChain,
} from '../../kit/board';
import { type Direction, directions } from '../../stage';

/** The worker (P), boxes (B), their goals (G) and walls (#). Beyond the edge is wall, too. */
const drawings = [
  `
  G B . .
  G B . .
  G P B .
  G B . .`,
  `
  # P . G
  . B B #
  G . B .
  . . . G`,
  `
  # . . .
  # B G G
  . . B B
  . . P G`,
  `
  . . . G
  G B P .
  . B # .
  G B . .`,
];

/** What stands where; steps change it. */
export interface Yard {
  readonly grid: Grid;
  readonly goals: readonly number[];
  worker: number;
  boxes: number[];
}

export function readYard(drawing: string): Yard {
  const grid = readGrid(drawing);
  return {
    grid,
    goals: cellsWith(grid, 'G'),
    worker: cellWith(grid, 'P'),
    boxes: cellsWith(grid, 'B'),
  };
}

/** The yards in their order; after the last one comes the first. */
export const yardOf = (level: number): Yard => readYard(drawings[(level - 1) % drawings.length]);

/** The next cell that way, -1 at a wall. */
function floorBeside({ grid }: Yard, cell: number, direction: Direction): number {
  const next = nextCell(grid, cell, direction);
  return isWall(grid, next) ? -1 : next;
}

/** Which box the worker would push that way, -1 for none. */
export const boxAhead = (yard: Yard, direction: Direction): number =>
  yard.boxes.indexOf(floorBeside(yard, yard.worker, direction));

/**
 * The worker takes a step and pushes the box in his way, if nothing stands behind it. Answers
 * which box that was, -1 for none; nothing when he can't go there.
 */
export function walk(yard: Yard, direction: Direction): number | undefined {
  const cell = floorBeside(yard, yard.worker, direction);
  if (cell < 0) return undefined;
  const box = boxAhead(yard, direction);
  if (box >= 0) {
    const behind = floorBeside(yard, cell, direction);
    if (behind < 0 || yard.boxes.includes(behind)) return undefined;
    yard.boxes[box] = behind;
  }
  yard.worker = cell;
  return box;
}

export const isDone = ({ goals, boxes }: Yard): boolean =>
  goals.every((goal) => boxes.includes(goal));

const ways = Object.keys(directions) as Direction[];

/** From where a box can be pushed to a goal while nothing else is in the way: it is pulled back. */
const hopefulCells = (yard: Yard): ReadonlySet<number> =>
  reachedFrom(yard.goals, (cell) =>
    ways
      .map((way) => [floorBeside(yard, cell, way), way] as const)
      .filter(([from, way]) => from >= 0 && floorBeside(yard, from, way) >= 0)
      .map(([from]) => from),
  );

/** The fewest steps that bring all boxes home. */
export function* searchWay(yard: Yard): Generator<void, Direction[] | null> {
  const { grid, worker } = yard;
  const chain = yield* searchChain(
    { worker, boxes: [...yard.boxes] }, // he may go on pushing meanwhile
    function* (now) {
      for (const way of ways) {
        const next = { ...yard, ...now, boxes: [...now.boxes] };
        // Which box is which makes no difference.
        if (walk(next, way) !== undefined)
          yield { worker: next.worker, boxes: next.boxes.sort((a, b) => a - b) };
      }
    },
    (now) => isDone({ ...yard, ...now }),
  );
  if (!chain) return null;
  return chain.slice(1).flatMap((next, i) => {
    const from = chain[i].worker;
    return ways.find((way) => nextCell(grid, from, way) === next.worker) ?? [];
  });
}

/** More than these can't be looked at between two steps. */
const MOST_YARDS = 2000;

/** Whether no way is left to bring all boxes home. In a large yard it may not be noticed at once. */
export function isHopeless(yard: Yard): boolean {
  const hopeful = hopefulCells(yard);
  const seen = new Set<string>();
  const yards = [yard];
  for (let now = yards.pop(); now; now = yards.pop()) {
    if (isDone(now) || seen.size > MOST_YARDS) return false;
    if (now.boxes.filter((box) => hopeful.has(box)).length < now.goals.length) continue;
    const isFree = (cell: number) => !isWall(now.grid, cell) && !now.boxes.includes(cell);
    const floor = reachedFrom([now.worker], (cell) => nextTo(now.grid, cell).filter(isFree));
    // Between two pushes the worker may stand anywhere on his floor.
    const sign = [Math.min(...floor), ...[...now.boxes].sort((a, b) => a - b)].join();
    if (seen.has(sign)) continue;
    seen.add(sign);
    for (const worker of floor)
      for (const way of ways) {
        if (!now.boxes.includes(floorBeside(now, worker, way))) continue;
        const next = { ...now, worker, boxes: [...now.boxes] };
        if (walk(next, way) !== undefined) yards.push(next);
      }
  }
  return true;
}
