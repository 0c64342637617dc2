import { soundManager } from '../../framework/soundManager';
import { remark } from '../../kit/remark';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import {
  Drawing,
  direction,
  distance,
  type Node,
  type Point,
  type Touch,
  turned,
} from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { flightOf } from './flight';
import { swingBack, throwForward, wearOff } from './hits';
import { Knife, type KnifeOwner } from './Knife';

/** Px/s. */
const SPEED = 1000;
/** Seconds in which nothing was decided: he may go on waiting, or try again. */
const PATIENCE = 8;
/** Steps in which a thumb is lifted, and px by which it slips meanwhile. */
const LIFT = 6;
const SLIP = 24;

export interface Arena {
  /** Hidden until it is thrown. */
  knife: Node;
  /** From the knife to the finger. */
  way: Node;
  thrower: Node;
  /** Around the thrower, as long as the knife can't hurt him. */
  bubble: Node;
  hint: Node;
  /** Turns all the time. */
  wheel?: Node;
  /** How many must be hit. */
  kills?: number;
  /** Seconds. */
  protection?: number;
}

/** The player draws a line from the knife to where it is to fly, and lets go: one throw for each try. */
export abstract class ThrowLevel extends LevelBase<Arena> implements KnifeOwner {
  protected isThrown = false;
  /** The first one aims; others may rest on the screen. */
  private finger?: Touch;
  private aim: Point | null = null;
  /** Where he aimed in the last steps. */
  private aims: Point[] = [];
  private angle = 0;
  /** How long the thrower is safe from his own knife when the arena doesn't say it. */
  protected abstract readonly protection: number;
  /** Px of the way that he sees beyond the first bounce. */
  protected abstract readonly sight: number;

  abstract CollisionEnterFun(other: Collider, own: Collider): void;

  override Init(levelInfo: LevelInfo): Promise<void> {
    const { knife, thrower } = this.given;
    const aim = (touch: Touch) => this.aimAt(touch);
    const handlers = {
      start: (touch: Touch) => {
        if (this.isStuck) remark(thrower, '只有一把刀，\n重来吧！');
        aim(touch);
      },
      move: aim,
      lift: (touch: Touch) => this.throw(touch),
      lose: (touch: Touch) => this.lower(touch),
    };
    this.node.onTouch(handlers, this);
    thrower.need(Collider).enabled = false;
    knife.need(Knife).given.owner = this;
    knife.active = false;
    this.setKnifeWay();
    return super.Init(levelInfo);
  }

  private get isWaiting(): boolean {
    return !this.isThrown && !this.verdict;
  }

  private aimAt(touch: Touch): void {
    this.given.hint.active = false;
    this.finger ??= touch;
    if (!this.isWaiting || touch !== this.finger) return;
    this.aim = touch.in(this.node);
    this.setKnifeWay();
  }

  /** Shows where the knife would fly, and how far away the finger is. */
  setKnifeWay(): void {
    const { knife, way, thrower } = this.given;
    way.active = this.aim !== null;
    if (!this.aim) return;
    const length = distance(knife, this.aim);
    this.angle = length === 0 ? 0 : direction(knife, this.aim) - 90;
    Object.assign(way, { ...knife.position, angle: this.angle, height: length });
    knife.angle = this.angle;
    const flight = (far?: number) =>
      flightOf(knife.worldPosition, this.angle, this.sight, far).map((place) => way.toLocal(place));
    const line = flight(length);
    way
      .need(Drawing)
      .clear()
      .draw(
        { line: flight(), stroke: { color: 0x7a3ff2, width: 9, dash: [2, 30] } },
        { line, stroke: { color: 0x7a3ff2, width: 16, dash: [2, 30] } },
        { line, stroke: { color: 0xffffff, width: 9, dash: [2, 30] } },
      );
    swingBack(thrower, this.angle, length);
  }

  /** He has taken no aim. */
  private lower(touch: Touch): void {
    if (touch !== this.finger) return;
    this.finger = undefined;
    this.aim = null;
    this.aims = [];
    this.setKnifeWay();
  }

  private throw(touch: Touch): void {
    if (!this.isWaiting || touch !== this.finger || !this.aim) return;
    const [before, next] = this.aims;
    const hasRested = next && distance(before, next) < 1;
    if (hasRested && distance(before, this.aim) < SLIP) {
      this.aim = before;
      this.setKnifeWay();
    }
    const { knife, thrower, bubble, protection = this.protection } = this.given;
    this.isThrown = true;
    this.aim = null;
    this.setKnifeWay();
    bubble.active = true;
    wearOff(bubble, protection);
    this.after(protection, () => {
      thrower.need(Collider).enabled = true;
    });
    this.after(0.1, () => {
      knife.active = true;
    });
    this.after(PATIENCE, () => {
      this.isStuck = !this.verdict;
    });
    knife.need(Body).velocity = turned({ x: 0, y: SPEED }, this.angle);
    soundManager.playSound('fddsMode/throwKnife');
    throwForward(thrower);
  }

  override update(): void {
    if (this.aim) this.aims = [...this.aims, this.aim].slice(-LIFT);
  }
}
