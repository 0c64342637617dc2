import { blink, colours } from '../../framework/parts';
import { Component, drawing, type Node } from '../../stage';
import { alphabet } from './alphabet';
import { BLANK } from './keys';
import { letter, word } from './letter';

/** What was typed, and the cells that it takes. */
interface Entry {
  key: string;
  cells: number;
  /** None for a blank. */
  letter?: Node;
}

const USUAL = 100;

const cellsOf = (key: string): number => (key === BLANK ? 1 : alphabet[key].frameSize);

/** A cell's part of the line on which letters stand. There are no gaps: most letters take more than one cell. */
const cellLine = (size: number): Node =>
  drawing(
    { name: 'cellLine' },
    { box: { x: -size / 2, y: -5, width: size, height: 10 }, fill: 0x7f5cec },
  );

/** The row of cells in which letters are typed and wait, and a cursor. */
export class inputFrame extends Component<{
  WordCanPutSize: number;
  /** How wide a cell is. */
  size: number;
  PointPrefab: Node;
  effectLine: Node;
}> {
  private pointGather: Node[] = [];
  private entries: Entry[] = [];

  override onLoad(): void {
    const { PointPrefab, WordCanPutSize, size, effectLine } = this.given;
    const copies = Array.from({ length: WordCanPutSize - 1 }, () => PointPrefab.clone());
    PointPrefab.parent?.append(...copies);
    this.pointGather = [PointPrefab, ...copies];
    this.pointGather.forEach((point, i) => {
      point.x = (i + 0.5) * size;
    });
    blink(effectLine, 60, 0.45);
    this.show();
  }

  /** What stands there now. */
  get typed(): string {
    return this.entries.map(({ key }) => key).join('');
  }

  get letters(): Node[] {
    return this.entries.flatMap(({ letter }) => letter ?? []);
  }

  private get used(): number {
    return this.entries.reduce((sum, { cells }) => sum + cells, 0);
  }

  /** Whether there is room for it. */
  fits(key: string): boolean {
    return this.used + cellsOf(key) <= this.given.WordCanPutSize;
  }

  add(key: string): void {
    const cells = cellsOf(key);
    this.entries.push({ key, cells, letter: key === BLANK ? undefined : this.bear(key, cells) });
    this.show();
  }

  private bear(key: string, cells: number): Node {
    const { x, y, parent } = this.node;
    const { size } = this.given;
    const born = letter(key, size);
    born.position = { x: x + (this.used + cells / 2) * size, y };
    parent?.append(born);
    for (const body of born.getAllBelow(word)) body.parentPos = born.position;
    return born;
  }

  takeBack(): void {
    this.entries.pop()?.letter?.destroy();
    this.show();
  }

  clear(): void {
    for (const one of this.letters) one.destroy();
    this.entries = [];
  }

  /** Free cells have a pale line, blanks a dark one, and letters hide theirs. */
  private show(): void {
    for (const point of this.pointGather) point.opacity = USUAL;
    let count = 0;
    for (const { letter, cells } of this.entries)
      for (let i = 0; i < cells; i++, count++) this.pointGather[count].opacity = letter ? 0 : 255;
    const { effectLine, size } = this.given;
    effectLine.x = count * size;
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
  return node.add(inputFrame, { WordCanPutSize: cells, size, PointPrefab, effectLine });
}
