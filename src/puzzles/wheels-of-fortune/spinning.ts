import { type Component, length, type Node } from '../../stage';
import { Body } from '../../stage/physics';

/** Where a needle points, without its full turns; it may have turned either way. */
export const pointed = (needle: Node): number => Math.abs(needle.angle % 360);

/** Looks ten times a second whether a needle still turns. Where it turns back it only seems to rest. */
export function whenAtRest(
  level: Component,
  needle: Node,
  slow: number,
  { each, end }: { each?: (body: Body) => void; end: () => void },
): void {
  const body = needle.need(Body);
  let calm = 0;
  const look = () => {
    each?.(body);
    calm = length(body.velocity) < slow ? calm + 1 : 0;
    if (calm < 2) return;
    level.cancel(look);
    body.velocity = { x: 0, y: 0 };
    body.angularVelocity = 0;
    end();
  };
  level.every(0.1, look);
}
