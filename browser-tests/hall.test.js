import { expect, test } from 'vitest';
import { openGame } from './game.js';

test('a tap leads from the first scene into the hall, and its button into a level', async () => {
  const game = await openGame();
  await game.sign({ scene: 'loading', ready: 'tap' });
  await game.press('checkNode');
  await game.sign({ scene: 'hall' });
  await expect.poll(() => game.countColours()).toBeGreaterThan(50);
  await game.press('BtnStart');
  await game.page.waitForSelector('html[data-level]', { state: 'attached' });
});
