import { blink, colours } from '../../framework/parts';
import { Component, drawing, type Node } from '../../stage';

/** An entry as it is typed: letters and blanks, with the cells that each takes. */
export interface Entry {
  /** What was typed. */
  key: string;
  /** None for a blank. */
  letter?: Node;
  cells: number;
}

const USUAL = 100;

/** A cell's part of the line on which letters stand. There are no gaps: most letters take more than one cell. */
const cellLine = (size: number): Node =>
  drawing(
    { name: 'cellLine' },
    { box: { x: -size / 2, y: -5, width: size, height: 10 }, fill: 0x7f5cec },
  );

/** The row of cells in which letters wait, and a cursor. */
export class inputFrame extends Component<{
  WordCanPutSize: number;
  PointPrefab: Node;
  effectLine: Node;
}> {
  private pointGather: Node[] = [];
  private width = 0;

  override onLoad(): void {
    const { PointPrefab, WordCanPutSize, effectLine } = this.given;
    const copies = Array.from({ length: WordCanPutSize - 1 }, () => PointPrefab.clone());
    PointPrefab.parent?.append(...copies);
    this.pointGather = [PointPrefab, ...copies];
    blink(effectLine, 60, 0.45);
    this.layOut();
  }

  getMaxWith(): number {
    return this.given.WordCanPutSize;
  }

  /** How wide a cell is. */
  setPrefabW(width: number): void {
    this.width = width;
    this.layOut();
  }

  private layOut(): void {
    this.pointGather.forEach((point, i) => {
      point.x = (i + 0.5) * this.width;
    });
    this.updatePointView([]);
  }

  /** Free cells have a pale line, blanks a dark one, and letters hide theirs. */
  updatePointView(entries: readonly Entry[]): void {
    for (const point of this.pointGather) point.opacity = USUAL;
    let count = 0;
    for (const { letter, cells } of entries)
      for (let i = 0; i < cells; i++, count++) {
        const point = this.pointGather[count];
        if (point) point.opacity = letter ? 0 : 255;
      }
    const { effectLine } = this.given;
    effectLine.x = count * this.width;
  }
}

/** Its left end stands on the letters' baseline. */
export function frame(cells: number, size: number, x: number, y: number): Node {
  const [width, height] = [cells * size, 2.9 * size];
  const box = { x: -14, y: -0.75 * size, width: width + 28, height };
  const card = drawing(
    { name: 'card' },
    { box: { ...box, y: box.y - 8 }, corner: 28, fill: colours.lavender },
    { box, corner: 28, fill: 0xfffdf7 },
    { box, corner: 28, stroke: { color: 0xdcc9ee, width: 5 } },
  );
  const PointPrefab = cellLine(size);
  const effectLine = drawing(
    { name: 'Line', y: 10 },
    { box: { x: -3, y: -8, width: 6, height: 1.5 * size }, corner: 3, fill: colours.orange },
  );
  const node = drawing({ name: 'inputFrame', x, y }).append(
    card,
    drawing({ name: 'lines', y: -6 }).append(PointPrefab),
    effectLine,
  );
  return node.add(inputFrame, { WordCanPutSize: cells, PointPrefab, effectLine });
}
