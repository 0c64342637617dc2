import { distance, type Node, type Point, type Touch } from '../../stage';

/** Px between two points of an edge. */
const STEP = 12;

/** What two fingers draw together, an edge each. */
export class Band {
  /** From where each finger began to where it is. */
  edges: Point[][] = [];

  /** A finger has moved on the stage. False when that adds nothing, or `isFree` forbids it. */
  grow(
    touch: Touch,
    phyStage: Node,
    isFree: (next: Point, last: Point, otherFinger: Point) => boolean,
  ): boolean {
    const fingers = touch.all.slice(0, 2);
    if (this.edges.length === 0) this.edges = fingers.map((finger) => [finger.in(phyStage)]);
    const own = fingers.indexOf(touch);
    const [edge, other] = [this.edges[own], this.edges[1 - own]];
    if (!edge || !other) return false;
    const [last, next] = [edge[edge.length - 1], touch.in(phyStage)];
    if (distance(last, next) < STEP || !isFree(next, last, other[other.length - 1])) return false;
    edge.push(next);
    return true;
  }
}
