import { popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { next } from '../../kit/pick';
import { remark } from '../../kit/remark';
import { shake } from '../../kit/shake';
import { type Gesture, LevelBase, TOUCH_TYPE } from '../../shell/levels';
import { boxesOverlap, clamp, Drawing, type Node, Sprite } from '../../stage';

/** The thumb slides between these. */
const LEFT = 50;
const RIGHT = 108;
/** Seconds for which it must rest on the sensor. */
const READING = 2;
const DIGITS = 4;

/**
 * No code is the right one, nor is the player's finger. But the phone knows its owner's thumb, and
 * he is asleep.
 */
export class Level_REM_5 extends LevelBase<{
  Player: Node;
  HeadNodeTrigger: Node;
  FingeTrigger: Node;
  /** Is seen as soon as it is of any use. */
  sensor: Node;
  /** The light that rises in the fingerprint. */
  light: Node;
  PhoneNode: Node;
  deskTop: Node;
  lb_PassWord: Node;
}> {
  private typed = 0;
  private read = 0;
  private isTrigger = false;
  /** What it says to codes, and to the player's own finger. */
  private readonly refusals = ['密码错误！\n试试指纹吧！', '又错啦！', '别猜了，我只认主人！'];
  private readonly rebuffs = ['这不是主人的手指！', '嘘，主人睡着了！'];

  override onLoad(): void {
    const { FingeTrigger, Player } = this.given;
    this.RegisterTouchMove(Player, this.PlayerMoveFun);
    Player.onTouch({ start: () => this.stir() }, this);
    FingeTrigger.onTouch({ start: () => this.readStranger() }, this);
    this.showCode();
  }

  private readonly PlayerMoveFun: Gesture = (kind, _offset, delta) => {
    const { FingeTrigger, HeadNodeTrigger, Player } = this.given;
    if (this.verdict) return;
    if (kind !== TOUCH_TYPE.DOUBLE_ZOOM) Player.x = clamp(Player.x + delta.x, LEFT, RIGHT);
    const wasTrigger = this.isTrigger;
    this.isTrigger = boxesOverlap(HeadNodeTrigger.worldBox, FingeTrigger.worldBox);
    if (this.isTrigger !== wasTrigger) this.read = 0;
    if (this.isTrigger) this.wakeSensor();
  };

  private wakeSensor(): void {
    const { sensor } = this.given;
    if (sensor.active) return;
    sensor.active = true;
    popIn(sensor);
  }

  /** It takes a look at anybody's finger. */
  private async readStranger(): Promise<void> {
    if (this.verdict || this.isTrigger || this.read > 0 || !this.given.sensor.active) return;
    this.read = READING / 2;
    soundManager.playSound('step');
    await this.wait(0.4);
    if (this.isTrigger) return;
    this.read = 0;
    this.refuse(this.rebuffs);
    // The thumb knows better.
    this.after(0.7, () => this.stir());
  }

  /** The fingerprint fills with light as long as the thumb rests there. */
  override update(seconds: number): void {
    const fill = this.given.light.need(Sprite).given.fill;
    if (fill) fill.share += (this.read / READING - fill.share) * 0.3;
    if (!this.isTrigger || this.verdict) return;
    const before = this.read;
    this.read += seconds;
    if (Math.floor(this.read * 4) !== Math.floor(before * 4)) soundManager.playSound('step');
    if (this.read > READING) this.GameWinAni();
  }

  private async GameWinAni(): Promise<void> {
    const { PhoneNode, deskTop } = this.given;
    this.conclude('won');
    soundManager.playSound('ding');
    soundManager.playVibrate();
    await PhoneNode.child('Normal')?.tween().to(0.2, { opacity: 0 }).end();
    deskTop.active = true;
    this.Win({ x: PhoneNode.x, y: PhoneNode.y - 210 });
  }

  BoardClick(): void {
    if (this.verdict || this.typed === DIGITS) return;
    this.typed++;
    this.showCode();
    if (this.typed === DIGITS) this.after(0.12, () => this.refuseCode());
  }

  private refuseCode(): void {
    this.typed = 0;
    this.showCode();
    this.refuse(this.refusals);
    this.after(0.7, () => this.wakeSensor());
  }

  private refuse(words: string[]): void {
    const { PhoneNode } = this.given;
    soundManager.playSound('error');
    shake(PhoneNode);
    remark(this.node, next(words), { x: PhoneNode.x, y: PhoneNode.y + 500 });
  }

  /** The thumb would like to go to the sensor. */
  private stir(): void {
    const [thumb] = this.given.Player.children;
    thumb.tween().by(0.1, { x: -18 }, 'quadOut').by(0.16, { x: 18 }, 'quadIn').repeat(2);
  }

  private showCode(): void {
    const dots = Array.from({ length: DIGITS }, (_, i) => ({
      circle: { x: (i - (DIGITS - 1) / 2) * 58, y: 0 },
      radius: 14,
      stroke: { color: 0xffffff, width: 5 },
      fill: i < this.typed ? 0xffffff : undefined,
    }));
    this.given.lb_PassWord
      .need(Drawing)
      .clear()
      .draw(...dots);
  }
}
