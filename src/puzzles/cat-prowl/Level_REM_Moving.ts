/*
 * Turns touches into deeds and plays each deed on the board. A touch that begins on the loose
 * mouse carries it, any other is followed as a swipe; both end in `take`. When `show` runs, `now`
 * already holds the new state and `before` the old one. `who` holds the animals by cell and is not
 * derived from `now`, so `trade` and `run` must bring it into step themselves.
 */
import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { hearSettling } from '../../kit/carry';
import { wriggle } from '../../kit/hop';
import { TurnLevel } from '../../kit/turns';
import type { Culprit, LevelInfo } from '../../shell/levels';
import {
  Drawing,
  distance,
  Label,
  length,
  minus,
  type Node,
  type Point,
  type Touch,
} from '../../stage';
import { floor, placeOf } from './ground';
import { type Deed, type Prowl, prowling, RUNS, trackOf, type Way } from './prowl';

/**
 * Seconds for each cell, so a run over three cells takes 0.3.
 */
const STEP = 0.1;
const TRADE = 0.25;
/** So long a swipe is meant. */
const SWIPE = 100;
/** So far around its middle the loose mouse is touched, and a cell is meant. */
const NEAR = 64;
/**
 * More than half a pitch (83), less than the way to a tile's corner (about 117): where four tiles
 * meet, no cell is meant.
 */
const AIM = 100;
const FIDGET = 2.2;

/** A cat eats every mouse over which she runs; one of them can be put elsewhere before. */
export class Level_REM_Moving extends TurnLevel<
  Prowl,
  Deed,
  { GameNode: Node; tiles: readonly Node[]; lb_MoveCount: Node }
> {
  readonly rules = prowling;
  protected override readonly foresees = false;
  /** Whoever is on each cell. */
  private readonly who: (Node | undefined)[] = this.given.tiles.map((_, cell) =>
    this.given.GameNode.child(`cell ${cell}`),
  );
  /**
   * The one touch that is followed as a swipe; others are ignored until it lifts.
   */
  private swiping?: Touch;

  override Init(info: LevelInfo): Promise<void> {
    const { GameNode } = this.given;
    // Empty while a turn is being played, and for good once the loose mouse is eaten and `loose`
    // is -1.
    const free = () => (this.isFree && this.now.loose >= 0 ? [this.now.loose] : []);
    const isOnMouse = (place: Point) =>
      free().some((cell) => distance(placeOf(cell), place) < NEAR);
    hearSettling<number, number>(GameNode, this, {
      things: free,
      away: (cell, place) => (distance(placeOf(cell), place) < NEAR ? 0 : Infinity),
      nodeOf: (cell) => this.who[cell] ?? GameNode,
      // The goal is judged by where the mouse itself is, not by the finger.
      goalOf: () => this.cellUnder(this.who[this.now.loose]),
      foretell: (_, cell) => this.light(cell),
      settle: (from, cell) => this.put(from, cell),
    });
    GameNode.onTouch(
      {
        start: (touch) => {
          // Touches on the loose mouse are left to the carrying, or one gesture could both carry
          // and swipe.
          if (!this.swiping && !isOnMouse(touch.in(GameNode))) this.swiping = touch;
        },
        lift: (touch) => {
          if (touch !== this.swiping) return;
          this.swiping = undefined;
          this.swipe(minus(touch.in(GameNode), touch.startIn(GameNode)));
        },
      },
      this,
    );
    this.light();
    this.tremble();
    return super.Init(info);
  }

  override start(): void {
    this.every(FIDGET, () => {
      // Once the mouse is eaten, `who[-1]` is undefined and nobody fidgets. `settle` leaves order
      // 0 behind, so a mouse with another order is not at rest and is left alone.
      const mouse = this.who[this.now.loose];
      if (mouse && this.isFree && mouse.order === 0) wriggle(mouse);
    });
  }

  private cellUnder(mouse?: Node): number | undefined {
    if (!mouse) return undefined;
    const away = this.given.tiles.map((_, cell) => distance(placeOf(cell), mouse.position));
    const least = Math.min(...away);
    // Off the board even the nearest cell is too far, and the answer is undefined.
    return least < AIM ? away.indexOf(least) : undefined;
  }

  /**
   * Draws all tiles afresh from `now`, because a trade can move a hole. Without `aim` no tile is
   * marked.
   */
  private light(aim?: number): void {
    const { cells } = this.now;
    for (const [cell, tile] of this.given.tiles.entries())
      tile
        .need(Drawing)
        .clear()
        .draw(...floor(cells[cell] === 'N', cell === aim));
  }

  private put(from: number, cell?: number): void {
    const mouse = this.who[from];
    // Dropped nowhere or on its own cell, the mouse slides back and no turn is used.
    if (cell === undefined || cell === from) {
      if (mouse) this.settle(mouse, from);
    } else this.take(cell);
  }

  private settle(one: Node, cell: number): void {
    // A tween that still runs would pull against the new one. Scale 1 also turns round a cat that
    // faced left.
    one.stopTweens();
    one
      .tween()
      .to(TRADE, { ...placeOf(cell), scaleX: 1, scaleY: 1 }, 'quadOut')
      .set({ order: 0 });
  }

  private swipe(way: Point): void {
    if (length(way) < SWIPE) return;
    // The longer axis decides: (120, -90) is 150 long and means Right. When both are equal, it
    // counts as up or down.
    const isAcross = Math.abs(way.x) > Math.abs(way.y);
    if (isAcross) this.take(way.x > 0 ? 'Right' : 'Left');
    else this.take(way.y > 0 ? 'Up' : 'Down');
  }

  private get cat(): Node | undefined {
    return this.who[this.now.cells.indexOf('C')];
  }

  /** She has no room there. */
  protected override refuse(): void {
    if (this.cat) wriggle(this.cat);
    soundManager.playSound('knock');
  }

  /** Mice that she could reach are afraid. */
  private tremble(): void {
    const ways = ['Left', 'Right', 'Up', 'Down'] as const;
    // From the start she reaches 8, 4 and 0 going up and 13, 14 and 15 going right; the mouse on 5
    // stays calm.
    const near = ways.flatMap((way) => trackOf(this.now, way));
    for (const [cell, one] of this.who.entries())
      if (this.now.cells[cell] === 'M' && one)
        one.need(Actor).mood = near.includes(cell) ? 'scared' : 'calm';
  }

  protected async show(deed: Deed, before: Prowl): Promise<void> {
    // Cell 0 is a deed too, so the type is asked and not whether the deed is truthy.
    if (typeof deed === 'number') await this.trade(before.loose, deed);
    else await this.run(deed, before);
    this.tremble();
    if (this.rules.verdict(this.now) === 'won') this.cat?.need(Actor).hop();
  }

  private async trade(from: number, to: number): Promise<void> {
    const { who } = this;
    // A hole has nobody in `who`, so one side may be undefined; `light` then moves the hole
    // itself.
    [who[from], who[to]] = [who[to], who[from]];
    soundManager.playSound('luozi');
    for (const cell of [from, to]) {
      const one = who[cell];
      if (one) this.settle(one, cell);
    }
    this.light();
    await this.wait(TRADE);
  }

  private async run(way: Way, before: Prowl): Promise<void> {
    // Start and track come from `before`, since in `now` she already stands at the end.
    const start = before.cells.indexOf('C');
    const cat = this.who[start];
    if (!cat) return;
    this.who[start] = undefined;
    this.given.lb_MoveCount.need(Label).text = `已移动次数:${this.now.runs}/${RUNS}`;
    cat.order = 10;
    if (way === 'Left' || way === 'Right') cat.scaleX = way === 'Right' ? 1 : -1;
    for (const cell of trackOf(before, way)) {
      await cat
        .tween()
        .to(STEP, { ...placeOf(cell) })
        .end();
      // Each mouse goes only when she has reached its cell; a cell without one gives just a step.
      const mouse = this.who[cell];
      soundManager.playSound(mouse ? 'Attack' : 'step');
      mouse?.destroy();
      this.who[cell] = undefined;
    }
    cat.order = 0;
    // Only after the loop, which clears each cell she crosses, the last one too.
    this.who[this.now.cells.indexOf('C')] = cat;
  }

  /** Mice that are left. */
  protected override culprits(): Culprit[] {
    return this.who.flatMap((one, cell) => (one && this.now.cells[cell] === 'M' ? [one] : []));
  }
}
