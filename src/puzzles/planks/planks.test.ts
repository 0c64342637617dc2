/*
 * Checks the river puzzles from the rules up to the running game. The walk of a sheep is tested on
 * a small river without a game, the solver on the real boards, and the rest by dragging planks in
 * a game that is started once and shared. Each of those tests therefore opens its own level first.
 * Expected places are columns and rows of boards eight cells wide.
 */
import { beforeAll, describe, expect, it } from 'vitest';
import { readGrid } from '../../kit/board';
import { fromEach } from '../../kit/fromEach';
import { levelRoot } from '../../shell/solution';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { boards } from './boards';
import rows from './levels.json';
import { BoardType, type Laid, River } from './river';
import { Stack } from './Stack';
import { lay, solutions, wayOn } from './solutions';
import { solve } from './solve';
import { ThroughItem } from './ThroughItem';
import { trayPlaces } from './tray';

testLevels(rows, solutions);

const { Straight, Overlapping, Circuitous, DownCircutous } = BoardType;
/** Planks as rows of kind, column and row of the left cell. */
const planks = (...all: [type: BoardType, x: number, y: number][]): Laid[] =>
  all.map(([type, x, y]) => ({ type, cell: x + 8 * y }));

// The wolf in column 4 of row 4 snaps to its left, so column 3 of that row is guarded.
describe('a sheep on planks', () => {
  const river = new River(
    readGrid(`
      . . C . . . . .
      ~ ~ ~ ~ ~ ~ ~ ~
      ~ ~ ~ ~ ~ ~ ~ ~
      ~ ~ ~ ~ ~ ~ ~ ~
      ~ ~ ~ ~ W ~ O ~
      . . S . . . . .
    `),
    ['left'],
  );
  const sheep = 2 + 8 * 5;
  // Gives the ending with the column and row of the last cell: cell 35 becomes 3, 4.
  const end = (...laid: [BoardType, number, number][]) => {
    const { ending, end } = river.walk(sheep, planks(...laid));
    return [ending, end % 8, Math.floor(end / 8)];
  };

  // A guarded cell counts as soon as the plank covers it: the crossing at 2, 4 also lies on column
  // 3, so the walk ends there with the wolf. With two turns the sheep goes up column 2 to row 2,
  // down column 1 to row 3, and up again in column 0, where row 2 has no plank.
  it.each<[string, [BoardType, number, number][], unknown[]]>([
    ['falls where there is none', [], ['water', 2, 4]],
    ['goes straight on', [[Straight, 2, 4]], ['water', 2, 3]],
    ['crosses over from the left', [[Overlapping, 2, 4]], ['wolf', 3, 4]],
    ['crosses over from the right', [[Overlapping, 1, 4]], ['water', 1, 3]],
    ['is turned back to its bank', [[DownCircutous, 1, 4]], ['stuck', 1, 5]],
    ["can't get onto a bend from its closed side", [[Circuitous, 1, 4]], ['stuck', 2, 4]],
    [
      'turns back twice',
      [
        [Straight, 2, 4],
        [Straight, 2, 3],
        [DownCircutous, 1, 2],
        [Circuitous, 0, 3],
      ],
      ['water', 0, 2],
    ],
    [
      'gets home',
      [
        [Straight, 2, 4],
        [Straight, 2, 3],
        [Straight, 2, 2],
        [Straight, 2, 1],
      ],
      ['goal', 2, 0],
    ],
  ])('%s', (_, laid, expected) => {
    expect(end(...laid)).toEqual(expected);
  });
});

it('leaves a few ways over each river, and every kind of plank is needed', () => {
  const ways = fromEach(boards, ({ drawing, attacks, stacks }) => {
    const all = [...solve(new River(readGrid(drawing), attacks), stacks)];
    // A kind counts as unused as soon as one solution does without it, so an empty list means that
    // every solution needs every kind.
    const unused = Object.keys(stacks).filter((kind) =>
      all.some((laid) => laid.every(({ type }) => BoardType[type] !== kind)),
    );
    // Sorted strings make two layouts equal when they hold the same planks, in whatever order
    // these were laid.
    const layouts = new Set(
      all.map((laid) => JSON.stringify(laid.map((one) => JSON.stringify(one)).sort())),
    );
    return { count: layouts.size, unused };
  });
  for (const [name, { count, unused }] of Object.entries(ways)) {
    expect(count, name).toBeLessThan(10);
    expect(unused, name).toEqual([]);
  }
});

describe('in the running game', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  it.each<[string, place: number, Laid[]]>([
    ['the water', 8, planks([Straight, 3, 6])],
    ['a wolf beside the way', 7, planks([Straight, 3, 6], [Straight, 3, 5])],
    ['a stone', 10, planks([Straight, 4, 6], [Straight, 4, 5], [Straight, 4, 4])],
    ['a bend that leads back', 8, planks([DownCircutous, 3, 6])],
  ])('a sheep is lost to %s', async (_, place, laid) => {
    await game.open(16, place);
    // The first river is at place 7, hence the 6 taken off.
    await game.play(lay(boards[`Level_KAV_ThroughRiver${place - 6}`], laid));
    expect(await outcome(game)).toBe('lost');
  });

  it('two sheep that meet throw each other into the water', async () => {
    await game.open(16, 12);
    // The two ways mirror each other, from columns 2 and 5 inwards to 3 and 4. Both sheep thus
    // come onto the last crossing at the same time from opposite sides and meet in its middle.
    const ways = planks(
      [Straight, 2, 6],
      [Overlapping, 2, 5],
      [Straight, 5, 6],
      [Overlapping, 4, 5],
    );
    const crossing = planks([Overlapping, 3, 4]);
    await game.play(lay(boards.Level_KAV_ThroughRiver6, [...ways, ...crossing]));
    expect(await outcome(game)).toBe('lost');
    expect(game.level.getAllBelow(ThroughItem).map(({ WasCathed }) => WasCathed)).toEqual([
      true,
      true,
    ]);
  });

  it('tips alone lead over the river, also from planks that are in the way', async () => {
    await game.open(16, 9);
    // Only the first move is taken, so the plank lies in the river but the sheep are not sent off
    // yet.
    const [wrong] = lay(boards.Level_KAV_ThroughRiver3, planks([Overlapping, 5, 6]));
    await game.play([wrong]);
    // A tip first takes back a wrong plank, then lays a missing one, and presses start when
    // nothing is left to change. That press ends the loop; the limit of 20 stops tips that go
    // round in circles.
    for (let tips = 0, isOver = false; tips < 20 && !isOver; tips++) {
      const [move] = wayOn(levelRoot()) ?? [{ wait: 1 }];
      await game.play([move]);
      isOver = 'press' in move;
    }
    expect(await outcome(game)).toBe('won');
  });

  it('takes planks back, and has no more than there are', async () => {
    await game.open(16, 8);
    const board = boards.Level_KAV_ThroughRiver2;
    const left = () => game.level.getAllBelow(Stack).map(({ BoardNum }) => BoardNum);
    const [first, ...more] = lay(board, planks([Circuitous, 2, 3], [Circuitous, 4, 4]));
    await game.play([first]);
    expect(left()).toEqual([8, 0, 1]);
    // The last move would press start, so it is left out. The stack of this kind is empty by now,
    // and the second drag must change nothing.
    await game.play(more.slice(0, -1));
    expect(left()).toEqual([8, 0, 1]);
    // In the river they are held as they lie.
    const at = { x: -86, y: 43 };
    // The drag starts at the middle of the laid plank, between its two cells, and ends on the
    // second stack, whose count goes back to 1.
    await game.play([{ draw: [at, trayPlaces(board.stacks)[1]], in: 'GameArea' }]);
    expect(left()).toEqual([8, 1, 1]);
  });
});
