import { expect, it } from 'vitest';
import type { Move } from '../../shell/solution';
import { testLevels } from '../../testing/levels';
import { startGame } from '../../testing/player';
import rows from './levels.json';
import { Note } from './Note';
import { foldAt, solutions } from './solutions';

testLevels(rows, solutions);

it('folds by two quick taps or a pinch, and not by two slow ones', async () => {
  const game = await startGame();
  await game.openPrefab('Level_SmallGoal');
  const sum = () =>
    game.level
      .getAllBelow(Note)
      .map(({ digit }) => digit)
      .join('');
  const [tap] = foldAt(2);
  await game.play([tap, { wait: 0.6 }, tap, { wait: 0.6 }]);
  expect(sum()).toBe('111111111');
  const side = (way: number) => [60, 20].map((x) => ({ x: way * x, y: 30 }));
  const pinch: Move = { fingers: [side(-1), side(1)], in: 'MoneyNode' };
  await game.play([...foldAt(0), pinch, { wait: 0.5 }]);
  expect(sum()).toBe('011101111');
});
