import type { Point } from '../geometry';

/** A flat figure made of triangles, as the graphics chip wants it. It keeps its memory when cleared. */
export class Triangles {
  private spots = new Float32Array(32);
  private numbers = new Uint32Array(48);
  private spotsEnd = 0;
  private numbersEnd = 0;

  /** x, y, x, y … */
  get places(): Float32Array {
    return this.spots.subarray(0, this.spotsEnd);
  }
  /** Three for each triangle; they count places. */
  get corners(): Uint32Array {
    return this.numbers.subarray(0, this.numbersEnd);
  }

  /** How many places there are. */
  get size(): number {
    return this.spotsEnd / 2;
  }

  clear(): void {
    this.spotsEnd = 0;
    this.numbersEnd = 0;
  }

  /** Answers the place's number. */
  point(x: number, y: number): number {
    if (this.spotsEnd === this.spots.length) {
      const { spots } = this;
      this.spots = new Float32Array(spots.length * 2);
      this.spots.set(spots);
    }
    this.spots[this.spotsEnd++] = x;
    this.spots[this.spotsEnd++] = y;
    return this.spotsEnd / 2 - 1;
  }

  triangle(a: number, b: number, c: number): void {
    if (this.numbersEnd === this.numbers.length) {
      const { numbers } = this;
      this.numbers = new Uint32Array(numbers.length * 2);
      this.numbers.set(numbers);
    }
    this.numbers[this.numbersEnd++] = a;
    this.numbers[this.numbersEnd++] = b;
    this.numbers[this.numbersEnd++] = c;
  }

  quad(a: number, b: number, c: number, d: number): void {
    this.triangle(a, b, c);
    this.triangle(a, c, d);
  }

  fan(middle: number, rim: readonly number[]): void {
    for (let i = 1; i < rim.length; i++) this.triangle(middle, rim[i - 1], rim[i]);
  }

  /** Fills an outline without dents. */
  convex(outline: readonly Point[]): void {
    const rim = outline.map(({ x, y }) => this.point(x, y));
    this.fan(rim[0], rim.slice(1));
  }
}
