import { beforeAll, expect, it } from 'vitest';
import { playTurns } from '../../kit/turns';
import { LevelBase } from '../../shell/levels';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import rows from './levels.json';
import { cabbages, type Deed, meat } from './share';
import { share, solutions } from './solutions';

testLevels(rows, solutions);

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

const all = (give: number, to: readonly number[]): Deed[] => to.map((one) => ({ give, to: one }));
const quartered = (good: number): Deed[] => [{ cut: good }, { cut: good }];

it.each<[string, 'won' | 'lost', Deed[]]>([
  [
    'a whole steak against two halves is fair',
    'won',
    [{ cut: 1 }, ...all(0, [0]), ...all(1, [1, 1]), 'done'],
  ],
  [
    'as many pieces can be more meat',
    'lost',
    [...quartered(1), ...all(0, [0]), ...all(1, [0, 1, 1, 1]), 'done'],
  ],
  ['the cow wants none', 'lost', [{ cut: 0 }, ...all(0, [0, 1]), ...all(1, [2]), 'done']],
])('%s', async (_, end, deeds) => {
  await game.openPrefab('Level_KAV_CutMeat');
  await game.play(playTurns(meat, deeds, share));
  expect(await outcome(game)).toBe(end);
});

it('wants no more cuts than it takes, and tells as soon as there are too many', async () => {
  await game.openPrefab('Level_DU_SanCaiSiYang');
  const cuts = [0, 1, 2].flatMap(quartered);
  await game.play(playTurns(cabbages, cuts, share));
  await game.steps(60);
  expect(game.level.getBelow(LevelBase)?.isStuck).toBe(true);
  const rest = [...all(0, [0, 0, 0, 1]), ...all(1, [1, 1, 2, 2]), ...all(2, [2, 3, 3, 3])];
  await game.play([...rest, 'done' as const].flatMap(share));
  expect(await outcome(game)).toBe('lost');
});
