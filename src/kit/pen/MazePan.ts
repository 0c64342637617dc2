import {
  between,
  Component,
  distance,
  dot,
  length,
  minus,
  type Point,
  plus,
  times,
} from '../../stage';
import { physics } from '../../stage/physics';

/** How far (px) the pen keeps from a wall that it slides along. */
const GAP = 0.5;
/** Along one wall, along the next, and into the corner between them. */
const MOST_BENDS = 3;

/** The tip of a pen. It passes through nothing that has a body. */
export class MazePan extends Component {
  /** Goes straight to a point of its parent's space. False, and it stays, when something is there. */
  MoveNew(target: Point): boolean {
    return this.go(this.inWorld(target));
  }

  /** Is set down there. False, and it stays, when that is inside of something. */
  Put(place: Point): boolean {
    const isFree = physics.collidersAt(this.inWorld(place)).length === 0;
    if (isFree) this.node.position = place;
    return isFree;
  }

  /** Goes straight towards a point, but never nearer than `room` to what is in its way. */
  Approach(target: Point, room: number): boolean {
    if (this.MoveNew(target)) return true;
    const [from, to] = [this.node.worldPosition, this.inWorld(target)];
    const hit = physics.castRayToClosest(from, to);
    const far = hit ? distance(from, hit.point) - room : 0;
    return far > GAP && this.go(between(from, to, far / distance(from, to)));
  }

  /** Goes straight a way of the world's. */
  MoveOffset(way: Point): boolean {
    return this.go(plus(this.node.worldPosition, way));
  }

  /** Goes as near to the point as walls let it, `room` px from them. False when it can't move. */
  Slide(target: Point, room = GAP): boolean {
    const before = this.node.worldPosition;
    let way = minus(this.inWorld(target), before);
    for (let bend = 0; bend < MOST_BENDS && length(way) > GAP; bend++) {
      const from = this.node.worldPosition;
      const hit = physics.castRayToClosest(from, plus(from, way));
      // Where two walls meet there may be no room beside the first.
      if (!this.go(hit ? plus(hit.point, times(hit.normal, room)) : plus(from, way)) || !hit) break;
      const rest = minus(plus(from, way), hit.point);
      way = minus(rest, times(hit.normal, dot(rest, hit.normal)));
    }
    return length(minus(this.node.worldPosition, before)) > GAP;
  }

  private inWorld(point: Point): Point {
    return this.node.parent?.toWorld(point) ?? point;
  }

  private go(place: Point): boolean {
    const isFree = physics.castRay(this.node.worldPosition, place).length === 0;
    if (isFree) this.node.worldPosition = place;
    return isFree;
  }
}
