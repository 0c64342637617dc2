import { beforeAll, expect, it } from 'vitest';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import rows from './levels.json';
import { solutions } from './solutions';

testLevels(rows, solutions);

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

it('is lost where no plank leads on, and stones without a plank are out of reach', async () => {
  await game.openPrefab('level_connect');
  // The stones from the upper left on: the top one, two in the middle, two below.
  const tap = (point: number) => game.play([{ press: `point${point}` }, { wait: 0.3 }]);
  await tap(1);
  await tap(4);
  expect(game.find('kvMessageBox').isLive).toBe(true);
  for (const point of [0, 2, 3, 1]) await tap(point);
  expect(await outcome(game)).toBe('lost');
});
