import { beforeAll, expect, it } from 'vitest';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { ideas } from './ideas';
import levels from './levels.json';
import { solutions } from './solutions';

testLevels(levels, solutions);

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

const first = ideas.Level_PIM_Crow;
const all = Object.entries(first);
const branch = [...Array(3).fill({ tap: 'tree' }), { wait: 1 }, { tap: 'twig' }];
it.each([...all, ['the branch', branch] as const].filter(([idea]) => !idea.includes('river')))(
  'loses with %s',
  async (_, moves) => {
    await game.openPrefab('Level_PIM_Crow');
    await game.play(moves);
    expect(await outcome(game)).toBe('lost');
    expect(game.faults).toEqual([]);
  },
);

it.each(all.filter(([idea]) => idea.includes('river')))('wins with %s', async (_, moves) => {
  await game.openPrefab('Level_PIM_Crow');
  await game.play(moves);
  expect(await outcome(game)).toBe('won');
});
