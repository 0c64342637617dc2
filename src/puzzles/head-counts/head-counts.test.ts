import { it } from 'vitest';
import { PAGE } from '../../shell/levels';
import type { Solution } from '../../shell/solution';
import { testLevels } from '../../testing/levels';
import { startGame } from '../../testing/player';
import rows from './levels.json';
import { count, solutions } from './solutions';

testLevels(rows, solutions);

it.each<[string, string, Solution]>([
  [
    'the counters are mixed up',
    'Level_DU_JiTuTongLong',
    [...count('left', 12), ...count('right', 8)],
  ],
  ['the dog is left out', 'Level_DU_NiuYangTongJuan', [...count('sheep', 3), ...count('cow', 6)]],
])('is lost when %s', async (_, prefab, way) => {
  const game = await startGame();
  await game.openPrefab(prefab);
  await game.play([...way, { press: 'confirm' }]);
  await game.until(() => game.isOpen(PAGE.LOSEPAGE), 5);
});
