import { fromEach } from '../../kit/board';
import { lazily } from '../../kit/lazily';
import { playTurns, type Touches } from '../../kit/turns';
import type { Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import { Level_FruitPlace } from './Level_FruitPlace';
import { type Crowd, rulesOf, type Walk, walksHome } from './shunting';
import { type Yard, yards } from './yards';

export const leading =
  ({ places }: Yard): Touches<Crowd, Walk> =>
  ([from, to]) => [{ draw: [places[from], places[to]], in: 'field' }, { wait: 1.2 }];

const walkHome = (yard: Yard, from: Crowd): Solution =>
  playTurns(rulesOf(yard), walksHome(yard, from), leading(yard), from);

export const solutions = lazily(fromEach(yards, (yard) => () => walkHome(yard, yard.start)));

export function wayOn(level: Node): Solution | undefined {
  const game = level.getBelow(Level_FruitPlace);
  return game && walkHome(game.given.yard, game.now);
}
