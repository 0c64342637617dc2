import type { Node } from '../../stage';
import { physics } from '../../stage/physics';
import { LINE } from '../draw';

/** A drawn line stands between the two. */
export const isShielded = (from: Node, to: Node): boolean =>
  physics
    .castRay(from.worldPosition, to.worldPosition)
    .some(({ collider }) => collider.node.name === LINE);
