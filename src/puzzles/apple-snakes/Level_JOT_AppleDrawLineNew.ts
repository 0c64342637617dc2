/*
 * Lets the player draw a way for each snake, checks after a kept way whether the rest can still be
 * solved, and finally sends all snakes off together. A way grows in `way`, moves to `drawn` once
 * it takes its snake's flag, and gives its cells back to `free` if the finger lifts before that.
 * The last kept way starts `crawl`, which settles the result from the cells left over before any
 * snake moves.
 */
import { miniGameService } from '../../framework/miniGameService';
import { blink } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { WayLevel } from '../../kit/board';
import { hop } from '../../kit/hop';
import { Haste } from '../../kit/hurry';
import type { Ink } from '../../kit/line';
import type { LevelInfo } from '../../shell/levels';
import type { Node } from '../../stage';
import { applesAndFlags, flagOf, mayEat, ownerOf, reachOf, snakes } from './rules';
import { Snake } from './Snake';

/**
 * Each snake gets a way from its head to its flag. Once both are drawn, they crawl and eat; no apple
 * may be left.
 */
export class Level_JOT_AppleDrawLineNew extends WayLevel<{
  yellow: Node;
  green: Node;
  tipLabel: Node;
}> {
  protected override readonly goesBack = true;

  protected override get walkable(): readonly number[] {
    return applesAndFlags(this.board.grid);
  }

  override Init(levelInfo: LevelInfo): Promise<void> {
    blink(this.given.tipLabel, 0);
    this.given.board.onTouch({ start: () => this.haste.tap() }, this);
    return super.Init(levelInfo);
  }

  private get haste(): Haste {
    return this.given.board.need(Haste);
  }

  private snakeOf(head: number): Snake {
    const { yellow, green } = this.given;
    return (ownerOf(this.board.grid, head) === 'Y' ? yellow : green).need(Snake);
  }

  protected override inkOf([head]: readonly number[]): Ink {
    return this.snakeOf(head).given.ink;
  }

  /**
   * Being in `free` matters as much as the sign: `heads` relies on it to pass over snakes whose
   * way is already kept.
   */
  protected mayStart(cell: number): boolean {
    const { grid } = this.board;
    return snakes.some((snake) => snake === grid.signs[cell]) && this.free.has(cell);
  }

  /**
   * The first cell of the way is the head, so it decides for the whole way which cells may be
   * eaten.
   */
  protected override mayEnter(cell: number): boolean {
    return super.mayEnter(cell) && mayEat(this.board.grid, this.way[0], cell);
  }

  protected override OnTouchStart(cell: number): void {
    this.given.tipLabel.active = false;
    super.OnTouchStart(cell);
    if (this.board.grid.signs[cell]?.endsWith('f'))
      miniGameService.getAppApiInstance().showToast({ title: '请开始画' });
  }

  /** Who tries an apple that is not for his snake reads the hint again. */
  protected override OnTouchMove(cell: number): void {
    super.OnTouchMove(cell);
    const { grid } = this.board;
    const [head] = this.way;
    const isForOne = grid.signs[cell] === 'y' || grid.signs[cell] === 'g';
    if (head !== undefined && isForOne && !mayEat(grid, head, cell))
      this.given.tipLabel.active = true;
  }

  protected override take(cell: number): void {
    super.take(cell);
    // The way is kept as soon as the flag is taken, not when the finger lifts. `OnTouchEnd` then
    // finds `way` empty and gives nothing back.
    if (cell === flagOf(this.board.grid, this.way[0])) this.keepWay();
  }

  /** A way that stops before its flag doesn't count. */
  protected OnTouchEnd(): void {
    this.leave();
    for (const cell of this.way) this.free.add(cell);
    this.way = [];
    this.show();
  }

  private keepWay(): void {
    this.drawn.push(this.way);
    this.way = [];
    // The way just finished is already in `drawn` here, so the last one leads straight to the
    // crawl and the others to a look ahead.
    if (this.drawn.length === snakes.length) this.crawl();
    else for (const head of this.heads) this.lookAhead(head);
  }

  /** What does the other one's way leave to this snake? */
  private lookAhead(cell: number): void {
    const { board, free } = this;
    const { head } = this.snakeOf(cell).given;
    // Hidden cells count as open ground here, just as `crawl` counts them among what is left over.
    const reach = reachOf(board.grid, cell, new Set([...free, ...this.hidden]));
    const flag = flagOf(board.grid, cell);
    // A flag out of reach loses at once, with the culprit shown; apples out of reach are only
    // handed to `strand`, and the snake hops to show that it is next.
    if (!reach.has(flag)) {
      this.Lose(head, board.culpritOn(flag));
    } else {
      hop(head, 2);
      this.strand([...free].filter((apple) => !reach.has(apple)));
    }
  }

  /** Of the snakes that have no way yet. */
  private get heads(): number[] {
    return this.walkable.filter((cell) => this.mayStart(cell));
  }

  private async crawl(): Promise<void> {
    const { board, haste } = this;
    // Collected before the crawl, and with the hidden cells, so one of those left over costs the
    // win as well.
    const left = [...this.free, ...this.hidden];
    // The verdict is fixed before the first await; `Win` or `Lose` follows only when both the
    // crawling and the alarms are through.
    this.conclude(left.length > 0 ? 'lost' : 'won');
    haste.setOff();
    // The snakes crawl at the same time. The head's own cell is split off, so index 0 means the
    // second cell of the drawn way, the first one the snake moves to.
    await Promise.all(
      this.drawn.map(([head, ...way]) =>
        this.snakeOf(head).crawl(
          way.map((cell) => board.placeOf(cell)),
          haste,
          (index) => {
            soundManager.playSound('newConenectLine/appleEat');
            board.thingOn(way[index])?.destroy();
          },
        ),
      ),
    );
    haste.arrive();
    for (const cell of left) board.alarm(cell);
    if (left.length === 0) this.Win();
    else this.Lose(...board.placesOf(left));
  }
}
