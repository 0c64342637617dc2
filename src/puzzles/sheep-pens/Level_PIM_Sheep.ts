import { soundManager } from '../../framework/soundManager';
import { type Gesture, LevelBase, type LevelInfo, TOUCH_TYPE } from '../../shell/levels';
import { type Node, type PictureName, Sprite } from '../../stage';

/** Above it the sheep is in its pen. */
const moveTop = 10;
/** A shut door lets it come no further. */
const moveBottom = -160;

interface Pen {
  door: Node;
  openImg: PictureName;
  closeImg: PictureName;
  sheep: Node;
  /** One that slides, for the second pen. */
  fence?: Node;
}

/** A sheep goes up and down only, and the door must be shut behind it. */
export class Level_PIM_Sheep extends LevelBase<Pen> {
  protected opened = false;

  override Init(levelInfo: LevelInfo): Promise<void> {
    const { door, sheep } = this.given;
    door.onTouch({ start: () => this.OnTouchDoor() }, this);
    this.RegisterTouchMove(sheep, this.MoveSheep);
    return super.Init(levelInfo);
  }

  OnTouchDoor(): void {
    if (this.hadEnd) return;
    const { closeImg, door, openImg, sheep } = this.given;
    this.opened = !this.opened;
    door.need(Sprite).picture = this.opened ? openImg : closeImg;
    soundManager.playSound('creak');
    if (!this.opened && sheep.y > moveTop) this.Win();
  }

  readonly MoveSheep: Gesture = (kind, _offset, delta, sheep) => {
    if (kind !== TOUCH_TYPE.SINGLE || this.hadEnd) return;
    sheep.y += delta.y;
    if (!this.opened && sheep.y > moveBottom) sheep.y = moveBottom;
    sheep.order = sheep.y > 0 ? -2 : 1;
  };
}

/** By how much the sheep comes nearer to the fence with each move. */
const DRAWN = 0.04;

/** A fence that slides draws the sheep along. */
export class Level_PIM_Sheep2 extends Level_PIM_Sheep {
  override Init(levelInfo: LevelInfo): Promise<void> {
    const ready = super.Init(levelInfo);
    const { fence, sheep } = this.given;
    if (fence) this.RegisterTouchMove(fence, this.FenceMove);
    this.RegisterTouchMove(sheep, () => this.OnSheepMove());
    return ready;
  }

  readonly FenceMove: Gesture = (kind, _offset, delta, fence) => {
    if (kind === TOUCH_TYPE.SINGLE && !this.hadEnd) fence.x += delta.x;
  };

  OnSheepMove(): void {
    const { fence, sheep } = this.given;
    if (!fence || !this.opened || this.hadEnd) return;
    const way = (fence.x - sheep.x) * DRAWN;
    sheep.x += way;
    sheep.scaleX = way > 0 ? 1 : -1;
  }
}

export class Level_PIM_Sheep3 extends Level_PIM_Sheep {}
