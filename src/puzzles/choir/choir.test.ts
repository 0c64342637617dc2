import { beforeAll, describe, expect, it } from 'vitest';
import { findWin } from '../../kit/turns';
import { testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { level_dogAndPig } from './level_dogAndPig';
import levels from './levels.json';
import { MOVES, mayGo, rulesFrom, wrongIn } from './row';
import { solutions } from './solutions';

testLevels(levels, solutions);

it.each([
  ['PPDDD__P', true],
  ['P__PPDDD', true],
  // Sorted rows take one move more.
  ['PPPDDD__', false],
  ['__PPPDDD', false],
])('%s can be put in order in time: %s', (row, isPossible) => {
  expect(findWin(rulesFrom(row))?.length ?? Infinity).toBe(isPossible ? MOVES : Infinity);
});

it('judges from the first animal on', () => {
  expect(wrongIn('__DPDPDP')).toEqual([]);
  expect(wrongIn('DPDPDP__')).toEqual([6, 7]);
  expect(wrongIn('__PDDPPD')).toEqual([4, 6]);
});

it('lets a pair overlap its own place, but nobody else', () => {
  const row = { cells: 'PPDDD__P', moves: 0 };
  expect(mayGo(row, [3, 4])).toBe(true);
  expect(mayGo(row, [3, 6])).toBe(false);
  expect(mayGo(row, [4, 0])).toBe(false);
});

describe('a finger on somebody', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  // All of PPDDD__P, in cells from the left edge.
  it.each([
    ['takes his right neighbour along, also from his left edge', 3.1, 2, 'PPD__DDP'],
    ['takes his left neighbour along at the end of a block', 4.9, 2, 'PPD__DDP'],
    ['takes nobody who stands alone', 7.5, -2, 'PPDDD__P'],
  ])('%s', async (_, from, way, cells) => {
    await game.openPrefab('level_dogAndPig');
    const draw = [from, from + way].map((cell) => ({ x: (cell - 4) * 88, y: 50 }));
    await game.play([{ draw, in: 'GameArea', seconds: 0.5 }, { wait: 0.8 }]);
    expect(game.level.need(level_dogAndPig).now.cells).toBe(cells);
  });
});
