import { it } from 'vitest';
import { PAGE } from '../../shell/levels';
import { testLevels } from '../../testing/levels';
import { startGame } from '../../testing/player';
import rows from './levels.json';
import { dial, solutions } from './solutions';

testLevels(rows, solutions);

it('has one try: the time that the mirror shows loses, whatever comes after it', async () => {
  const game = await startGame();
  await game.openPrefab('Level_REM_BullsAndCows1');
  await game.play([...dial('0115'), ...dial('1930')]);
  await game.until(() => game.isOpen(PAGE.LOSEPAGE), 5);
});
