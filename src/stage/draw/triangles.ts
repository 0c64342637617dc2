/** Where on the texture of plain colours there is all of it, and nothing. */
export const SOLID = 0.75;
export const CLEAR = 0.25;

/** A flat figure made of triangles, as the graphics chip wants it. It keeps its memory when cleared. */
export class Triangles {
  private spots = new Float32Array(64);
  private sources = new Float32Array(64);
  private numbers = new Uint32Array(48);
  private spotsEnd = 0;
  private numbersEnd = 0;

  /** x, y, x, y … */
  get places(): Float32Array {
    return this.spots.subarray(0, this.spotsEnd);
  }
  /** Where on its texture each place gets its colour, from 0 to 1: u, v, u, v … */
  get colours(): Float32Array {
    return this.sources.subarray(0, this.spotsEnd);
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
  point(x: number, y: number, u = SOLID, v = 0.5): number {
    const { spotsEnd } = this;
    if (spotsEnd === this.spots.length) {
      this.spots = doubled(this.spots);
      this.sources = doubled(this.sources);
    }
    this.spots[spotsEnd] = x;
    this.spots[spotsEnd + 1] = y;
    this.sources[spotsEnd] = u;
    this.sources[spotsEnd + 1] = v;
    this.spotsEnd += 2;
    return spotsEnd / 2;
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

  /** The last place of a plain figure's solid part; the next number is where its colour has faded. */
  rim(x: number, y: number, outerX: number, outerY: number): number {
    const solid = this.point(x, y);
    this.point(outerX, outerY, CLEAR);
    return solid;
  }

  /** The colour fades along an edge between two places of the rim. */
  soften(a: number, b: number): void {
    this.quad(a, b, b + 1, a + 1);
  }
}

function doubled(numbers: Float32Array): Float32Array<ArrayBuffer> {
  const more = new Float32Array(numbers.length * 2);
  more.set(numbers);
  return more;
}
