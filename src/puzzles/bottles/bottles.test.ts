import { beforeAll, expect, it } from 'vitest';
import type { Solution } from '../../shell/solution';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import rows from './levels.json';
import { drops, solutions, steps } from './solutions';

testLevels(rows, solutions, { forgiving: true });

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

it.each<[string, string, Solution]>([
  ['apples lie on the pig', 'level_fullBottle', drops('012222')],
  ['a crate lies on the apples', 'level_fullBottle', drops('222210')],
  ['the melon lies on top', 'level_fullBottle3', drops('22222110')],
  ['the balls are too few', 'level_fullBottle8', steps('+_3', '+_3', 'x_5')],
  ['the balls are too many', 'level_fullBottle8', steps('+_5', '+_5', 'x_5')],
])('is lost when %s', async (_, prefab, way) => {
  await game.openPrefab(prefab);
  await game.play(way);
  expect(await outcome(game)).toBe('lost');
});

it('waits for the last thing to roll to its place', async () => {
  await game.openPrefab('level_fullBottle3');
  const press = (thing: number, wait: number): Solution => [{ press: `btn${thing}` }, { wait }];
  // The last orange balances on the melon for a while, and then rolls down beside it.
  const marbles = [1, 2, 3, 4, 5].flatMap(() => press(2, 1.2));
  await game.play([...marbles, ...press(0, 3), ...press(1, 3.5), ...press(1, 0)]);
  expect(await outcome(game)).toBe('won');
});

it('multiplies nothing without a ball, and hears no button after the last step', async () => {
  await game.openPrefab('level_fullBottle8');
  await game.play([...steps('x_5'), ...solutions.level_fullBottle8.slice(0, -1)]);
  await game.play([{ wait: 1.2 }, { press: 'x_2' }]);
  expect(await outcome(game)).toBe('won');
});
