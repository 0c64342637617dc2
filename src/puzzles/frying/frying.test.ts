import { beforeAll, expect, it } from 'vitest';
import { playTurns } from '../../kit/turns';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import rows from './levels.json';
import { type Deed, frying } from './pan';
import { cook, solutions } from './solutions';

testLevels(rows, solutions);

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

const pair: Deed[] = [{ put: 0 }, { put: 1 }, 'fry'];

it.each<[string, Deed[]]>([
  [
    'two eggs and then the third take four minutes',
    [...pair, { flip: 0 }, { flip: 1 }, 'fry', { put: 2 }, 'fry', { flip: 2 }, 'fry'],
  ],
  ['a face that is fried twice burns', [...pair, 'fry']],
  [
    'what is done burns in the pan',
    [...pair, { flip: 0 }, { flip: 1 }, 'fry', { put: 0 }, { put: 2 }, 'fry'],
  ],
])('%s', async (_, deeds) => {
  await game.openPrefab('Level_DU_JianJiDan');
  await game.play(playTurns(frying, deeds, cook));
  expect(await outcome(game)).toBe('lost');
});
