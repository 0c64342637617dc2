import { expect, test } from 'vitest';
import { fetchSolution, levelLists } from '../src/bundles/levelBundle.ts';
import { openGame } from './game.js';

const MAIN = 0;
const RESCUE = 4;

/** Too short to bridge anything. */
const POOR_LINE = [
  { x: -60, y: 300 },
  { x: 0, y: 300 },
  { x: 60, y: 300 },
];

test('a player goes the whole way, and pays once for everything', async () => {
  const game = await openGame();
  /** What is stored: power, keys, and the level that the mode has come to. */
  const owns = async (mode, ...wanted) => {
    const read = async () => {
      const { power, keys, progress } = await game.stored();
      return [power, keys, progress[mode].currLevel];
    };
    await expect.poll(read).toEqual(wanted);
  };

  await game.enter();
  await expect.poll(() => game.countColours()).toBeGreaterThan(50);

  // A win and the next level, which needn't be the second one yet.
  const levels = levelLists()[MAIN];
  const [first, next] = Object.keys(levels).map(Number);
  await game.press('BtnStart');
  await game.sign({ level: `${MAIN}:${first}` });
  await owns(MAIN, 98, 1, first);
  await game.play(await fetchSolution(levels[first]));
  await game.reach('BtnNext');
  await owns(MAIN, 98, 1, next);
  await game.press('BtnNext');
  await game.sign({ level: `${MAIN}:${next}` });
  await owns(MAIN, 97, 1, next);

  // The way back leads over the level menu into the hall.
  await game.press('BtnExit');
  await game.sign({ scene: 'hall' });
  await game.press('Close');

  // A loss and another try.
  await game.press(`Mode${RESCUE}`);
  await game.sign({ level: `${RESCUE}:1` });
  await game.draw(POOR_LINE, 'UIRoot');
  await game.press('BtnRestart');
  await owns(RESCUE, 95, 1, 1);

  // A tip for the only key, then two keys for videos, which skip the level.
  await game.press('TIpsBtn');
  await game.press('Close');
  await owns(RESCUE, 95, 0, 1);
  for (const keys of [1, 2]) {
    await game.press('SkipBtn');
    await game.press('btOk');
    await owns(RESCUE, 95, keys, 1);
  }
  await game.press('SkipBtn');
  await game.press('btCancel');
  await game.sign({ level: `${RESCUE}:2` });
  await owns(RESCUE, 95, 0, 2);

  // The level menu offers keys, and sells a level for them.
  await game.press('BtnExit');
  await game.press('Level5');
  for (const keys of [1, 2]) {
    await game.press('btGet');
    await game.press('btKnow');
    await owns(RESCUE, 95, keys, 2);
  }
  await game.press('btClose');
  await game.press('Level5');
  await game.press('btOk');
  await owns(RESCUE, 95, 0, 5);
  await game.press('Level5');
  await game.sign({ level: `${RESCUE}:5` });
  await owns(RESCUE, 94, 0, 5);

  // Settings, and everything else, outlive the page.
  await game.press('BtnExit');
  await game.press('Close');
  await game.press('BtnSet');
  await game.press('soundItem');
  await game.press('Close');
  const stored = await game.stored();
  expect(stored.switches.sound).toBe(false);
  await game.page.reload();
  await game.enter();
  expect(await game.stored()).toEqual(stored);
});
