import { expect, it } from 'vitest';
import { findWin } from '../../kit/turns';
import { Label } from '../../stage';
import { testLevels } from '../../testing/levels';
import { startGame } from '../../testing/player';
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

it('takes the two between whom the finger begins', async () => {
  const game = await startGame();
  await game.openPrefab('level_dogAndPig');
  const between = -0.9 * 88;
  const draw = [between, between + 3 * 88].map((x) => ({ x, y: 50 }));
  await game.play([{ draw, in: 'GameArea', seconds: 0.5 }, { wait: 0.8 }]);
  expect(game.find('maxCutLabel').need(Label).text).toBe('移动次数1/3');
});
