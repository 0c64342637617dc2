import type { Component, Point } from '../../stage';
import { Body } from '../../stage/physics';

/**
 * Throws a thing, always alike however it came. It flies lightly at first and then falls all the
 * faster.
 */
export function hurl(thing: Component, force: Point): void {
  const body = thing.node.need(Body);
  body.velocity = { x: 0, y: 0 };
  body.applyForce(force);
  body.gravityScale = 1;
  thing.after(0.1, () => {
    body.gravityScale = 5;
  });
}
