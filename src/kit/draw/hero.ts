import { type Node, type NodeProps, Overlap, type Point } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { actor, type Who } from '../actors';
import { DrawMan } from './DrawMan';

/** Feet stand a little above a figure's lower edge. */
const SOLE = 0.04;

/** Whose picture is lower than the others', and by what share. */
const low: Partial<Record<Who, number>> = { chick: 0.62 };

/** Rounded below, so that he steps over a line that lies on his way. */
const outline = (height: number, share = 1): Point[] =>
  [
    [-0.05, -0.5 + SOLE],
    [0.05, -0.5 + SOLE],
    [0.21, -0.22],
    [0.21, 0.2],
    [0.11, 0.37],
    [-0.11, 0.37],
    [-0.21, 0.2],
    [-0.21, -0.22],
  ].map(([x, y]) => ({ x: x * height, y: ((y + 0.5) * share - 0.5) * height }));

/** Somebody alive with a body; x and y are the middle of his feet. */
export function solidActor(
  who: Who,
  { y = 0, height = 130, density, ...props }: NodeProps & { density?: number },
): Node {
  const shape = { polygon: outline(height, low[who]) };
  return actor(who, { ...props, height, y: y - SOLE * height })
    .add(Body, { fixedRotation: true })
    .add(Collider, { shape, density })
    .add(Overlap, { shape });
}

/** Somebody to protect. */
export function hero(who: Who, { speed, angleVel, ...props }: NodeProps & DrawMan['given']): Node {
  const man = solidActor(who, props);
  man.name = 'man';
  return man.add(DrawMan, { speed, angleVel });
}
