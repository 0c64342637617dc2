import type { Glass } from './pour';

/** Five tubes, and what is wanted in each. */
export const tubes: readonly Glass[] = [
  { capacity: 5, start: 5, goal: 2 },
  { capacity: 3, start: 3, goal: 2 },
  { capacity: 3, start: 0, goal: 1 },
  { capacity: 4, start: 1, goal: 2 },
  { capacity: 2, start: 0, goal: 2 },
];

const cup: Glass = { capacity: 4, goal: 4, isFixed: true };

/** Three buckets, and four cups that must be filled to the brim. */
export const cups: readonly Glass[] = [
  { capacity: 8, start: 8 },
  { capacity: 8, start: 8 },
  { capacity: 3 },
  cup,
  cup,
  cup,
  cup,
];

export const fiveOfTen: readonly Glass[] = [
  { capacity: 10, start: 10, goal: 5 },
  { capacity: 7, goal: 5 },
  { capacity: 3 },
];

export const eightOfTen: readonly Glass[] = [
  { capacity: 10, start: 10, goal: 8 },
  { capacity: 5 },
  { capacity: 6 },
];

/** Both are empty, and the tap has plenty. */
export const fourLitres: readonly Glass[] = [{ capacity: 5, goal: 4 }, { capacity: 3 }];
export const fiveLitres: readonly Glass[] = [{ capacity: 7, goal: 5 }, { capacity: 4 }];
