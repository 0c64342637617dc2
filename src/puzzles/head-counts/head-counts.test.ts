import { expect, it } from 'vitest';
import { PAGE } from '../../shell/levels';
import type { Solution } from '../../shell/solution';
import { Label } from '../../stage';
import { testLevels } from '../../testing/levels';
import { startGame } from '../../testing/player';
import rows from './levels.json';
import { count, solutions } from './solutions';

testLevels(rows, solutions);

it.each<[string, number, number, string | undefined]>([
  ['too many rabbits', 10, 10, '兔子太费靴子，我光着脚！'],
  ['too many hens', 7, 13, '我只有两只脚，靴子穿不完！'],
  ['too few guests', 9, 10, '才19只，靴子就穿完啦！'],
  ['the right ones', 8, 12, undefined],
])('whoever has counted %s sees how the boots fit', async (_, rabbits, hens, words) => {
  const game = await startGame();
  await game.openPrefab('Level_DU_JiTuTongLong');
  await game.play([...count('left', rabbits), ...count('right', hens), { wait: 1 }]);
  expect(game.level.child('remark')?.getBelow(Label)?.text).toBe(words);
});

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
