import { soundManager } from '../../framework/soundManager';
import { hearCarrying } from '../../kit/carry';
import { wriggle } from '../../kit/hop';
import { hush, remark } from '../../kit/remark';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import type { Move } from '../../shell/solution';
import {
  between,
  clamp,
  distance,
  length,
  minus,
  type Node,
  type Point,
  plus,
  stage,
  times,
} from '../../stage';
import { type Ball, type Field, spotsIn, twinsIn } from './fields';
import { GLASS, GRIP, ZOOM } from './lens';
import { CLOSING, ring } from './Ring';

/** Whoever moves less, and no longer, taps. */
const STILL = 12;
const QUICK = 500;
/** So near something the lens slides over it. */
const NEAR = 56;
/** So far from the middle the lens still shows all that it holds. */
const WIDEST = 250;

/** The lens, or the number of a spot. */
type Thing = 'lens' | number;

/** Two balls have the same colour, but that can only be seen through a lens. */
export class level_9 extends LevelBase<{ field: Field; table: Node; magnifier: Node }> {
  protected readonly spots = spotsIn(this.given.field);
  private readonly picks: { spot: number; ring: Node }[] = [];
  /** Where the lens is going. */
  private goal: Point = this.given.magnifier.position;
  /** Where it goes in a tip, for the show only. */
  private shownAt?: Point;
  private isDragged = false;
  private since = 0;

  override Init(info: LevelInfo): Promise<void> {
    const { magnifier, table } = this.given;
    hearCarrying<Thing>(table, this, {
      things: () => (!this.verdict ? [...this.spots.keys(), 'lens'] : []),
      away: (thing, place) => {
        if (thing !== 'lens')
          return distance(place, this.spots[thing]) - (this.ballAt(thing)?.radius ?? 0);
        const grip = plus(magnifier, GRIP);
        return Math.min(distance(place, magnifier) - GLASS - 40, distance(place, grip) - 60);
      },
      lift: () => {
        hush(table);
        this.isDragged = false;
        this.since = stage.now();
      },
      move: (thing, place, way) => {
        this.isDragged ||= length(way) > STILL;
        // The hand holds the grip, and hides nothing of what the lens shows.
        if (thing !== 'lens' || !this.isDragged) return;
        const { x, y } = minus(place, GRIP);
        this.goal = { x: clamp(x, -WIDEST, WIDEST), y };
      },
      drop: (thing) => {
        const isTap = !this.isDragged && stage.now() - this.since < QUICK;
        if (thing === 'lens') this.rest();
        const spot = thing === 'lens' ? this.spotBelow() : thing;
        if (!isTap || spot === undefined) return;
        if (thing === 'lens' || this.ballAt(spot)) this.pick(spot);
        else this.missLens(this.spots[spot]);
      },
    });
    return super.Init(info);
  }

  private spotBelow(): number | undefined {
    const away = (spot: number) => distance(this.spots[spot], this.goal);
    return [...this.spots.keys()]
      .filter((spot) => away(spot) < NEAR)
      .sort((a, b) => away(a) - away(b))[0];
  }

  /** The lens slides over what it nearly shows. */
  private rest(): void {
    const spot = this.spotBelow();
    if (spot === undefined) return;
    const { x, y } = this.spots[spot];
    this.goal = { x, y };
  }

  override Rehearse(move?: Move): void {
    if (!move) this.shownAt = undefined;
    else if ('draw' in move) this.shownAt = minus(move.draw[move.draw.length - 1], GRIP);
  }

  override update(): void {
    const { magnifier } = this.given;
    const { goal, shownAt } = this;
    magnifier.position = between(magnifier, shownAt ?? goal, shownAt ? 0.08 : 0.35);
    const view = magnifier.find('view');
    if (view) view.position = times(magnifier, -ZOOM);
  }

  /** Whatever it is, nobody can tell yet. */
  private missLens({ x, y }: Point): void {
    const { magnifier, table } = this.given;
    remark(table, '太小了，看不清！', { x, y: y + 40 });
    wriggle(magnifier);
  }

  private pick(spot: number): void {
    const { table } = this.given;
    const old = this.picks.findIndex((pick) => pick.spot === spot);
    if (old >= 0) {
      this.picks.splice(old, 1)[0].ring.destroy();
      return;
    }
    const { x, y, color } = this.spots[spot];
    if (color === undefined) {
      remark(table, '这可不是球！', { x, y: y + GLASS + 50 });
      return;
    }
    soundManager.playSound('lift');
    const mark = ring({ x, y }, (this.ballAt(spot)?.radius ?? 44) + 12);
    // What only the lens shows is marked on it.
    mark.order = this.ballAt(spot) ? 10 : 60;
    table.append(mark);
    this.picks.push({ spot, ring: mark });
    if (this.picks.length === 2) this.judge();
  }

  private ballAt(spot: number): Ball | undefined {
    return this.given.field.balls[spot];
  }

  private async judge(): Promise<void> {
    const twins = twinsIn(this.given.field);
    this.conclude(this.picks.every(({ spot }) => twins.includes(spot)) ? 'won' : 'lost');
    await this.wait(CLOSING);
    await this.explain();
    if (this.won) this.Win({ x: 0, y: this.given.table.y - 350 });
    else this.Lose(...this.picks.map(({ ring }) => plus(ring, this.given.table)));
  }

  /** Shows why the two are, or are not, alike. */
  protected explain(): Promise<void> | void {}
}

/** Stripes before the balls mislead the eye. Afterwards they go, and everybody sees the colours. */
export class level_8 extends level_9 {
  protected override async explain(): Promise<void> {
    soundManager.playSound('swing');
    for (const node of this.node.below())
      if (node.name === 'stripes') node.tween().to(0.6, { opacity: 0 });
    await this.wait(1);
  }
}
