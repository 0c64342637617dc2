import { expect, test } from 'vitest';
import { openGame } from './game.js';

test('the first scene is drawn', async () => {
  const game = await openGame();
  await expect.poll(() => game.countColours()).toBeGreaterThan(50);
});

test('an address opens a level, which stands on the screen', async () => {
  const game = await openGame({ address: '?level=5:1' });
  await game.sign({ level: '5:1' });
  await expect.poll(() => game.countColours()).toBeGreaterThan(50);
});
