import { soundManager } from '../../framework/soundManager';
import { type Gesture, LevelBase, type LevelInfo, overPage } from '../../shell/levels';
import { length, type Node, plus } from '../../stage';

/** So near the phone the lightning charges it. */
const NEAR = 100;

/** A flat phone, and the game's own power bar with a lightning in it. */
export class Level_PIM_PhonePower extends LevelBase<{
  /** The bar lies over the page. */
  bar: Node;
  powerIcon: Node;
  phonePower: Node;
}> {
  override async Init(levelInfo: LevelInfo): Promise<void> {
    const { bar, powerIcon } = this.given;
    overPage(this.node).append(bar, powerIcon);
    await super.Init(levelInfo);
    powerIcon.tween().to(0.5, { opacity: 255 });
    this.RegisterTouchMove(powerIcon, this.DragIcon, () => this.ReleaseIcon());
  }

  private readonly DragIcon: Gesture = (_kind, _offset, delta, node) => {
    node.position = plus(node.position, delta);
  };

  async ReleaseIcon(): Promise<void> {
    const { phonePower, powerIcon } = this.given;
    if (length(powerIcon.position) >= NEAR) return;
    this.conclude('won');
    this.OffTouchMove(powerIcon);
    powerIcon.active = false;
    soundManager.playSound('ding');
    await phonePower.tween().to(0.7, { opacity: 255 }).end();
    this.Win();
  }
}
