import { beforeAll, describe, expect, it } from 'vitest';
import { Board, cellIn, cellsWith, type Grid, pitchOf, placeOf } from '../../kit/board';
import { coverings, coveringsFromAnywhere, moveOver } from '../../kit/board/solve';
import { LevelBase } from '../../shell/levels';
import type { Point } from '../../stage';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import * as boards from './boards';
import rows from './levels.json';
import { solutions } from './solutions';

testLevels(rows, solutions);

const { butterfly, castle, crown, ducks, golf, moon, orangeTree, pencil, plainBoards } = boards;
const from = (grid: Grid, sign: string, shut: number[] = []) =>
  coverings(
    grid,
    cellsWith(grid, sign).map((start) => ({ start })),
    shut,
  );

/** Up to a thousand. */
const count = (ways: Iterator<unknown>): number => {
  let found = 0;
  while (found < 1000 && !ways.next().done) found++;
  return found;
};
const covered = cellsWith(orangeTree, 'o');
const hole = cellsWith(golf, 'h');
const toSpike = { start: cellsWith(crown, 'W')[0], end: cellsWith(crown, 'o')[0] };

describe('boards are neither trivial nor down to one hidden way', () => {
  it.each([
    ['face', coveringsFromAnywhere(plainBoards.Level_PIM_OneDraw.grid)],
    ['robot', coveringsFromAnywhere(plainBoards.Level_PIM_OneDraw2.grid)],
    ['orange tree', coveringsFromAnywhere(orangeTree)],
    ['golf', from(golf, 'S', hole)],
    ['pencil', coveringsFromAnywhere(pencil)],
    ['moon', from(moon, 'W')],
    ['butterfly', from(butterfly, 'o')],
    ['crown', coverings(crown, [toSpike])],
    ['castle', from(castle, 'W')],
  ])('%s', (_, ways) => {
    const found = count(ways);
    expect(found).toBeGreaterThan(5);
    expect(found).toBeLessThan(300);
  });
});

describe('what a level is about can not be left out', () => {
  const places = (grid: Grid) => cellsWith(grid, '.', 'b').map((cell) => from(grid, 'S', [cell]));
  it.each([
    ['the orange must go', [coveringsFromAnywhere(orangeTree, covered)]],
    ['the ball fits nowhere but into the hole', places(golf)],
    ['the flag must be rubbed out', [from(pencil, 'S')]],
    ['the wolf must go through the portal', [from(butterfly, 'W')]],
    [
      'one wolf can not do it',
      cellsWith(castle, 'W').map((start) => coverings(castle, [{ start }])),
    ],
    [
      'the green sheep must change places, and with the right portal',
      cellsWith(crown, 'G', 'o')
        .filter((end) => end !== toSpike.end)
        .map((end) => coverings(crown, [{ ...toSpike, end }])),
    ],
  ])('%s', (_, ways) => {
    expect(ways.map(count)).toEqual(ways.map(() => 0));
  });
});

describe('strokes', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  /** Through these cells of a board, as [column, row]. */
  const through = (grid: Grid, ...cells: [number, number][]): { draw: Point[]; in: string } => ({
    draw: cells.map(([x, y]) => placeOf(grid, cellIn(grid, { x, y }), pitchOf(grid))),
    in: 'moveRoot',
  });
  const visited = () => game.find('moveRoot').need(Board).visitedCells;

  it('may be tried again and again where nothing is at stake', async () => {
    const { grid } = plainBoards.Level_PIM_OneDraw;
    await game.openPrefab('Level_PIM_OneDraw');
    await game.play([through(grid, [0, 0], [3, 0]), { wait: 2 }]);
    expect(visited()).toEqual([]);
    await game.play(solutions.Level_PIM_OneDraw);
    expect(await outcome(game)).toBe('won');
  });

  it('follow a finger that is fast and cuts corners', async () => {
    const { grid } = plainBoards.Level_PIM_OneDraw;
    await game.openPrefab('Level_PIM_OneDraw');
    // Past two corners of the board, and around the eyes.
    const cells = [0, 1, 2, 7, 11, 14, 10, 9, 13, 12, 8, 4];
    await game.play([{ ...moveOver(grid, cells), seconds: 0.1 }]);
    expect(await outcome(game)).toBe('won');
  });

  it('begin only where they may', async () => {
    await game.openPrefab('Level_PIM_OneDraw5');
    const [, stroke] = solutions.Level_PIM_OneDraw5;
    await game.play([stroke, { wait: 2 }]);
    expect(visited()).toEqual([]);
    await game.play(solutions.Level_PIM_OneDraw5);
    expect(await outcome(game)).toBe('won');
  });

  it('leave no way out but the hole to a ball', async () => {
    await game.openPrefab('Level_PIM_OneDraw3');
    const ball = game.find('hideNode');
    const lying = ball.position;
    const places = (...cells: [number, number][]) => through(golf, ...cells);
    for (const away of [places([2, 2], [2, 5]), places([2, 2], [0, 0])]) {
      await game.play([away, { wait: 0.3 }]);
      expect(ball.position).toEqual(lying);
    }
  });

  it.each([
    ['a wolf that stays hungry', 'OneDraw_JOT_1', through(moon, [5, 2], [5, 4])],
    [
      'a stroke that does not end on the green sheep',
      'OneDraw_JOT_3',
      through(crown, [0, 0], [0, 4]),
    ],
    ['no stroke at all', 'OneDraw_JOT_1', through(moon, [1, 0], [1, 0])],
  ])('lose with %s', async (_, prefab, stroke) => {
    await game.openPrefab(prefab);
    await game.play([stroke]);
    expect(await outcome(game)).toBe('lost');
  });

  it('can be drawn on while a trade is under way, and are free again after it', async () => {
    await game.openPrefab('OneDraw_JOT_2');
    await game.play([through(butterfly, [1, 5], [1, 4]), through(butterfly, [3, 3], [1, 3])]);
    await game.play([through(butterfly, [1, 2], [2, 2])]);
    expect(visited()).toEqual([21, 20, 19, 13, 14]);
    await game.play(solutions.OneDraw_JOT_2);
    expect(await outcome(game)).toBe('won');
  });

  it('are not judged when somebody is touched who has traded already', async () => {
    await game.openPrefab('OneDraw_JOT_2');
    const [trade, stroke] = solutions.OneDraw_JOT_2;
    await game.play([trade, { wait: 0.5 }, through(butterfly, [3, 3], [4, 4]), { wait: 0.5 }]);
    expect(game.level.getBelow(LevelBase)?.verdict).toBeUndefined();
    await game.play([stroke]);
    expect(await outcome(game)).toBe('won');
  });

  it('from the wolf to the portal are the trade, too', async () => {
    await game.openPrefab('OneDraw_JOT_2');
    const [, stroke] = solutions.OneDraw_JOT_2;
    await game.play([through(butterfly, [3, 3], [3, 5], [1, 5]), { wait: 0.5 }, stroke]);
    expect(await outcome(game)).toBe('won');
  });

  it('are not taught the trade again once it is made', async () => {
    await game.openPrefab('OneDraw_JOT_2');
    const isTaught = () => game.level.find('guide') !== undefined;
    await game.play([through(butterfly, [1, 5], [1, 5]), { wait: 2 }]);
    expect(isTaught()).toBe(true);
    await game.play([solutions.OneDraw_JOT_2[0], { wait: 2 }]);
    expect(isTaught()).toBe(false);
  });

  it.each([
    ['the portal is dragged to the sheep', [through(crown, [5, 0], [3, 2])]],
    ['both are tapped', [through(crown, [5, 0], [5, 0]), through(crown, [3, 2], [3, 2])]],
    [
      'it is dragged there after a tap on the portal',
      [through(crown, [5, 0], [5, 0]), through(crown, [3, 2], [5, 0])],
    ],
  ])('may end on a green sheep that has traded places: %s', async (_, trade) => {
    await game.openPrefab('OneDraw_JOT_3');
    await game.play([...trade, { wait: 0.5 }, ...solutions.OneDraw_JOT_3.slice(1)]);
    expect(await outcome(game)).toBe('won');
  });

  it('wait for all three wolves', async () => {
    await game.openPrefab('OneDraw_JOT_4');
    const [first, second, third] = solutions.OneDraw_JOT_4;
    await game.play([first, second, { wait: 2 }]);
    await game.play([third]);
    expect(await outcome(game)).toBe('won');
  });

  it('that cut sheep off leave the three wolves stuck', async () => {
    await game.openPrefab('OneDraw_JOT_4');
    const level = game.level.getBelow(LevelBase);
    await game.play([through(castle, [0, 0], [0, 1])]);
    expect(level?.isStuck).toBe(false);
    await game.play([through(castle, [1, 1], [1, 2], [2, 2], [2, 4], [4, 4])]);
    expect(level?.isStuck).toBe(true);
  });

  it('turn only four times in the pond', async () => {
    await game.openPrefab('Level_PIM_OneDraw6');
    await game.play([
      through(ducks, [2, 1], [3, 1], [4, 2], [1, 2], [1, 3], [4, 3], [3, 4], [2, 4]),
      { wait: 2 },
    ]);
    expect(visited()).toEqual([]);
    await game.play(solutions.Level_PIM_OneDraw6);
    expect(await outcome(game)).toBe('won');
  });
});
