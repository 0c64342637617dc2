import { GAME_EVENT } from '../../shell/levels';
import { Component, minus, type Node, type Point, stage } from '../../stage';

interface Drag {
  plank: Node;
  from: Point;
  to: Point;
}

/** Until the player begins, a hand carries planks from their stacks over the river. */
export class Demo extends Component<{ hand: Node; drags: readonly Drag[]; lift: number }> {
  override async start(): Promise<void> {
    const finish = () => this.node.destroy();
    this.node.parent?.onTouch({ start: finish }, this);
    stage.bus.on(GAME_EVENT.ON_BTN_TIPS, finish, this);
    for (;;) await this.showOnce();
  }

  private async showOnce(): Promise<void> {
    const { hand, drags, lift } = this.given;
    for (const { plank } of drags) plank.opacity = 0;
    await this.wait(0.4);
    for (const { plank, from, to } of drags) {
      const below = { x: 0, y: lift };
      hand
        .tween()
        .set({ ...minus(from, below) })
        .to(0.2, { opacity: 255 })
        .to(0.8, { ...minus(to, below) }, 'sineInOut')
        .wait(0.15)
        .to(0.2, { opacity: 0 });
      await plank
        .tween()
        .set({ ...from })
        .to(0.2, { opacity: 170 })
        .to(0.8, { ...to }, 'sineInOut')
        .wait(0.4)
        .end();
    }
    await this.wait(1);
  }
}
