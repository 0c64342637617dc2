/*
 * Lets a finger lead the policeman through the town, by tapping a stop or drawing a way over
 * several. Touches only add stops to `ahead`; `update` takes one of them whenever the level is
 * free, and `show` plays that step. By then `now` is the state after the step, so `at` and `here`
 * mean the stop he is walking to. `look` comes last and brings strength, thieves and arrows up to
 * date.
 */
import { uiModule } from '../../framework/boxes';
import { invite, writeNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { freeRoom } from '../../kit/room';
import { TurnLevel } from '../../kit/turns';
import { orderAt, Walker } from '../../kit/units';
import type { Culprit, LevelInfo } from '../../shell/levels';
import {
  direction,
  distance,
  minus,
  type Node,
  type Point,
  type Touch,
  times,
  unit,
} from '../../stage';
import { type Beat, patrol, type Stop } from './beat';
import { CathTheifPoint, heightOf } from './CathTheifPoint';

const WALK = 0.5;
/** From the policeman to an arrow. */
const AWAY = 100;
/** So near to a stop a finger means it. */
const NEAR = 65;

/** A policeman who grows with all that he takes, until no thief is a match for him. */
export class KAV_CathTheilf extends TurnLevel<
  Beat,
  number,
  { town: readonly Stop[]; area: Node; stops: Node[]; police: Node; body: Node; arrows: Node }
> {
  readonly rules = patrol(this.given.town);
  /**
   * The stop that is marked as advice now, kept so that the mark can be taken away.
   */
  private advised?: number;
  /** Where he goes next, as soon as he has arrived. */
  private ahead: number[] = [];

  override Init(info: LevelInfo): Promise<void> {
    const { area } = this.given;
    /** The stops that a finger has touched: one may be a tap, two are a way. */
    let drawn: number[] = [];
    const follow = (touch: Touch) => {
      for (const finger of touch.pathIn(area)) {
        const stop = this.stopAt(finger);
        // A finger stays near one stop for many points of its path, and that stop counts once.
        if (stop < 0 || stop === drawn[drawn.length - 1]) continue;
        drawn.push(stop);
        // The first stop waits until a second shows that a way is drawn. If he stands on it,
        // `lead` turns it down and the way goes on from there.
        if (drawn.length === 2) this.lead(drawn[0]);
        if (drawn.length > 1) this.lead(stop);
      }
    };
    const start = (touch: Touch) => {
      const stop = this.stopAt(touch.in(area));
      drawn = stop < 0 ? [] : [stop];
    };
    const end = () => {
      const [stop] = drawn;
      // A tap that cannot be followed is answered only when he is at rest; during a walk it is
      // passed over.
      if (drawn.length === 1 && !this.lead(stop) && this.isFree) this.refuse(stop);
    };
    area.onTouch({ start, move: follow, end }, this);
    this.look();
    return super.Init(info);
  }

  private stopAt(finger: Point): number {
    return this.given.stops.findIndex(({ position }) => distance(position, finger) < NEAR);
  }

  /** He goes there after all that he has been told before, if he can. */
  private lead(stop: number): boolean {
    // Plays all that is waiting on from `now`, so a stop is judged from where he will be by then.
    // A plan that already ends takes nothing more.
    const then = this.ahead.reduce(this.rules.after, this.now);
    const isOpen = !then.end && [...this.rules.turns(then)].includes(stop);
    if (isOpen) this.ahead.push(stop);
    return isOpen;
  }

  override update(): void {
    super.update();
    const next = this.isFree ? this.ahead.shift() : undefined;
    // Stop 0 is a real stop, so only undefined means that nothing waits.
    if (next !== undefined) this.take(next);
  }

  private get at(): number {
    return this.now.way[this.now.way.length - 1];
  }

  private get here(): CathTheifPoint {
    return this.given.stops[this.at].need(CathTheifPoint);
  }

  protected override advise(next?: number): void {
    const { stops } = this.given;
    if (this.advised !== undefined) invite(stops[this.advised], false);
    if (next !== undefined) invite(stops[next]);
    this.advised = next;
  }

  protected override refuse(stop: number): void {
    // The stop he stands on is called a repeated way only at the very start; later it just cannot
    // be gone to.
    const isOld = this.now.way.includes(stop) && (stop !== this.at || this.now.way.length === 1);
    const words = isOld ? '不能走重复的路' : '不可前往此处';
    uiModule.showMessageBox(words, undefined, freeRoom().top - 50);
  }

  /** Arrows lead to where he can go, and every thief compares himself with him. */
  private look(): void {
    const { stops, police, body, arrows } = this.given;
    const { strength, end } = this.now;
    writeNumber(police, 'count', strength);
    // Growth is measured against his first height: from strength 3 to 8 it is 111.2 / 99.2, about
    // 1.12.
    const size = heightOf(strength) / heightOf(this.rules.start.strength);
    body.tween().to(0.25, { scaleX: size, scaleY: size }, 'backOut');
    for (const stop of stops) stop.need(CathTheifPoint).compare(strength);
    // No arrows after the end, nor while more stops wait, since he walks on at once.
    const goals =
      end || this.ahead.length > 0
        ? []
        : [...this.rules.turns(this.now)].map((stop) => stops[stop].position);
    arrows.position = police.position;
    arrows.children.forEach((arrow, i) => {
      arrow.active = i < goals.length;
      if (!arrow.active) return;
      // Counted from the policeman, as `arrows` has just been put where he is: a goal 200 to his
      // right gets its arrow at (100, 0).
      arrow.position = times(unit(minus(goals[i], police.position)), AWAY);
      arrow.angle = direction(police.position, goals[i]);
    });
  }

  protected async show(stop: number, { way }: Beat): Promise<void> {
    const { stops, police, arrows } = this.given;
    for (const arrow of arrows.children) arrow.active = false;
    soundManager.playSound('step');
    const { x, y } = stops[stop].position;
    police.need(Walker).moveNode({ x, y }, WALK);
    await this.wait(WALK);
    police.order = orderAt(y) + 1;
    // `way` is from before the step, so its last stop is the one he has left.
    stops[way[way.length - 1]].need(CathTheifPoint).close();
    await this.arrive();
    // After `arrive`, so that he grows only once the thing has been taken.
    this.look();
  }

  private async arrive(): Promise<void> {
    const { end } = this.now;
    const own = this.given.police.getBelow(Actor);
    const { kind } = this.here.stop;
    // A thief who beats him stays where he is, so this returns before `empty`.
    if (end === 'beaten') {
      soundManager.playSound('Attack');
      if (own) own.mood = 'sad';
      await this.here.strike(this.given.police);
      return;
    }
    if (kind === 'item') soundManager.playSound('PlayerEat');
    if (kind === 'thief') soundManager.playSound('ding');
    if (kind !== 'empty') await this.here.empty();
    // Without an end he goes on as he is; being caught in a dead end makes him sad, like a defeat.
    if (!own || !end) return;
    own.mood = end === 'caught' ? 'happy' : 'sad';
    if (end === 'caught') own.hop();
  }

  protected override culprits(): Culprit[] {
    // The thief who beat him, otherwise the policeman himself.
    return [this.now.end === 'beaten' ? this.here.given.there : this.given.police];
  }
}
