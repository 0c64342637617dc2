import { Component, distanceToBox, Node, type Point, stage } from '../../stage';
import { CELL, cellsOf, cushion, sizeOf } from './cushion';
import { type GoodName, goods, type Pose } from './goods';
import type { Packed } from './packing';

/** A good: it waits in the row, where a tap changes its shape, or lies in the box and keeps it. */
export class deliverCommodity extends Component<{
  good: GoodName;
  /** How high its row stands, and how large it waits there. */
  row: number;
  small: number;
}> {
  private pose = Math.floor(stage.random() * 2);
  private shown = new Node('shown');
  /** Its place in the box, by columns and rows. */
  at?: Point;

  get packed(): Packed | undefined {
    return this.at && { pose: this.now, at: this.at };
  }

  get now(): Pose {
    return goods[this.given.good].poses[this.pose];
  }

  /** The shapes that it may still take. */
  get poses(): readonly Pose[] {
    return this.at ? [this.now] : goods[this.given.good].poses;
  }

  get canChange(): boolean {
    const [one, other] = this.poses;
    return other !== undefined && one.cells !== other.cells;
  }

  /** Its other shape fills fewer cells. */
  get canShrink(): boolean {
    const least = Math.min(...goods[this.given.good].poses.map((pose) => cellsOf(pose).length));
    return cellsOf(this.now).length > least;
  }

  /** On the screen. */
  get size(): { width: number; height: number } {
    const { x, y } = sizeOf(this.now);
    const scale = this.at ? 1 : this.given.small;
    return { width: x * CELL * scale, height: y * CELL * scale };
  }

  /** How wide it can get while it waits. */
  get widest(): number {
    const { good, small } = this.given;
    return Math.max(...goods[good].poses.map((pose) => sizeOf(pose).x)) * CELL * small;
  }

  override onLoad(): void {
    this.show();
    this.shrink(!this.at);
  }

  private show(): void {
    this.node.destroyChildren();
    this.shown = cushion(goods[this.given.good], this.now);
    this.node.append(this.shown);
  }

  shrink(isSmall: boolean): void {
    const { shown } = this;
    const scale = isSmall ? this.given.small : 1;
    shown.stopTweens();
    shown.tween().to(0.12, { scaleX: scale, scaleY: scale }, 'quadOut');
  }

  /** It is squeezed, and pops up in its other shape. */
  change(): void {
    this.pose = 1 - this.pose;
    this.show();
    const { shown, given } = this;
    Object.assign(shown, { scaleX: 1.05, scaleY: 0.35 });
    shown.tween().to(0.3, { scaleX: given.small, scaleY: given.small }, 'backOut');
  }

  /** How far a place is from the good, in the space of its parent. */
  away(place: Point): number {
    const { width, height } = this.size;
    const { x, y } = this.node;
    return distanceToBox(place, { x: x - width / 2, y: y - height / 2, width, height });
  }
}
