import { type Node, type NodeProps, Overlap, type Point } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { actor, type Who } from '../actors';
import { DrawMan } from './DrawMan';

/** Feet stand a little above a figure's lower edge. */
const SOLE = 0.04;

/** Rounded below, so that he steps over a line that lies on his way. */
const outline = (height: number): Point[] =>
  [
    [-0.05, -0.5 + SOLE],
    [0.05, -0.5 + SOLE],
    [0.21, -0.22],
    [0.21, 0.2],
    [0.11, 0.37],
    [-0.11, 0.37],
    [-0.21, 0.2],
    [-0.21, -0.22],
  ].map(([x, y]) => ({ x: x * height, y: y * height }));

/** Somebody to protect; x and y are the middle of his feet. */
export function hero(
  who: Who,
  {
    speed,
    angleVel,
    y = 0,
    height = 130,
    ...props
  }: NodeProps & { speed?: number; angleVel?: number },
): Node {
  const shape = { polygon: outline(height) };
  const man = actor(who, { ...props, height, y: y - SOLE * height });
  man.name = 'man';
  return man
    .add(Body, { fixedRotation: true })
    .add(Collider, { shape })
    .add(Overlap, { shape })
    .add(DrawMan, { speed, angleVel });
}
