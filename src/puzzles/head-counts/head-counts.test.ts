import { beforeEach, describe, expect, it } from 'vitest';
import { PAGE } from '../../shell/levels';
import type { Solution } from '../../shell/solution';
import { Label } from '../../stage';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { Counter } from './Counter';
import rows from './levels.json';
import { count, solutions } from './solutions';

testLevels(rows, solutions);

describe('in the cage', () => {
  let game: Player;
  const heard = () => game.level.child('remark')?.getBelow(Label)?.text;
  const [lift, rest, stroke] = solutions.Level_DU_JiTuTongLong;
  beforeEach(async () => {
    game = await startGame();
    await game.openPrefab('Level_DU_JiTuTongLong');
  });

  it('who has calculated wins, too, and hears that there was no need', async () => {
    await game.play([...count('left', 8), ...count('right', 12), { press: 'confirm' }]);
    await game.until(() => heard()?.startsWith('算对啦') === true, 2);
    expect(await outcome(game)).toBe('won');
  });

  it('what was set before the cloth is lifted still counts', async () => {
    await game.play([...count('left', 8), ...count('right', 12), lift, rest]);
    expect(heard()).toBe('哎呀，被看见啦！\n靴子都穿好啦！');
    await game.play([{ press: 'confirm' }]);
    expect(await outcome(game)).toBe('won');
  });

  it('nobody is counted twice, and whoever is counted wears boots', async () => {
    await game.play([...count('left', 3), lift, rest, stroke, stroke, { wait: 1 }]);
    const onShelf = game.find('boots').children.filter(({ y }) => y < 118);
    expect(onShelf).toEqual([]);
    expect(game.level.getAllBelow(Counter).map(({ count }) => count)).toEqual([8, 12]);
    await game.play([...count('left', 1), { wait: 0.2 }]);
    expect(heard()).toBe('兔子就这么多啦！');
  });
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
