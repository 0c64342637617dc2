/*
 * Checks the graphs, the way a stroke follows the finger, and whole levels played through a
 * simulated player. The stroke tests work on a bare trace and a small star; the others open a
 * level, draw on it and ask for the outcome. Strokes that ought to fail are followed by the right
 * solution, which shows that a failed try does no harm.
 */
import { beforeAll, describe, expect, it } from 'vitest';
import { beginTrace, type Graph, leadTrace, tours } from '../../kit/board';
import { between, distance, length, type Point } from '../../stage';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { graphs, window } from './boards';
import rows from './levels.json';
import { solutions } from './solutions';

testLevels(rows, solutions);

it.each(Object.entries(graphs))('%s can be traced from two of its points only', (_, graph) => {
  const found = graph.places.map((_place, start) => [...tours(graph, start)].length);
  // A stroke along every line must begin and end at the points where an odd number of lines meet,
  // and each graph has two of those.
  expect(found.filter((count) => count > 0)).toHaveLength(2);
  expect(Math.max(...found)).toBeGreaterThan(20);
});

describe('the stroke follows the finger', () => {
  // Three edges from point 0: two nearly side by side and one at a right angle. The first is
  // listed from its far end, so edges must work in both directions.
  const star: Graph = {
    places: [
      { x: 0, y: 0 },
      { x: 0, y: -200 },
      { x: -35, y: -200 },
      { x: 200, y: 0 },
    ],
    edges: [
      [1, 0],
      [0, 2],
      [0, 3],
    ],
  };
  it.each([
    ['straight down, from either side', { x: 6, y: -100 }, 0],
    ['to the other edge that is nearer', { x: -30, y: -100 }, 1],
    ['up to 45 degrees away', { x: 100, y: 99 }, 2],
    ['no farther', { x: 99, y: 100 }, -1],
  ])('%s', (_, finger, edge) => {
    const trace = beginTrace(0);
    leadTrace(star, trace, finger);
    expect(trace.next).toBe(edge);
  });

  it('reaches a point a little before its middle, and takes no edge twice', () => {
    const trace = beginTrace(0);
    // The edge is 200 long: with 20 left the point is not reached, with 19 it is.
    leadTrace(star, trace, { x: 180, y: 0 });
    expect(trace.points).toEqual([0]);
    leadTrace(star, trace, { x: 181, y: 0 });
    leadTrace(star, trace, { x: 0, y: 0 });
    expect(trace).toMatchObject({ points: [0, 3], edges: [2], next: -1 });
  });
});

describe('a stroke', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  it.each(Object.keys(graphs))('may cut the corners of %s by a thumb', async (prefab) => {
    await game.openPrefab(prefab);
    const [{ draw, ...move }] = solutions[prefab] as { draw: Point[]; in: string }[];
    const cut = (corner: Point, to: Point) => between(corner, to, 18 / distance(corner, to));
    // Each inner corner becomes two points, 18 before it and 18 after, while the ends stay: the 9
    // points of the house's stroke become 16.
    const round = draw.flatMap((corner, i) => {
      const [before, after] = [draw[i - 1], draw[i + 1]];
      return before && after ? [cut(corner, before), cut(corner, after)] : [corner];
    });
    await game.play([{ ...move, draw: round }]);
    expect(await outcome(game)).toBe('won');
  });

  it('may begin and turn far beside the points of the house', async () => {
    await game.openPrefab('Level_KAV_ConectLine');
    const [{ draw, ...move }] = solutions.Level_KAV_ConectLine as { draw: Point[]; in: string }[];
    // A thumb's 20 pixels, towards the middle.
    const scale = game.find('GameArea').scale;
    // The distance divided by the point's length is the share of the way to the middle, so no
    // point may lie at the middle itself.
    const beside = draw.map((point) => between(point, { x: 0, y: 0 }, 38 / scale / length(point)));
    await game.play([{ ...move, draw: beside }]);
    expect(await outcome(game)).toBe('won');
  });

  it('that misses a line is forgotten, and the next one counts from its start', async () => {
    await game.openPrefab('Level_KAV_ConectLine');
    const { places } = graphs.Level_KAV_ConectLine;
    const [tour] = tours(graphs.Level_KAV_ConectLine, places.length - 1);
    const draw = tour.map((point) => places[point]);
    // All but the last line, then that line alone: added together they would be a full tour, so a
    // win here would mean that the first stroke was remembered.
    await game.play([{ draw: draw.slice(0, -1), in: 'GameArea' }]);
    await game.play([{ draw: draw.slice(-2), in: 'GameArea' }, { wait: 2 }]);
    expect(game.level.find('tick')).toBeUndefined();
    await game.play(solutions.Level_KAV_ConectLine);
    expect(await outcome(game)).toBe('won');
  });

  it('may leave lines out where only its turns count, and may be tried again', async () => {
    await game.openPrefab('Level_JOT_FewLines');
    const through = (...points: number[]) => ({
      draw: points.map((point) => window.places[point]),
      in: 'GameArea',
    });
    // The first stroke needs only five straight lines but misses point 8. The second passes all
    // nine points but needs six lines, one more than allowed.
    await game.play([
      through(0, 1, 2, 5, 4, 3, 6, 7),
      through(0, 3, 4, 1, 2, 5, 8, 7, 6),
      { wait: 2 },
    ]);
    expect(game.level.find('tick')).toBeUndefined();
    await game.play(solutions.Level_JOT_FewLines);
    expect(await outcome(game)).toBe('won');
  });
});
