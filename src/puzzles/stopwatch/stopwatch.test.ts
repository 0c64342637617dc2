import { expect, it } from 'vitest';
import { outcome, testLevels } from '../../testing/levels';
import { startGame } from '../../testing/player';
import levels from './levels.json';
import { solutions } from './solutions';

testLevels(levels, solutions);

it('gives the word only while it runs, and loses when it is stopped too early', async () => {
  const game = await startGame();
  await game.openPrefab('Level_PIM_TimeOut');
  const pull = { draw: [0, -150, -300].map((y) => ({ x: 0, y })), in: 'words' };
  const word = game.find('targetTimeShow');
  const home = word.position;
  const from = { ...pull, draw: pull.draw.map(({ y }) => ({ x: home.x, y })) };
  await game.play([from, { wait: 1 }]);
  expect(word.position).toEqual(home);
  await game.play([{ press: 'start' }, from, { wait: 1 }]);
  expect(word.y).toBe(home.y - 300);
  await game.press('start');
  expect(await outcome(game)).toBe('lost');
});
