import { MainRoot } from '../../shell/levels';
import { NOW } from '../../shell/pages/tipStrokes';
import type { Move, Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import { Cushion } from './Cushion';
import { girthAmong, nearestTo } from './gaps';
import { Level } from './Level';
import { type Task, tasks } from './tasks';

/** Steps from a tap until its needle arrives. */
const FLIGHT = 7;
/** Steps in which nobody can make ready for a gap. */
const HASTE = 36;

/** Once the last needle sticks: until the next gap with room for one is above the waiting needle. */
function waitForGap(level: Node, { turn }: Task): Move | undefined {
  const cushion = level.getBelow(Cushion);
  if (!cushion || level.getBelow(Level)?.isShooting) return;
  const { below, needles } = cushion;
  const room = Array.from(
    { length: 60 * turn },
    (_, step) => nearestTo(below + ((HASTE + step + FLIGHT) * 6) / turn, needles).distance,
  );
  const enough = Math.min(1.1 * girthAmong(needles), Math.max(...room));
  // A tip's ring stays closed for a while, and the gap is there in the middle of it.
  const early = MainRoot.GotTips ? NOW / 2 : 0;
  return { wait: (HASTE + room.findIndex((distance) => distance >= enough)) / 60 - early };
}

const aim = (task: Task, needles: number): Solution =>
  Array.from({ length: needles }, () => [
    { watch: (level: Node) => waitForGap(level, task) },
    { tap: 'ready' },
  ]).flat();

export const solutions: Record<string, Solution> = Object.fromEntries(
  tasks.map((task, i) => [`Level_1:${i + 1}`, aim(task, task.needles)]),
);

export function wayOn(level: Node): Solution | undefined {
  const game = level.getBelow(Level);
  return game && aim(game.task, game.left);
}
