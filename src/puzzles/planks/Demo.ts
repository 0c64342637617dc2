import { untilPlay } from '../../kit/guide';
import { Component, Drawing, type Node, type Point } from '../../stage';
import type { Laid, River } from './river';
import type { ThroughItem } from './ThroughItem';
import { drawnWay } from './tipLine';

interface Drag {
  plank: Node;
  from: Point;
  to: Point;
  laid: Laid;
}

/** Until the player begins, a hand carries planks from their stacks over the river. */
export class Demo extends Component<{
  hand: Node;
  drags: readonly Drag[];
  river: River;
  sheep: ThroughItem;
  /** Shows where the planks lead. */
  way: Node;
}> {
  override async start(): Promise<void> {
    untilPlay(this, this.node.parent, () => this.node.destroy());
    for (;;) await this.showOnce();
  }

  private async showOnce(): Promise<void> {
    const { hand, drags } = this.given;
    for (const { plank } of drags) plank.opacity = 0;
    this.lead([]);
    await this.wait(0.4);
    for (const [i, { plank, from, to }] of drags.entries()) {
      hand
        .tween()
        .set({ ...from })
        .to(0.2, { opacity: 255 })
        .to(0.8, { ...to }, 'sineInOut')
        .wait(0.15)
        .to(0.2, { opacity: 0 });
      await plank
        .tween()
        .set({ ...from })
        .to(0.2, { opacity: 170 })
        .to(0.8, { ...to }, 'sineInOut')
        .end();
      this.lead(drags.slice(0, i + 1).map(({ laid }) => laid));
      await this.wait(0.6);
    }
    await this.wait(1.5);
  }

  private lead(planks: readonly Laid[]): void {
    const { river, sheep, way } = this.given;
    const line = way.need(Drawing).clear();
    if (planks.length > 0) line.draw(...drawnWay(river, sheep, planks));
  }
}
