import type { Solution } from '../../shell/solution';
import { driftOf, nearestTo } from './gaps';
import { type Task, tasks } from './tasks';

/** Steps from the level's begin until the first tap's needle could arrive. */
const FIRST = 14;
/** Steps between two taps: the next needle must be ready. */
const REST = 14;
/** Steps that a tap takes by itself. */
const TAP = 3;

/** Throws each needle where it is among the widest gaps of the next turn. */
function aim(task: Task): Solution {
  const { turn, needles, given } = task;
  const stuck = Array.from({ length: given }, (_, i) => (i * 360) / given);
  const solution: Solution = [];
  let last = 0;
  for (let thrown = 0; thrown < needles; thrown++) {
    const angleAt = (step: number) => driftOf(thrown, task) + ((FIRST + step) * 6) / turn;
    const steps = Array.from({ length: 60 * turn }, (_, i) => last + REST + i);
    const room = steps.map((step) => nearestTo(angleAt(step), stuck).distance);
    const widest = Math.max(...room);
    const step = steps[room.findIndex((distance) => distance >= 0.8 * widest)];
    solution.push({ wait: (step - last - TAP) / 60 }, { tap: { x: 0, y: -100 } });
    stuck.push(angleAt(step));
    last = step;
  }
  return solution;
}

export const solutions: Record<string, Solution> = Object.fromEntries(
  tasks.map((task, i) => [`Level_1:${i + 1}`, aim(task)]),
);
