import { between, distance, minus, type Point } from '../../../stage';

/** A way from somebody to where he wants to go. */
export class Road {
  /** How far it is to each point. */
  private readonly marks: number[] = [];

  constructor(readonly points: readonly Point[]) {
    let far = 0;
    for (const [i, point] of points.entries()) {
      if (i > 0) far += distance(points[i - 1], point);
      this.marks.push(far);
    }
  }

  get length(): number {
    return this.marks[this.marks.length - 1] ?? 0;
  }

  /** Where somebody is who has gone so far; at its end he stays. */
  at(distance: number): Point {
    const { points, marks } = this;
    const far = Math.min(distance, this.length);
    const next = this.after(far);
    if (next === 0) return points[0];
    const leg = marks[next] - marks[next - 1];
    return between(points[next - 1], points[next], leg && (far - marks[next - 1]) / leg);
  }

  /** Where he looks. */
  heading(far: number): Point {
    const next = Math.max(1, this.after(far));
    return minus(this.points[next], this.points[next - 1]);
  }

  /** The first point that lies so far away, or the last one. */
  private after(far: number): number {
    let low = 0;
    let high = this.marks.length - 1;
    while (low < high) {
      const middle = (low + high) >> 1;
      if (this.marks[middle] < far) low = middle + 1;
      else high = middle;
    }
    return low;
  }
}
