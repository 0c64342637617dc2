export type Kind = 'pin' | 'spear' | 'javelin' | 'syringe';

export interface Task {
  /** Seconds in which the cushion turns once. */
  turn: number;
  /** To be thrown. */
  needles: number;
  /** In the cushion from the start. */
  given: number;
  kind: Kind;
  /** Degrees between two needles that touch. Where many must fit in, they are slimmer. */
  girth: number;
}

const task = (turn: number, needles: number, given: number, kind: Kind, girth: number): Task => ({
  ...{ turn, needles, given, kind, girth },
});

/**
 * From the first level on. The girth makes a level easy or hard. With these, players who aim at wide
 * gaps but tap up to 0.07 s too early or late win nearly always until level 15, three of four tries
 * then, and three of five at last; who taps without looking hardly ever wins after level 4.
 */
export const tasks: readonly Task[] = [
  task(5, 5, 0, 'pin', 9),
  task(5, 5, 4, 'pin', 9),
  task(5, 10, 0, 'pin', 9),
  task(5, 8, 6, 'pin', 9),
  task(5, 20, 0, 'pin', 8.5),
  task(4, 15, 2, 'spear', 9),
  task(4, 20, 0, 'spear', 8.2),
  task(4, 12, 8, 'spear', 7.7),
  task(4, 30, 0, 'spear', 4.6),
  task(4, 8, 12, 'spear', 9),
  task(3, 30, 2, 'javelin', 4.8),
  task(3, 10, 8, 'javelin', 9),
  task(3, 35, 0, 'javelin', 4.3),
  task(3, 15, 12, 'javelin', 5.8),
  task(3, 20, 6, 'javelin', 5.6),
  task(2, 30, 5, 'syringe', 4.9),
  task(2, 20, 8, 'syringe', 6),
  task(2, 40, 0, 'syringe', 4.2),
  task(2, 30, 12, 'syringe', 4.4),
  task(2, 60, 0, 'syringe', 3.1),
  task(2, 99, 0, 'syringe', 1.95),
];
