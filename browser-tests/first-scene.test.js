import { expect, test } from 'vitest';
import { countColours, openGame, sign } from './game.js';

test('the first scene is drawn', async () => {
  const page = await openGame();
  await sign(page, { scene: 'start' });
  expect(await countColours(page)).toBeGreaterThan(1);
});
