import type { Solution } from '../../shell/solution';
import { between } from '../../stage';
import type { Road } from './rules';
import { placeOf, towns } from './towns';

/** Until it is the hunter's turn again. */
const TURN = { wait: 0.8 };

/**
 * Where the policeman lays the road and where he goes then. It catches the thief wherever he runs: in
 * the end no place is left for him.
 */
export const round: readonly (readonly [road: Road, goal: number])[] = [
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

function policeman(): Solution {
  const town = towns.Level_REM_Chess;
  const middle = ([a, b]: Road) => between(placeOf(town, a), placeOf(town, b), 0.5);
  return round.flatMap(([road, goal], turn): Solution => {
    const before = round[turn - 1]?.[0] ?? town.diagonals[0];
    const drag = { draw: [before, road].map(middle), in: 'GameArea' };
    const isThere = before[0] === road[0];
    return [...(isThere ? [] : [drag]), { press: `place ${goal}` }, TURN];
  });
}

/** The cat goes round and round until the mouse has nowhere to go; that takes a while at times. */
const cat = (): Solution =>
  [5, 8, ...Array.from({ length: 9 }, () => [7, 4, 1, 3, 6, 7, 8, 10]).flat()].flatMap((place) => [
    { press: `place ${place}` },
    TURN,
  ]);

const start: Solution = [{ press: 'Bt_Start' }, TURN];

export const solutions: Record<string, Solution> = {
  Level_REM_Chess: [...start, ...policeman()],
  Level_REM_Chess2: [...start, ...cat()],
};
