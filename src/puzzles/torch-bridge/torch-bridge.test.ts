/*
 * Plays the bridge level through a started game that all tests here share, opening the level anew
 * each time. Crossings are written as parties of minutes, and the tests look at the outcome, at
 * the warning that time no longer suffices, and at which sheep stand beyond the bridge.
 */
import { beforeAll, expect, it } from 'vitest';
import { LevelBase } from '../../shell/levels';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import rows from './levels.json';
import { cross, solutions } from './solutions';

testLevels(rows, solutions);

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

it('lets the wolf come when the fastest one leads everybody', async () => {
  await game.openPrefab('Level_KAV_SheepAndBridge');
  // Adds up to 12 + 1 + 8 + 1 + 6 + 1 + 3 = 32 minutes, two more than there are.
  await game.play(cross([1, 12], [1], [1, 8], [1], [1, 6], [1], [1, 3]));
  expect(await outcome(game)).toBe('lost');
});

// After 1 and 3, 27 minutes are left and the known solution needs 26 more. After 1 and 12 it is 18
// against 19.
it.each([
  [[1, 3], false],
  [[1, 12], true],
])('tells at once whether the time still does: %o', async (party, isStuck) => {
  await game.openPrefab('Level_KAV_SheepAndBridge');
  await game.play(cross(party));
  expect(game.level.getBelow(LevelBase)?.isStuck).toBe(isStuck);
});

it('asks for the torch, and takes two at most', async () => {
  await game.openPrefab('Level_KAV_SheepAndBridge');
  await game.play(cross([1, 3, 6]));
  // The near resting places lie at -330 and the far ones at 158, so the sign tells the bank.
  const across = () => [0, 1, 2].filter((i) => game.find(`sheep${i}`).y > 0);
  expect(across()).toEqual([0, 1]);
  // The torch is on the far bank now, so this sheep can't get ready and the button finds nobody to
  // send.
  await game.play(cross([6]));
  expect(across()).toEqual([0, 1]);
});

it('keeps up with a quick thumb', async () => {
  await game.openPrefab('Level_KAV_SheepAndBridge');
  // The second tap on sheep1 comes within the 0.4 seconds of its setting out. If it counted, that
  // sheep would stay behind.
  const taps = ['sheep0', 'sheep1', 'sheep1', 'btn_Yellow'];
  await game.play([...taps.flatMap((press) => [{ press }, { wait: 0.1 }]), { wait: 2 }]);
  expect([0, 1].map((i) => game.find(`sheep${i}`).y > 0)).toEqual([true, true]);
});
