import { type Gesture, LevelBase, type LevelInfo } from '../../shell/levels';
import { type Node, plus } from '../../stage';

const TAP = 2;

/** Melons can be moved aside, and then one sees what lies below. */
export class Level_PIM_Xigua extends LevelBase<{ allRoot: Node }> {
  private canClickCount = 0;

  override Init(levelInfo: LevelInfo): Promise<void> {
    for (const melon of this.given.allRoot.children) {
      const start = () => {
        this.canClickCount = 0;
      };
      melon.onTouch({ start }, this);
      this.RegisterTouchMove(melon, this.DragWater, () => this.RealeaseWater(melon));
    }
    return super.Init(levelInfo);
  }

  private readonly DragWater: Gesture = (_kind, _offset, delta, melon) => {
    melon.position = plus(melon.position, delta);
    this.canClickCount++;
  };

  RealeaseWater(melon: Node): void {
    if (this.canClickCount > TAP || this.hadEnd) return;
    if (melon.name === 'Error') this.ShowWrong(melon);
    else this.Win();
  }
}
