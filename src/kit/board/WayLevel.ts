import { LevelBase, type LevelInfo } from '../../shell/levels';
import type { Node, Point } from '../../stage';
import { teachAgain } from '../guide';
import { sayLoose } from '../hop';
import { type Ink, violetInk } from '../line';
import { playLineNote } from '../lineNote';
import { Board } from './Board';
import { Cover, takeOff } from './cover';
import { acrossFrom, nextCell, nextTo, stepTo, walkableCells } from './grid';

const FEW = 3;

/**
 * A level on whose board one finger draws a way from cell to neighbouring cell. A level says where a
 * way may begin, what it may enter, and what it means when the finger is lifted.
 */
export abstract class WayLevel<Given extends object = object> extends LevelBase<
  Given & { board: Node; hideNode?: Node }
> {
  /** Cells that a way may still enter; most levels want all of them visited. */
  protected readonly free = new Set<number>();
  /** The way being drawn, from its first cell on; empty while there is none. */
  protected way: number[] = [];
  /** Ways that are drawn already and stay. */
  protected drawn: number[][] = [];
  /** Those under a cover; no way may enter them. */
  protected hidden: readonly number[] = [];
  /** The finger may take its last cells back by returning over them. */
  protected readonly goesBack: boolean = false;
  /** The way that was open when the finger came. */
  private wayBefore: readonly number[] = [];

  protected get board(): Board {
    return this.given.board.need(Board);
  }

  protected get walkable(): readonly number[] {
    return walkableCells(this.board.grid);
  }

  protected abstract mayStart(cell: number): boolean;
  /** The finger is lifted over that cell, or beside the board (-1). */
  protected abstract OnTouchEnd(cell: number): void;

  protected mayEnter(cell: number): boolean {
    return this.free.has(cell);
  }

  /** Whether the finger enters the cell at its edge or only near its middle. */
  protected enteredAt(_cell: number): 'edge' | 'middle' {
    return 'edge';
  }

  override Init(levelInfo: LevelInfo): Promise<void> {
    const page = super.Init(levelInfo);
    this.cover();
    this.hearWays();
    return page;
  }

  /** What hides cells can be dragged off the board. */
  private cover(): void {
    const { hideNode } = this.given;
    const cover = hideNode?.get(Cover);
    if (!hideNode || !cover) return;
    this.hidden = cover.given.cells;
    const home = hideNode.position;
    const lift = () => {
      if (this.way.length > 0 || !takeOff(this, hideNode, home)) return;
      for (const cell of this.hidden) this.free.add(cell);
      this.hidden = [];
    };
    hideNode.onTouch({ lift, lose: () => {} }, this);
    sayLoose(this, () => (hideNode.isValid ? [hideNode] : []));
  }

  /** Begins with a board that is all free. */
  protected hearWays(): void {
    this.freeAll();
    const unlessOver = (hear: (cell: number) => void) => (cell: number) => {
      if (!this.verdict) hear.call(this, cell);
    };
    const start = (cell: number) => {
      this.wayBefore = [...this.way];
      this.OnTouchStart(cell);
    };
    const end = (cell: number) => {
      this.OnTouchEnd(cell);
      if (this.way.length === 0 && this.drawn.length === 0) teachAgain(this);
    };
    const hear = {
      start: unlessOver(start),
      follow: unlessOver(this.OnTouchMove),
      lift: unlessOver(end),
      lose: () => this.OnTouchLose(),
    };
    this.board.hearCells(this, hear, (cell) => this.enteredAt(cell));
  }

  protected freeAll(): void {
    for (const cell of this.walkable) if (!this.hidden.includes(cell)) this.free.add(cell);
  }

  protected OnTouchStart(cell: number): void {
    if (this.mayStart(cell)) {
      this.way = [];
      this.take(cell);
    } else if (this.way.length > 0) {
      // It was left open when the finger was lifted.
      this.OnTouchMove(cell);
    } else {
      this.showStarts();
    }
  }

  /** The finger was taken away, and with it what it has drawn. */
  protected OnTouchLose(): void {
    if (this.verdict) return;
    for (const cell of this.way) this.free.add(cell);
    this.way = [...this.wayBefore];
    for (const cell of this.way) this.free.delete(cell);
    this.show();
  }

  /** Where a way can only begin on a few cells, they hop to be seen. */
  protected showStarts(): void {
    const starts = this.walkable.filter((cell) => this.free.has(cell) && this.mayStart(cell));
    if (starts.length <= FEW) this.board.cheer(starts);
  }

  protected OnTouchMove(cell: number): void {
    if (this.way.length === 0) return;
    if (this.goesBack && cell === this.way[this.way.length - 2]) this.giveBack();
    else for (const step of this.stepsTo(cell)) if (this.way.length > 0) this.take(step);
  }

  protected take(cell: number): void {
    this.way.push(cell);
    this.free.delete(cell);
    this.board.pulse(cell);
    this.sing();
    this.show();
  }

  protected sing(): void {
    playLineNote(this.way.length);
  }

  protected giveBack(): void {
    const cell = this.way.pop();
    if (cell !== undefined) this.free.add(cell);
    this.board.pulse(this.way[this.way.length - 1]);
    this.show();
  }

  /**
   * The neighbour under the finger, or two steps where the finger has cut a corner: straight on first
   * when both ways round are free.
   */
  protected stepsTo(cell: number): number[] {
    const { grid } = this.board;
    const head = this.way[this.way.length - 1];
    if (!this.mayEnter(cell)) return [];
    if (nextTo(grid, head).includes(cell)) return [cell];
    if (!acrossFrom(grid, head).includes(cell)) return [];
    const before = this.way[this.way.length - 2] ?? head;
    const ahead = nextCell(grid, head, stepTo(grid, before, head));
    const corners = nextTo(grid, head).filter(
      (corner) => nextTo(grid, corner).includes(cell) && this.mayEnter(corner),
    );
    const corner = corners.includes(ahead) ? ahead : corners[0];
    return corner === undefined ? [] : [corner, cell];
  }

  protected show(): void {
    const ways = [...this.drawn, this.way].filter((way) => way.length > 0);
    this.board.visit(ways.flat());
    this.board.drawWays(
      ways,
      ways.map((way) => this.inkOf(way)),
    );
  }

  /** What is drawn has come to nothing; it stays on the board to be traced. */
  protected leave(): void {
    const ways = [...this.drawn, this.way].filter((way) => way.length > 0);
    this.board.vain.keep(
      ways.map((way) => ({ points: this.board.lineOf(way), ink: this.inkOf(way) })),
    );
  }

  protected inkOf(_way: readonly number[]): Ink {
    return violetInk;
  }

  override Win(position?: Point): void {
    if (!this.hadEnd) this.board.cheer([...this.drawn, this.way].flat());
    super.Win(position);
  }

  /** Tells of cells that no way can enter any more, if there are any: who needs them is stuck. */
  protected strand(cells: readonly number[]): void {
    this.isStuck = cells.length > 0;
    this.board.miss(cells);
  }

  /** Takes all ways back and shows the cells that were missing. */
  protected startOver(): void {
    const isTry = this.drawn.length > 0 || this.way.length > 0;
    const missed = [...this.free];
    this.leave();
    this.takeBack();
    if (isTry) this.board.miss(missed);
  }

  protected takeBack(): void {
    this.board.refuseWays();
    this.way = [];
    this.drawn = [];
    this.freeAll();
  }
}
