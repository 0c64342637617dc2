import { beforeAll, expect, it } from 'vitest';
import { LevelBase } from '../../shell/levels';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import rows from './levels.json';
import { begin, solutions } from './solutions';

testLevels(rows, solutions);

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

const [, , , , , at4, at7, at8] = solutions.Level_KAV_Hourglass;

it.each([
  ['up to a moment late is in time', 1.3, 'won'],
  ['who is later can not know the minute any more', 1.7, 'lost'],
])('%s', async (_, late, end) => {
  await game.openPrefab('Level_KAV_Hourglass');
  await game.play([...begin, at4, at7]);
  await game.play([
    { watch: (level) => ('watch' in at8 && at8.watch(level) ? { wait: late } : undefined) },
    at8,
  ]);
  expect(game.level.getBelow(LevelBase)?.isStuck, '"重来" beckons at once').toBe(end === 'lost');
  expect(await outcome(game)).toBe(end);
});

it('does not hear whoever presses twice', async () => {
  await game.openPrefab('Level_KAV_Hourglass');
  await game.play([...begin, { wait: 0.7 }, { press: 'BtnRotate1' }, at4, at7, at8]);
  expect(await outcome(game)).toBe('won');
});

it('counts no minute that was guessed by eye', async () => {
  await game.openPrefab('Level_KAV_Hourglass');
  const alone = begin.slice(2);
  const turn = (minutes: number) => ({ ...at4, minutes });
  await game.play([...alone, turn(4)]);
  // Eight minutes are known, the ninth is not.
  await game.steps(60 * 15.5);
  await game.play([{ press: 'BtnRotate1' }, { wait: 3.5 }, { press: 'BtnRotate1' }]);
  expect(await outcome(game)).toBe('lost');
});

it('is stuck once all sand lies still', async () => {
  await game.openPrefab('Level_KAV_Hourglass');
  await game.play([...begin.slice(2), { wait: 13 }]);
  expect(game.level.getBelow(LevelBase)?.isStuck).toBe(false);
  await game.steps(120);
  expect(game.level.getBelow(LevelBase)?.isStuck).toBe(true);
});
