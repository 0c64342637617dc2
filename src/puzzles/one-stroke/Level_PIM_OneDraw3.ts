import { soundManager } from '../../framework/soundManager';
import { wriggle } from '../../kit/hop';
import { hush, remark } from '../../kit/remark';
import type { LevelInfo } from '../../shell/levels';
import { distance, type Node, type Point } from '../../stage';
import { Level_PIM_OneDraw2 } from './Level_PIM_OneDraw2';

/** How near the eraser has to come to the flag. */
const REACH = 50;
/** What each rub takes of the flag's opacity, and what is too faint to stay. */
const RUB = 5;
const FAINT = 100;
const RUBS_A_SOUND = 12;

/** The flag over the start can be rubbed out; then the stroke may begin anywhere. */
export class Level_PIM_OneDraw3 extends Level_PIM_OneDraw2<{ rubber: Node }> {
  override Init(levelInfo: LevelInfo): Promise<void> {
    const page = super.Init(levelInfo);
    const flag = this.startElement === null ? null : this.board.thingOn(this.startElement);
    const { rubber } = this.given;
    const home = rubber.position;
    const putBack = () => rubber.tween().to(0.2, home, 'quadOut');
    if (flag) {
      const lift = () => {
        putBack();
        this.judge(flag, home);
      };
      rubber.onTouch({ move: () => this.rub(flag), lift }, this);
    }
    return page;
  }

  /** Who only lays the eraser on the flag has the right idea already; elsewhere it has nothing to do. */
  private judge(flag: Node, home: Point): void {
    if (flag.opacity === 0) return;
    if (flag.opacity === 255) {
      remark(this.node, '我只擦格子里的字！', { x: home.x, y: home.y + 110 });
      return;
    }
    hush(this.node);
    wriggle(flag);
    remark(flag, '没擦干净，来回多擦擦！');
  }

  protected override get loose(): Node[] {
    return [this.given.rubber];
  }

  private rub(flag: Node): void {
    if (flag.opacity === 0) return;
    if (distance(this.given.rubber.worldPosition, flag.worldPosition) >= REACH) return;
    if (flag.opacity % (RUBS_A_SOUND * RUB) === 0) soundManager.playSound('rub');
    flag.opacity = flag.opacity < FAINT ? 0 : flag.opacity - RUB;
    if (flag.opacity === 0) this.startElement = null;
  }
}
