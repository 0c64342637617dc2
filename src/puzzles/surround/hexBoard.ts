import {
  Component,
  Drawing,
  distance,
  drawing,
  Node,
  type Point,
  plus,
  type Shape,
  turned,
} from '../../stage';

/** A face and its lower lip. */
const tones = {
  wood: [0xf3d3a6, 0xd0a06a],
  skin: [0xfff0d2, 0xdcb98a],
  stone: [0xd6cbf0, 0xa394cc],
  steel: [0xf1edfb, 0xbdb2dc],
  grass: [0xbdea84, 0x85c656],
  gold: [0xeaf8b4, 0xa9cf6e],
  advised: [0xffdf5e, 0xe0a52c],
  danger: [0xffb9c0, 0xda7f89],
  aimed: [0xb894ff, 0x7a3ff2],
} as const;
export type Tone = keyof typeof tones;

const FRAME = 9;
const GAP = 3;
const LIP = 5;

interface Look {
  /** From the middle to a corner. */
  radius: number;
  /** A corner points up, or a side does. */
  corner: 'up' | 'aside';
}

/** A hexagon with soft corners. */
function hexagon(middle: Point, { radius, corner }: Look, color: number): Shape {
  const soft = radius * 0.2;
  const inner = radius - soft * 1.15;
  const turn = corner === 'up' ? 90 : 0;
  const polygon = [0, 60, 120, 180, 240, 300].map((angle) =>
    plus(middle, turned({ x: inner, y: 0 }, angle + turn)),
  );
  return { polygon, fill: color, stroke: { color, width: soft * 2 } };
}

/** Hexagonal cells; what stands on them lies on the node itself. */
export class HexBoard extends Component<{
  /** By cell; null where the board has none. */
  places: readonly (Point | null)[];
  tiles: readonly (Node | null)[];
  toneOf: (cell: number) => Tone;
  look: Look;
}> {
  private readonly marks = new Map<Tone, number>();

  placeOf(cell: number): Point {
    return this.given.places[cell] ?? { x: 0, y: 0 };
  }

  /** The cell that a thumb means, -1 beside the board. */
  cellAt(finger: Point): number {
    const { places, look } = this.given;
    const away = places.map((place) => (place ? distance(place, finger) : Infinity));
    const least = Math.min(...away);
    return least < look.radius * 1.3 ? away.indexOf(least) : -1;
  }

  /** Gives way under what lands on it. */
  press(cell: number): void {
    const tile = this.given.tiles[cell];
    const { y } = this.placeOf(cell);
    tile?.stopTweens();
    tile
      ?.tween()
      .to(0.07, { y: y - 6, scaleX: 0.88, scaleY: 0.88 }, 'quadOut')
      .to(0.2, { y, scaleX: 1, scaleY: 1 }, 'backOut');
  }

  /** At most one cell has such a tone; without one none has. */
  mark(tone: 'advised' | 'danger' | 'aimed', cell = -1): void {
    const before = this.marks.get(tone) ?? -1;
    this.marks.set(tone, cell);
    for (const one of [before, cell]) {
      const [marked] = [...this.marks].filter(([, at]) => at === one).pop() ?? [];
      if (one >= 0) this.paint(one, marked ?? this.given.toneOf(one));
    }
  }

  private paint(cell: number, tone: Tone): void {
    const { tiles, look } = this.given;
    tiles[cell]
      ?.need(Drawing)
      .clear()
      .draw(...tile(look, tone));
  }
}

function tile(look: Look, tone: Tone): Shape[] {
  const [face, lip] = tones[tone];
  const size = { ...look, radius: look.radius - GAP };
  return [hexagon({ x: 0, y: -LIP }, size, lip), hexagon({ x: 0, y: 0 }, size, face)];
}

/** A wooden tray with hexagonal cells. `toneOf` tells how each looks. */
export function hexBoard(
  places: readonly (Point | null)[],
  toneOf: (cell: number) => Tone,
  look: Look,
): Node {
  const there = places.filter((place) => place !== null);
  const wide = { ...look, radius: look.radius + FRAME };
  const tray = [
    ...there.map(({ x, y }) => hexagon({ x, y: y - 12 }, wide, 0x9c5a33)),
    ...there.map((place) => hexagon(place, wide, 0xd08d55)),
    ...there.map((place) => hexagon(place, { ...look, radius: look.radius + 1 }, 0xb87545)),
  ];
  const tiles = places.map(
    (place, cell) => place && drawing({ name: 'tile', ...place }, ...tile(look, toneOf(cell))),
  );
  const [xs, ys] = [there.map(({ x }) => x), there.map(({ y }) => y)];
  const width = 2 * (Math.max(...xs) + wide.radius);
  const height = 2 * (Math.max(...ys) + wide.radius);
  const layers = [drawing({ name: 'tray' }, ...tray), ...tiles.filter((node) => node !== null)];
  return new Node('board', { width, height }, ...layers).add(HexBoard, {
    places,
    tiles,
    toneOf,
    look,
  });
}
