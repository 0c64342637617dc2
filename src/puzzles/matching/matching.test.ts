import { beforeAll, expect, it } from 'vitest';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import rows from './levels.json';
import { link, solutions } from './solutions';

testLevels(rows, solutions);

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

it('is judged when all have a line; until then each may get another one', async () => {
  await game.openPrefab('Level_PIM_Link1');
  await game.play([link(0, 0), link(1, 0), link(0, 2), link(2, 0)].flat());
  expect(await outcome(game)).toBe('lost');
});
