import { beforeAll, expect, it } from 'vitest';
import { LevelBase } from '../../shell/levels';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import rows from './levels.json';
import { solutions } from './solutions';

testLevels(rows, solutions);

const begin = solutions.Level_REM_PickGold.slice(0, 1);

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

it('waits until the player begins', async () => {
  await game.openPrefab('Level_REM_PickGold');
  await game.steps(30 * 60);
  const level = game.level.need(LevelBase);
  expect([level.verdict, level.isStuck]).toEqual([undefined, false]);
});

it('nine of ten are too few, and the neck has grown by all that was caught', async () => {
  await game.openPrefab('Level_REM_PickGold');
  await game.play(begin);
  const neck = game.find('neck');
  const before = neck.height;
  const caught: number[] = [];
  const { level } = game;
  const pieces = () => level.children.filter(({ name, active }) => name === 'gb' && active);
  const lengths = new Map<object, number>();
  for (let step = 0; step < 900; step++) {
    for (const piece of pieces()) lengths.set(piece, piece.height);
    const tortoise = game.find('tortoise');
    const [next] = pieces().filter(({ y }) => y > tortoise.y);
    // The first one gets away.
    tortoise.x = next && lengths.size > 1 ? next.x : 900;
    await game.steps(1);
    for (const [piece, length] of lengths)
      if (!(piece as typeof level).isValid) {
        caught.push(length);
        lengths.delete(piece);
      }
  }
  expect(await outcome(game)).toBe('lost');
  expect(neck.height - before).toBeCloseTo(
    caught.reduce((sum, one) => sum + one, 0),
    0,
  );
});
