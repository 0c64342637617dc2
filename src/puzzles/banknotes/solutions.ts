import type { Move, Solution } from '../../shell/solution';
import { loose, places } from '.';

/** Taps a note twice, by its place from the left. */
export const foldAt = (place: number): Solution => {
  const tap: Move = { tap: { x: places[place], y: 0 }, in: 'MoneyNode' };
  return [tap, tap, { wait: 0.2 }];
};

/** Those that lie beside the row fill it. */
export const fillRow: Solution = loose.map(({ x, y }, i): Move => {
  const free = { x: places[places.length - loose.length + i], y: 0 };
  return { draw: [{ x, y }, free], in: 'MoneyNode' };
});

export const solutions: Record<string, Solution> = {
  Level_SmallGoal: [...fillRow, { wait: 0.3 }, ...[1, 2, 3, 4, 5, 6, 7, 8].flatMap(foldAt)],
};
