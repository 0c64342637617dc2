import { beforeAll, expect, it } from 'vitest';
import { GAME_MODE } from '../../framework/modes';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import rows from './levels.json';
import { solutions, typed } from './solutions';

testLevels(rows, solutions);

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

it.each([
  ['touched one after the other', 'l..l'],
  ['one target is left', 'ss'],
  ['only blanks', '...'],
])('loses when %s', async (_, entry) => {
  await game.open(GAME_MODE.MAGICAL_CHARACTER, 1);
  await game.play(typed(entry));
  expect(await outcome(game)).toBe('lost');
});
