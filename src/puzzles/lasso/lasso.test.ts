import { expect, it } from 'vitest';
import { Countdown } from '../../framework/parts';
import { ellipse } from '../../kit/strokes';
import { LevelBase } from '../../shell/levels';
import { distance, Label, type Point } from '../../stage';
import { outcome, testLevels } from '../../testing/levels';
import { startGame } from '../../testing/player';
import rows from './levels.json';
import { solutions } from './solutions';

testLevels(rows, solutions, { forgiving: true });

it.each([
  ['leaves something out', 'Level_JOT_DLSSZNew_1', ellipse({ x: 200, y: 620 }, 120)],
  ['catches a bomb as well', 'Level_JOT_DLSSZNew_2', ellipse({ x: 375, y: 680 }, 345, 330)],
  ['hangs on trees', 'Level_JOT_DLSSZ_3', ellipse({ x: 375, y: 690 }, 350, 330)],
  ['takes rabbits along with the moon', 'Level_JOT_DLSSZNew_9', ellipse({ x: 375, y: 690 }, 330)],
  ['leaves a sheep in its disguise', 'Level_JOT_DLSSZ_5', ellipse({ x: 375, y: 570 }, 340, 130)],
])('loses with a rope that %s', async (_, name, draw) => {
  const game = await startGame();
  await game.openPrefab(name);
  await game.play([{ draw }]);
  expect(await outcome(game)).toBe('lost');
});

it('loses as soon as a fish touches a mine, however good the rope is', async () => {
  const game = await startGame();
  const name = 'Level_JOT_DLSSZNew_3';
  await game.openPrefab(name);
  await game.play(solutions[name]);
  const [fish, mine] = ['xtNode', 'zawNode'].map((group) => game.find(group).children[0]);
  fish.position = mine.position;
  await game.steps(10);
  const { hadEnd, won } = game.level.need(LevelBase);
  expect([hadEnd, won]).toEqual([true, false]);
  // The clock stands still with everything else.
  const { label } = game.find('TimeLess').need(Countdown).given;
  const left = label.need(Label).text;
  await game.steps(70);
  expect(label.need(Label).text).toBe(left);
});

it('does not pull a rope through walls that it lies close to', async () => {
  const game = await startGame();
  await game.openPrefab('Level_JOT_DLSSZ_8');
  const way = [
    [413, 440],
    [433, 738],
    [504, 738],
    [504, 494],
    [702, 494],
    [702, 844],
    [385, 921],
    [38, 902],
    [38, 594],
    [265, 594],
    [265, 834],
    [323, 834],
    [337, 421],
  ];
  await game.play([{ draw: way.map(([x, y]) => ({ x, y })), seconds: 3 }]);
  expect(await outcome(game)).toBe('won');
});

it('keeps strollers where they rest while a rope is drawn, and lets them go on if it is refused', async () => {
  const game = await startGame();
  await game.openPrefab('Level_JOT_DLSSZNew_8');
  const [mouse] = game.find('zawNode').children;
  await game.play([{ wait: 3 }]);
  const home = mouse.position;
  const tooShort = [100, 180].map((x) => ({ x, y: 700 }));
  await game.play([{ draw: tooShort, seconds: 6 }]);
  expect(mouse.position).toEqual(home);
  await game.play([{ wait: 1 }]);
  expect(distance(mouse, home)).toBeGreaterThan(100);
});

it('closes a ring that ends close beside a sheep, however quick the finger is', async () => {
  const game = await startGame();
  await game.openPrefab('Level_JOT_DLSSZ_2');
  const way = [
    [154, 902],
    [538, 902],
    [558, 478],
    [115, 478],
    [135, 902],
  ];
  await game.play([{ draw: way.map(([x, y]) => ({ x, y })), seconds: 0.9 }]);
  expect(game.find('ropeNodeLayer').children).not.toEqual([]);
});

it('tells whoever draws a ring behind walls where the rope begins', async () => {
  const game = await startGame();
  await game.openPrefab('Level_JOT_DLSSZ_8');
  await game.play([{ draw: ellipse({ x: 150, y: 680 }, 95) }]);
  expect(game.said.join()).toContain('从我这里开始画');
});

it('leaves nothing behind of a rope that could not get back, and takes the next one', async () => {
  const game = await startGame();
  const name = 'Level_JOT_DLSSZNew_6';
  await game.openPrefab(name);
  // It ends behind the wall.
  await game.play([
    { draw: solutions[name].flatMap((move) => ('draw' in move ? move.draw.slice(0, 4) : [])) },
  ]);
  expect(game.find('ropeNodeLayer').children).toEqual([]);
  await game.play(solutions[name]);
  expect(await outcome(game)).toBe('won');
});

it.each([
  ['from the holder on', false],
  ['back to him', true],
])('takes a rope that two fingers lay around both sides, %s', async (_, back) => {
  const game = await startGame();
  await game.openPrefab('Level_JOT_DLSSZNew_1');
  const half = (side: number): Point[] =>
    [
      [35, 340],
      [290, 560],
      [290, 760],
      [130, 940],
      [8, 950],
    ].map(([x, y]) => ({ x: 375 + side * x, y }));
  const fingers = [half(-1), half(1)].map((way) => (back ? way.reverse() : way));
  await game.play([{ fingers }]);
  expect(await outcome(game)).toBe('won');
});
