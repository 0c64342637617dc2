import { LevelBase } from '../../shell/levels';
import type { Node, Point } from '../../stage';
import { Counter } from './Counter';

/** How many of each are there? The first answer counts. */
export abstract class CountLevel<Given extends object = object> extends LevelBase<
  Given & { left: Node; right: Node }
> {
  private isJudged = false;

  protected get counters(): [Counter, Counter] {
    const { left, right } = this.given;
    return [left.need(Counter), right.need(Counter)];
  }

  /** On the left and on the right. */
  protected get counts(): [number, number] {
    const [left, right] = this.counters;
    return [left.count, right.count];
  }

  /** Shows what the answer is worth. Whoever is wrong reads why, at a place that stays in sight. */
  protected abstract judge(): Promise<'right' | Point>;

  async OnBtn(): Promise<void> {
    if (this.isJudged) return;
    this.isJudged = true;
    for (const counter of this.counters) counter.isLocked = true;
    const verdict = await this.judge();
    const { left, right } = this.given;
    if (verdict === 'right') this.Win();
    else this.Lose(...[left, right, verdict].map(({ x, y }) => ({ x, y })));
  }
}
