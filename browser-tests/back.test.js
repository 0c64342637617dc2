import { expect, test } from 'vitest';
import { openGame } from './game.js';

test('back does what the topmost page offers, as far as the hall', async () => {
  const game = await openGame();
  const { page } = game;
  const isAway = () => page.evaluate(() => history.state !== null);
  await game.enter();
  await expect.poll(isAway).toBe(false);

  await game.press('BtnStart');
  await game.sign({ level: '0:1' });
  await game.press('SkipBtn');
  await game.reach('btCancel');
  const { power } = await game.stored();
  await page.goBack();
  await game.reach('SkipBtn');
  await game.sign({ level: '0:1' });

  // Nothing has been touched since: the next step back must be there all the same.
  await expect.poll(isAway).toBe(true);
  await page.goBack();
  await game.sign({ scene: 'hall' });
  await game.reach('Close'); // of the level menu
  await expect.poll(isAway).toBe(true);
  await page.goBack();
  await game.reach('BtnStart');
  await expect.poll(isAway).toBe(false);
  expect((await game.stored()).power).toBe(power);

  // A page closed by its own button leaves nothing behind, and a reload forgets where it stood.
  await game.press('BtnSet');
  await game.reach('soundItem');
  await expect.poll(isAway).toBe(true);
  await game.press('Close');
  await expect.poll(isAway).toBe(false);
  await game.press('BtnSet');
  await expect.poll(isAway).toBe(true);
  await page.reload();
  await game.sign({ scene: 'loading', ready: 'tap' });
  await expect.poll(isAway).toBe(false);
  await page.goBack();
  expect(page.url()).toBe('about:blank');
});
