/** What the overlaps and colliders of a contraption's things mean to the hero. */
export const TAG = {
  /** They choose how hard he will jump. */
  force1: 1,
  force2: 2,
  force3: 3,
  /** Here he jumps off. */
  jump: 4,
  goal: 5,
  deadly: 6,
  /** There is no way out of it. */
  trap: 7,
  /** What a bomb is to hit. */
  target: 10,
} as const;
