import { expect, it } from 'vitest';
import { ellipse } from '../../kit/strokes';
import { LevelBase } from '../../shell/levels';
import type { Solution } from '../../shell/solution';
import { outcome, testLevels } from '../../testing/levels';
import { startGame } from '../../testing/player';
import { ideas } from './ideas';
import rows from './levels.json';
import { solutions } from './solutions';

testLevels(rows, solutions, { forgiving: true });

const backwards: Solution = [
  { draw: ellipse({ x: 200, y: 570 }, 60) },
  { wait: 0.4 },
  {
    draw: [
      { x: 200, y: 570 },
      { x: 340, y: 570 },
    ],
  },
];

it.each([
  ['the stone flies away from the sheep', 'Level_JOT_BallSheep_1', backwards],
  ['a ball lands on a chick', 'Level_JOT_Ball_3', ideas.Level_JOT_Ball_3['a bowl that stays']],
  [
    'chicks still stand',
    'Level_JOT_Ball2_2',
    ideas.Level_JOT_Ball2_2['a bar that hits to the right'],
  ],
])('loses when %s', async (_, name, tries) => {
  const game = await startGame();
  await game.openPrefab(name);
  await game.play(tries);
  expect(await outcome(game)).toBe('lost');
});

it('leaves newcomers who only look on time to win with one line below both balls', async () => {
  const game = await startGame();
  await game.openPrefab('Level_JOT_Ball_2');
  await game.play(ideas.Level_JOT_Ball_2['a dish, left alone']);
  expect(await outcome(game)).toBe('won');
});

it('lets everybody fall who counts as hit, also with the ball on his head', async () => {
  const game = await startGame();
  await game.openPrefab('Level_JOT_Ball2_2');
  await game.play(ideas.Level_JOT_Ball2_2['a ring that sets it on their heads']);
  const level = game.level.getBelow(LevelBase);
  await game.until(() => level?.won, 3);
  const leans = () => game.find('chickenNodes').children.map(({ angle }) => Math.abs(angle));
  expect(Math.min(...leans())).toBeLessThan(30);
  await game.steps(60);
  expect(Math.min(...leans())).toBeGreaterThan(40);
});

it('pulls no sling that has no stone yet', async () => {
  const game = await startGame();
  const name = 'Level_JOT_BallSheep_1';
  await game.openPrefab(name);
  await game.play([{ tap: { x: 200, y: 570 } }]);
  expect([game.level.find('drawLine'), game.faults]).toEqual([undefined, []]);
  await game.play(solutions[name]);
  expect(await outcome(game)).toBe('won');
});
