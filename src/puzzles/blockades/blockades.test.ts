import { expect, it } from 'vitest';
import { outcome, testLevels } from '../../testing/levels';
import { startGame } from '../../testing/player';
import { ideas } from './ideas';
import rows from './levels.json';
import { solutions } from './solutions';

testLevels(rows, solutions, { forgiving: true });

it.each([
  ['the dog gets there', 'Level_NE_DrawLine4', 'a wall before the dog'],
  ['a cannonball hits the chick', 'Level_NE_DrawLine5', 'roof in the air'],
])('loses when %s', async (_, name, idea) => {
  const game = await startGame();
  await game.openPrefab(name);
  await game.play(ideas[name][idea]);
  expect(await outcome(game)).toBe('lost');
});
