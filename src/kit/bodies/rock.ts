import { Node, type NodeProps, type Point, sprite } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { falling } from './falling';

/** The picture's outline, for a width of 1. */
const outline: readonly (readonly [number, number])[] = [
  [-0.48, -0.06],
  [-0.34, 0.33],
  [0, 0.49],
  [0.38, 0.33],
  [0.48, -0.09],
  [0.26, -0.42],
  [-0.22, -0.49],
];

/**
 * A rock that falls as soon as the stage comes alive, and shows where. One that is to `roll` has no
 * edges.
 */
export function rock({
  size = 90,
  density = 1,
  roll = false,
  ...props
}: NodeProps & { size?: number; density?: number; roll?: boolean }): Node {
  const polygon: Point[] = outline.map(([x, y]) => ({ x: x * size, y: y * size }));
  const shape = roll ? { circle: size * 0.47 } : { polygon };
  const node = new Node('rock', { ...props, width: size, height: size })
    .add(Body)
    .add(Collider, { shape, density, friction: 0.5 });
  return falling(node, sprite('things/rock-red', { width: size }));
}
