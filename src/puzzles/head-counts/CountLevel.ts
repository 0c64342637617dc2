import { LevelBase } from '../../shell/levels';
import type { Node, Point } from '../../stage';
import { Counter } from './Counter';

/** How many of each are there? The first answer counts. */
export abstract class CountLevel<Given extends object = object> extends LevelBase<
  Given & { left: Node; right: Node }
> {
  protected get counters(): [Counter, Counter] {
    const { left, right } = this.given;
    return [left.need(Counter), right.need(Counter)];
  }

  /** On the left and on the right. */
  protected get counts(): [number, number] {
    const [left, right] = this.counters;
    return [left.count, right.count];
  }

  protected abstract readonly isRight: boolean;

  /** Shows what the answer is worth. Whoever is wrong reads why, at a place that stays in sight. */
  protected abstract judge(): Promise<Point | undefined>;

  async OnBtn(): Promise<void> {
    if (this.verdict) return;
    this.conclude(this.isRight ? 'won' : 'lost');
    const reason = await this.judge();
    const { left, right } = this.given;
    if (reason) this.Lose(...[left, right, reason].map(({ x, y }) => ({ x, y })));
    else this.Win();
  }
}
