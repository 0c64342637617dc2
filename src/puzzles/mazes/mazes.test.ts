/*
 * Plays the maze levels in one running game and checks how they end. Apart from the common run
 * over the level rows, each test opens a prefab, plays lines and waits, and asks for the outcome.
 * The lines come from the same way-finding as the solutions, or are bent on purpose: too short,
 * reversed, broken in pieces or led to the wrong place.
 */
import { beforeAll, describe, expect, it, vi } from 'vitest';
import { cellWith } from '../../kit/board';
import { LevelBase } from '../../shell/levels';
import type { Solution } from '../../shell/solution';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { Danger } from './dangers';
import { gardens } from './gardens';
import rows from './levels.json';
import { gate, tree } from './mazes';
import { lineIn, solutions } from './solutions';
import { placesOf, wayThrough } from './solve';

testLevels(rows, solutions, { forgiving: true });

/**
 * Started once and shared, so each test has to open its own prefab before it plays.
 */
let game: Player;
beforeAll(async () => {
  game = await startGame();
});

/** The shortest ways, as somebody draws them who thinks of no danger and of nobody else. */
const shortest = (prefab: string): Solution =>
  ['Aa', 'Bb']
    .slice(0, gardens[prefab].wishes.length)
    .map(([from, to]) => lineIn(gardens[prefab].maze, from, to));

describe('the shortest way is', () => {
  // The first word only fills the title; each row runs the same steps.
  it.each([
    ['watched', 'Level_PIM_Maze2'],
    ['mined', 'Level_PIM_Maze3'],
    ['shared', 'Level_PIM_Maze7'],
    ['shared', 'Level_PIM_Maze8'],
    ['shared', 'Level_PIM_Maze9'],
    ['shared', 'Level_PIM_Maze10'],
    ['shared', 'Level_PIM_Maze11'],
    ['shared', 'Level_PIM_Maze12'],
  ])('%s in %s', async (_, prefab) => {
    await game.openPrefab(prefab);
    await game.play(shortest(prefab));
    expect(await outcome(game)).toBe('lost');
  });
});

it('is lost when the snake is led to the monkey', async () => {
  await game.openPrefab('Level_PIM_Maze2');
  await game.play([lineIn(tree, '!', 'A')]);
  expect(await outcome(game)).toBe('lost');
});

it('blows the mine up only by a line to the light, from either end', async () => {
  await game.openPrefab('Level_PIM_Maze3');
  // Relies on the order that clearing gives: the danger's line, the pause, the walker's line.
  const [fuse, wait, home] = solutions.Level_PIM_Maze3;
  // Each of these lines joins the monkey's cell to only one of the two, the mine or the light, so
  // neither may set it off.
  await game.play([lineIn(gate, '!', 'A'), wait, lineIn(gate, 'i', 'A'), wait]);
  const mine = game.level.getBelow(Danger);
  // The fallback only provides a position: without a mine, the next check gets undefined and
  // fails.
  const { position } = mine?.node ?? game.level;
  expect(mine?.reaches(position)).toBe(true);
  await game.play([fuse, wait]);
  expect(mine?.reaches(position)).toBe(false);
  await game.play([home]);
  expect(await outcome(game)).toBe('won');
});

it('lets one try again after a way that ends short, whatever becomes of the cross', async () => {
  const mark = vi.spyOn(LevelBase.prototype, 'ShowObj').mockResolvedValue(null);
  await game.openPrefab('Level_PIM_Maze');
  // Cells are numbered row by row from 0, so in a maze five columns wide 22 lies right above 27,
  // and the way is a single step.
  const draw = placesOf(gardens.Level_PIM_Maze.maze, [27, 22]);
  await game.play([{ draw, in: 'mazePanel' }, { wait: 1.5 }, ...solutions.Level_PIM_Maze]);
  expect(await outcome(game)).toBe('won');
  mark.mockRestore();
});

describe('a way', () => {
  const [home, goal] = ['A', 'a'].map((sign) => placesOf(tree, [cellWith(tree, sign)])[0]);

  it('that begins at its goal is crossed out, and told where to begin', async () => {
    // Only watches: the real ShowObj still runs, unlike in the test above.
    const mark = vi.spyOn(LevelBase.prototype, 'ShowObj');
    await game.openPrefab('Level_PIM_Maze2');
    await game.play([{ draw: [goal, home], in: 'mazePanel' }, { wait: 0.5 }]);
    expect(mark).toHaveBeenCalledWith('Xz_Cw', expect.anything());
    mark.mockRestore();
    expect(game.said).toContain('从我这里开始画！');
    // The full solution must still win, so the rejected line may not have decided the level.
    await game.play([{ wait: 1 }, ...solutions.Level_PIM_Maze2]);
    expect(await outcome(game)).toBe('won');
  });

  it('may end anywhere on the plate, but not beside it', async () => {
    await game.openPrefab('Level_PIM_Maze2');
    const [walk, wait] = solutions.Level_PIM_Maze2;
    // Ends the given distance below the middle of the plate, since y grows upwards. Home and goal
    // share a column in this maze, so two points make the whole way; it crosses the snake's cell,
    // which is why the snake is led off first.
    const end = (below: number): Solution => [
      { draw: [home, { x: goal.x, y: goal.y - below }], in: 'mazePanel' },
      { wait: 4 },
    ];
    await game.play([walk, wait, ...end(41)]);
    // No verdict yet means the line that ended 41 off neither won nor lost, so the one ending 39
    // off can be tried in the same level.
    expect(game.level.need(LevelBase).verdict).toBeUndefined();
    await game.play(end(39));
    expect(await outcome(game)).toBe('won');
  });
});

it('lets one draw on whose thumb has slipped, and calls the walk off', async () => {
  await game.openPrefab('Level_PIM_Maze4');
  const { maze } = gardens.Level_PIM_Maze4;
  const way = placesOf(maze, wayThrough(maze, 'A', 'a'));
  // Both pieces contain point 8, so the second begins exactly where the first stopped.
  const pieces = [way.slice(0, 9), way.slice(8)].map((draw) => ({ draw, in: 'mazePanel' }));
  await game.play([pieces[0], { wait: 0.5 }, pieces[1]]);
  expect(await outcome(game)).toBe('won');
});

it('lets a way for two be drawn in pieces, and waits for the other one', async () => {
  await game.openPrefab('Level_PIM_Maze6');
  const { maze } = gardens.Level_PIM_Maze6;
  const way = placesOf(maze, wayThrough(maze, 'A', 'a'));
  const pieces = [way.slice(0, 4), way.slice(3)].map((draw) => ({ draw, in: 'mazePanel' }));
  // The first way of the solution belongs to A, who has already been given one in pieces; slice(1)
  // leaves the way of B.
  await game.play([...pieces, { wait: 2 }, ...solutions.Level_PIM_Maze6.slice(1)]);
  expect(await outcome(game)).toBe('won');
});
