import { wag } from '../../framework/parts';
import type { Culprit } from '../../shell/levels';
import {
  apply,
  Component,
  Drawing,
  distance,
  drawing,
  Node,
  type PictureName,
  type Point,
  plus,
  type Shape,
  sprite,
} from '../../stage';
import { fitted } from '../fitted';
import { hop, land } from '../hop';
import { type Ink, refusedInk } from '../line';
import { PLAY_MIDDLE } from '../room';
import { VainLines, vainLines } from '../vain';
import { type Finger, hearFinger } from './finger';
import { cellAt, type Grid, isHole, isWall, placeOf, spotOf } from './grid';
import { drawnWay, rounded } from './way';

/** Two close tones of a cell, each with its face and lower lip. */
const tones = {
  grass: [0xcdf296, 0x93cf62, 0xbdea84, 0x85c656],
  skin: [0xffe2c2, 0xe3b083, 0xffd8b0, 0xd9a475],
  gold: [0xffe27a, 0xe0ac35, 0xffd965, 0xd6a02b],
  orange: [0xffbe70, 0xd9812b, 0xffb25a, 0xce7622],
  wood: [0xe6b887, 0xb07b4c, 0xdcab78, 0xa57042],
  steel: [0xdde5f6, 0xa5b3d6, 0xcfd9ee, 0x98a7cc],
  stone: [0xdcd2f2, 0xaa98d0, 0xd0c4ea, 0x9f8cc7],
  night: [0x7a66bd, 0x4a3986, 0x705cb3, 0x43337d],
  sky: [0xc3e8ff, 0x7fb9e6, 0xb3defb, 0x72aedd],
  visited: [0xfff6c9, 0xe4c869, 0xfff6c9, 0xe4c869],
  danger: [0xffb9c0, 0xda7f89, 0xffb9c0, 0xda7f89],
  /** Flat: cards lie on it. */
  slot: [0xd8c9ef, 0xd8c9ef, 0xd3c3ec, 0xd3c3ec],
} as const;
export type Tone = keyof typeof tones;

/** Seconds that a cell shows that it was left out. */
const MISSED = 1.6;

/** Between two cells. */
const GAP = 8;
const FRAME = 20;
const LIP = 6;

/** Shows a grid of cells and the ways drawn over them. It knows no rule. */
export class Board extends Component<{
  grid: Grid;
  pitch: number;
  /** By cell; null where the board has a hole. */
  tiles: (Node | null)[];
  tones: Tone[];
  /** What stands on the cells, by cell. */
  things: (Node | null)[];
  ways: Node;
  /** Below them, those that were drawn in vain. */
  vain: Node;
}> {
  private readonly visited = new Set<number>();
  private shownWays: readonly (readonly number[])[] = [];

  get grid(): Grid {
    return this.given.grid;
  }

  placeOf(cell: number): Point {
    return placeOf(this.grid, cell, this.given.pitch);
  }

  cellAt(place: Point): number {
    return cellAt(this.grid, place, this.given.pitch);
  }

  /** The middles of cells as the level sees them. */
  placesOf(cells: Iterable<number>): Point[] {
    return [...cells].map((cell) => apply(this.node.matrix, this.placeOf(cell)));
  }

  /** What stands on a cell. */
  thingOn(cell: number): Node | null {
    return this.given.things[cell] ?? null;
  }

  /** Puts a thing on a cell that has none. */
  put(thing: Node, cell: number): void {
    thing.position = this.placeOf(cell);
    this.given.things[cell] = thing;
    this.node.append(thing);
  }

  /** The cell is bare from now on; answers with what stood on it. */
  take(cell: number): Node | null {
    const { things } = this.given;
    const thing = this.thingOn(cell);
    things[cell] = null;
    return thing;
  }

  /** Who or what is to blame on a cell. */
  culpritOn(cell: number): Culprit {
    return this.thingOn(cell) ?? this.placesOf([cell])[0];
  }

  /** Slides a thing onto a cell: its middle, or beside it by shares of the cell. */
  slide(thing: Node | null, cell: number, seconds = 0.08, { x, y } = { x: 0, y: 0 }): void {
    const { pitch } = this.given;
    const place = plus(this.placeOf(cell), { x: x * pitch, y: y * pitch });
    if (thing) land(thing);
    thing?.stopTweens('slide');
    thing?.tween().tagged('slide').to(seconds, place, 'quartOut');
  }

  /** The things on two cells trade places. */
  trade(a: number, b: number): void {
    const { things } = this.given;
    [things[a], things[b]] = [things[b], things[a]];
    this.slide(things[a], a, 0.25);
    this.slide(things[b], b, 0.25);
  }

  get visitedCells(): number[] {
    return [...this.visited];
  }

  /** Shows the cells as visited, and only them. */
  visit(cells: Iterable<number>): void {
    const now = new Set(cells);
    for (const cell of new Set([...now, ...this.visited]))
      if (now.has(cell) !== this.visited.has(cell))
        this.paint(cell, now.has(cell) ? 'visited' : this.given.tones[cell]);
    this.visited.clear();
    for (const cell of now) this.visited.add(cell);
  }

  /** Takes an alarm back. */
  calm(cell: number): void {
    this.paint(cell, this.visited.has(cell) ? 'visited' : this.given.tones[cell]);
  }

  /** Shows where something went wrong. */
  alarm(cell: number): void {
    this.paint(cell, 'danger');
    const thing = this.thingOn(cell);
    if (thing) wag(thing, 12, 3);
  }

  /** Shows for a moment which cells were left out. */
  miss(cells: Iterable<number>): void {
    const missed = [...cells];
    for (const cell of missed) {
      this.paint(cell, 'danger');
      hop(this.thingOn(cell));
    }
    this.after(MISSED, () => {
      for (const cell of missed) this.calm(cell);
    });
  }

  /** The cells hop one after another, with what stands on them. */
  cheer(cells: readonly number[]): void {
    cells.forEach((cell, i) => {
      this.after(0.15 + i * 0.03, () => {
        hop(this.given.tiles[cell]);
        hop(this.thingOn(cell));
      });
    });
  }

  private paint(cell: number, tone: Tone): void {
    const shapes = tileShapes(this.given.pitch, tone, isDark(this.grid, cell));
    this.given.tiles[cell]
      ?.get(Drawing)
      ?.clear()
      .draw(...shapes);
  }

  /** Draws ways through the middles of cells, each in its own ink. */
  drawWays(ways: readonly (readonly number[])[], inks: readonly Ink[] = []): void {
    const shapes = ways.flatMap((way, i) =>
      drawnWay(
        way.map((cell) => this.placeOf(cell)),
        inks[i],
      ),
    );
    const { ways: layer } = this.given;
    layer.stopTweens();
    layer.opacity = 255;
    layer
      .need(Drawing)
      .clear()
      .draw(...shapes);
    this.shownWays = ways;
  }

  get vain(): VainLines {
    return this.given.vain.need(VainLines);
  }

  /** As a way over cells is drawn. */
  lineOf(way: readonly number[]): Point[] {
    return rounded(way.map((cell) => this.placeOf(cell)));
  }

  /** The ways turn grey and fade. */
  refuseWays(): void {
    this.drawWays(
      this.shownWays,
      this.shownWays.map(() => refusedInk),
    );
    this.visit([]);
    this.given.ways
      .tween()
      .wait(0.15)
      .to(0.2, { opacity: 0 })
      .call(() => this.drawWays([]));
  }

  /** A short hop of the cell: it was just entered, or it was forgotten. */
  pulse(cell: number): void {
    const tile = this.given.tiles[cell];
    if (tile) land(tile);
    tile?.stopTweens();
    tile
      ?.tween()
      .to(0.06, { scaleX: 0.9, scaleY: 0.9 })
      .to(0.14, { scaleX: 1, scaleY: 1 }, 'backOut');
  }

  /**
   * Reports one finger's way cell by cell; -1 stands for a place beside the cells. A cell is entered
   * at its edge, or only near its middle, so that the finger may also go diagonally.
   */
  hearCells(
    owner: Component,
    hear: Pick<Finger, 'lose'> & Record<'start' | 'follow' | 'lift', (cell: number) => void>,
    enteredAt: (cell: number) => 'edge' | 'middle' = () => 'edge',
  ): void {
    const { pitch } = this.given;
    const isIn = (cell: number, at: Point) =>
      enteredAt(cell) === 'edge' || distance(at, this.placeOf(cell)) <= pitch * 0.4;
    let last = -1;
    hearFinger(this.node, owner, pitch / 8, {
      start: (at) => {
        last = this.cellAt(at);
        hear.start(last);
      },
      follow: (at) => {
        const cell = this.cellAt(at);
        if (cell >= 0 && !isIn(cell, at)) return;
        if (cell !== last && cell >= 0) hear.follow(cell);
        last = cell;
      },
      lift: (at) => hear.lift(this.cellAt(at)),
      lose: () => hear.lose(),
    });
  }
}

/** As on a chequered board. */
function isDark(grid: Grid, cell: number): boolean {
  const { x, y } = spotOf(grid, cell);
  return (x + y) % 2 === 1;
}

function tileShapes(pitch: number, tone: Tone, dark: boolean): Shape[] {
  const size = pitch - GAP;
  const corner = pitch * 0.23;
  const [face, lip] = tones[tone].slice(dark ? 2 : 0);
  const box = { x: -size / 2, y: -size / 2, width: size, height: size };
  return [
    { box: { ...box, y: box.y - LIP }, corner, fill: lip },
    { box, corner, fill: face },
  ];
}

/** What can't be walked lies lower than the cells around it. */
function hollow(pitch: number, tone: Tone): Shape {
  const size = pitch - GAP;
  const box = { x: -size / 2, y: -size / 2 - LIP, width: size, height: size + LIP };
  return { box, corner: pitch * 0.23, fill: tones[tone][1] };
}

/** From cell to cell: as large as the space for puzzles allows, but not clumsy. */
export const pitchOf = ({ columns, rows }: Grid): number =>
  Math.floor(Math.min(150, 636 / columns, 800 / rows));

/** What stands on a cell: a picture, or something built to fit into a square. */
export type Thing = PictureName | ((size: number) => Node);

const standing = (thing: Thing, size: number): Node =>
  typeof thing === 'string' ? fitted(thing, size) : thing(size);

/** Whom or what the eye should find first: larger than others, and it breathes. */
export const lively =
  (thing: Thing, share = 1.15) =>
  (size: number): Node => {
    const inner = standing(thing, size * share);
    inner
      .tween()
      .to(0.8, { scaleX: 1.06, scaleY: 1.06 }, 'sineInOut')
      .to(0.8, { scaleX: 1, scaleY: 1 }, 'sineInOut')
      .forever();
    inner.name = 'picture';
    return new Node('lively', {}, inner);
  };

/** How a board looks, by the signs of its cells. */
export interface BoardLook {
  things?: Partial<Record<string, Thing>>;
  /** Of all cells, or by sign; grass where nothing is said. */
  tone?: Tone | Partial<Record<string, Tone>>;
  /** Behind the cells, where the board's own green would hide what they show. */
  ground?: number;
  /** From cell to cell, where the level has its own measure. */
  pitch?: number;
}

/** A board with its frame, in the middle of the space for puzzles. */
export function board(
  grid: Grid,
  { things = {}, tone = 'grass', ground, pitch = pitchOf(grid) }: BoardLook = {},
): Node {
  const tones = grid.signs.map((sign) =>
    typeof tone === 'string' ? tone : (tone[sign] ?? 'grass'),
  );
  const tiles = grid.signs.map((_, cell) => {
    if (isHole(grid, cell)) return null;
    const shapes = isWall(grid, cell)
      ? [hollow(pitch, tones[cell])]
      : tileShapes(pitch, tones[cell], isDark(grid, cell));
    return drawing({ name: 'cell', ...placeOf(grid, cell, pitch) }, ...shapes);
  });
  const onCells = grid.signs.map((sign, cell) => {
    const thing = things[sign];
    return thing ? Object.assign(standing(thing, pitch * 0.74), placeOf(grid, cell, pitch)) : null;
  });
  const width = grid.columns * pitch;
  const height = grid.rows * pitch;
  const ways = drawing({ name: 'ways' });
  const vain = vainLines();
  const frame = sprite('ui/board', {
    width: width + 2 * FRAME,
    height: height + 2 * FRAME + 16,
    y: -8,
  });
  const inner = { x: -width / 2 - 8, y: -height / 2 - 9, width: width + 16, height: height + 17 };
  const filling = drawing({}, ...(ground ? [{ box: inner, corner: 20, fill: ground }] : []));
  const there = (nodes: (Node | null)[]) => nodes.filter((node) => node !== null);
  const layers = [frame, filling, ...there(tiles), vain, ways, ...there(onCells)];
  return new Node('moveRoot', { y: PLAY_MIDDLE, width, height }, ...layers).add(Board, {
    grid,
    pitch,
    tiles,
    tones,
    things: onCells,
    ways,
    vain,
  });
}
