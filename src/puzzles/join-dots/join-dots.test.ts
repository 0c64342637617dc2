import { beforeAll, expect, it } from 'vitest';
import { LevelBase } from '../../shell/levels';
import type { Solution } from '../../shell/solution';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { solutionOf } from './board';
import { boards, round } from './boards';
import rows from './levels.json';
import { solutions } from './solutions';

testLevels(rows, solutions, { forgiving: true });

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

const straight = solutionOf({ ...round.Level_DU_HuaXianLianDian, ways: {} });
const { Level_KAV_HuaXianLianDian1: square } = boards;

it.each<[string, string, Solution]>([
  ['lines that touch', 'Level_DU_HuaXianLianDian', straight],
  [
    'a line that leaves the board',
    'Level_KAV_HuaXianLianDian1',
    solutionOf({ ...square, ways: { a: '-2,3' } }).slice(0, 1),
  ],
  [
    'a line over another dot',
    'Level_KAV_HuaXianLianDian1',
    solutionOf({ ...square, ways: { a: '3,0' } }).slice(0, 1),
  ],
])('is lost to %s', async (_, prefab, moves) => {
  await game.openPrefab(prefab);
  await game.play(moves);
  expect(await outcome(game)).toBe('lost');
});

it('counts pairs, however often one of them is drawn', async () => {
  await game.openPrefab('Level_DU_HuaXianLianDian');
  const [a, b, c] = solutions.Level_DU_HuaXianLianDian;
  await game.play([b, b, b, a, { wait: 1 }]);
  expect(game.level.need(LevelBase).hadEnd).toBe(false);
  await game.play([c]);
  expect(await outcome(game)).toBe('won');
});
