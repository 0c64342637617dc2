import { soundManager } from '../../framework/soundManager';
import { Face } from '../../kit/face';
import { remark } from '../../kit/remark';
import { shake } from '../../kit/shake';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import { direction, Label, type Node, type Touch } from '../../stage';

const HOURS = 12;
const HOUR = 360 / HOURS;
/** Seconds from ring to ring. */
const AGAIN = 0.5;

/** The hour hand is broken. But the alarm rings where it would be. */
export class Level_PIM_10 extends LevelBase<{
  clock: Node;
  face: Node;
  /** The white hand, which sets the alarm. */
  stab: Node;
  /** What is left of the hour hand. */
  broken: Node;
  timeShow: Node;
  confirm: Node;
  answer: number;
}> {
  private time = HOURS;
  private canWin = false;
  protected override readonly glad = [this.given.clock];

  override Init(levelInfo: LevelInfo): Promise<void> {
    this.every(AGAIN, () => this.Shake());
    this.showTime();
    const move = (touch: Touch) => this.OnDragStab(touch);
    this.given.clock.onTouch({ move, lift: () => this.settle() }, this);
    this.given.broken.onTouch({ keep: true, start: () => this.leaveBroken() }, this);
    return super.Init(levelInfo);
  }

  /** Everybody wants to put it back first. */
  private leaveBroken(): void {
    if (this.hadEnd) return;
    soundManager.playSound('pushBoxMode/stuck');
    shake(this.given.broken);
    this.say('断啦，装不回去了！');
  }

  private showTime(): void {
    this.given.timeShow.need(Label).text = String(this.time).padStart(2, '0');
  }

  private set look(look: Face['look']) {
    this.given.face.need(Face).look = look;
  }

  OnDragStab(touch: Touch): void {
    if (this.hadEnd) return;
    const { clock, stab } = this.given;
    const before = this.hour;
    stab.stopTweens();
    stab.angle = direction({ x: 0, y: 0 }, touch.in(clock)) - 90;
    if (this.hour === before) return;
    soundManager.playSound('normalMode/second');
    // It rings there and nowhere else, however fast the finger goes.
    this.Shake();
    if (before === this.given.answer) this.say('刚才响了一下！');
  }

  /** Between two hours nobody could tell which of them rings. */
  private settle(): void {
    const { stab } = this.given;
    stab.tween().to(0.15, { angle: HOUR * Math.round(stab.angle / HOUR) }, 'backOut');
  }

  /** To which the alarm is set. Right of twelve it is 0. */
  private get hour(): number {
    const clockwise = (360 - this.given.stab.angle) % 360;
    return Math.round(clockwise / HOUR);
  }

  get CanShake(): boolean {
    return this.hour === this.given.answer;
  }

  Shake(): void {
    if (this.hadEnd) return;
    if (!this.CanShake) {
      this.look = 'asleep';
      return;
    }
    soundManager.playSound('normalMode/naozhong');
    soundManager.playVibrate();
    this.canWin = true;
    this.look = 'wow';
    shake(this.given.clock);
  }

  OnAnswerChangeBtn(way: string): void {
    if (this.hadEnd) return;
    const next = this.time + (way === '0' ? -1 : 1);
    this.time = next < 1 ? HOURS : next > HOURS ? 1 : next;
    this.showTime();
  }

  OnConfirmBtn(): void {
    if (this.hadEnd) return;
    const { answer, clock, confirm } = this.given;
    if (this.time === answer && this.canWin) {
      this.look = 'happy';
      this.say('完全正确！');
      this.Win(this.node.toLocal(confirm.worldPosition));
      return;
    }
    this.say(this.canWin ? '不对，再听听！' : '瞎猜可不算！');
    this.ShowWrong(clock.position, { x: clock.x, y: clock.y + clock.height / 2 });
  }

  private say(words: string): void {
    const { clock } = this.given;
    remark(this.node, words, { x: 0, y: clock.y + clock.height / 2 - 40 });
  }
}
