import { uiModule } from '../../framework/boxes';
import { popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { remark } from '../../kit/remark';
import { shake } from '../../kit/shake';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import {
  clamp,
  direction,
  distance,
  distanceToBox,
  minus,
  type Node,
  type Point,
  plus,
  shortWay,
  type Touch,
} from '../../stage';
import { CUP, caught, heightAfter, isSlanted, judge } from './half';
import { Stream } from './Stream';
import { Vessel } from './Vessel';

/** Dropped so near to the other cup, everything is poured into it. */
const OVER = 125;
/** Where a cup is held that pours into the other one, seen from there. */
const BESIDE = { x: 218, y: 100 };
const ABOVE = 100;
/** Nobody carries it out of the picture, nor so high above the other one that its water would miss that. */
const WIDEST = 250;
const HIGHEST = 340;

const turnFrom = (before: Point, now: Point): number =>
  shortWay(direction({ x: 0, y: 0 }, now) - direction({ x: 0, y: 0 }, before));

/** Four litres, and two are wanted: two fingers turn the cup, and no mark tells when to stop. */
export class KAV_PourWater4 extends LevelBase<{
  /** The full cup, and the one that gets the rest. */
  cup: Node;
  LockCup: Node;
  /** Hears fingers far around the cup, which is too narrow for two. */
  around: Node;
  stream: Node;
  table: number;
  glint: Node;
  half: Node;
}> {
  /** What is left, as a height of the water. */
  private water = CUP.full;
  private hasPoured = false;
  /** One finger has taken it. */
  private isCarried = false;
  private LastTouch?: Point;
  /** How far the fingers have turned it. */
  private turned = 0;
  private isGlinting = false;
  protected override readonly glad = [this.given.cup, this.given.LockCup];
  private quiet = 0;

  override Init(info: LevelInfo): Promise<void> {
    const { around } = this.given;
    const start = (touch: Touch) => {
      // Beside the cup there is only room for fingers that turn it.
      this.isCarried = distanceToBox(touch.in(this.node), this.given.cup.box) < 40;
    };
    const move = (touch: Touch) => this.move(touch);
    around.onTouch({ start, move, lift: () => this.release(), fingers: 2 }, this);
    return super.Init(info);
  }

  private get vessel(): Vessel {
    return this.given.cup.need(Vessel);
  }

  private move(touch: Touch): void {
    if (this.verdict) return;
    const [first, second] = touch.all;
    if (second) this.turn(minus(first.at, second.at));
    else this.carry(touch);
  }

  private carry(touch: Touch): void {
    const { cup, LockCup, around } = this.given;
    this.LastTouch = undefined;
    if (!this.isCarried) return;
    const { x, y } = plus(cup.position, touch.movedIn(this.node));
    cup.position = { x: clamp(x, -WIDEST, WIDEST), y: Math.min(y, LockCup.y + HIGHEST) };
    around.position = cup.position;
  }

  private turn(pair: Point): void {
    const { cup } = this.given;
    if (this.LastTouch) this.turned += turnFrom(this.LastTouch, pair);
    this.LastTouch = pair;
    cup.angle = caught(this.turned);
    this.glint(isSlanted(cup.angle));
  }

  /** Now its water reaches from the lip into the corner: that is half. */
  private glint(isThere: boolean): void {
    const { glint, cup } = this.given;
    if (isThere === this.isGlinting) return;
    this.isGlinting = isThere;
    glint.active = isThere;
    if (!isThere) return;
    glint.x = (Math.sign(cup.angle) * CUP.width) / 2;
    popIn(glint, 0.2);
    soundManager.playSound('line6');
    soundManager.playVibrate();
  }

  /** What stands above the lip runs out. */
  override update(): void {
    const { cup, LockCup, stream, table } = this.given;
    if (this.verdict) return;
    const { vessel } = this;
    const lost = vessel.amount - Math.min(vessel.amount, vessel.mostAt(cup.angle));
    this.water = heightAfter(this.water, cup.angle);
    const run = stream.need(Stream);
    if (lost < 1e-4) {
      if (++this.quiet === 20) run.stop();
      return;
    }
    this.quiet = 0;
    vessel.amount -= lost;
    const other = LockCup.need(Vessel);
    const isCaught = this.isOverOther;
    if (isCaught) {
      const side = Math.sign(cup.angle);
      cup.position = plus(LockCup.position, { x: side * BESIDE.x, y: BESIDE.y + ABOVE });
      this.given.around.position = cup.position;
      other.amount += lost;
      this.hasPoured ||= this.water < CUP.full;
    }
    const floor = isCaught ? LockCup.y + other.surface : table;
    run.run(vessel.lip(cup.angle > 0 ? -1 : 1), floor, other.share);
  }

  /** Whether what runs out falls into the other cup. */
  private get isOverOther(): boolean {
    const { cup, LockCup } = this.given;
    const side = Math.sign(cup.angle);
    const beside = plus(LockCup.position, { x: side * BESIDE.x, y: BESIDE.y });
    return cup.y >= beside.y && distance(cup.position, beside) < 300;
  }

  private async release(): Promise<void> {
    const { cup, LockCup } = this.given;
    this.LastTouch = undefined;
    if (this.verdict) return;
    if (distance(cup.position, LockCup.position) < OVER) {
      await this.pourAll();
      return;
    }
    if (this.isCarried && this.turned === 0)
      remark(this.node, '两根手指才转得动我！', { x: clamp(cup.x, -140, 140), y: cup.y + 190 });
    const verdict = judge(this.water, cup.angle, this.hasPoured);
    this.isStuck = verdict === 'stuck';
    if (verdict === 'won' || verdict === 'lost') await this.finish(verdict);
  }

  /** Whoever wants to pour by carrying one cup onto the other pours everything. */
  private async pourAll(): Promise<void> {
    const { cup, LockCup, stream } = this.given;
    const { vessel } = this;
    const other = LockCup.need(Vessel);
    if (vessel.amount < 0.01) {
      uiModule.showMessageBox('当前杯中没水');
      shake(cup);
      return;
    }
    this.conclude('lost');
    remark(this.node, '一根手指会全倒光！', { x: 0, y: LockCup.y + 420 }, 2);
    const over = plus(LockCup.position, { x: BESIDE.x - 30, y: BESIDE.y + ABOVE });
    await cup
      .tween()
      .to(0.5, { ...over, angle: 40 }, 'quadOut')
      .end();
    const [full, had] = [vessel.amount, other.amount];
    const run = stream.need(Stream);
    for (let share = 0; share < 1; share += 1 / 45) {
      vessel.amount = full * (1 - share);
      other.amount = had + full * share;
      cup.angle = Math.max(40, vessel.angleFor(vessel.amount));
      run.run(vessel.lip(-1), LockCup.y + other.surface, other.share);
      await this.wait(0);
    }
    run.stop();
    vessel.amount = 0;
    other.amount = had + full;
    this.Lose(LockCup);
  }

  /** Set upright, the cup shows how much is left. */
  private async finish(verdict: 'won' | 'lost'): Promise<void> {
    const { cup, stream, half, glint } = this.given;
    this.conclude(verdict);
    stream.need(Stream).stop();
    glint.active = false;
    half.active = true;
    popIn(half, 0.2);
    await cup.tween().to(0.5, { angle: 0 }, 'quadInOut').end();
    if (this.won) this.Win();
    else this.Lose(cup);
  }
}
