import { type Gesture, LevelBase, type LevelInfo, TOUCH_TYPE } from '../../shell/levels';
import { boxesOverlap, type Node, plus } from '../../stage';

/** By how much it must have grown. */
const GROWN = 2;

/** A tiny ox behind a bush: found is it only when it can be seen, and is large. */
export class Level_PIM_HideOx extends LevelBase<{ cow: Node; bush: Node }> {
  private readonly small = this.given.cow.scale;
  protected override readonly glad = [this.given.cow];

  override Init(levelInfo: LevelInfo): Promise<void> {
    this.RegisterTouchMove(this.given.cow, this.DragCow, undefined, { fingers: 2 });
    return super.Init(levelInfo);
  }

  private readonly DragCow: Gesture = (kind, _offset, delta, cow) => {
    if (this.hadEnd) return;
    if (kind === TOUCH_TYPE.SINGLE) cow.position = plus(cow.position, delta);
    if (kind === TOUCH_TYPE.DOUBLE_ZOOM) cow.scale += Math.max(0, delta.x + delta.y);
  };

  override update(): void {
    const { bush, cow } = this.given;
    const isSeen = !boxesOverlap(bush.worldBox, { ...cow.worldPosition, width: 0, height: 0 });
    if (isSeen && cow.scale >= GROWN * this.small) this.Win();
  }
}
