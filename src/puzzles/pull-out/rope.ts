import { ropeShapes } from '../../kit/line';
import { Component, Drawing, drawing, length, type Node, type Point, sprite } from '../../stage';
import { Body, Rope } from '../../stage/physics';

/** Draws the rope between its node and what hangs on it. */
class Cord extends Component<{ load: Node; at: Point }> {
  override lateUpdate(): void {
    const { load, at } = this.given;
    const { node } = this;
    const line = [{ x: 0, y: 0 }, node.toLocal(load.toWorld(at))];
    node
      .need(Drawing)
      .clear()
      .draw(...ropeShapes(line));
  }
}

const CALMING = 1.4;

/** Swings freely for some seconds. */
class Tiring extends Component {
  private swungFor = 0;

  override update(seconds: number): void {
    const body = this.node.need(Body);
    if (length(body.velocity) > 40) this.swungFor += seconds;
    if (this.swungFor > 2.5) body.linearDamping = CALMING;
  }
}

/** A rope from a cloud down to a thing: from there to a place on the thing. */
export function rope(from: Point, load: Node, at: Point = { x: 0, y: 0 }): Node {
  const hook = drawing({ name: 'hook', ...from })
    .append(sprite('things/cloud', { width: 120, y: 20 }))
    .add(Body, { type: 'static' })
    .add(Cord, { load, at });
  const swings = Math.abs(from.x - load.x) > load.width;
  // What swings keeps it taut.
  load.add(Rope, { to: hook, at, slack: !swings, collide: true });
  const body = load.need(Body);
  body.angularDamping = 2;
  // It soon stops swinging. What is to hit something swings freely at first.
  if (swings) load.add(Tiring);
  else body.linearDamping = CALMING;
  return hook;
}
