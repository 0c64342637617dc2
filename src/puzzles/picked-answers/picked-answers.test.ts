import { expect, it } from 'vitest';
import { PAGE } from '../../shell/levels';
import type { Solution } from '../../shell/solution';
import { testLevels } from '../../testing/levels';
import { startGame } from '../../testing/player';
import rows from './levels.json';
import { find, pullNumber, solutions } from './solutions';

testLevels(rows, solutions);

it.each<[string, string, Solution]>([
  [
    'the first answer was wrong',
    'Level_KAV_LinePoint',
    [{ press: 'answer0' }, { press: 'answer2' }],
  ],
  ['nobody has turned the globe', 'KAV_BuyEarth', [{ press: 'answer3' }]],
])('is lost when %s', async (_, prefab, way) => {
  const game = await startGame();
  await game.openPrefab(prefab);
  await game.play(way);
  await game.until(() => game.isOpen(PAGE.LOSEPAGE), 5);
});

it('asks for more differences than there are, and counts those that were found before', async () => {
  const game = await startGame();
  await game.openPrefab('Level_DU_ZhaoCha01');
  await game.play([...find(3), ...find(3), { wait: 3 }]);
  expect(game.isOpen(PAGE.WINPAGE)).toBe(false);
  await game.play([pullNumber]);
  await game.until(() => game.isOpen(PAGE.WINPAGE), 5);
});
