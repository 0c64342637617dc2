import { cellsWith, type Grid, placeOf } from '../../../kit/board';
import { cellDistance, findWay } from '../../../kit/units';
import { distanceToSegment } from '../../../stage';

/** Signs of what nobody gets through: hedges, trees, rocks, water. Boats carry over the last. */
const solid = new Set(['#', 'Y', 'o', '~', 'B']);

/** Free meadow; the fence that a tip shows stands on the second sign. */
const free = new Set(['.', '+']);

/** Where one can go on a board, and where stakes and boats are. It knows nobody who walks there. */
export class Ground {
  readonly stakes: Set<number>;
  readonly boats: Set<number>;

  constructor(readonly grid: Grid) {
    this.stakes = new Set(cellsWith(grid, 'i'));
    this.boats = new Set(cellsWith(grid, 'B'));
  }

  /** For trying something out. */
  copy(): Ground {
    const copy = new Ground(this.grid);
    for (const cell of this.stakes) copy.stakes.add(cell);
    return copy;
  }

  isOpen(cell: number): boolean {
    const isFirm = !solid.has(this.grid.signs[cell]) && !this.stakes.has(cell);
    return isFirm || this.boats.has(cell);
  }

  takesStake(cell: number): boolean {
    return free.has(this.grid.signs[cell]) && !this.stakes.has(cell);
  }

  /**
   * To the goal that is nearest by foot, which is the last cell; empty when there is no way over
   * cells that he `likes`.
   */
  wayTo(
    goals: readonly number[],
    start: number,
    likes: (cell: number) => boolean = () => true,
  ): number[] {
    const isOpen = (cell: number) => this.isOpen(cell) && likes(cell);
    const ways = goals.map((goal) => findWay(this.grid, start, goal, isOpen));
    const [shortest = []] = ways
      .filter((way) => way.length > 0)
      .sort((a, b) => a.length - b.length);
    return shortest;
  }

  /**
   * Where somebody goes who can't get to his goals: up to the stake that he can reach and that
   * stands most in his way to the nearest one. Empty when there is none.
   */
  wayToFence(goals: readonly number[], start: number): number[] {
    const { grid } = this;
    const place = (cell: number) => placeOf(grid, cell, 1);
    const [goal = start] = nearestFirst(grid, goals, start);
    const stakes = [...this.stakes]
      .map((stake) => ({
        stake,
        aside: distanceToSegment(place(stake), place(start), place(goal)),
      }))
      .sort((a, b) => a.aside - b.aside);
    for (const { stake } of stakes) {
      const way = findWay(grid, start, stake, (cell) => cell === stake || this.isOpen(cell));
      if (way.length > 0) return way.slice(0, -1);
    }
    return [];
  }
}

/** As the crow flies. */
export const nearestFirst = (grid: Grid, cells: readonly number[], start: number): number[] =>
  [...cells].sort((a, b) => cellDistance(grid, a, start) - cellDistance(grid, b, start));

/** Whether one of them stands beside one of the others, or on the same cell. */
export const someMeet = (
  { grid }: Ground,
  some: readonly number[],
  others: readonly number[],
): boolean => some.some((cell) => others.some((other) => cellDistance(grid, cell, other) <= 1));
