import type { Solution } from '../../shell/solution';
import { between, type Node } from '../../stage';
import { Level_REM_9 } from './Level_REM_9';
import type { Road } from './rules';
import { type Chase, placeOf, towns } from './towns';

/** Until it is the hunter's turn again. */
const TURN = { wait: 0.8 };

/** Where the hunter lays the road and where he goes then. */
export type Round = readonly (readonly [road: Road, goal: number])[];

/** They catch the prey wherever it runs: in the end no place is left for it. */
const policemansRound: Round = [
  [[2, 5], 2],
  [[3, 6], 6],
  [[6, 9], 9],
  [[1, 4], 10],
  [[7, 10], 7],
  [[3, 6], 3],
  [[2, 5], 2],
  [[1, 4], 1],
  [[1, 4], 4],
];
const wolfsRound: Round = [
  [[1, 3], 2],
  [[2, 4], 4],
  [[4, 6], 6],
  [[5, 7], 7],
  [[7, 9], 9],
  [[7, 9], 10],
  [[7, 9], 7],
  [[5, 7], 5],
  [[2, 4], 2],
  [[2, 4], 1],
  [[1, 3], 3],
];
export const rounds: readonly (readonly [Chase, Round])[] = [
  [towns.Level_REM_Chess, policemansRound],
  [towns.Level_REM_9, wolfsRound],
];

function goRound([town, round]: (typeof rounds)[number]): Solution {
  const middle = ([a, b]: Road) => between(placeOf(town, a), placeOf(town, b), 0.5);
  const moves = round.flatMap(([road, goal], turn): Solution => {
    const before = round[turn - 1]?.[0] ?? town.diagonals[0];
    const drag = { draw: [before, road].map(middle), in: 'GameArea' };
    const isThere = before[0] === road[0];
    return [...(isThere ? [] : [drag]), { press: `place ${goal}` }, TURN];
  });
  // The prey may run into his arms long before.
  const isOver = (level: Node) => level.getBelow(Level_REM_9)?.hadEnd;
  return moves.map((move) => ({ watch: (level) => (isOver(level) ? { wait: 0 } : move) }));
}

/** The cat goes round and round until the mouse has nowhere to go; that takes a while at times. */
const cat = (): Solution =>
  [5, 8, ...Array.from({ length: 9 }, () => [7, 4, 1, 3, 6, 7, 8, 10]).flat()].flatMap((place) => [
    { press: `place ${place}` },
    TURN,
  ]);

const start: Solution = [{ press: 'Bt_Start' }, TURN];

export const solutions: Record<string, Solution> = {
  Level_REM_Chess: [...start, ...goRound(rounds[0])],
  Level_REM_Chess2: [...start, ...cat()],
  Level_REM_9: [...start, ...goRound(rounds[1])],
};
