/** What overlaps mean to somebody who is to be protected. */
export const DEADLY = 1;
export const GOAL = 9;
