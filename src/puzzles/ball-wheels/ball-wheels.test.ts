import { expect, it } from 'vitest';
import { testLevels } from '../../testing/levels';
import { startGame } from '../../testing/player';
import { KAV_BallGo } from './KAV_BallGo';
import rows from './levels.json';
import { solutions } from './solutions';
import { type Ball, changed, rulesOf, type Wheel, wheels } from './wheel';

// What has been turned stays so.
testLevels(rows, solutions, { forgiving: true, lostTry: ['Level_KAV_BallGo02'] });

/** All ends of a wheel, however the ball gets there. */
function endsOf(wheel: Wheel): Ball[] {
  const rules = rulesOf(wheel);
  const seen = new Map([[JSON.stringify(rules.start), rules.start]]);
  for (const ball of seen.values())
    for (const way of rules.verdict(ball) ? [] : rules.turns(ball)) {
      const next = rules.after(ball, way);
      const rounded = { ...next, at: Math.round(next.at) };
      seen.set(JSON.stringify(rounded), rounded);
    }
  return [...seen.values()].filter(({ end }) => end);
}

it('lets the ball fall when the gap lies under it, though not to the degree', async () => {
  const game = await startGame();
  await game.openPrefab('Level_KAV_BallGo02');
  const draw = Array.from({ length: 60 }, (_, i) => {
    const turn = (i * 3 * Math.PI) / 180;
    return { x: 290 * Math.cos(turn), y: 290 * Math.sin(turn) };
  });
  await game.play([{ draw, in: 'wheel', seconds: 2 }]);
  await game.steps(120);
  expect(game.level.getBelow(KAV_BallGo)?.now.ring).toBe(1);
});

it('is won only with both plus gates before the doubling one', () => {
  const won = endsOf(wheels.Level_KAV_BallGo02).filter(({ end }) => end === 'won');
  expect(won.length).toBeGreaterThan(0);
  for (const { used } of won) expect(used.slice(0, 2).sort()).toEqual(['0:285', '0:75']);
});

it('has one right exit, and +100 makes too fat for any', () => {
  const ends = endsOf(wheels.Level_KAV_BallGo);
  expect(ends.some(({ end }) => end === 'won')).toBe(true);
  for (const { used, end } of ends) {
    expect(used).not.toContain('0:70');
    if (end === 'won') expect(used).not.toContain('2:300');
  }
});

it.each([
  [5, '÷2', 2.5],
  [12, '+30', 42],
  [12, '-30', -18],
  [30, 'x3', 90],
])('%i through %s makes %d', (score, change, result) => {
  expect(changed(score, change)).toBe(result);
});
