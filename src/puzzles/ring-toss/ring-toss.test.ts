import { beforeAll, expect, it } from 'vitest';
import type { Solution } from '../../shell/solution';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import rows from './levels.json';
import { solutions } from './solutions';

testLevels(rows, solutions, { forgiving: true });

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

const push = { press: 'btnLeft' };
const twice: Solution = [push, { wait: 0.1 }, push, { wait: 4 }];
const once: Solution = [push, { wait: 3 }];

it('a second push in the air carries them over the stick', async () => {
  await game.openPrefab('Level_REM_CoverDoughnut');
  await game.play([{ wait: 1 }, ...twice, ...twice, ...twice]);
  expect(await outcome(game)).toBe('won');
});

it('single pushes never get there', async () => {
  await game.openPrefab('Level_REM_CoverDoughnut');
  await game.play([{ wait: 1 }, ...once, ...once, ...once, ...once, ...once]);
  expect(await outcome(game)).toBe('lost');
});
