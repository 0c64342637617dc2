/*
 * Checks the levels without pictures first, then in the game. layOut and linesOf turn a trip into
 * lines, tryOut lets a March walk them and tells its end, the nearest that two came and the first
 * line that cannot be drawn, and foresee looks for a clash on the same roads. The tests in the
 * running game share one player, started once before them, so each opens its own prefab before it
 * plays.
 */
import { beforeAll, describe, expect, it } from 'vitest';
import { LevelBase } from '../../shell/levels';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { ideas } from './ideas';
import rows from './levels.json';
import { foresee } from './rules/foresee';
import { solutions } from './solutions';
import { tryOut } from './trial';
import { layOut, linesOf, roadsOf, termsOf } from './trip';
import { trips } from './trips';

testLevels(rows, solutions, { forgiving: true });

/** Px that a solution leaves between any two, so that an unsteady hand wins, too. */
const ROOM = 68;

const levels = trips.flatMap(([Level, all]) =>
  Object.entries(all).map(([name, trip]) => [name, Level, trip] as const),
);
// Somebody who swims about needs the running game.
const quiet = levels.filter(([, , { danger }]) => danger !== 'crocodile');

describe('whoever walks', () => {
  it.each(quiet)('%s the way of its tip keeps his distance', (_, Level, trip) => {
    const layout = layOut(trip);
    const lines = linesOf(trip, layout);
    const { end, nearest, refused } = tryOut(Level, trip, lines);
    expect(refused).toBe(-1);
    expect(end?.won).toBe(true);
    // Two have met below 56 px unless the kind of level sets its own near, so 68 leaves 12 px to
    // spare. With a single line nearest stays Infinity and passes.
    expect(nearest).toBeGreaterThan(ROOM);
    // Nobody is warned without need.
    const { clash } = foresee(termsOf(trip, layout, Level.terms), roadsOf(lines));
    expect(clash).toBeUndefined();
  });

  const several = levels.filter(([, , trip]) => layOut(trip).starts.length > 1);
  it.each(several)('%s straight to his goal gets into trouble', (_, Level, trip) => {
    // Without ways, linesOf joins each start directly to its goal.
    const { end, refused } = tryOut(Level, trip, linesOf({ ...trip, ways: [] }, layOut(trip)));
    // A lost march or a line that cannot be drawn both count as trouble. If the march has no end
    // after 60 seconds, the left side is undefined instead of false and the test fails.
    expect(end?.won && refused < 0).toBe(false);
  });
});

it('leaves a bee with the wrong chick, and says so before', () => {
  const [name, Level, trip] = levels.find(([name]) => name === 'Level_PIM_NewConenectLine21') ?? [];
  if (!Level || !trip) throw new Error(`${name} is gone`);
  const layout = layOut(trip);
  const [a, b] = trip.ways;
  const lines = linesOf({ ...trip, ways: [a, b, '3,3.55 3.6,3.55'] }, layout);
  // Lines count from 0, so this is the third. A meeting would name both lines; here one fails
  // alone.
  expect(tryOut(Level, trip, lines)).toMatchObject({ refused: -1, end: { failed: [2] } });
  expect(foresee(termsOf(trip, layout, Level.terms), roadsOf(lines)).clash).toBeDefined();
});

describe('in the running game', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  it.each<[string, string, string?]>([
    ['two who meet', 'Level_PIM_NewConenectLine2'],
    ['balls that meet', 'Level_PIM_NewConenectLine15'],
    ['a crossing, however long the way to it is', 'Level_PIM_NewConenectLine26', 'crossing late'],
    ['the wrong order', 'Level_PIM_NewConenectLine6'],
    ['chicks that meet', 'Level_PIM_NewConenectLine11'],
    ['bees that are too few', 'Level_PIM_NewConenectLine23'],
    ['sheep that are too few', 'Level_PIM_NewConenectLine30'],
    ['somebody in the bushes', 'Level_KAV_NewConenectLine7'],
    ['apples that were left', 'Level_PIM_NewConenectLine32'],
  ])('is lost to %s', async (_, prefab, idea = 'straight') => {
    await game.openPrefab(prefab);
    await game.play(ideas[prefab][idea]);
    expect(await outcome(game)).toBe('lost');
  });

  it('says whom he is after while only the other one has a way', async () => {
    await game.openPrefab('Level_PIM_NewConenectLine16');
    await game.play([solutions.Level_PIM_NewConenectLine16[0], { wait: 1.2 }]);
    expect(game.said).toEqual(['我要去抓兔子！']);
  });

  it('tells why nobody gets a second way, and lets a line begin at the goal', async () => {
    await game.openPrefab('Level_PIM_NewConenectLine4');
    const [left, right, middle] = solutions.Level_PIM_NewConenectLine4;
    // The points are copied first, as reverse() works in place and would turn the shared solution
    // round.
    const back = 'draw' in right ? { ...right, draw: [...right.draw].reverse() } : right;
    await game.play([left, left]);
    expect(game.said.join()).toContain('画好就不能改');
    await game.play([back, back, { wait: 3 }]);
    // A march is not judged before every start has a way, and the middle one still lacks his.
    expect(game.level.need(LevelBase).hadEnd).toBe(false);
    await game.play([middle]);
    expect(await outcome(game)).toBe('won');
  });
});
