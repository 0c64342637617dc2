import { colours } from '../../framework/parts';
import {
  areaOf,
  type Box,
  boxAround,
  Component,
  Drawing,
  distance,
  drawing,
  minus,
  Node,
  type Point,
  plus,
  type Shape,
  times,
} from '../../stage';
import { type Corner, cutEdges, cutOutline, depthIn } from './cutOutline';
import { alongGroove, type Grooves } from './grooves';

const SHADOW = colours.night;
const SHADOW_SHIFT = { x: 2, y: -7 };
/** Of things that have a side. */
const THICKNESS = 16;
/** A piece that is picked up: so much higher, and its shadow lies lower. */
const LIFT = 8;
/** As wide as a thumb's tip. */
const THUMB = 44;

interface Item {
  /** In the node's own space. */
  outline: Corner[];
  /** The colour of what a knife lays bare. */
  flesh: number;
  /** The colour of the side that thick things turn to the player. */
  side?: number;
  /** It breaks along these easily. */
  grooves?: Grooves;
  look: Node;
}

/** Something that a knife can cut: its picture shows inside the outline only. */
export class cutItemAni extends Component<Item> {
  private lift = 0;

  override onLoad(): void {
    this.draw();
  }

  get points(): readonly Corner[] {
    return this.given.outline;
  }

  /** What the eye sees of it: a little behind or above the node while it moves. */
  get look(): Node {
    return this.given.look;
  }

  /** Gives the piece another outline. */
  drawToPoints(outline: readonly Corner[]): void {
    this.given.outline = [...outline];
    this.draw();
  }

  /** What a knife would leave of it that goes over the screen like this: nothing when it slips off. */
  partsAlong(from: Point, to: Point): Corner[][] {
    const { grooves, outline } = this.given;
    const [start, end] = [this.node.toLocal(from), this.node.toLocal(to)];
    const [one, other] = grooves ? alongGroove(outline, start, end, grooves) : [start, end];
    return cutOutline(outline, one, other);
  }

  draw(): void {
    const { lift } = this;
    const { outline, flesh, side, look } = this.given;
    const [below, inside, faces] = look.children
      .slice(0, 3)
      .map((child) => child.need(Drawing).clear());
    const thickness = side === undefined ? 0 : THICKNESS;
    below.draw({
      polygon: outline,
      fill: SHADOW,
      alpha: 0.2,
      shift: plus(SHADOW_SHIFT, { x: 0, y: -2 * lift - thickness }),
    });
    for (let depth = thickness; depth > 0; depth -= 4)
      below.draw({ polygon: outline, fill: side, shift: { x: 0, y: -depth } });
    inside.draw({ polygon: outline, fill: 0xffffff });
    faces.draw(
      ...this.faces.flatMap((line): Shape[] => [
        { line, stroke: { color: flesh, width: 7 } },
        { line, stroke: { color: 0xffffff, width: 2 }, alpha: 0.5 },
      ]),
    );
    look.y = lift;
  }

  /** Under the finger a piece is a little higher than the others, and on top of them. */
  set lifted(lifted: boolean) {
    const { node } = this;
    if (lifted && node.parent) node.moveTo(node.parent);
    node.order = lifted ? 9 : orderOf(node.name);
    const { look } = this.given;
    look.stopTweens();
    Object.assign(look, { x: 0, scale: 1 });
    this.lift = lifted ? LIFT : 0;
    this.draw();
  }

  /** What knives have laid bare. */
  get faces(): [from: Point, to: Point][] {
    return cutEdges(this.points);
  }

  get area(): number {
    return areaOf(this.points);
  }

  /** The corners' average, on the screen. */
  get middle(): Point {
    const sum = this.points.reduce(plus, { x: 0, y: 0 });
    return this.node.toWorld(times(sum, 1 / this.points.length));
  }

  get worldBox(): Box {
    return boxAround(this.points.map((corner) => this.node.toWorld(corner)));
  }

  /** How far a point of the screen lies beside it, in its own units; 0 on it. */
  distanceTo(worldPoint: Point): number {
    return Math.max(0, -this.depthAt(worldPoint));
  }

  /** How far from its edge a point of the screen lies: inside it more than 0, beside it less. */
  depthAt(worldPoint: Point): number {
    return depthIn(this.points, this.node.toLocal(worldPoint));
  }

  /** How far beside it a finger still means it: slivers are as thick as a thumb. */
  get reach(): number {
    const { points } = this;
    const around = points.reduce((sum, p, i) => sum + distance(p, points.at(i - 1) as Point), 0);
    return Math.max(0, (THUMB - (2 * this.area) / around) / 2);
  }

  /** Moves the piece at once; the eye sees it slide there. */
  push(way: Point, scale = this.node.scale): void {
    const { node } = this;
    const { look } = this.given;
    const before = { scale: node.scale, place: node.worldPosition };
    node.scale = scale;
    node.worldPosition = plus(before.place, way);
    look.stopTweens();
    look.position = node.toLocal(before.place);
    look.scale = before.scale / scale;
    look.tween().to(0.16, { x: 0, y: this.lift, scaleX: 1, scaleY: 1 }, 'backOut');
  }

  /** Makes it larger or smaller around a place on the screen. */
  resize(scale: number, around: Point): void {
    const { node } = this;
    if (scale === node.scale) return;
    this.push(times(minus(node.worldPosition, around), scale / node.scale - 1), scale);
  }
}

/** Pieces whose name says so lie on top of the others. */
const orderOf = (name: string): number => (name.includes('_u') ? 2 : 0);

/** A node whose pictures can be cut along that outline. */
export function cutItem(name: string, item: Omit<Item, 'look'>, ...pictures: Node[]): Node {
  const inside = new Node('inside', { clip: true }, ...pictures).add(Drawing);
  const look = new Node('look', {}, drawing(), inside, drawing());
  return new Node(name, { order: orderOf(name) }, look).add(cutItemAni, { ...item, look });
}
