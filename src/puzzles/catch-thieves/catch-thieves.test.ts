/*
 * Checks how towns are read and how walks end, first on small drawn towns without a game, then in
 * a game with real touches.
 */
import { beforeAll, describe, expect, it } from 'vitest';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { patrol, readTown } from './beat';
import { ideas } from './ideas';
import { KAV_CathTheilf } from './KAV_CathTheilf';
import rows from './levels.json';
import { solutions } from './solutions';

testLevels(rows, solutions);

it('reads a town with its roads', () => {
  const town = readTown(`
    P3 - 2
    .  X |
    o  - T5
  `);
  expect(town.map(({ kind, value }) => `${kind} ${value}`)).toEqual([
    'police 3',
    'item 2',
    'empty 0',
    'thief 5',
  ]);
  // X joins both pairs across, 0 with 3 and 1 with 2. Nothing is drawn between 0 and 2, so they
  // are not neighbours. Sorting leaves the order of the signs out of it.
  expect(town.map(({ next }) => [...next].sort())).toEqual([
    [1, 3],
    [0, 2, 3],
    [1, 3],
    [0, 1, 2],
  ]);
});

// 3 + 2 equals the thief's 5, and that is enough; 3 + 1 is not. In the last town the only road
// from stop 0 leads back to where he began.
it.each([
  ['P3 - 2 - T5', [1, 2], 'caught'],
  ['P3 - 1 - T5', [1, 2], 'beaten'],
  ['2 - P3 - T5', [0], 'trapped'],
])('in %s the way %s ends: he is %s', (drawing, way, end) => {
  const rules = patrol(readTown(drawing));
  expect(way.reduce(rules.after, rules.start).end).toBe(end);
});

describe('a policeman', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  it('walks wherever a finger has drawn his way, and further when he is told so meanwhile', async () => {
    await game.openPrefab('Level_KAV_CathTheilf3');
    const { now, given } = game.level.need(KAV_CathTheilf);
    const [at] = now.way;
    const draw = [at, 0, 3, 6].map((stop) => given.stops[stop].position);
    // The tap comes while he still walks the drawn way, so stop 7 has to wait its turn.
    await game.play([{ draw, in: 'area' }, { tap: 'stop 7' }, { wait: 4 }]);
    // The component is asked again, as `now` above is the state from before the walk.
    expect(game.level.need(KAV_CathTheilf).now.way).toEqual([at, 0, 3, 6, 7]);
  });
  it.each(Object.entries(ideas))('loses in %s when he is greedy', async (prefab, greedy) => {
    for (const idea of Object.values(greedy)) {
      // Opened afresh for each idea, since the one before has ended the level.
      await game.openPrefab(prefab);
      await game.play(idea);
      expect(await outcome(game)).toBe('lost');
    }
  });
});
