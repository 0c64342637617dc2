import { cellWith } from '../../kit/board';
import { isSlanted, type Maze, openTo } from './maze';

/** Where each walker is after a step of one cell; ~cell once he has stopped there. */
type State = readonly number[];

const cellOf = (at: number): number => (at < 0 ? ~at : at);

export const walkersOf = (maze: Maze): string[] =>
  ['A', 'B'].filter((sign) => maze.signs.includes(sign));

/**
 * The shortest ways, cell by cell, on which all walkers (A, B) get to their goals (a, b) at the same
 * pace. They never come into neighbouring cells with no wall between, nor to the danger (!). Empty
 * when there are none.
 */
export function waysThrough(maze: Maze, walkers = walkersOf(maze)): number[][] {
  const goals = walkers.map((sign) => cellWith(maze, sign.toLowerCase()));
  const isFree = (cell: number) => !isSlanted(maze, cell) && maze.signs[cell] !== '!';
  const stepsOf = (at: number, goal: number): number[] => {
    if (at < 0) return [at];
    const ways = openTo(maze, at).filter(isFree);
    return at === goal ? [...ways, ~at] : ways;
  };
  const areApart = ([a, b]: State): boolean =>
    b === undefined || !(cellOf(a) === cellOf(b) || openTo(maze, cellOf(a)).includes(cellOf(b)));

  const start: State = walkers.map((sign) => cellWith(maze, sign));
  const before = new Map<string, State | undefined>([[start.join(), undefined]]);
  const reached = [start];
  for (const state of reached) {
    if (state.every((at) => at < 0)) return walkers.map((_, i) => wayTo(before, state, i));
    const [first, second] = state.map((at, i) => stepsOf(at, goals[i]));
    const next = second ? first.flatMap((a) => second.map((b) => [a, b])) : first.map((a) => [a]);
    for (const other of next) {
      if (before.has(other.join()) || !areApart(other)) continue;
      before.set(other.join(), state);
      reached.push(other);
    }
  }
  return [];
}

/** One walker's cells up to a state; where he has stopped counts once. */
function wayTo(before: Map<string, State | undefined>, end: State, walker: number): number[] {
  const way: number[] = [];
  for (let state: State | undefined = end; state; state = before.get(state.join()))
    if (state[walker] >= 0) way.unshift(state[walker]);
  return way;
}
