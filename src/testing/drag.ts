import type { Point } from '../stage';
import { reportPointers } from '../stage/touch';
import { steps } from './steps';

const onScreen = ({ x, y }: Point) => ({ x: x + 375, y: y + 667 });

/** A quick finger; places are seen from the middle of a low screen. */
export async function drag(from: Point, to: Point): Promise<void> {
  reportPointers({ pointer: 1, phase: 'down', ...onScreen(from) });
  await steps(1);
  reportPointers({ pointer: 1, phase: 'move', ...onScreen(to) });
  await steps(1);
  reportPointers({ pointer: 1, phase: 'up', ...onScreen(to) });
  await steps(1);
}
