import { cellsWith } from '../../../kit/board';
import { type Ground, someMeet } from './Ground';
import type { Outcome } from './outcome';

/** Hunters run after wolves, wolves after sheep, and sheep to their food, a cell in each turn. */
export class FoodChain {
  readonly hunters: number[];
  readonly wolves: number[];
  readonly sheep: number[];
  readonly food: readonly number[];

  constructor(private readonly ground: Ground) {
    const { grid } = ground;
    this.hunters = cellsWith(grid, 'H');
    this.wolves = cellsWith(grid, 'W');
    this.sheep = cellsWith(grid, 'S');
    this.food = cellsWith(grid, 'C');
  }

  /** Everybody takes a step. Answers how it ended, once it has. */
  turn(): Outcome | undefined {
    const { ground, hunters, wolves, sheep, food } = this;
    const canEat = this.move(sheep, food);
    const canHunt = [this.move(hunters, wolves), this.move(wolves, sheep)];
    if (someMeet(ground, hunters, wolves) || someMeet(ground, wolves, sheep)) return 'lost';
    if (canHunt.includes(true)) return undefined;
    if (someMeet(ground, sheep, food)) return 'won';
    return canEat ? undefined : 'lost';
  }

  /** Answers whether any of them can get to what he wants. The others go up to the fence. */
  private move(walkers: number[], goals: readonly number[]): boolean {
    let canAny = false;
    for (const [i, cell] of walkers.entries()) {
      const way = this.ground.wayTo(goals, cell);
      canAny ||= way.length > 0;
      const [next = cell] = way.length > 0 ? way : this.ground.wayToFence(goals, cell);
      walkers[i] = next;
    }
    return canAny;
  }
}
