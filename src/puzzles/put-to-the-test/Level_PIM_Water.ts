import { soundManager } from '../../framework/soundManager';
import { type Gesture, LevelBase, type LevelInfo } from '../../shell/levels';
import { type Node, type Overlap, plus } from '../../stage';

/** A finger that has gone up so far has lifted what is in the cup. */
const LIFTED = 150;
const TAP = 2;

/** Two cups look equally full. But what lies in them lifts the water. */
export class Level_PIM_Water extends LevelBase<{
  cupRoot: Node;
  itemRoot: Node;
  waterRoot: Node;
  /** The cup that really holds more. */
  correct: number;
}> {
  private canClickCount = 0;

  override Init(levelInfo: LevelInfo): Promise<void> {
    for (const [i, cup] of this.given.cupRoot.children.entries()) {
      const lift: Gesture = (_kind, offset, delta) => this.OnDragItem(i, offset.y, delta.y, stop);
      const listeners = cup.touchListeners.length;
      this.RegisterTouchMove(cup, lift);
      const stop = () => cup.touchListeners.splice(listeners, 1);
      cup.onTouch({ end: () => this.OnChoiceCup(cup, i), lift: () => this.OnRealseItem() }, this);
    }
    return super.Init(levelInfo);
  }

  private OnDragItem(i: number, risen: number, delta: number, stop: () => void): void {
    if (delta < 0 || this.hadEnd) return;
    if (risen > LIFTED) stop();
    const item = this.given.itemRoot.children[i];
    item.position = plus(item.position, { x: 0, y: delta });
    this.canClickCount++;
  }

  private OnRealseItem(): void {
    this.after(0.1, () => {
      this.canClickCount = 0;
    });
  }

  /** Something has left the water, which sinks to its true level. */
  onOverlapExit(item: Overlap): void {
    const surface = this.given.waterRoot.children[item.given.tag ?? 0];
    if (!surface || this.hadEnd) return;
    soundManager.playSound('splash');
    surface.tween().to(0.2, { opacity: 0 }).to(0.01, { scaleY: 1 }).to(0.2, { opacity: 255 });
  }

  private OnChoiceCup(cup: Node, i: number): void {
    if (this.canClickCount > TAP || this.hadEnd) return;
    const isRaised = this.given.waterRoot.children.some(({ scaleY }) => scaleY > 1);
    if (!isRaised && i === this.given.correct) this.Win();
    else this.ShowWrong(cup);
  }
}
