import { soundManager } from '../../framework/soundManager';
import { glossyLine, type Ink, type InkedLine, refusedInk, violetInk } from '../../kit/line';
import { playLineNote } from '../../kit/lineNote';
import { MazePan } from '../../kit/pen';
import { between, Drawing, distance, type Node, type Point } from '../../stage';

/** Between two points of a way: everybody takes as long from one to the next. */
const STRIDE = 20;
const STRIDES_A_NOTE = 5;
const STRIDES_A_STEP = 6;

/** Seconds for each px. */
export const PACE = 0.003;

/** Heard while somebody walks from point to point. */
export function playStep(point: number): void {
  if (point % STRIDES_A_STEP === 0) soundManager.playSound('step');
}

/** The way that somebody will walk, as his pen draws it. */
export class Trail {
  readonly points: Point[] = [];
  readonly origin: Point;

  constructor(
    private readonly pen: Node,
    private readonly drawing: Node,
    private readonly ink: Ink = violetInk,
  ) {
    this.origin = pen.position;
  }

  /** Leads the pen to a place, or as near as the walls let it. */
  lead(place: Point): void {
    const { points, pen } = this;
    if (!pen.need(MazePan).Slide(place)) return;
    let last = points[points.length - 1] ?? this.origin;
    for (let far = distance(last, pen.position); far >= STRIDE; far -= STRIDE) {
      last = between(last, pen.position, STRIDE / far);
      points.push(last);
      if (points.length % STRIDES_A_NOTE === 1) playLineNote(points.length / STRIDES_A_NOTE + 1);
    }
    this.draw();
  }

  /** Nothing is drawn, and the pen is back where it began. */
  clear(): void {
    this.goBack(0);
  }

  /** Only the first points are left. */
  goBack(count: number): void {
    this.points.length = Math.min(count, this.points.length);
    this.pen.position = this.points[this.points.length - 1] ?? this.origin;
    this.draw();
  }

  /** The line turns grey: it doesn't count. */
  refuse(): void {
    this.draw(refusedInk);
  }

  /** Where somebody is who has come to so many points; he stays at the last. */
  place(point: number): Point {
    return this.points[Math.min(point, this.points.length - 1)] ?? this.origin;
  }

  /** To be traced, if it comes to nothing. */
  get line(): InkedLine {
    return { points: [this.origin, ...this.points], ink: this.ink };
  }

  private draw(ink = this.ink): void {
    const line = [this.origin, ...this.points, this.pen.position];
    const shapes = this.points.length > 0 ? glossyLine(line, ink, [22, 14, 4]) : [];
    this.drawing
      .need(Drawing)
      .clear()
      .draw(...shapes);
  }
}
