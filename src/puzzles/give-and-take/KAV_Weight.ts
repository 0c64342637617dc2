/*
 * Two weights hang on a bar, and the level is won once both have been dropped far enough from
 * where they started. Init notes each start, dragging only moves a weight, and the release decides
 * whether it counts. The second one taken off sets going a timed change of three pictures that
 * ends in the win.
 */
import { soundManager } from '../../framework/soundManager';
import { type Gesture, LevelBase, type LevelInfo } from '../../shell/levels';
import { distance, type Node, type Point, plus } from '../../stage';

const FAR = 150;

/** Nobody lifts that much. But the weights come off. */
export class KAV_Weight extends LevelBase<{
  WeightLeft: Node;
  WeightRight: Node;
  /** How he struggles, lifts and holds it. */
  looks: readonly [Node, Node, Node];
}> {
  private readonly starts = new Map<Node, Point>();
  private readonly taken = new Set<Node>();

  override Init(levelInfo: LevelInfo): Promise<void> {
    for (const weight of [this.given.WeightLeft, this.given.WeightRight]) {
      this.starts.set(weight, weight.position);
      this.RegisterTouchMove(weight, this.MoveItemTo, () => this.OnCancel(weight));
    }
    return super.Init(levelInfo);
  }

  private readonly MoveItemTo: Gesture = (_kind, _offset, delta, weight) => {
    if (!this.verdict) weight.position = plus(weight.position, delta);
  };

  OnCancel(weight: Node): void {
    const start = this.starts.get(weight);
    // Only the place of release matters, not the path: exactly 150 away is still too near, while
    // from y 60 to y -300 makes 360 and counts.
    if (this.verdict || !start || distance(weight.position, start) <= FAR) return;
    // It stays off, wherever it is carried then.
    this.taken.add(weight);
    soundManager.playSound('rockDrop');
    // A set, so dropping the same weight twice still counts as one.
    if (this.taken.size === 2) this.lift();
  }

  private async lift(): Promise<void> {
    this.conclude('won');
    const [struggling, lifting, holding] = this.given.looks;
    await this.wait(0.5);
    Object.assign(struggling, { opacity: 0 });
    Object.assign(lifting, { opacity: 255 });
    await this.wait(0.5);
    Object.assign(lifting, { opacity: 0 });
    Object.assign(holding, { opacity: 255 });
    await this.wait(2);
    this.Win();
  }
}
