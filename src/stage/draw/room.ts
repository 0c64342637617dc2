/** Rows are this many pixels apart in height, so that what is given back fits others. */
const RASTER = 8;
/** A gap may be so much wider than what is put into it. */
const WASTE = 1.5;

export interface Spot {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Finds room for rectangles on a square page. What is given back is used again for the like. */
export class Room {
  private rows: { y: number; height: number; end: number }[] = [];
  private gaps: Spot[] = [];
  private end = 0;
  private taken = 0;

  constructor(readonly size: number) {}

  get isEmpty(): boolean {
    return this.taken === 0;
  }

  /** Undefined when the page is full. */
  take(width: number, wantedHeight: number): Spot | undefined {
    const height = Math.ceil(wantedHeight / RASTER) * RASTER;
    const spot = this.fromGap(width, height) ?? this.fromRow(width, height);
    if (spot) this.taken++;
    return spot;
  }

  give(spot: Spot): void {
    this.taken--;
    this.gaps.push(spot);
    if (this.taken > 0) return;
    this.rows = [];
    this.gaps = [];
    this.end = 0;
  }

  private fromGap(width: number, height: number): Spot | undefined {
    const fits = (gap: Spot) =>
      gap.height === height && gap.width >= width && gap.width <= width * WASTE;
    const index = this.gaps.findIndex(fits);
    return index < 0 ? undefined : this.gaps.splice(index, 1)[0];
  }

  private fromRow(width: number, height: number): Spot | undefined {
    const { rows, size } = this;
    let row = rows.find((row) => row.height === height && row.end + width <= size);
    if (!row) {
      if (width > size || this.end + height > size) return undefined;
      row = { y: this.end, height, end: 0 };
      rows.push(row);
      this.end += height;
    }
    const x = row.end;
    row.end += width;
    return { x, y: row.y, width, height };
  }
}
