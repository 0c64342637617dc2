import { invite, popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor, type Mood } from '../../kit/actors';
import { followCurve } from '../../kit/curve';
import { isSpeaking, remark } from '../../kit/remark';
import { type Gesture, LevelBase, TOUCH_TYPE } from '../../shell/levels';
import {
  between,
  boxesOverlap,
  clamp,
  length,
  type Node,
  type Point,
  plus,
  type Touch,
} from '../../stage';
import { Water } from './Water';

/** How far the scene can be pushed to the right. */
const ASIDE = 270;
/** Where the cork shrinks into the hole, and where it comes to rest there. */
const CorkChangePos = { x: -110.55483, y: 85.19215 };
const CorkStayPos = { x: 41.07, y: -0.585 };
/** Degrees for each px that a finger pulls the valve down, and until it is shut. */
const TURN = 0.5;
/** So far from the valve's middle a finger that goes round takes the rim along. */
const RIM = { from: 60, to: 200 };
const SHUT = 360;
/** Whose finger goes up so fast turns it round and round. */
const BACK = 6;
/** It creaks whenever it has been turned by so much. */
const NOTCH = 30;

/** Whatever is put on the hole: as long as water comes, it comes out. But every pipe begins somewhere. */
export class Level_KAV_1 extends LevelBase<{
  GameLayer: Node;
  Bigflow: Node;
  Smallflow: Node;
  HoleBlock: Node;
  Cork: Node;
  Tape: Node;
  Valve: Node;
  /** Fingers turn it here: around the wheel, and on the arrow. */
  grip: Node;
  /** Says which way the valve turns. */
  arrow: Node;
  hole: Node;
  CorkRepair: Node;
  TapeRepair: Node;
  /** Keeps all touches away while a repair is on show. */
  Mask: Node;
  Right: Node;
  worker: Node;
}> {
  private isPlugged = false;
  private isHeld = false;
  protected override readonly glad = [this.given.worker];

  override onLoad(): void {
    const { Cork, GameLayer, HoleBlock, Mask, Tape, grip } = this.given;
    GameLayer.onTouch({ start: () => GameLayer.stopTweens() }, this);
    this.RegisterTouchMove(GameLayer, this.MoveGameLayer, () => this.EndMoveGameLayer());
    for (const thing of [Cork, Tape]) this.RegisterTouchMove(thing, this.carry);
    const corkHome = Cork.position;
    const tapeHome = Tape.position;
    Cork.onTouch({ lift: () => this.CancelCork(corkHome) }, this);
    Tape.onTouch({ lift: () => this.CancelTape(tapeHome) }, this);
    HoleBlock.onTouch(
      { start: () => this.hold(true), lift: () => this.hold(false), fingers: 1 },
      this,
    );
    this.RegisterTouchMove(grip, this.ValveRotate);
    // Whoever turns the valve doesn't push it out of sight.
    grip.onTouch({ keep: true }, this);
    Mask.onTouch({ start: () => this.verdict || this.say('别急，先看看！', 'happy') }, this);
    this.after(0, () => this.flow());
  }

  /** Nobody sees which way the valve turns, nor can turn it, before he has found it. */
  override update(): void {
    const { GameLayer, arrow, grip } = this.given;
    grip.active = GameLayer.x > ASIDE / 2;
    arrow.opacity = (255 * GameLayer.x) / ASIDE;
  }

  /** What runs follows from the valve and from what is on the hole. */
  private flow(): void {
    const { Bigflow, Smallflow } = this.given;
    const runs = !this.verdict && !this.isPlugged;
    Bigflow.need(Water).run(runs && !this.isHeld);
    Smallflow.need(Water).run(runs && this.isHeld);
  }

  private say(words: string, mood: Mood = 'calm'): void {
    const { worker } = this.given;
    worker.need(Actor).mood = mood;
    remark(worker, words);
  }

  private hold(isHeld: boolean): void {
    this.isHeld = isHeld;
    this.flow();
    if (isHeld && !this.verdict) this.say('你要按到明天吗？');
  }

  private readonly MoveGameLayer: Gesture = (kind, _offset, delta) => {
    if (kind !== TOUCH_TYPE.SINGLE) return;
    const { GameLayer } = this.given;
    GameLayer.x = clamp(GameLayer.x + delta.x, 0, ASIDE);
  };

  private EndMoveGameLayer(): void {
    const { GameLayer } = this.given;
    GameLayer.tween().to(0.5, { x: GameLayer.x > ASIDE / 2 ? ASIDE : 0 }, 'quadOut');
  }

  private readonly carry: Gesture = (kind, _offset, delta, node) => {
    if (kind === TOUCH_TYPE.SINGLE) node.position = plus(node.position, delta);
  };

  private CancelCork(home: Point): void {
    const { Cork, CorkRepair } = this.given;
    if (boxesOverlap(Cork.worldBox, CorkRepair.worldBox)) this.ShowCorkRepair();
    else Cork.tween().to(0.5, home, 'quadOut');
  }

  private async ShowCorkRepair(): Promise<void> {
    const { Cork, CorkRepair, Mask } = this.given;
    Mask.active = true;
    this.OffTouchMove(Cork);
    await Cork.tween()
      .to(0.5, { ...CorkChangePos, angle: 65, scaleX: 0.4, scaleY: 0.4 })
      .end();
    Cork.active = false;
    CorkRepair.opacity = 255;
    const plug = CorkRepair.children[0];
    soundManager.playSound('lineDrop');
    await plug
      .tween()
      .to(0.5, { ...CorkStayPos, scale: 1 }, 'backOut')
      .end();
    this.isPlugged = true;
    this.flow();
    this.say('堵住了？', 'happy');
    await this.wait(2);
    await this.showCorkFly(plug);
    Mask.active = false;
  }

  private async showCorkFly(plug: Node): Promise<void> {
    await plug
      .tween()
      .by(0.1, { angle: -25 }, 'quartIn')
      .by(0.1, { angle: 25 }, 'quartOut')
      .by(0.1, { angle: 25 }, 'quartIn')
      .by(0.1, { angle: -25 }, 'quartOut')
      .repeat(4)
      .end();
    this.isPlugged = false;
    this.flow();
    this.given.CorkRepair.clip = false;
    soundManager.playSound('boing');
    this.say('水压太大啦！', 'sad');
    this.wonder();
    const { x, y } = plug;
    plug.tween().by(0.5, { angle: 360 });
    const goal = { x: x - 500, y: y + 70 };
    const high = y + 100;
    await followCurve(
      this,
      plug,
      [{ x, y }, { x: x - 150, y: high }, { x: x - 300, y: high }, goal],
      0.5,
    );
  }

  private CancelTape(home: Point): void {
    const { Tape, TapeRepair } = this.given;
    if (boxesOverlap(Tape.worldBox, TapeRepair.worldBox)) this.ShowTapeRepair();
    else Tape.tween().to(0.5, home, 'quadOut');
  }

  private async ShowTapeRepair(): Promise<void> {
    const { Mask, Tape, TapeRepair, hole } = this.given;
    Mask.active = true;
    Tape.active = false;
    soundManager.playSound('rub');
    await TapeRepair.tween().to(1, { opacity: 255 }, 'quartIn').end();
    this.isPlugged = true;
    this.flow();
    this.say('贴得真牢！', 'happy');
    await this.wait(2);
    TapeRepair.order = -1;
    hole.opacity = 0;
    TapeRepair.tween().wait(1).to(1, { opacity: 0 }, 'quartIn');
    await hole.tween().to(0.5, { opacity: 255 }).end();
    this.isPlugged = false;
    this.flow();
    this.say('湿了就不粘啦！', 'sad');
    this.wonder();
    Mask.active = false;
  }

  /** Once nothing is left to put on the hole. */
  private wonder(): void {
    const { Cork, GameLayer, Tape } = this.given;
    if (Cork.active || Tape.active) return;
    this.after(2.4, () => {
      if (!this.hadEnd && GameLayer.x === 0) this.say('水是从左边流过来的……', 'sad');
    });
  }

  /** How far a finger turns the valve shut: it may pull it down anywhere, or take the rim along. */
  private turnedBy(touch: Touch, y: number): number {
    const { Valve } = this.given;
    const [before, now] = [touch.lastIn(Valve), touch.in(Valve)];
    const far = length(between(before, now, 0.5));
    const round = far > RIM.from && far < RIM.to ? -touch.turnedIn(Valve) : 0;
    return Math.max(0, round, -TURN * y);
  }

  private readonly ValveRotate: Gesture = (kind, _offset, { y }, _node, touch) => {
    const { Valve } = this.given;
    if (this.verdict || kind !== TOUCH_TYPE.SINGLE) return;
    const turned = this.turnedBy(touch, y);
    if (turned === 0) {
      if (y > BACK && !isSpeaking(this.given.worker)) this.say('反啦，顺着箭头转！');
      return;
    }
    const notch = Math.floor(Valve.angle / NOTCH);
    Valve.angle -= turned;
    if (Math.floor(Valve.angle / NOTCH) !== notch) soundManager.playSound('squeak');
    // There is less and less to come.
    this.given.Bigflow.scaleX = 1 + (0.7 * Valve.angle) / SHUT;
    if (Valve.angle > -SHUT) return;
    Valve.angle = -SHUT;
    this.GameOver();
  };

  private GameOver(): void {
    const { Mask, Right, arrow } = this.given;
    this.conclude('won');
    this.flow();
    Mask.active = true;
    arrow.active = false;
    invite(arrow, false);
    Object.assign(Right, { active: true, opacity: 255 });
    popIn(Right, 0.5);
    Right.moveTo(this.node, { keepPlace: true });
    this.say('总算关上了！', 'happy');
    this.Win();
  }
}
