import { colours } from '../../framework/parts';
import { angleFor, heldAt, waterIn } from '../../kit/liquid';
import { Component, clamp, Drawing, Label, type Node, type Point, plus, turned } from '../../stage';
import type { Glass } from './pour';
import { type Liquid, surfaceOf, waterShapes } from './water';

const REACHED = colours.green;

/** Of what shakes it: how much of that the surface takes over, how fast it comes back, how long it sways. */
const SWAY = { taken: 0.55, pull: 0.045, calm: 0.9, most: 14 };

/** A glass that shows what it holds, what it can hold and what it is to hold. */
export class Vessel extends Component<{
  glass: Glass;
  outline: readonly Point[];
  /** The area of all that it can hold. */
  full: number;
  water: Node;
  count: Node;
  wordsOf: (amount: number) => string;
  glow: Node;
  goal?: Node;
  liquid: Liquid;
}> {
  private held = this.given.glass.start ?? 0;
  private drawn = '';
  /** How far the surface is out of level, in degrees, and how fast that changes. */
  private sway = 0;
  private swing = 0;
  private lastX?: number;

  get amount(): number {
    return this.held;
  }
  set amount(amount: number) {
    this.held = amount;
    this.show();
  }

  get share(): number {
    return this.held / this.given.glass.capacity;
  }

  set liquid(liquid: Liquid) {
    this.given.liquid = liquid;
    this.drawn = '';
    this.show();
  }
  get liquid(): Liquid {
    return this.given.liquid;
  }

  get isReached(): boolean {
    return this.held === this.given.glass.goal;
  }

  /** What is carried over it would be poured into it. */
  set isMeant(isMeant: boolean) {
    this.given.glow.active = isMeant;
  }

  override onLoad(): void {
    this.show();
  }

  /** Water stays behind when the glass is moved, and comes after it. */
  override update(): void {
    const { x } = this.node.worldPosition;
    const moved = x - (this.lastX ?? x);
    this.lastX = x;
    this.swing = (this.swing + moved * 0.1 * SWAY.taken - this.sway * SWAY.pull) * SWAY.calm;
    this.sway = clamp(this.sway + this.swing, -SWAY.most, SWAY.most);
    this.show();
  }

  private areaOf(amount: number): number {
    return (this.given.full * amount) / this.given.glass.capacity;
  }

  /** How far it has to be turned until no more than that is left. */
  angleFor(amount: number): number {
    const { outline } = this.given;
    return angleFor(outline, outline[0], this.areaOf(amount));
  }

  /** How much it can hold while it is turned so far. */
  mostAt(angle: number): number {
    const { outline, full, glass } = this.given;
    return (glass.capacity * heldAt(outline, outline[0], Math.abs(angle))) / full;
  }

  /** Where its left lip is, or its right one, in its parent's space. */
  lip(side: 1 | -1): Point {
    const { position, angle, width, height } = this.node;
    return plus(position, turned({ x: (side * width) / 2, y: height / 2 }, angle));
  }

  /** Where its surface is, seen from its middle, while it stands upright. */
  get surface(): number {
    return surfaceOf(this.given.outline, this.areaOf(this.held));
  }

  private show(): void {
    const { water, count, wordsOf, outline, goal, liquid } = this.given;
    const { worldAngle } = this.node;
    if (goal) goal.color = this.isReached ? REACHED : colours.orange;
    const angle = worldAngle + (Math.abs(this.sway) < 0.2 ? 0 : this.sway);
    const seen = `${this.held.toFixed(3)} ${angle.toFixed(1)}`;
    if (seen === this.drawn) return;
    this.drawn = seen;
    const shape = waterIn(outline, this.areaOf(this.held), angle);
    const shapes = water.need(Drawing).clear();
    if (shape.length > 2) shapes.draw(...waterShapes(shape, angle, liquid));
    const label = count.need(Label);
    const words = wordsOf(Math.round(this.held));
    if (label.text !== words) label.text = words;
    count.angle = -worldAngle;
  }
}
