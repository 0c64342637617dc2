import { beforeAll, expect, it } from 'vitest';
import { moveOver } from '../../kit/board/solve';
import { loseTouches } from '../../stage/touch';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { boards } from './boards';
import { wayOfEyes } from './eyes';
import rows from './levels.json';
import { solutions } from './solutions';

testLevels(rows, solutions);

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

const { grid } = boards.Level_JOT_DogOneDraw;
const way = wayOfEyes(grid);

it.each([
  ['lost when it leaves an animal against its eyes', [4, 9, 14, 19, 24, 23, 22, 21, 20], 'lost'],
  ['lost when it stops on the way', way.slice(0, 6), 'lost'],
  ['won when it goes astray and comes back', [...way.slice(0, 4), 6, 1, ...way.slice(4)], 'won'],
])('the way is %s', async (_, cells, end) => {
  await game.openPrefab('Level_JOT_DogOneDraw');
  // Touches elsewhere mean nothing.
  await game.play([moveOver(grid, [12, 13]), moveOver(grid, [20, 21])]);
  await game.play([moveOver(grid, cells)]);
  expect(await outcome(game)).toBe(end);
});

it('puts the ball back to the start when the phone takes the finger away', async () => {
  await game.openPrefab('Level_JOT_DogOneDraw');
  const ball = game.find('target');
  const home = ball.position;
  const drag = game.play([{ ...moveOver(grid, way), seconds: 2 }]);
  await game.steps(30);
  expect(ball.position).not.toEqual(home);
  loseTouches();
  await drag;
  expect(ball.position).toEqual(home);
});
