import type { Grid } from '../../kit/board';
import { type Direction, directions } from '../../stage';
import { slideFrom, wayOfWolf } from './rules';

const sides = Object.keys(directions) as Direction[];

/** Swipes; null waits for the wolf to make a step. */
export type Way = readonly (Direction | null)[];

interface State {
  sheep: number;
  wolf: number;
  way: Way;
}

/** How many steps the wolf makes for each slide. A calm thumb needs a second for one. */
const paces = [2, 1];

/** Finds a way out, whatever has happened so far. */
export class Escape {
  private readonly hunts = new Map<number, number>();

  constructor(
    private readonly grid: Grid,
    private readonly door: number,
  ) {}

  /** Empty when there is none. */
  from(sheep: number, wolf: number): Way {
    for (const pace of paces) {
      const way = this.search({ sheep, wolf, way: [] }, pace);
      if (way) return way;
    }
    return [];
  }

  private search(start: State, pace: number): Way | null {
    const queue = [start];
    const seen = new Set([this.keyOf(start)]);
    // It grows while it is read.
    for (const { sheep, wolf, way: before } of queue) {
      for (const side of [...sides, null]) {
        const slide = side ? slideFrom(this.grid, sheep, side) : [sheep];
        const end = slide.at(-1);
        if (end === undefined || slide.includes(wolf)) continue;
        const way = [...before, side];
        if (slide.includes(this.door)) return way;
        const next = { sheep: end, wolf: this.hunt(wolf, end, side ? pace : 1), way };
        if (next.wolf < 0 || seen.has(this.keyOf(next))) continue;
        seen.add(this.keyOf(next));
        queue.push(next);
      }
    }
    return null;
  }

  private keyOf({ sheep, wolf }: Omit<State, 'way'>): number {
    return sheep * this.grid.signs.length + wolf;
  }

  /** Where the wolf is after some steps, -1 when he has caught the sheep. */
  private hunt(wolf: number, sheep: number, steps: number): number {
    if (steps === 0 || wolf < 0) return wolf;
    const key = this.keyOf({ sheep, wolf });
    let next = this.hunts.get(key);
    if (next === undefined) {
      const way = wayOfWolf(this.grid, wolf, sheep);
      next = way.length > 1 ? way[0] : -1;
      this.hunts.set(key, next);
    }
    return this.hunt(next, sheep, steps - 1);
  }
}
