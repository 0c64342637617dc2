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

test('a tab starts afresh when the game went on in another one', async () => {
  const game = await openGame({ address: '?level=5:1' });
  await game.sign({ level: '5:1' });
  const other = await game.page.context().newPage();
  await other.goto(game.page.url());
  await other.evaluate(() => localStorage.setItem('user-key', '7'));
  await game.page.evaluate(() => Object.assign(window, { isOld: true }));
  const returns = () => {
    dispatchEvent(new Event('focus'));
    return window.isOld === true;
  };
  await expect.poll(() => game.page.evaluate(returns).catch(() => 'reloading')).toBe(false);
});
