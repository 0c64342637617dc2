import { expect, it } from 'vitest';
import { LevelBase } from '../../shell/levels';
import { testLevels } from '../../testing/levels';
import { startGame } from '../../testing/player';
import levels from './levels.json';
import { solutions } from './solutions';

testLevels(levels, solutions);

it('takes no guess before the sun has gone to the right', async () => {
  const game = await startGame();
  await game.openPrefab('Level_PIM_Follower1');
  const [sun, wait, guess] = solutions.Level_PIM_Follower1;
  const isWon = () => game.level.getBelow(LevelBase)?.won;
  await game.play([guess]);
  expect(isWon()).toBe(false);
  await game.play([sun, wait, { tap: { x: 250, y: -190 } }]);
  expect(isWon()).toBe(false);
  await game.play([guess]);
  expect(isWon()).toBe(true);
});
