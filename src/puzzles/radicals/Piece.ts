import { colours } from '../../framework/parts';
import { Ink, inkStroke, type StrokeData } from '../../kit/ink';
import {
  boxAround,
  Component,
  clamp,
  cornersOf,
  distance,
  distanceToSegment,
  minus,
  Node,
  type Point,
  plus,
  times,
} from '../../stage';

/** The side of a piece's square in the tray. */
export const SLOT = 140;
/** Nearer than this to its place a piece counts as being there. */
const LEEWAY = 50;
/** Two pieces that lie so well beside each other pull each other to their places. */
const PULL = 90;
/** Hands leave wide gaps: what lies so many times as far apart as it should can still be read. */
const SPREAD = 2;

const HELD = 0x7f5cec;
const WRONG = 0xf07a1f;

/** A part of a character that can be carried. Its node lies in the middle of its strokes. */
export class Piece extends Component<{
  picture: Node;
  /** Its place in the character, seen from the character's middle; none for a decoy. */
  right?: Point;
}> {
  /** Its place in the tray. */
  slot: Point = { x: 0, y: 0 };
  isInTray = true;
  isHeld = false;

  get isDecoy(): boolean {
    return !this.given.right;
  }

  private get strokes(): Ink[] {
    return this.given.picture.getAllBelow(Ink);
  }

  /** How far a place on the board is from its strokes; in the tray, from its square. */
  away(place: Point): number {
    const inside = minus(place, this.node);
    if (!this.isInTray) return Math.min(...this.strokes.map((stroke) => stroke.away(inside)));
    return Math.max(0, Math.abs(inside.x) - SLOT / 2, Math.abs(inside.y) - SLOT / 2);
  }

  lift(): void {
    this.isHeld = true;
    this.isInTray = false;
    this.node.stopTweens();
    this.node.order = 1;
    this.dye(HELD);
    this.grow(1, 0.1);
  }

  rest(): void {
    this.isHeld = false;
    this.node.order = 0;
    this.dye(colours.ink);
  }

  goHome(seconds = 0.1): void {
    const { width, height } = this.given.picture;
    this.rest();
    this.isInTray = true;
    this.flyTo(this.slot, seconds);
    this.grow(clamp((SLOT - 22) / Math.max(width, height), 0.3, 0.85), seconds);
  }

  /** To where it belongs in a character with its middle there, and of that size. */
  fit(origin: Point, size = 1, seconds = 0.4): void {
    this.rest();
    this.isInTray = false;
    this.flyTo(plus(origin, times(this.given.right ?? { x: 0, y: 0 }, size)), seconds);
    this.grow(size, seconds);
  }

  /** Where it was dropped, or a little beside. */
  lieAt(place: Point): void {
    this.flyTo(place, 0.15);
  }

  private flyTo({ x, y }: Point, seconds: number): void {
    this.node.stopTweens();
    this.node.tween().to(seconds, { x, y }, 'quadOut');
  }

  private grow(scale: number, seconds: number): void {
    const { picture } = this.given;
    picture.stopTweens();
    picture.tween().to(seconds, { scaleX: scale, scaleY: scale }, 'quadIn');
  }

  blush(): void {
    this.dye(WRONG);
  }

  private dye(color: number): void {
    for (const stroke of this.strokes) stroke.dye(color);
  }

  /** The middle of the character that it would be a piece of, as it lies now. */
  get origin(): Point | undefined {
    const { right } = this.given;
    return right && !this.isInTray ? minus(this.node, right) : undefined;
  }

  /** Whether the two can be read together as they lie: roughly in their places, or too far apart. */
  readsWith(other: Piece): boolean {
    const [right, itsRight] = [this.given.right, other.given.right];
    if (!right || !itsRight || this.isInTray || other.isInTray) return false;
    const way = minus(right, itsRight);
    return distanceToSegment(minus(this.node, other.node), way, times(way, SPREAD)) < PULL;
  }

  fits(origin: Point): boolean {
    return !!this.origin && distance(this.origin, origin) < LEEWAY;
  }
}

/** Some strokes of a character that is so wide. A decoy belongs nowhere. */
export function piece(strokes: readonly StrokeData[], width: number, isDecoy = false): Node {
  const nodes = strokes.map((stroke) => inkStroke(stroke, width));
  const box = boxAround(nodes.flatMap((node) => cornersOf(node.box)));
  const middle = plus(box, { x: box.width / 2, y: box.height / 2 });
  for (const node of nodes) node.position = minus(node, middle);
  const picture = new Node('picture', { width: box.width, height: box.height }, ...nodes);
  const right = isDecoy ? undefined : middle;
  return new Node('piece', {}, picture).add(Piece, { picture, right });
}
