import { AccelerometerMgr } from '../../framework/hosts/motion';
import { showNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { remark } from '../../kit/remark';
import { findWin } from '../../kit/turns';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import { clamp, type Label, length, type Node, shortWay, type Touch } from '../../stage';
import { MazBall, radiusOf } from './MazBall';
import { type Ball, FATTEST, type Feature, meet, nameOf, rulesOf, type Wheel } from './wheel';

/** Of the walls, from the hub outwards. */
export const WALLS = [62, 156, 250, 344];
export const THICK = 12;
/** How hard the ball wants back to the bottom, how soon it rests, and how much the wheel takes it along. */
const PULL = 42;
const REST = 3.4;
const GRIP = 0.3;
/** Degrees in a step at most, so that the ball keeps up with the wheel. */
const FASTEST = 7;
const FALL = 0.25;
/** So many degrees beside the middle of a gap, or of the end, the ball has got there. */
const WIDE = 6;
/** What the phone feels (m/s²) when the ball rolls as fast as it can: less than upright. */
const STEEP = 5;

const DEGREES = 180 / Math.PI;

/** A ball in a wheel always lies at the bottom: who turns the wheel chooses what it comes by. */
export class KAV_BallGo extends LevelBase<{
  wheel: Wheel;
  /** Its middle is that of the wheel. Fingers turn it anywhere on it. */
  stand: Node;
  pan: Node;
  ball: Node;
  points: Label;
  /** By the names of their features. They stay upright. */
  gates: Readonly<Record<string, Node>>;
}> {
  now: Ball = rulesOf(this.given.wheel).start;
  /** How far the ball is from the bottom, in degrees, and how fast it gets away from there. */
  private swing = 0;
  /** Where the lowest place is, in the same way, and how steep it is there: 1 when the phone is upright. */
  private low = 0;
  private slope = 1;
  private speed = 0;
  private last = 0;
  private wanted = 0;
  private radius = 0;

  override Init(info: LevelInfo): Promise<void> {
    if (!this.given.wheel.tilts) this.hearTurns();
    this.maz.radius = radiusOf(this.now.score);
    this.radius = this.track;
    this.show();
    showNumber(this.given.points, this.now.score);
    return super.Init(info);
  }

  private hearTurns(): void {
    const { stand } = this.given;
    const move = (touch: Touch) => {
      this.wanted += touch.turnedIn(stand);
    };
    stand.onTouch({ move }, this);
  }

  override start(): void {
    if (!this.given.wheel.tilts) return;
    AccelerometerMgr.StartAccelerometer(this, ({ x, y }) => {
      this.slope = clamp(length({ x, y }) / STEEP, 0, 1);
      this.low = Math.atan2(-x, y) * DEGREES;
    });
  }

  /** What is to be played from here; none while the ball is on its way. */
  get resting(): Ball | undefined {
    const isCalm =
      Math.abs(this.speed) < 8 &&
      Math.abs(shortWay(this.swing - this.low)) < 8 &&
      this.wanted === 0;
    return isCalm ? this.ball : undefined;
  }

  /** The ball, and where on the wheel it rests. */
  get ball(): Ball {
    return { ...this.now, at: this.low - this.given.pan.angle };
  }

  private get maz(): MazBall {
    return this.given.ball.need(MazBall);
  }

  /** How far from the hub the ball's middle runs. */
  private get track(): number {
    return WALLS[this.now.ring + 1] - THICK / 2 - this.maz.radius;
  }

  override update(seconds: number): void {
    const { pan } = this.given;
    const turn = this.hadEnd || this.now.end ? 0 : clamp(this.wanted, -FASTEST, FASTEST);
    this.wanted -= turn;
    pan.angle += turn;
    const drag = REST * (this.speed - (GRIP * turn) / seconds);
    const pull = PULL * this.slope * DEGREES * Math.sin((this.swing - this.low) / DEGREES);
    this.speed -= (pull + drag) * seconds;
    this.swing += this.speed * seconds;
    this.pass();
    this.show();
  }

  /** Everything that the ball has come by since the last step. */
  private pass(): void {
    const at = this.swing - this.given.pan.angle;
    const way = at - this.last;
    const { ring } = this.now;
    const met = this.given.wheel.rings[ring].filter((feature) => {
      const far = shortWay(feature.at - this.last);
      const wide = 'change' in feature ? 0 : WIDE;
      const isAhead = Math.sign(far) === Math.sign(way) && Math.abs(far) > wide;
      return isAhead && Math.abs(far) <= Math.abs(way) + wide;
    });
    this.last = at;
    for (const feature of met) if (this.now.ring === ring && !this.now.end) this.meet(feature);
  }

  private meet(feature: Feature): void {
    const before = this.now;
    this.now = meet(before, feature);
    const { score, ring, end } = this.now;
    if (end) this.finish(end);
    else if (ring !== before.ring) this.fall();
    else if ('gap' in feature) this.stickOut();
    else if (this.now !== before) this.change(score - before.score, nameOf(ring, feature));
    if (this.now === before || end) return;
    const wasStuck = this.isStuck;
    this.isStuck = findWin(rulesOf(this.given.wheel), this.ball) === null;
    if (this.isStuck && !wasStuck && score > FATTEST) this.say('吃得太胖啦！');
  }

  private change(by: number, gate: string): void {
    soundManager.playSound(by > 0 ? 'fenshu' : 'sulk');
    this.given.gates[gate].tween().to(0.5, { opacity: 0 });
    showNumber(this.given.points, this.now.score);
    this.maz.grow(radiusOf(this.now.score));
    this.maz.feel(by > 0 ? 'happy' : 'sad');
    this.radius = this.track;
  }

  private fall(): void {
    soundManager.playSound('boing');
    this.maz.feel('wow');
    this.after(0.5, () => this.maz.feel('calm'));
  }

  /** Too fat for the gap. */
  private stickOut(): void {
    soundManager.playSound('knock');
    this.maz.feel('dizzy');
    this.say('太胖了，挤不过去！');
  }

  private say(words: string): void {
    remark(this.given.stand, words, { x: 0, y: WALLS[1] - 20 });
  }

  private finish(end: 'won' | 'lost'): void {
    const { ball } = this.given;
    this.maz.feel(end === 'won' ? 'happy' : 'sad');
    if (end === 'won') this.Win();
    else {
      this.say('分数还不够！');
      this.Lose(ball);
    }
  }

  private show(): void {
    const { ball, gates, pan } = this.given;
    const step = (WALLS[1] - WALLS[0]) / FALL / 60;
    this.radius += clamp(this.track - this.radius, -step, step);
    const angle = this.swing / DEGREES;
    ball.position = { x: this.radius * Math.sin(angle), y: -this.radius * Math.cos(angle) };
    ball.angle = this.swing;
    for (const gate of Object.values(gates)) gate.children[1].angle = -pan.angle - gate.angle;
  }
}
