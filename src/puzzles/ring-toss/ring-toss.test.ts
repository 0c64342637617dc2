import { beforeAll, expect, it } from 'vitest';
import { titleEdge } from '../../shell/levels';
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
const back = { press: 'btnRight' };
/** Back first, and then over the stick. */
const jump: Solution = [back, { wait: 0.25 }, push];

it.each<[string, Solution]>([
  ['calmly', [...jump, { wait: 4 }]],
  ['before the next one is there', [...jump, { wait: 1.4 }]],
])('whoever goes back first gets over the stick, also %s', async (_, jumps) => {
  await game.openPrefab('Level_REM_CoverDoughnut');
  await game.play([{ wait: 1 }, ...jumps, ...jumps, ...jumps]);
  expect(await outcome(game)).toBe('won');
  // They lie on one another.
  const stick = game.find('GunZi');
  const pile = [...game.level.below()].filter(
    ({ name, x }) => name === 'doughnut' && Math.abs(x - stick.x) < 40,
  );
  expect(new Set(pile.map(({ y }) => Math.round(y / 20))).size).toBe(3);
});

it('pushes straight towards the stick never get there, and the last one stays to be seen', async () => {
  await game.openPrefab('Level_REM_CoverDoughnut');
  const once: Solution = [push, { wait: 3 }];
  await game.play([{ wait: 1 }, ...once, ...once, ...once, ...once, ...once]);
  expect(await outcome(game)).toBe('lost');
  expect(game.find('doughnut').isLive).toBe(true);
});

it('lets none disappear behind the title, however often it is pushed', async () => {
  await game.openPrefab('Level_REM_CoverDoughnut');
  await game.play([{ wait: 1 }]);
  const heights: number[] = [];
  for (const next of [back, push, back, push, back, push]) {
    await game.play([next, { wait: 0.2 }]);
    heights.push(game.find('doughnut').worldPosition.y);
  }
  expect(Math.max(...heights)).toBeGreaterThan(titleEdge() - 60);
  expect(Math.max(...heights)).toBeLessThan(titleEdge() + 30);
});

it('brings one doughnut at a time, however early it is pushed', async () => {
  for (let steps = 26; steps < 36; steps++) {
    await game.openPrefab('Level_REM_CoverDoughnut');
    await game.steps(steps);
    await game.play([push]);
    await game.steps(12);
    expect(
      game.level.child('GameNode')?.children.filter((half) => half.name === 'doughnut'),
    ).toHaveLength(2);
  }
});
