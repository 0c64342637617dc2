import { uiModule } from '../../framework/boxes';
import { invite, showNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { hearCarrying, raise } from '../../kit/carry';
import { playNote } from '../../kit/lineNote';
import { remark } from '../../kit/remark';
import { LevelBase } from '../../shell/levels';
import { between, distance, Label, length, type Node, type Point, stage } from '../../stage';
import { Body } from '../../stage/physics';
import { awayFrom, type Kind, moveSet, piece, pointsFor } from './pieces';
import type { Ball, Hung, Run } from './runs';

/** Tells that a ball got into a wrong basket. */
export const BALL_TRIGGER = 'ballTrigger';

declare module '../../stage/bus' {
  interface Payloads {
    [BALL_TRIGGER]: [ball: Node];
  }
}

/** Half the size of the area in which pieces may hang. */
const AREA = { x: 210, y: 300 };
/** So near to a point a piece must be dropped. */
const SNAP = 30;
/** The nearest free point draws it so near, from wherever it is among them: for a thumb hides them. */
const PULL = 84;
const DRAWN = 0.65;
/** Seconds to settle, and to fly home. */
const SETTLE = 0.1;
const HOME = 0.3;
/** Px/s that nobody sees, and seconds until one counts as stuck. */
const CREEPING = 6;
const PATIENCE = 1.5;

/** Something that a finger can take: from the stock, or a piece that hangs. */
interface Loose {
  kind: Kind;
  node: Node;
  isStock: boolean;
}

/** Pieces are hung up so that balls roll home over them. */
export class MarbleRun extends LevelBase<{
  run: Run;
  /** The pieces to take from, and how many of each are left. */
  stock: Partial<Record<Kind, Node>>;
  counts: Partial<Record<Kind, Node>>;
  balls: Partial<Record<Ball, Node>>;
  putNode: Node;
  glow: Node;
  start: Node;
}> {
  private readonly left = { ...this.given.run.stock };
  /** Copies from the stock that have found no place yet. */
  private readonly fresh = new Set<Node>();
  private carried?: Node;
  /** The balls roll. */
  hasBegun = false;
  private readonly home = new Set<Ball>();
  private restedFor = 0;

  override start(): void {
    stage.bus.on(BALL_TRIGGER, (ball) => this.Lose(ball), this);
    this.every(1, () => this.check());
    this.hearHands();
  }

  // ---- Building

  private get hung(): moveSet[] {
    return this.given.putNode.children.flatMap((node) =>
      node.isValid && !this.fresh.has(node) ? (node.get(moveSet) ?? []) : [],
    );
  }

  /** What hangs where. */
  get pieces(): readonly Hung[] {
    return this.hung.filter(({ at }) => at >= 0).map(({ given, at }) => [given.kind, at]);
  }

  private hearHands(): void {
    const { stock } = this.given;
    const kinds = Object.keys(stock).map((kind) => Number(kind) as Kind);
    const shelf = kinds.flatMap((kind): Loose[] => {
      const node = stock[kind];
      return node ? [{ kind, node, isStock: true }] : [];
    });
    hearCarrying<Loose>(this.node, this, {
      things: () => {
        if (this.hadEnd) return [];
        const loose = this.hung.filter(({ putNumberOfOne }) => putNumberOfOne.length > 0);
        return [
          ...shelf,
          ...loose.map(({ node, given }) => ({ kind: given.kind, node, isStock: false })),
        ];
      },
      away: ({ node }, place) => awayFrom(node, place),
      lift: (loose, place) => this.lift(loose, place),
      move: ({ kind }, place) => this.move(kind, place),
      drop: (loose, place) => this.drop(loose, place),
    });
  }

  private lift({ kind, node, isStock }: Loose, place: Point): void {
    if (!isStock) {
      this.carried = node;
    } else if (this.left[kind] <= this.freshOf(kind)) {
      uiModule.showMessageBox('数量不足');
      return;
    } else {
      this.carried = piece(kind);
      this.fresh.add(this.carried);
      this.given.putNode.append(this.carried);
    }
    soundManager.playSound('lift');
    // What is in the hand is in no ball's way.
    this.carried.need(Body).enabled = false;
    raise(this.carried, true);
    this.move(kind, place);
  }

  private freshOf(kind: Kind): number {
    return [...this.fresh].filter((node) => node.need(moveSet).given.kind === kind).length;
  }

  private move(kind: Kind, place: Point): void {
    if (!this.carried) return;
    this.carried.position = this.drawn(kind, place);
    const at = this.pointAt(kind, place);
    const { glow } = this.given;
    glow.active = at >= 0;
    if (at >= 0) glow.position = pointsFor(kind)[at];
  }

  /** Where a piece is that a finger holds. */
  private drawn(kind: Kind, place: Point): Point {
    const near = pointsFor(kind)
      .filter((_, at) => !this.hung.some((it) => it.takes(kind, at)))
      .sort((a, b) => distance(a, place) - distance(b, place))[0];
    return near && distance(near, place) < PULL ? between(place, near, DRAWN) : place;
  }

  /** The point that would take a piece from a finger there, or -1. */
  private pointAt(kind: Kind, place: Point): number {
    if (Math.abs(place.x) > AREA.x || Math.abs(place.y) > AREA.y) return -1;
    const held = this.drawn(kind, place);
    const at = pointsFor(kind).findIndex((point) => distance(point, held) < SNAP);
    return this.hung.some((other) => other.takes(kind, at)) ? -1 : at;
  }

  private drop({ kind }: Loose, place: Point): void {
    const { carried } = this;
    if (!carried) return;
    this.carried = undefined;
    this.given.glow.active = false;
    raise(carried, false);
    const at = this.pointAt(kind, place);
    carried.need(moveSet).free();
    if (at < 0) {
      this.goBack(kind, carried);
      return;
    }
    carried.need(moveSet).hang(at);
    if (this.fresh.delete(carried)) this.setNum(kind, -1);
    soundManager.playSound('luozi');
    carried
      .tween()
      .to(SETTLE, pointsFor(kind)[at])
      .call(() => {
        carried.need(Body).enabled = true;
      });
    invite(this.given.start, !this.hasBegun);
  }

  /** Flies to where it came from. */
  private goBack(kind: Kind, node: Node): void {
    const isFresh = this.fresh.delete(node);
    // It takes no place any more, and no finger.
    const { stock, putNode } = this.given;
    const shelf = stock[kind] ?? putNode;
    soundManager.playSound('glide');
    node
      .tween()
      .to(HOME, { ...shelf.position, scaleX: shelf.scaleX, scaleY: shelf.scaleY }, 'quadOut')
      .call(() => {
        node.destroy();
        if (!isFresh) this.setNum(kind, 1);
      });
  }

  private setNum(kind: Kind, by: 1 | -1): void {
    this.left[kind] += by;
    const label = this.given.counts[kind]?.need(Label);
    if (label) showNumber(label, `X${this.left[kind]}`);
  }

  // ---- Rolling

  allStart(): void {
    if (this.hasBegun) return;
    this.hasBegun = true;
    invite(this.given.start, false);
    this.given.start.opacity = 120;
    soundManager.playSound('knock');
    for (const ball of this.rolling) ball.type = 'dynamic';
  }

  private get rolling(): Body[] {
    return Object.values(this.given.balls).map((node) => node.need(Body));
  }

  /** A ball has reached its own basket. */
  arrive(ball: Ball): void {
    if (this.home.has(ball)) return;
    this.home.add(ball);
    playNote(this.home.size);
  }

  private check(): void {
    const { counted } = this.given.run;
    if (this.hasBegun && counted.every((ball) => this.home.has(ball))) this.Win();
  }

  /** A ball that has got stuck says so. Whoever takes the piece away below it sets it free. */
  override update(seconds: number): void {
    if (!this.hasBegun || this.hadEnd) return;
    const rests = this.rolling.every(({ velocity }) => length(velocity) < CREEPING);
    this.restedFor = rests ? this.restedFor + seconds : 0;
    const isStuck = this.restedFor > PATIENCE;
    if (isStuck && !this.isStuck) this.complain();
    this.isStuck = isStuck;
  }

  /** The topmost speaks for all. */
  private complain(): void {
    const { run, balls } = this.given;
    const stuck = run.counted.flatMap((ball) => (this.home.has(ball) ? [] : (balls[ball] ?? [])));
    const [top] = stuck.sort((a, b) => b.y - a.y);
    const who = stuck.length > 1 ? '我们' : '我';
    remark(top, `${who}卡住了！\n拿走木板吧`, {}, 2.5);
  }
}
