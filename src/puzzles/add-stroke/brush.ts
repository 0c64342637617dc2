import {
  between,
  Component,
  clamp,
  Drawing,
  distance,
  type Node,
  type Point,
  type Shape,
} from '../../stage';

/** Between the places where the brush changes its width. */
const GRAIN = 9;
/** So many px in a step (1/60 s) make a stroke thin. */
const FAST = 34;
/** A brush that rests lets the ink run, so far and so quickly. */
const POOL = 1.22;
const POOLING = 0.02;

/** A brush holds ink for so many dabs, many more than a stroke needs. */
const FULL = 400;

/** Seconds in which the paper drinks the ink. */
const SINKS = 0.4;

/** Of damp paper. */
const DAMP = 0xe9e0f3;

interface Dab extends Point {
  width: number;
}

/**
 * Ink that flows from a brush: broad where the finger is slow, thin where it hurries. `gdi` shows the
 * ink, `gdiShadow` the paper that it has dampened.
 */
export class Brush extends Component<{ gdi: Node; gdiShadow: Node }> {
  private touched: Point[] = [];
  private dabs: Dab[] = [];
  /** Of the pen that would write the character as it stands there. */
  private width = 30;
  private color = 0;
  private isDown = false;
  private hasMoved = false;
  private isSinking = false;
  /** The share of the ink that still lies on the paper. */
  private left = 1;

  begin(place: Point, width: number, color: number): void {
    this.width = width;
    this.color = color;
    this.isDown = true;
    this.isSinking = false;
    this.left = 1;
    this.touched = [place];
    this.dabs = [{ ...place, width: 0.9 * width }];
    this.show();
  }

  /** The finger has come so far in one step. */
  follow(path: readonly Point[]): void {
    if (this.dabs.length > FULL) return;
    const from = this.touched[this.touched.length - 1];
    const speed = distance(from, path[path.length - 1]);
    const goal = this.width * (1.12 - 0.5 * clamp(speed / FAST, 0, 1));
    for (const point of path) this.lead(point, goal);
    this.hasMoved = speed > 1;
    this.show();
  }

  /** Rounds the corner that the finger has just left behind. */
  private lead(point: Point, goal: number): void {
    const { touched } = this;
    const corner = touched[touched.length - 1];
    const start = this.dabs[this.dabs.length - 1];
    const end = between(corner, point, 0.5);
    touched.push(point);
    const steps = Math.ceil((distance(start, corner) + distance(corner, end)) / GRAIN);
    let { width } = start;
    for (let i = 1; i <= steps; i++) {
      const share = i / steps;
      const place = between(between(start, corner, share), between(corner, end, share), share);
      width += (goal - width) * 0.16;
      this.dabs.push({ ...place, width });
    }
  }

  override update(seconds: number): void {
    if (this.isSinking && this.left > 0) {
      this.left = Math.max(0, this.left - seconds / SINKS);
      this.show();
    }
    const tip = this.dabs[this.dabs.length - 1];
    if (this.isDown && !this.hasMoved && tip.width < POOL * this.width) {
      tip.width += POOLING * this.width;
      this.show();
    }
    this.hasMoved = false;
  }

  lift(): void {
    this.isDown = false;
  }

  /** The stroke gets thinner and thinner: a pale one would show where its pieces overlap. */
  sink(): void {
    this.isSinking = true;
  }

  dye(color: number): void {
    this.color = color;
    this.show();
  }

  clear(): void {
    this.isDown = false;
    this.touched = [];
    this.dabs = [];
    this.show();
  }

  private show(): void {
    const last = this.touched[this.touched.length - 1];
    const tip = this.dabs[this.dabs.length - 1];
    const line = last ? [...this.dabs, { ...last, width: tip.width }] : [];
    const { gdi, gdiShadow } = this.given;
    const ink = line.map((dab) => ({ ...dab, width: dab.width * this.left }));
    draw(gdi, ink, this.color, 0);
    draw(gdiShadow, ink, DAMP, 10 * this.left);
  }
}

/** What is equally broad is one line: that is drawn much faster. */
function draw(layer: Node, dabs: readonly Dab[], color: number, extra: number): void {
  const shapes: Shape[] = [];
  let line: Point[] = [];
  let width = 0;
  dabs.forEach((dab, i) => {
    const wanted = Math.round(dab.width) + extra;
    if (wanted !== width) {
      width = wanted;
      line = [dabs[Math.max(0, i - 1)]];
      shapes.push({ line, stroke: { color, width } });
    }
    line.push(dab);
  });
  layer
    .need(Drawing)
    .clear()
    .draw(...shapes);
}
