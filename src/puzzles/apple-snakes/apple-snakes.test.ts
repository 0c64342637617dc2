import { beforeAll, describe, expect, it } from 'vitest';
import { moveOver } from '../../kit/board/solve';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { boards } from './boards';
import rows from './levels.json';
import { meals, solutions } from './solutions';

testLevels(rows, solutions);

it.each(Object.entries(boards))('%s has some solutions, but not many', (_, { grid }) => {
  const found = [...meals(grid)].length;
  expect(found).toBeGreaterThan(9);
  expect(found).toBeLessThan(100);
});

describe('the snakes', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });
  const { grid } = boards.Level_JOT_AppleOneDrawNew3;
  const [[yellow, green]] = meals(grid);

  it('do not care about touches once they crawl', async () => {
    await game.openPrefab('Level_JOT_AppleOneDrawNew3');
    const heads = moveOver(grid, [yellow[0], green[0]]).draw;
    await game.play([moveOver(grid, green), moveOver(grid, yellow), { wait: 6 }]);
    await game.play(heads.map((tap) => ({ tap, in: 'moveRoot' })));
    expect(await outcome(game)).toBe('won');
  });

  it('forget a way that stops early, or that another colour bars', async () => {
    await game.openPrefab('Level_JOT_AppleOneDrawNew3');
    // The second one would end the level if yellow ate green apples.
    await game.play([moveOver(grid, yellow.slice(0, -1)), moveOver(grid, [19, 20, 14, 8, 7])]);
    await game.play(solutions.Level_JOT_AppleOneDrawNew3);
    expect(await outcome(game)).toBe('won');
  });

  it.each([
    [
      'one bars the way of the other',
      [[22, 16, 17, 11, 5, 4, 3, 2, 1, 0, 6, 12, 13, 14, 15, 21, 27, 33, 34]],
    ],
    [
      'apples are left',
      [
        [19, 13, 7],
        [22, 28, 34],
      ],
    ],
  ])('lose when %s', async (_, ways) => {
    await game.openPrefab('Level_JOT_AppleOneDrawNew3');
    await game.play(ways.map((way) => moveOver(grid, way)));
    expect(await outcome(game)).toBe('lost');
  });
});
