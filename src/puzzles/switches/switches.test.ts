import { beforeAll, expect, it } from 'vitest';
import { playTurns } from '../../kit/turns';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { road } from './level_2';
import rows from './levels.json';
import { mending, solutions } from './solutions';

testLevels(rows, solutions);

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

// The solution taps as quickly as a thumb can, so that pieces are flipped while they still move.
it.each<['won' | 'lost', number[]]>([
  ['won', [4, 8, 6, 2, 0]],
  ['lost', [0, 2, 6, 8, 1]],
])('a road is %s after the taps %j', async (end, taps) => {
  await game.openPrefab('level_2');
  await game.play(playTurns(road, taps, mending));
  expect(await outcome(game)).toBe(end);
});
