import { expect, it } from 'vitest';
import { outcome, testLevels } from '../../testing/levels';
import { startGame } from '../../testing/player';
import { Level_JOT_People } from './Level_JOT_People';
import rows from './levels.json';
import { Strip } from './Strip';
import { accuse, solutions } from './solutions';

testLevels(rows, solutions);

it('whoever looks most like the suspect is met first, and what is his is refused', async () => {
  const game = await startGame();
  await game.openPrefab('Level_JOT_people_1');
  const { strips, case: riddle } = game.level.need(Level_JOT_People).given;
  for (const strip of strips) {
    const { slices } = strip.need(Strip).given;
    const order = slices.map(({ name }) => Number(name));
    expect(order[2]).toBe(riddle.okNum);
    expect([order[1], order[3]]).toContain(riddle.double);
  }
  await game.play(accuse(riddle.double));
  expect(game.said).toEqual(['不是我！我的披风拖到地！']);
  await game.play(accuse().slice(6));
  expect(game.said).toEqual(['这不是我的帽子！']);
  await game.play(accuse());
  expect(await outcome(game)).toBe('won');
});
