import { uiModule } from '../../framework/boxes';
import { soundManager } from '../../framework/soundManager';
import { glide, hearSettling } from '../../kit/carry';
import { offerHurry } from '../../kit/hurry';
import { Opening, remark } from '../../kit/remark';
import { shake } from '../../kit/shake';
import { TurnLevel } from '../../kit/turns';
import type { Culprit, LevelInfo } from '../../shell/levels';
import { between, boxesOverlap, clamp, distance, type Node, type Point } from '../../stage';
import { showAdvice } from './advice';
import { type Glass, type Pour, type Refusal, refusalOf, type Waters } from './pour';
import { Stream } from './Stream';
import { Tilt } from './Tilt';
import { Vessel } from './Vessel';

/** Seconds to the other glass. */
const WAY = 0.3;
/** Seconds in which water runs, at the least, and more for each part of a full glass. */
const FLOW = { least: 0.3, more: 0.5 };
/** How much faster a tap makes it, and after how many pours players are told so. */
const QUICK = 4;
const PATIENCE = 4;

export interface PourScene {
  vessels: Node[];
  stream: Node;
  /** Tells that a tap saves the player the rest. */
  hurry: Node;
  advice: Node;
}

/** One glass is carried to another and poured into it. */
export abstract class PourLevel<
  State extends Waters,
  Turn = never,
  More extends object = object,
> extends TurnLevel<State, Turn | Pour, PourScene & More> {
  private readonly homes: readonly Point[] = this.items.map(({ position }) => position);
  protected abstract readonly glasses: readonly Glass[];
  /** What a finger holds: nothing else begins meanwhile. */
  protected held: number | null = null;
  private pace = 1;
  private count = 0;
  /** Whoever is dropped nearer to his place than that wanted nothing. */
  protected readonly far: number = 100;
  protected readonly full: string = '瓶中水满了';
  protected readonly empty: string = '瓶中没水，倒不了水';

  /** All that a finger can carry; glasses come first. */
  protected get items(): readonly Node[] {
    return this.given.vessels;
  }

  override Init(info: LevelInfo): Promise<void> {
    const { items } = this;
    this.node.onTouch({ start: () => this.hurry() }, this);
    hearSettling<number, string>(this.node, this, {
      things: () => (this.isFree ? this.movable : []),
      away: (i, place) => this.awayFrom(items[i], place),
      nodeOf: (i) => items[i],
      lift: (i) => {
        this.held = i;
        items[i].angle = 0;
      },
      goalOf: (i) => this.goalOf(i),
      foretell: (i, goal) => this.foretell(i, goal),
      settle: (i, goal) => {
        this.held = null;
        this.settle(i, goal);
      },
    });
    const fixed = this.glasses.findIndex(({ isFixed }) => isFixed);
    if (fixed >= 0) this.warn(this.given.vessels[fixed]);
    return super.Init(info);
  }

  /** Other glasses take only what they have room for. */
  private warn({ x, y, height }: Node): void {
    const place = { x, y: y + height / 2 + 110 };
    this.node.add(Opening, { words: '倒给我就要倒光，\n装不下会洒！', place });
  }

  override get isFree(): boolean {
    return super.isFree && this.held === null;
  }

  /** No glass is still on its way home from a pour. */
  get isResting(): boolean {
    return this.given.vessels.every(({ angle }) => angle === 0);
  }

  private get movable(): number[] {
    return [...this.items.keys()].filter((i) => !this.glasses[i]?.isFixed);
  }

  /** Inside it is nearest to its middle. */
  private awayFrom({ position, width, height }: Node, place: Point): number {
    const x = Math.abs(place.x - position.x) - width / 2;
    const y = Math.abs(place.y - position.y) - height / 2;
    return Math.max(x, y);
  }

  // ---- Where something goes that is carried

  /** The glass that would get the water now, or another place where the carried one could settle. */
  protected goalOf(carried: number): string | undefined {
    const { vessels } = this.given;
    const source = vessels[carried];
    if (distance(source.position, this.homeOf(carried)) <= this.far) return undefined;
    const box = source.worldBoxWithChildren;
    let nearest: number | undefined;
    for (const [i, node] of vessels.entries()) {
      if (i === carried || !boxesOverlap(box, node.worldBoxWithChildren)) continue;
      const away = distance(node.position, source.position);
      if (nearest === undefined || away < distance(vessels[nearest].position, source.position))
        nearest = i;
    }
    return nearest === undefined ? undefined : String(nearest);
  }

  private warning?: Node;

  protected foretell(carried: number, goal?: string): void {
    this.warning?.destroy();
    for (const [i, node] of this.given.vessels.entries())
      node.need(Vessel).isMeant = String(i) === goal;
    const target = this.glasses[Number(goal)];
    const { water } = this.now;
    // Where nothing is poured back, everything goes in.
    if (!target?.isFixed || water[carried] <= target.capacity - water[Number(goal)]) return;
    const { x, y, height } = this.given.vessels[Number(goal)];
    const above = { x: clamp(x, -150, 150), y: y + height / 2 + 190 };
    this.warning = remark(this.node, '装不下，会洒出来！', above, 3);
  }

  protected settle(carried: number, goal?: string): void {
    if (goal === undefined) this.goHome(carried);
    else this.take({ from: carried, to: Number(goal) });
  }

  /** Where a glass stands while nobody carries it. */
  protected homeOf(i: number): Point {
    return this.homes[i];
  }

  protected goHome(i: number): Promise<void> {
    return glide(this.items[i], this.homeOf(i)).end();
  }

  protected override refuse(turn: Turn | Pour): void {
    if (!isPour(turn)) return;
    const refusal = this.refusalOf(turn);
    if (refusal) uiModule.showMessageBox(refusal === 'full' ? this.full : this.empty);
    if (refusal) shake(this.given.vessels[refusal === 'full' ? turn.to : turn.from]);
    this.goHome(turn.from);
  }

  protected refusalOf(pour: Pour): Refusal | undefined {
    return refusalOf(this.glasses, this.now, pour);
  }

  // ---- The tip

  protected override advise(next?: Turn | Pour): void {
    showAdvice(this.given.advice, next === undefined ? [] : this.wayOf(next));
  }

  /** What a finger does for a turn: it carries something from the first place to the second, or taps. */
  wayOf(turn: Turn | Pour): Point[] {
    if (!isPour(turn)) return [];
    // One of them may still be on its way home.
    return [this.homeOf(turn.from), this.homeOf(turn.to)];
  }

  // ---- The pour

  override update(): void {
    super.update();
    if (this.isFree) this.pace = 1;
  }

  private hurry(): void {
    if (this.isFree || this.held !== null || this.hadEnd || this.pace > 1) return;
    this.pace = QUICK;
    this.count = -Infinity;
    offerHurry(this.given.hurry, false);
  }

  /** Shows something from 0 to 1, in fewer seconds for who taps. */
  protected act(seconds: number, show: (share: number) => void): Promise<void> {
    let share = 0;
    return new Promise((resolve) => {
      const step = () => {
        share = Math.min(1, share + this.pace / (60 * seconds));
        show(share);
        if (share < 1) return;
        this.cancel(step);
        resolve();
      };
      this.every(0, step);
    });
  }

  protected override async show(turn: Turn | Pour, before: State): Promise<void> {
    if (isPour(turn)) await this.showPour(turn, before);
  }

  private async showPour({ from, to }: Pour, before: State): Promise<void> {
    const { vessels, hurry } = this.given;
    const [source, target] = [vessels[from], vessels[to]];
    if (++this.count >= PATIENCE) offerHurry(hurry);
    source.stopTweens();
    // It may still be on its way home.
    target.stopTweens();
    Object.assign(target, { ...this.homeOf(to), angle: 0 });
    source.order = 2000;
    source.scale = 1;
    const pouring = new Tilt(source, target);
    const start = source.position;
    const first = pouring.at(before.water[from]);
    await this.act(WAY, (share) => {
      const eased = share * share * (3 - 2 * share);
      source.position = between(start, first, eased);
      source.angle = first.angle * eased;
    });
    await this.flow({ from, to }, before, pouring);
    // Meanwhile the next one can be taken.
    glide(source, { ...this.homeOf(from), angle: 0 });
    offerHurry(hurry, false);
  }

  /** The one gets as much as the other loses, unless it runs over. */
  private async flow({ from, to }: Pour, before: State, pouring: Tilt): Promise<void> {
    const { vessels, stream } = this.given;
    const [source, target] = [vessels[from].need(Vessel), vessels[to].need(Vessel)];
    const lost = before.water[from] - this.now.water[from];
    const { capacity } = this.glasses[to];
    const water = stream.need(Stream);
    water.liquid = source.liquid;
    await this.act(FLOW.least + (FLOW.more * lost) / capacity, (share) => {
      source.amount = before.water[from] - lost * share;
      target.amount = Math.min(capacity, before.water[to] + lost * share);
      Object.assign(source.node, pouring.at(source.amount));
      const { x, y } = pouring.mouth;
      water.run({ x, y }, target.node.y + target.surface, target.share);
      if (before.water[to] + lost * share > capacity) water.spill(target.node);
    });
    source.amount = this.now.water[from];
    target.amount = this.now.water[to];
    water.stop();
    if (target.isReached && this.now.spilled === undefined) soundManager.playSound('ding');
  }

  protected override culprits(): Culprit[] {
    const { spilled } = this.now;
    return spilled === undefined ? [] : [this.given.vessels[spilled]];
  }
}

const isPour = (turn: unknown): turn is Pour =>
  typeof turn === 'object' && turn !== null && 'from' in turn;
