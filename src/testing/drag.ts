import type { Point } from '../stage';
import { reportPointers } from '../stage/touch';
import { onScreen } from './fingers';
import { steps } from './steps';

/** A quick finger, from place to place in the world. */
export async function drag(from: Point, to: Point): Promise<void> {
  reportPointers({ pointer: 1, phase: 'down', ...onScreen(from) });
  await steps(1);
  reportPointers({ pointer: 1, phase: 'move', ...onScreen(to) });
  await steps(1);
  reportPointers({ pointer: 1, phase: 'up', ...onScreen(to) });
  await steps(1);
}
