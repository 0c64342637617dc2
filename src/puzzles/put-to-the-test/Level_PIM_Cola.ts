import { pick } from '../../kit/pick';
import { type Gesture, LevelBase, type LevelInfo } from '../../shell/levels';
import { type Node, type Point, plus } from '../../stage';
import { ColaBottle, ColaState } from './ColaBottle';

/** What saw no more moves was a tap. */
const TAP = 2;

/** Three bottles, of which one is real: shake it, then open it. */
export class Level_PIM_Cola extends LevelBase<{ colaRoot: Node }> {
  private canClickCount = 0;

  override Init(levelInfo: LevelInfo): Promise<void> {
    const bottles = this.given.colaRoot.children;
    pick(bottles).need(ColaBottle).truth = ColaState.CLOSE;
    for (const bottle of bottles) {
      const cola = bottle.need(ColaBottle);
      const start = () => {
        this.canClickCount = 0;
      };
      bottle.onTouch({ start }, this);
      this.RegisterTouchMove(bottle, this.DragCola, () => this.ReleaseCola(bottle));
      this.RegisterTouchMove(cola.given.lid, this.DragLid, () => cola.CheckLid());
    }
    return super.Init(levelInfo);
  }

  private readonly DragCola: Gesture = (_kind, _offset, delta, bottle) => {
    this.canClickCount++;
    bottle.need(ColaBottle).Move(delta);
  };

  private readonly DragLid: Gesture = (_kind, _offset, delta, lid) => {
    lid.position = plus(lid.position, delta);
  };

  ReleaseCola(bottle: Node): void {
    if (this.hadEnd) return;
    // The real one was opened before it was shaken: it never sprays any more.
    const isLeft = this.given.colaRoot.children.some((other) => {
      const { truth } = other.need(ColaBottle);
      return truth === ColaState.CLOSE || truth === ColaState.CORRECT;
    });
    this.isStuck = !isLeft;
    if (this.canClickCount > TAP) return;
    if (bottle.need(ColaBottle).truth === ColaState.CORRECT) this.Win(this.below(bottle));
    else this.ShowWrong(bottle);
  }

  /** Above it, it sprays. */
  private below(bottle: Node): Point {
    return this.node.toLocal(bottle.toWorld({ x: 0, y: -280 }));
  }
}
