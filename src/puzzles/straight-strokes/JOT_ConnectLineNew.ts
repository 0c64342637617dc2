import { colours } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { lineStarts, turnBetween } from '../../kit/board';
import type { LevelInfo } from '../../shell/levels';
import { Component, Drawing, direction, drawing, type Node, type Point } from '../../stage';
import { CORNER } from './PointBoard';
import { PointLevel } from './PointLevel';

const PIP = { width: 58, height: 16, apart: 74 };

/** A mark for each straight line that is allowed; those that are drawn are pale. */
export class Tally extends Component<{ most: number }> {
  private used = -1;

  set count(used: number) {
    if (used === this.used) return;
    this.used = used;
    const { most } = this.given;
    const isOver = used > most;
    const box = (i: number) => ({
      x: (i - (most - 1) / 2) * PIP.apart - PIP.width / 2,
      y: -PIP.height / 2,
      width: PIP.width,
      height: PIP.height,
    });
    const fill = (i: number) => (isOver ? colours.harm : i < used ? 0xdcc9ee : 0x7a3ff2);
    const pips = Array.from({ length: most }, (_, i) => ({
      box: box(i),
      corner: 8,
      fill: fill(i),
    }));
    this.node
      .need(Drawing)
      .clear()
      .draw(...pips);
    if (isOver)
      this.node.tween().to(0.05, { x: 8 }).to(0.1, { x: -8 }).to(0.05, { x: 0 }).repeat(2);
  }
}

/** One stroke through every dot, of no more than so many straight lines. It is judged once. */
export class JOT_ConnectLineNew extends PointLevel<{
  tally: Node;
  maxDrawLineNum: number;
  /** The stroke must end where it began. */
  isSnike?: boolean;
}> {
  override Init(info: LevelInfo): Promise<void> {
    const page = super.Init(info);
    this.initData();
    return page;
  }

  private initData(): void {
    this.allPoint = [];
    this.board.clear();
    this.given.tally.need(Tally).count = 0;
  }

  protected StartDraw(at: Point): void {
    const dot = this.board.dotAt(at);
    if (this.hadEnd) return;
    if (dot < 0) {
      this.board.offerDots(at);
      return;
    }
    this.allPoint = [dot];
    this.board.reach(dot, 1);
  }

  protected MoveDraw(at: Point): void {
    const { allPoint, board } = this;
    if (this.hadEnd || allPoint.length === 0) return;
    const next = board.nextFrom(allPoint[allPoint.length - 1], at);
    // A stroke never turns straight back.
    if (next >= 0 && next !== allPoint[allPoint.length - 2]) {
      allPoint.push(next);
      board.reach(next, allPoint.length);
      const [from, over, to] = allPoint.slice(-3).map((place) => board.figure.places[place]);
      if (to && turnBetween(direction(from, over), direction(over, to)) < 1)
        board.pass(allPoint[allPoint.length - 2]);
    }
    const { length } = this.lines;
    this.given.tally.need(Tally).count = length;
    board.show(allPoint, at, length > this.given.maxDrawLineNum);
  }

  private get lines(): Point[] {
    const way = this.allPoint.map((place) => this.board.figure.places[place]);
    const starts = lineStarts(way);
    const [first, second] = way;
    const last = starts[starts.length - 1];
    // Who begins in the middle of a line comes back to his start on the same one.
    const closes =
      this.given.isSnike &&
      starts.length > 1 &&
      [way[way.length - 1], first].every(
        (to) => to === last || turnBetween(direction(last, to), direction(first, second)) < 1,
      );
    return closes ? starts.slice(0, -1) : starts;
  }

  protected EndDraw(): void {
    const { allPoint, board } = this;
    if (this.hadEnd || allPoint.length === 0) return;
    const { dots } = board.figure;
    const missed = Array.from({ length: dots }, (_, dot) => dot).filter(
      (dot) => !allPoint.includes(dot),
    );
    // A tap, or a stroke that met nothing.
    if (missed.length >= dots - 1) {
      this.initData();
      return;
    }
    board.show(allPoint);
    const { maxDrawLineNum: most, isSnike } = this.given;
    const last = allPoint[allPoint.length - 1];
    const extra = this.lines[most];
    if (extra) this.fail(board.figure.places.indexOf(extra));
    else if (missed.length > 0) this.fail(...missed);
    else if (isSnike && last !== allPoint[0]) this.fail(last, allPoint[0]);
    else this.Win(CORNER);
  }

  protected ForgetDraw(): void {
    if (!this.hadEnd) this.initData();
  }

  private fail(...places: number[]): void {
    soundManager.playVibrate();
    this.board.show(this.allPoint, undefined, true);
    this.Lose(...this.board.culprits(places));
  }
}

/** The marks of a level's straight lines, above its figure. */
export function tally(most: number): Node {
  return drawing({ name: 'tally', y: 345 }).add(Tally, { most });
}
