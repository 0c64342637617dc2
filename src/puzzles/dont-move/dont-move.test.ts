import { expect, it } from 'vitest';
import { PAGE } from '../../shell/levels';
import type { Solution } from '../../shell/solution';
import { stage } from '../../stage';
import { outcome, testLevels } from '../../testing/levels';
import { startGame } from '../../testing/player';
import levels from './levels.json';
import { solutions } from './solutions';

testLevels(levels, solutions, { anyTouchCounts: true });

const touches: [string, Solution][] = [
  ['the reward is taken', [{ wait: 2 }, { press: 'Close' }]],
  ['the screen is touched', [{ wait: 6.5 }, { tap: { x: 0, y: 0 } }]],
];

it.each(touches)('is lost when %s, and nothing more pops up', async (_, moves) => {
  const game = await startGame();
  await game.openPrefab('Level_PIM_DoNotMove1');
  await game.play(moves);
  expect(await outcome(game)).toBe('lost');
  await game.steps(900);
  expect(game.isOpen(PAGE.WINPAGE)).toBe(false);
  expect(stage.overlay.find('overPage')?.children).toEqual([]);
});
