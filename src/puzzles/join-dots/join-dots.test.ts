import { beforeAll, expect, it } from 'vitest';
import { LevelBase } from '../../shell/levels';
import type { Solution } from '../../shell/solution';
import type { Point } from '../../stage';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { solutionOf } from './board';
import { boards, round } from './boards';
import { KAV_HuaXianLianDian } from './KAV_HuaXianLianDian';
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

it('lets a line begin beside a dot, where the board has ended already', async () => {
  await game.openPrefab('Level_KAV_HuaXianLianDian1');
  const [{ draw, ...move }] = solutionOf(square) as { draw: Point[]; in: string }[];
  const [dot, ...way] = draw;
  const beside = [-60, -62, -68].map((x) => ({ x: dot.x + x, y: dot.y }));
  await game.play([{ ...move, draw: [...beside, ...way] }, { wait: 0.5 }]);
  expect(game.level.need(LevelBase).hadEnd).toBe(false);
});

it('moves a loose dot wherever on it the finger rests', async () => {
  await game.openPrefab('Level_KAV_HuaXianLianDian2');
  const { CanMoveNode } = game.level.need(KAV_HuaXianLianDian).given;
  if (!CanMoveNode) throw new Error('all dots are fast');
  const { x, y } = CanMoveNode.at;
  const rest = Array.from({ length: 60 }, (_, i) => ({ x: x + 45 + (i % 2) * 10, y: y + 25 }));
  await game.play([{ draw: [...rest, { x: x + 45, y: y + 125 }], in: 'GameArea', seconds: 7 }]);
  expect(CanMoveNode.at.x).toBeCloseTo(x, 0);
  expect(CanMoveNode.at.y).toBeCloseTo(y + 100, 0);
});

it('counts pairs, however often one of them is drawn', async () => {
  await game.openPrefab('Level_DU_HuaXianLianDian');
  const [a, b, c] = solutions.Level_DU_HuaXianLianDian;
  await game.play([b, b, b, a, { wait: 1 }]);
  expect(game.level.need(LevelBase).hadEnd).toBe(false);
  await game.play([c]);
  expect(await outcome(game)).toBe('won');
});
