import { expect, it } from 'vitest';
import { LINE } from '../../kit/draw';
import { outcome, testLevels } from '../../testing/levels';
import { startGame } from '../../testing/player';
import rows from './levels.json';
import { solutions } from './solutions';

testLevels(rows, solutions, { forgiving: true });

it('waits for a line, ends it where it meets something, lets more follow, and loses against a wall', async () => {
  const game = await startGame();
  await game.openPrefab('Level_JOT_DrawLine1');
  const { position } = game.find('carrier');
  await game.play([{ wait: 2 }]);
  expect(game.find('carrier').position).toEqual(position);
  const lines = () => [...game.level.below()].filter(({ name }) => name === LINE).length;
  // The way goes on behind the shelf.
  const draw = [
    { x: 60, y: 800 },
    { x: 60, y: 500 },
    { x: 60, y: 400 },
    { x: 160, y: 600 },
  ];
  await game.play([{ draw }]);
  expect(lines()).toBe(1);
  await game.play([{ draw: [draw[1], draw[2]] }]);
  expect(lines()).toBe(2);
  expect(await outcome(game)).toBe('lost');
});
