import { Component, type Point, plus } from '../../stage';
import { physics } from '../../stage/physics';

/** A pen that goes only where no body lies between it and its goal. It never slides along a wall. */
export class MazePan extends Component {
  /** Goes straight to a place in its parent's space; false when something is in the way. */
  MoveNew(target: Point): boolean {
    const { node } = this;
    const goal = node.parent?.toWorld(target) ?? target;
    if (physics.castRay(node.worldPosition, goal).length > 0) return false;
    node.position = target;
    return true;
  }

  MoveOffset(movement: Point): boolean {
    return this.MoveNew(plus(this.node.position, movement));
  }
}
