import { soundManager } from '../../framework/soundManager';
import { type Field, footOn, middleOf } from '../../kit/meadow';
import { Nap } from '../../kit/nap';
import { hush, remark } from '../../kit/remark';
import { GAME_EVENT, LevelBase } from '../../shell/levels';
import {
  type Direction,
  Drawing,
  length,
  minus,
  type Node,
  type Point,
  type Shape,
  stage,
  type Touch,
} from '../../stage';
import { SHEEP_STEP, slideFrom, trailOfWolf, WOLF_STEP, wayOfWolf } from './rules';
import { Escape, type Way } from './solve';
import type { jot_mlang, jot_myang } from './units';

/** How far a finger pulls until the sheep obeys. */
const PULL = 10;
/** A finger that has been obeyed must mean it: hands swing on after a swipe. */
const NEXT_PULL = 60;

/** From here on the sheep hears the wolf's breath, in cells of his way. */
const NEAR = 4;

/** Lines to where a swipe would take the sheep, and where it should. */
const possible = { width: 5, dash: [3, 16] } as const;
const leading = { width: 18, dash: [22, 26] } as const;

const sides: readonly Direction[] = ['up', 'right', 'down', 'left'];

function directionOf({ x, y }: Point): Direction {
  if (Math.abs(y) >= Math.abs(x)) return y > 0 ? 'up' : 'down';
  return x > 0 ? 'right' : 'left';
}

/** The sheep slides to the door, while the wolf comes nearer by a cell every half second. */
export class Level_JOT_miGong extends LevelBase<{
  field: Field;
  sheep: jot_myang;
  wolf: jot_mlang;
  door: Node;
  doorCell: number;
  /** Where the wolf will go. */
  scent: Node;
  streak: Node;
  /** Where a swipe to each side would take the sheep. */
  goals: Node;
}> {
  /** The cells that the sheep has still to slide over, and whether the wolf stood there. */
  private slide: { cell: number; isWolf: boolean }[] = [];
  private isPaused = false;
  private pulledFrom: Point = { x: 0, y: 0 };
  private hasObeyed = false;
  private readonly escape = new Escape(this.given.field.grid, this.given.doorCell);
  /** Who has bought a tip sees where to swipe next, all the way to the door. */
  private isLed = false;
  private isPuffed = false;

  protected override Trace(): void {
    this.isLed = true;
    this.showGoals();
  }

  /** The sheep awaits a swipe. */
  get isResting(): boolean {
    return !this.hadEnd && this.slide.length === 0;
  }

  get wayOut(): Way {
    return this.escape.from(this.given.sheep.cell, this.given.wolf.cell);
  }

  override start(): void {
    const { bus } = stage;
    bus.on(GAME_EVENT.GAME_PAUSE, () => this.pause(true), this);
    bus.on(GAME_EVENT.GAME_RESUME, () => this.pause(false), this);
    const start = (touch: Touch) => this.hold(touch);
    const move = (touch: Touch) => this.pull(touch);
    const end = () => this.tap();
    this.node.onTouch({ start, move, end }, this);
    this.nap.onOver = () => this.every(WOLF_STEP, () => this.hunt());
    this.showHunt();
  }

  /** The hunt begins when it is over. */
  private get nap(): Nap {
    return this.given.wolf.node.need(Nap);
  }

  private pause(isPaused: boolean): void {
    this.isPaused = isPaused;
  }

  private get isAwake(): boolean {
    return !this.hadEnd && !this.isPaused;
  }

  private hold(touch: Touch): void {
    this.pulledFrom = touch.in(this.node);
    this.hasObeyed = false;
  }

  private pull(touch: Touch): void {
    const at = touch.in(this.node);
    const way = minus(at, this.pulledFrom);
    if (this.slide.length > 0) this.pulledFrom = at;
    else if (this.isAwake && length(way) >= (this.hasObeyed ? NEXT_PULL : PULL)) {
      this.pulledFrom = at;
      this.hasObeyed = true;
      this.run(directionOf(way));
    }
  }

  /** The rings look as if they were to be tapped. */
  private tap(): void {
    if (this.hasObeyed || !this.isResting || !this.isAwake) return;
    remark(this.given.sheep.node, '滑一下，我就跑！');
  }

  private run(way: Direction): void {
    const { field, sheep, wolf } = this.given;
    const cells = slideFrom(field.grid, sheep.cell, way);
    if (cells.length === 0) return;
    this.nap.getUp();
    soundManager.playSound('cjttMode/mgMove');
    this.showStreak(sheep.cell, cells[cells.length - 1]);
    this.given.goals.need(Drawing).clear();
    this.slide = cells.map((cell) => ({ cell, isWolf: cell === wolf.cell }));
    this.every(SHEEP_STEP, () => this.slideOn(), { first: 0, times: cells.length });
  }

  private slideOn(): void {
    const { sheep, door, doorCell } = this.given;
    const next = this.slide.shift();
    if (this.hadEnd || !next) return;
    if (next.isWolf) {
      this.caught();
      return;
    }
    sheep.goTo(next.cell, SHEEP_STEP);
    if (next.cell === doorCell) {
      door.active = false;
      sheep.show('happy');
      this.given.wolf.show('sad');
      this.Win();
      this.showHunt();
    } else if (this.slide.length === 0) this.showHunt();
  }

  /** The tip's way begins with a step of the wolf's. */
  private get isAwaited(): boolean {
    return this.isLed && this.isResting && this.wayOut[0] === null;
  }

  private hunt(): void {
    if (!this.isAwake) return;
    // Who looks where a tip leads is slower, so the wolf rests after each step.
    this.isPuffed = this.isLed && !this.isAwaited && !this.isPuffed;
    if (this.isPuffed) return;
    const { field, sheep, wolf } = this.given;
    const way = wayOfWolf(field.grid, wolf.cell, sheep.cell);
    if (way.length > 1) {
      wolf.goTo(way[0], WOLF_STEP);
      soundManager.playSound('step');
      this.showHunt();
    } else this.caught();
  }

  private caught(): void {
    const { sheep, wolf } = this.given;
    sheep.show('sad');
    wolf.show('happy');
    soundManager.playSound('Attack');
    this.Lose(wolf.node);
  }

  /** Dots lead from the wolf to the sheep: that way he will come. */
  private showHunt(): void {
    const { field, sheep, wolf, scent } = this.given;
    const trail = this.hadEnd ? [] : trailOfWolf(field.grid, wolf.cell, sheep.cell);
    const dots = trail.map((cell, i) => ({
      circle: middleOf(field, cell),
      radius: i === 0 ? 15 : 9,
      fill: 0xff8f9c,
      alpha: Math.max(0.35, 0.95 - i * 0.1),
    }));
    scent
      .need(Drawing)
      .clear()
      .draw(...dots);
    if (!this.hadEnd) sheep.show(trail.length <= NEAR ? 'scared' : 'calm');
    this.showGoals();
  }

  /** There is no time to count cells. Nobody wants to go where the wolf stands in the way. */
  private showGoals(): void {
    const { doorCell, field, goals, sheep, wolf } = this.given;
    const from = middleOf(field, sheep.cell);
    const open = this.isLed ? this.wayOut.slice(0, 1) : sides;
    hush(sheep.node);
    if (this.isAwaited) remark(sheep.node, '等狼走一步！', {}, 1);
    const ways = (this.isResting ? open : [])
      .filter((side) => side !== null)
      .map((side) => slideFrom(field.grid, sheep.cell, side))
      .filter((cells) => !cells.includes(wolf.cell));
    const shapes = ways.flatMap((cells): Shape[] => {
      const end = cells.includes(doorCell) ? doorCell : cells.at(-1);
      if (end === undefined) return [];
      const color = this.isLed || end === doorCell ? 0xffc93c : 0xffffff;
      const to = middleOf(field, end);
      const stroke = { color, ...(this.isLed ? leading : possible) };
      return [
        { line: [from, to], stroke, alpha: 0.8 },
        { circle: to, radius: field.pitch * 0.34, stroke: { color, width: 6 }, alpha: 0.9 },
      ];
    });
    goals
      .need(Drawing)
      .clear()
      .draw(...shapes);
  }

  private showStreak(from: number, to: number): void {
    const { field, streak } = this.given;
    const line = [from, to].map((cell) => {
      const { x, y } = footOn(field, cell);
      return { x, y: y + field.pitch * 0.5 };
    });
    streak.stopTweens();
    streak.opacity = 255;
    streak
      .need(Drawing)
      .clear()
      .draw({ line, stroke: { color: 0xffffff, width: field.pitch * 0.6 }, alpha: 0.6 });
    streak.tween().to(0.6, { opacity: 0 });
  }
}
