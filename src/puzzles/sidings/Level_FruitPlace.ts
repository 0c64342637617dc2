import { colours } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { hearCarrying } from '../../kit/carry';
import { Face } from '../../kit/face';
import { hop, wriggle } from '../../kit/hop';
import { Rehearsal } from '../../kit/rehearsal';
import { TIP, TurnLevel, tipLine } from '../../kit/turns';
import type { LevelInfo } from '../../shell/levels';
import type { Move } from '../../shell/solution';
import { Drawing, distance, minus, type Node, type Point, times } from '../../stage';
import { FruitPlace_BottomItem } from './FruitPlace_BottomItem';
import { type Crowd, linksOf, NOBODY, rulesOf, type Walk, wayOf, within } from './shunting';
import type { Yard } from './yards';

/** Seconds from one place to the next. */
const STEP = 0.13;
/** So far around a place a finger means it. */
const NEAR = 92;
/** How much of the way to the finger somebody leans. */
const LEAN = 0.16;

/**
 * A finger leads somebody along the tracks; he goes wherever it is, as far as the way is free.
 * Who is only tapped waits for another tap that tells him where to go.
 */
export class Level_FruitPlace extends TurnLevel<
  Crowd,
  Walk,
  { yard: Yard; field: Node; BottomNode: Node; FruitNode: Node; advice: Node }
> {
  readonly rules = rulesOf(this.given.yard);
  protected override readonly foresees = false;
  private readonly links = linksOf(this.given.yard);
  protected override readonly glad = this.given.FruitNode.children;
  private readonly rehearsal = new Rehearsal(this.given.FruitNode.children);
  /** Who stands where. */
  private readonly standing = new Map<number, Node>();
  /** Whom the finger leads, and where it wants him; before him those who haven't arrived yet. */
  private readonly queue: { who: Node; goal: number; isHeld: boolean; isTap?: boolean }[] = [];
  private tapped?: Node;

  override Init(info: LevelInfo): Promise<void> {
    const { field, FruitNode } = this.given;
    const starts = [...this.now].flatMap((who, place) => (who === NOBODY ? [] : [place]));
    starts.forEach((place, i) => {
      this.standing.set(place, FruitNode.children[i]);
    });
    this.greet();
    hearCarrying<number>(field, this, {
      things: () => (this.hadEnd ? [] : this.standing.keys()),
      away: (place, finger) => distance(this.placeOf(place), finger) - NEAR / 2,
      lift: (place) => this.lift(place),
      move: (_, finger) => this.lead(finger),
      drop: () => this.drop(),
    });
    field.onTouch({ start: (touch) => this.send(touch.in(field)) }, this);
    return super.Init(info);
  }

  private get led() {
    return this.queue[this.queue.length - 1];
  }

  private placeOf(place: number): Point {
    return this.given.yard.places[place];
  }

  private whereIs(who: Node): number {
    for (const [place, other] of this.standing) if (other === who) return place;
    return -1;
  }

  private lift(place: number): void {
    const who = this.standing.get(place);
    if (!who) return;
    this.letGo();
    this.queue.push({ who, goal: place, isHeld: true, isTap: true });
    soundManager.playSound('lift');
    who.order = 1;
    who.tween().to(0.1, { scaleX: 1.1, scaleY: 1.1 });
    // Who has no room says so at once.
    if (within(this.links, this.now, place).length === 1) wriggle(who);
  }

  private lead(finger: Point): void {
    const { led } = this;
    if (!led) return;
    const meant = this.meant(finger);
    if (meant >= 0 && led.goal !== meant) this.ask(meant);
    const picture = led.who.child('picture');
    if (picture) picture.position = times(minus(finger, led.who.position), LEAN / 2);
  }

  /** The place that a finger points at, or -1. */
  private meant(finger: Point): number {
    const away = this.given.yard.places.map((place) => distance(place, finger));
    const nearest = away.indexOf(Math.min(...away));
    return away[nearest] < NEAR ? nearest : -1;
  }

  /** Whoever was tapped goes to a free place that is tapped next. */
  private send(finger: Point): void {
    const { tapped: who } = this;
    if (!who || this.led?.isHeld) return;
    this.letGo();
    const goal = this.meant(finger);
    if (goal >= 0) this.queue.push({ who, goal, isHeld: false });
  }

  private letGo(): void {
    this.tapped?.tween().to(0.1, { scaleX: 1, scaleY: 1 });
    this.tapped = undefined;
  }

  /** Who stands in the way is not pushed aside. */
  private ask(goal: number): void {
    const { led } = this;
    if (!led) return;
    Object.assign(led, { goal, isTap: false });
    const other = this.standing.get(goal);
    if (!other || other === led.who) return;
    wriggle(other);
    soundManager.playSound('knock');
  }

  private drop(): void {
    const { led } = this;
    if (!led) return;
    led.isHeld = false;
    led.who.order = 0;
    this.tapped = led.who;
    if (!led.isTap) this.letGo();
    led.who.child('picture')?.tween().to(0.15, { x: 0, y: 0 }, 'backOut');
  }

  override update(): void {
    super.update();
    const [led] = this.queue;
    if (!led || !this.isFree) return;
    const at = this.whereIs(led.who);
    if (led.goal !== at && this.mayTake([at, led.goal])) this.take([at, led.goal]);
    else if (!led.isHeld) this.queue.shift();
  }

  protected async show([from, to]: Walk, before: Crowd): Promise<void> {
    const who = this.standing.get(from);
    if (!who) return;
    this.standing.delete(from);
    this.standing.set(to, who);
    for (const place of wayOf(this.links, before, [from, to]).slice(1)) {
      soundManager.playSound('step');
      await who
        .tween()
        .to(STEP, { ...this.placeOf(place) }, 'sineInOut')
        .end();
    }
    if (this.greet().includes(to)) {
      soundManager.playSound('luozi');
      hop(who, 1, 16);
    }
    if (this.rules.verdict(this.now) !== 'won') return;
    this.drop();
    for (const one of this.standing.values()) hop(one, 3, 18);
  }

  /** Whoever has bought a tip sees who should go where now. */
  protected override advise(next?: Walk): void {
    const shown = this.given.advice.need(Drawing).clear();
    if (!next) return;
    const line = wayOf(this.links, this.now, next).map((place) => this.placeOf(place));
    const end = { circle: line[line.length - 1], radius: 30 };
    shown.draw(...tipLine(line, 12), {
      ...end,
      fill: TIP,
      stroke: { color: colours.white, width: 7 },
    });
  }

  override Rehearse(move?: Move, seconds?: number): void {
    this.given.advice.active = !move;
    this.rehearsal.act(move, seconds);
  }

  /** Every place shows whether the right one stands there, and fruits are glad of it. */
  private greet(): number[] {
    const slots = this.given.BottomNode.getAllBelow(FruitPlace_BottomItem);
    return slots.flatMap((slot, place) => {
      slot.NowType = this.now[place];
      const face = this.standing.get(place)?.getBelow(Face);
      if (face) face.look = slot.isRight ? 'happy' : 'calm';
      return slot.isRight ? [place] : [];
    });
  }
}
