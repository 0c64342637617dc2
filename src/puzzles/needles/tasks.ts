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
 * From the first level on. The girth makes a level easy or hard, and a new kind of needle begins with
 * an easy one. Who aims at wide gaps and taps 0.05 s too early or late, as people do, wins nine of ten
 * tries until level 7, and two of three of the hardest; who taps without looking hardly ever.
 */
export const tasks: readonly Task[] = [
  task(5, 5, 0, 'pin', 10),
  task(5, 5, 4, 'pin', 10),
  task(5, 10, 0, 'pin', 10),
  task(5, 8, 6, 'pin', 12),
  task(5, 20, 0, 'pin', 10),
  task(4, 15, 2, 'spear', 10),
  task(4, 20, 0, 'spear', 10),
  task(4, 12, 8, 'spear', 9.5),
  task(4, 30, 0, 'spear', 6.1),
  task(4, 8, 12, 'spear', 10.5),
  task(3, 30, 2, 'javelin', 6),
  task(3, 10, 8, 'javelin', 10.6),
  task(3, 35, 0, 'javelin', 5.4),
  task(3, 15, 12, 'javelin', 7.3),
  task(3, 20, 6, 'javelin', 7.3),
  task(2, 30, 5, 'syringe', 6.1),
  task(2, 20, 8, 'syringe', 7.5),
  task(2, 40, 0, 'syringe', 5.4),
  task(2, 30, 12, 'syringe', 5.4),
  task(2, 60, 0, 'syringe', 3.8),
  task(2, 99, 0, 'syringe', 2.35),
];
