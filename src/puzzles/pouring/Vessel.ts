import { colours } from '../../framework/parts';
import { angleFor, areaOf, glassOutline, heldAt, waterIn } from '../../kit/liquid';
import {
  Component,
  clamp,
  Drawing,
  drawing,
  Label,
  Node,
  type NodeProps,
  type Point,
  type Shape,
  text,
} from '../../stage';
import type { Glass } from './pour';

export interface Liquid {
  body: number;
  light: number;
}
export const WATER: Liquid = { body: 0x4db8f5, light: 0xd6f3ff };

export interface VesselLook {
  width: number;
  height: number;
  /** How round its bottom is. */
  corner?: number;
  unit?: string;
  /** A row on the glass stands for so much. */
  row?: number;
  liquid?: Liquid;
  /** Whose it is, before its capacity. */
  name?: string;
  /** Nothing on it tells how much is in it, and when it is full it is full to the brim. */
  isBlank?: boolean;
}

/** Room above the highest mark, so that a full glass can be carried. */
const RIM = 16;
const WALL = 8;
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

  /** Where its surface is, seen from its middle, while it stands upright. */
  get surface(): number {
    return surfaceOf(this.given.outline, this.areaOf(this.held));
  }

  private show(): void {
    const { water, count, outline, goal, liquid } = this.given;
    const { worldAngle } = this.node;
    const angle = worldAngle + (Math.abs(this.sway) < 0.2 ? 0 : this.sway);
    const seen = `${this.held.toFixed(3)} ${angle.toFixed(1)}`;
    if (seen === this.drawn) return;
    this.drawn = seen;
    const shape = waterIn(outline, this.areaOf(this.held), angle);
    const shapes = water.need(Drawing).clear();
    if (shape.length > 2) shapes.draw(...waterShapes(shape, angle, liquid));
    const label = count.need(Label);
    const number = String(Math.round(this.held));
    if (label.text !== number) label.text = number;
    count.angle = -worldAngle;
    if (goal) goal.color = this.isReached ? REACHED : colours.ring;
  }
}

/** How high so much water stands in an upright glass. */
const surfaceOf = (outline: readonly Point[], area: number): number =>
  Math.max(...waterIn(outline, Math.max(area, 1), 0).map(({ y }) => y));

/** Water with a light surface. */
export function waterShapes(shape: readonly Point[], angle: number, liquid: Liquid): Shape[] {
  const radians = (angle * Math.PI) / 180;
  const heightOf = ({ x, y }: Point) => x * Math.sin(radians) + y * Math.cos(radians);
  const top = Math.max(...shape.map(heightOf));
  const surface = shape.filter((point) => heightOf(point) > top - 0.5);
  const body: Shape = { polygon: shape, fill: liquid.body, alpha: 0.92 };
  if (surface.length < 2) return [body];
  return [body, { line: surface, stroke: { color: liquid.light, width: 7 } }];
}

/** A line on the glass for each row, longer where the last one is. */
function rows(outline: readonly Point[], full: number, count: number): Shape[] {
  const right = outline[outline.length - 1].x;
  return Array.from({ length: count }, (_, i) => {
    const y = surfaceOf(outline, (full * (i + 1)) / count);
    const length = right * (i + 1 === count ? 1.1 : 0.6);
    const line = [right - 4, right - 4 - length].map((x) => ({ x, y }));
    return { line, stroke: { color: colours.white, width: 5 }, alpha: 0.95 };
  });
}

/** A flag on the glass where the water is to stand. */
function goalMark(outline: readonly Point[], area: number): Node {
  const left = outline[0].x;
  const y = surfaceOf(outline, area);
  const flag = [
    { x: left - 6, y },
    { x: left - 34, y: y + 17 },
    { x: left - 34, y: y - 17 },
  ];
  const line = [
    { x: left + 2, y },
    { x: -left - 2, y },
  ];
  const white = 0xffffff;
  return drawing(
    { name: 'goal', color: colours.ring },
    { line, stroke: { color: white, width: 6, dash: [12, 12] } },
    { polygon: flag, fill: white, stroke: { color: white, width: 6 } },
  );
}

/** Its capacity stands on a plate at its foot. */
function plate(y: number, words: string): Node {
  const width = 34 + words.length * 17;
  const box = { x: -width / 2, y: -19, width, height: 38 };
  return drawing(
    { name: 'plate', y },
    { box, corner: 19, fill: 0xfffdf6, stroke: { color: colours.lavender, width: 4 } },
  ).append(text(words, { size: 26, color: colours.ink, y: 1 }));
}

export function vessel(
  glass: Glass,
  {
    width,
    height,
    corner = 22,
    unit = 'L',
    row = 1,
    liquid = WATER,
    name = '',
    isBlank = false,
    ...place
  }: VesselLook & NodeProps,
): Node {
  const rim = isBlank ? 0 : RIM;
  const outline = glassOutline(width, height + rim, corner);
  const full = areaOf(outline) - width * rim;
  const { capacity, goal } = glass;
  const wall = (color: number, thick: number, alpha = 1): Shape => ({
    line: outline,
    stroke: { color, width: thick },
    alpha,
  });
  const back = drawing(
    {},
    { polygon: outline, fill: 0xeaf6ff, alpha: 0.55 },
    wall(0x8f86c9, WALL + 8, 0.55),
  );
  const water = drawing({ name: 'water' });
  const glow = drawing({ active: false }, wall(0xffd04a, WALL + 18));
  const shine = [
    { x: -width / 2 + 15, y: height / 2 - 14 },
    { x: -width / 2 + 15, y: -height / 2 + corner + 14 },
  ];
  const front = drawing(
    {},
    ...rows(outline, full, isBlank ? 0 : Math.floor(capacity / row)),
    wall(0xffffff, WALL),
    { line: shine, stroke: { color: 0xffffff, width: 7 }, alpha: 0.6 },
  );
  const outlined = { color: 0x2b6fb0, width: 8 };
  const count = text('0', { name: 'count', size: 44, color: colours.white, outline: outlined });
  count.y = -height / 2 + Math.min(height * 0.42, 62);
  count.active = !isBlank;
  const mark = goal && goalMark(outline, (full * goal) / capacity);
  const foot = plate(-height / 2 - 38, `${name}${capacity}${unit}`);
  const parts = [glow, back, water, front, ...(mark ? [mark] : []), count, foot];
  return new Node('vessel', { ...place, width, height: height + rim }, ...parts).add(Vessel, {
    ...{ glass, outline, full, water, count, glow, liquid },
    goal: mark || undefined,
  });
}
