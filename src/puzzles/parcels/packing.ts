import type { Point } from '../../stage';
import { cellsOf, sizeOf } from './cushion';
import type { Pose } from './goods';

/** Of a box; how many rows it has says its order. */
export const COLUMNS = 5;

/** A good in the box, by the cell under the upper left corner of its columns and rows. */
export interface Packed {
  pose: Pose;
  at: Point;
}

/** The numbers of the cells that it covers; null when it would stick out. */
export function covered({ pose, at }: Packed, rows: number): number[] | null {
  const { x, y } = sizeOf(pose);
  if (at.x < 0 || at.y < 0 || at.x + x > COLUMNS || at.y + y > rows) return null;
  return cellsOf(pose).map((cell) => at.x + cell.x + COLUMNS * (at.y + cell.y));
}

const bitsOf = (cells: readonly number[]): number =>
  cells.reduce((bits, cell) => bits | (1 << cell), 0);

interface Way extends Packed {
  bits: number;
}

function waysOf(pose: Pose, rows: number): Way[] {
  const ways: Way[] = [];
  for (let y = 0; y < rows; y++)
    for (let x = 0; x < COLUMNS; x++) {
      const packed = { pose, at: { x, y } };
      const cells = covered(packed, rows);
      if (cells) ways.push({ ...packed, bits: bitsOf(cells) });
    }
  return ways;
}

export interface Wanted {
  /** Those that it may still take. */
  poses: readonly Pose[];
  /** It stays where it lies. */
  at?: Point;
}

/** Finds a place for everything; null when there is no way. */
export function pack(wanted: readonly Wanted[], rows: number): Packed[] | null {
  const goods = wanted
    .map(({ poses, at }, index) => {
      const all = poses.flatMap((pose) => waysOf(pose, rows));
      const ways = at ? all.filter((way) => way.at.x === at.x && way.at.y === at.y) : all;
      return { index, ways, least: leastOf(poses) };
    })
    .sort((a, b) => b.least - a.least);
  const found: Packed[] = [];
  /** Which cells were taken when the rest found no place. */
  const hopeless = goods.map(() => new Set<number>());
  const place = (turn: number, taken: number): boolean => {
    if (turn === goods.length) return true;
    if (hopeless[turn].has(taken)) return false;
    const { index, ways } = goods[turn];
    for (const { pose, at, bits } of ways) {
      if (bits & taken || !place(turn + 1, taken | bits)) continue;
      found[index] = { pose, at };
      return true;
    }
    hopeless[turn].add(taken);
    return false;
  };
  return place(0, 0) ? found : null;
}

const leastOf = (poses: readonly Pose[]): number =>
  Math.min(...poses.map((pose) => cellsOf(pose).length));
