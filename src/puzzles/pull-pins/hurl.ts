import type { Component, Point } from '../../stage';
import { Body } from '../../stage/physics';

/** Pushes a thing once. It flies lightly at first and then falls all the faster. */
export function hurl(thing: Component, force: Point): void {
  const body = thing.node.need(Body);
  body.applyForce(force);
  body.gravityScale = 1;
  thing.after(0.1, () => {
    body.gravityScale = 5;
  });
}
