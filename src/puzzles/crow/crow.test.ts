import { beforeAll, expect, it } from 'vitest';
import { GAME_EVENT } from '../../framework/events';
import { stage } from '../../stage';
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

it('is told of the river after two losses only', async () => {
  for (const losses of [1, 2]) {
    await game.openPrefab('Level_PIM_Crow');
    stage.bus.emit(GAME_EVENT.ON_TRY_AGAIN, losses);
    await game.play([{ wait: 2 }]);
    expect(!!game.level.find('remark')).toBe(losses === 2);
  }
});
