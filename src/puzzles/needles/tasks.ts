export type Kind = 'pin' | 'spear' | 'javelin' | 'syringe';

export interface Task {
  /** Seconds in which the cushion turns once. */
  turn: number;
  /** To be thrown. */
  needles: number;
  /** In the cushion from the start. */
  given: number;
  kind: Kind;
  /** Seconds by which a tap may be too early or too late: the needle slips aside then. */
  slack: number;
}

const task = (turn: number, needles: number, given: number, kind: Kind, slack: number): Task => ({
  turn,
  needles,
  given,
  kind,
  slack,
});

/**
 * From the first level on. The slack makes a level easy or hard: `npm run hands` tells how often
 * unsteady thumbs win, and whoever drums without looking.
 */
export const tasks: readonly Task[] = [
  task(5, 5, 0, 'pin', 0.2),
  task(5, 5, 4, 'pin', 0.06),
  task(5, 10, 0, 'pin', 0.06),
  task(5, 8, 6, 'pin', 0.06),
  task(5, 20, 0, 'pin', 0.06),
  task(4, 15, 2, 'spear', 0.06),
  task(4, 20, 0, 'spear', 0.05),
  task(4, 12, 8, 'spear', 0.07),
  task(4, 30, 0, 'spear', 0.08),
  task(4, 8, 12, 'spear', 0.08),
  task(3, 30, 2, 'javelin', 0.09),
  task(3, 10, 8, 'javelin', 0.08),
  task(3, 35, 0, 'javelin', 0.075),
  task(3, 15, 12, 'javelin', 0.085),
  task(3, 20, 6, 'javelin', 0.085),
  task(2, 30, 5, 'syringe', 0.085),
  task(2, 20, 8, 'syringe', 0.085),
  task(2, 40, 0, 'syringe', 0.085),
  task(2, 30, 12, 'syringe', 0.08),
  task(2, 60, 0, 'syringe', 0.085),
  task(2, 99, 0, 'syringe', 0.085),
];
