import { invite, popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Face } from '../../kit/face';
import { remark } from '../../kit/remark';
import { type Gesture, LevelBase, type LevelInfo, TOUCH_TYPE } from '../../shell/levels';
import { clamp, Label, type Node, plus, turned } from '../../stage';

/** Degrees in a step. From where the pony begins, no step ends upright. */
const SPIN = 20;
/** Degrees for each px that a finger goes up or down. */
const BY_HAND = 0.4;
/** So many degrees from upright it stands. */
const UPRIGHT = 6;
/** The wheel clicks whenever it has been turned by so much. */
const NOTCH = 15;
/** The handle gives way so far. */
const TRAVEL = 90;

/** Degrees from upright, from -180 to 180. */
const tilt = (angle: number): number => ((((angle + 180) % 360) + 360) % 360) - 180;

function complaint(angle: number): string {
  const lean = Math.abs(tilt(angle));
  if (lean > 120) return '救命，我倒过来啦！';
  return lean > 45 ? '哎哟，我躺着呢！' : '还歪着呢！';
}

/** A pony spins too fast for anybody's finger. But whoever pauses it has all the time to turn it. */
export class Level_PIM_RotHouse extends LevelBase<{
  horse: Node;
  face: Node;
  button: Node;
  btnLabel: Node;
  /** Turns the pony, like any other place on the screen; it is there while the pony rests. */
  handle: Node;
}> {
  private paused = false;
  protected override readonly glad = [this.given.horse];

  override Init(levelInfo: LevelInfo): Promise<void> {
    this.RegisterTouchMove(this.node, this.OnMoveHourse, () => this.OnReleaseHourse());
    return super.Init(levelInfo);
  }

  override update(): void {
    if (!this.paused && !this.hadEnd) this.given.horse.angle -= SPIN;
  }

  private get isUpright(): boolean {
    return Math.abs(tilt(this.given.horse.angle)) < UPRIGHT;
  }

  private readonly OnMoveHourse: Gesture = (kind, offset, delta) => {
    if (kind !== TOUCH_TYPE.SINGLE || !this.paused || this.hadEnd) return;
    const { handle, horse } = this.given;
    const notch = Math.floor(horse.angle / NOTCH);
    horse.angle += BY_HAND * delta.y;
    if (Math.floor(horse.angle / NOTCH) !== notch) soundManager.playSound('step');
    handle.stopTweens();
    handle.y = clamp(offset.y, -TRAVEL, TRAVEL);
    this.face.look = this.isUpright ? 'happy' : 'sad';
  };

  private get face(): Face {
    return this.given.face.need(Face);
  }

  OnReleaseHourse(): void {
    if (this.hadEnd) return;
    if (this.isUpright) this.stand();
    // Nobody holds a spinning pony: there is a button for that.
    else if (!this.paused) invite(this.given.button);
    else {
      this.complain();
      this.offerHandle();
    }
  }

  private complain(): void {
    const { horse } = this.given;
    remark(this.node, complaint(horse.angle), { x: 0, y: horse.y + 250 });
  }

  OnBtnPause(): void {
    if (this.hadEnd) return;
    const { btnLabel, button, handle, horse } = this.given;
    this.paused = !this.paused;
    btnLabel.need(Label).text = this.paused ? '开始' : '暂停';
    invite(button, false);
    handle.active = this.paused;
    if (this.isUpright) this.stand();
    else if (this.paused) {
      this.face.look = 'dizzy';
      this.complain();
      // The cross hides neither the pony nor its words.
      const around = [0, 60, 120, 180, 240, 300].map((turn) => turned({ x: 0, y: 170 }, turn));
      around.push(...[-150, 0, 150].map((x) => ({ x, y: 250 })));
      this.ShowWrong(...around.map((way) => plus(horse.position, way)));
      popIn(handle);
      this.offerHandle();
    } else this.face.look = 'dizzy';
  }

  /** It goes up and down, as the hand may. */
  private offerHandle(): void {
    const { handle } = this.given;
    handle.stopTweens('offer');
    handle
      .tween()
      .tagged('offer')
      .to(0.2, { y: 0 })
      .wait(0.3)
      .to(0.35, { y: 50 }, 'sineInOut')
      .to(0.7, { y: -50 }, 'sineInOut')
      .to(0.35, { y: 0 }, 'sineInOut')
      .forever();
  }

  private stand(): void {
    const { button, handle, horse } = this.given;
    handle.active = false;
    button.active = false;
    // What was said of the last try would hide it.
    for (const name of ['remark', 'cross']) this.node.child(name)?.destroy();
    this.face.look = 'happy';
    soundManager.playSound('normalMode/whinny');
    const angle = horse.angle - tilt(horse.angle);
    const { y } = horse;
    horse
      .tween()
      .to(0.15, { angle }, 'backOut')
      .to(0.18, { y: y + 50 }, 'quadOut')
      .to(0.18, { y }, 'quadIn')
      .to(0.14, { y: y + 26 }, 'quadOut')
      .to(0.14, { y }, 'quadIn');
    this.Win(this.node.toLocal(button.worldPosition));
  }
}
