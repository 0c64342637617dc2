import { Node, type Point, sprite } from '../../stage';
import { Body, Collider, Weld } from '../../stage/physics';
import { LANDING, RING } from './tags';

/** Times the usual gravity, once it flies. */
export const WEIGHT = 5;
const WIDTH = 124;
const HEIGHT = 112;
/** From its upper edge to the middle of its hole, as a share of its height. */
const HOLE = 0.43;
/** Cut open it is two rounds of dough; a stick fits in between, but no second doughnut. */
const DOUGH = 22;

/** One half of the picture, cut through the middle of the hole. */
function slice(isUpper: boolean): Node {
  const height = (isUpper ? HOLE : 1 - HOLE) * HEIGHT;
  const whole = sprite('things/doughnut', { width: WIDTH, height: HEIGHT });
  whole.y = (HOLE - 0.5) * HEIGHT;
  const window = { width: WIDTH, height, anchorY: isUpper ? 0 : 1, clip: true };
  return new Node('slice', window, whole);
}

/** Both halves weigh the same and have one middle, so that it never turns over. */
function half(name: string, isUpper: boolean): Node {
  const node = new Node(name, { width: WIDTH, height: 40 }, slice(isUpper)).add(Body, {
    gravityScale: 0,
    fixedRotation: true,
  });
  for (const side of [-1, 1]) {
    const at = { x: side * (WIDTH / 2 - DOUGH), y: 0 };
    const tag = isUpper ? 0 : LANDING;
    node.add(Collider, { shape: { circle: DOUGH, at }, tag, friction: 0.1, sensor: true });
  }
  if (isUpper) node.add(Collider, { shape: { circle: 8 }, tag: RING, sensor: true, density: 0 });
  return node;
}

export interface Doughnut {
  up: Node;
  down: Node;
}

/** It floats until it is let go. */
export function doughnut(place: Point, name = 'doughnut'): Doughnut {
  const down = half(name, false);
  const up = half(name, true).add(Weld, { to: down });
  up.position = place;
  down.position = place;
  return { up, down };
}

/** From now on it falls, and everything but its ring is solid. */
export function letGo({ up, down }: Doughnut): void {
  for (const node of [up, down]) {
    for (const collider of node.getAll(Collider)) collider.sensor = collider.tag === RING;
    node.need(Body).gravityScale = WEIGHT;
  }
}
