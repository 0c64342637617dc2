import { expect, it } from 'vitest';
import { GAME_MODE, PAGE } from '../../shell/levels';
import { Label } from '../../stage';
import { testLevels } from '../../testing/levels';
import { startGame } from '../../testing/player';
import rows from './levels.json';
import { solutions } from './solutions';

testLevels(rows, solutions);

it('lets the first tap decide, and names the place that was tapped', async () => {
  const game = await startGame();
  await game.open(GAME_MODE.GUESS_PLACE, 1);
  await game.play([{ press: 'A' }, { wait: 0.3 }, { press: 'C' }]);
  expect(game.find('name').getBelow(Label)?.text).toBe('怀柔');
  await game.until(() => game.isOpen(PAGE.LOSEPAGE), 5);
  expect(game.faults).toEqual([]);
});
