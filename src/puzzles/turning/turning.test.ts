import { beforeAll, expect, it } from 'vitest';
import { LevelBase } from '../../shell/levels';
import type { Move } from '../../shell/solution';
import { Label, type Point, shortWay, turned } from '../../stage';
import { testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import levels from './levels.json';
import { solutions } from './solutions';

testLevels(levels, solutions);

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

it('turns the pony with a finger that goes round the rim, and elsewhere with one that goes up or down', async () => {
  await game.openPrefab('Level_PIM_RotHorse');
  await game.play([{ press: 'pause' }]);
  const horse = game.find('horse');
  const turnedBy = async (draw: Point[]) => {
    const { angle } = horse;
    await game.play([{ draw, in: 'wheel' }]);
    return horse.angle - angle;
  };
  const round = (...angles: number[]) => angles.map((angle) => turned({ x: 300, y: 0 }, angle));
  expect(await turnedBy(round(0, -45, -90, -135, -180))).toBeCloseTo(-180);
  expect(await turnedBy(round(180, 210, 240))).toBeCloseTo(60);
  expect(await turnedBy([-50, 50].map((y) => ({ x: -100, y })))).toBeCloseTo(40);
});

it('takes no guess before the alarm has rung', async () => {
  await game.openPrefab('Level_PIM_Time1');
  const [alarm, wait, ...guess] = solutions.Level_PIM_Time1;
  const isWon = () => game.level.getBelow(LevelBase)?.won;
  await game.play(guess);
  expect(isWon()).toBe(false);
  await game.play([alarm, wait, { press: 'confirm' }]);
  expect(isWon()).toBe(true);
});

it('settles on the nearest hour', async () => {
  await game.openPrefab('Level_PIM_Time1');
  const draw = [3, 5, 7.4].map((hour) => turned({ x: 0, y: 130 }, -30 * hour));
  await game.play([{ draw, in: 'clock' }, { wait: 0.3 }]);
  expect(shortWay(game.find('stab').angle)).toBeCloseTo(shortWay(-210));
});

it('rings for a moment also when the hand hurries past its hour', async () => {
  await game.openPrefab('Level_PIM_Time1');
  const draw = [3, 5, 7, 9, 11].map((hour) => turned({ x: 0, y: 130 }, -30 * hour));
  await game.play([{ draw, in: 'clock', seconds: 0.3 }]);
  const guess = solutions.Level_PIM_Time1.slice(2);
  await game.play(guess);
  expect(game.level.getBelow(LevelBase)?.won).toBe(true);
});

it('counts each touch from where it begins, and nothing the other way', async () => {
  await game.openPrefab('Level_PIM_Sleep');
  const counted = () => {
    const shown = game.level.getAllBelow(Label).find(({ text }) => text.endsWith(':100'));
    return Number(shown?.text.split(':')[0]);
  };
  const arc = (from: number, to: number): Move => ({
    draw: Array.from({ length: 21 }, (_, i) =>
      turned({ x: 0, y: 250 }, -from - ((to - from) * i) / 20),
    ),
    in: 'bed',
  });
  await game.play([arc(0, 100)]);
  expect(counted()).toBe(2);
  await game.play([arc(270, 180)]);
  expect(counted()).toBe(2);
  await game.play([arc(270, 315)]);
  expect(counted()).toBe(3);
});
