import { soundManager } from '../../framework/soundManager';
import {
  between,
  Component,
  Drawing,
  distance,
  drawing,
  length,
  Node,
  type Point,
  plus,
  turned,
} from '../../stage';
import { Body, Collider, physics, Rope } from '../../stage/physics';
import { ropeLine } from './look';

/** Px between two knots of a fresh rope. */
const SPACING = 25;
/** Neighbours further apart than this pull too hard already for the rope to get any shorter. */
const TAUT = 35;
/** It hangs slack where a knot is this near to the one before the last. */
const SLACK = 42;
const STRAIGHT = 0.8;
/** Knots so near to each other are drawn as one. */
const CLOSE = 8;
/** With so many knots it is as tight as it can be. */
const FEWEST = 20;
/** Px/s of a knot that is still on its way. */
const RESTLESS = 20;
/** Who pulls is heard whenever so many knots are in. */
const HEAVE = 6;

/** Px to which each knot pulls its neighbours, and how hard: harder, it would get through walls. */
export const elastic = { length: 12, frequency: 8, damping: 0.7 };

const knot = (place: Point, to: Node): Node =>
  new Node('knot', place)
    .add(Body, { gravityScale: 0, linearDamping: 2, contacts: false })
    .add(Collider, { shape: { circle: 11 }, friction: 0, density: 3, group: 'rope' })
    .add(Rope, { to, ...elastic });

/** The same way with a point every 25 px or so. */
function evenly([first, ...rest]: readonly Point[]): Point[] {
  const points = [first];
  for (const point of rest) {
    const last = points[points.length - 1];
    const count = Math.floor(distance(last, point) / SPACING);
    for (let i = 1; i <= count; i++) points.push(between(last, point, i / count));
  }
  return points;
}

/** Where a rope is held, its knots overtake each other: the line leaves out those that lead back. */
function smooth(line: readonly Point[]): Point[] {
  const kept: Point[] = [];
  for (const point of line) {
    const [last, before] = kept.slice(-2).reverse();
    const far = last ? distance(last, point) : Infinity;
    const turnsBack = before && distance(before, point) < Math.hypot(distance(before, last), far);
    if (far > (turnsBack ? 2 * SPACING : CLOSE)) kept.push(point);
  }
  return kept;
}

/** A rope whose two ends somebody holds and pulls in. Its knots are the node's children. */
export class Lasso extends Component<{
  holder: Node;
  /** Of so many knots one goes at a time, where the rope is slack. */
  grip: number;
}> {
  get knots(): readonly Node[] {
    return this.node.children;
  }

  get outline(): Point[] {
    return this.knots.map(({ position }) => position);
  }

  get moves(): boolean {
    return this.knots.some((knot) => length(knot.need(Body).velocity) > RESTLESS);
  }

  throwAlong(loop: readonly Point[]): void {
    const { holder } = this.given;
    let last = holder;
    for (const place of evenly(loop)) {
      last = knot(place, last);
      this.node.append(last);
    }
    holder.need(Rope).to = last;
  }

  /** What the rope has caught is all that keeps it from getting shorter. */
  tighten(): void {
    const { knots } = this;
    const count = knots.length;
    const gap = (i: number, j: number) => distance(knots[i].position, knots[j].position);
    if (count <= FEWEST || knots.some((_, i) => i > 0 && gap(i - 1, i) > TAUT)) return;
    let left = count;
    for (let i = 2; i < count; i += this.given.grip) {
      const way = gap(i - 2, i - 1) + gap(i - 1, i);
      // Where it bends sharply it runs around the end of a wall, and would cut through it.
      if (gap(i - 2, i) > SLACK || (way > SPACING && gap(i - 2, i) < STRAIGHT * way)) continue;
      knots[i].need(Rope).to = knots[i - 2];
      knots[i - 1].destroy();
      if (--left % HEAVE === 0) soundManager.playSound('lagong');
    }
  }

  /** The knot, far from the holder, that something keeps from coming nearer. */
  get snags(): Node[] {
    const { holder } = this.given;
    const far = (knot: Node) => distance(knot.position, holder.position);
    const holds = (knot: Node) =>
      [0, 60, 120, 180, 240, 300].some((angle) =>
        physics
          .collidersAt(plus(knot.worldPosition, turned({ x: 17, y: 0 }, angle)))
          .some(({ node }) => node !== holder && node.get(Body)?.type === 'static'),
      );
    return this.knots
      .filter(holds)
      .sort((a, b) => far(b) - far(a))
      .slice(0, 1);
  }

  override lateUpdate(): void {
    if (this.knots.length > 1)
      this.node
        .need(Drawing)
        .clear()
        .draw(...ropeLine(smooth(this.outline)));
  }
}

export const lasso = (holder: Node, grip: number): Node =>
  drawing({ name: 'ropeNodeLayer' }).add(Lasso, { holder, grip });
