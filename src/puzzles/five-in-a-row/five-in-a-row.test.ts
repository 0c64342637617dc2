import { expect, it } from 'vitest';
import { PAGE } from '../../shell/levels';
import type { Move } from '../../shell/solution';
import { testLevels } from '../../testing/levels';
import { startGame } from '../../testing/player';
import levels from './levels.json';
import { solutions } from './solutions';

testLevels(levels, solutions);

it('forgets where the spare stone has been, and begins anew after a wrong tap', async () => {
  const game = await startGame();
  await game.openPrefab('Level_DU_8');
  const first = game.level;
  const onward: Move = {
    watch: (level) => {
      const [from, to] = [level.find('6-1'), level.find('7-0')];
      if (from && to) return { draw: [from.worldPosition, to.worldPosition] };
    },
  };
  await game.play([...solutions.Level_DU_8.slice(0, 5), onward, { wait: 0.3 }, { press: '0-0' }]);
  await game.steps(400);
  expect(game.isOpen(PAGE.WINPAGE)).toBe(false);
  expect(game.isOpen(PAGE.LOSEPAGE)).toBe(false);
  expect(game.level).not.toBe(first);
});
