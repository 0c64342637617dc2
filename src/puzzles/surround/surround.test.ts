import { beforeAll, describe, expect, it } from 'vitest';
import { readGrid } from '../../kit/board';
import { playTurns, TurnLevel } from '../../kit/turns';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { boards } from './boards';
import { nosesOf } from './ideas';
import rows from './levels.json';
import { flight, type Hunt, hunting } from './runner';
import { blocking, solutions } from './solutions';

testLevels(rows, solutions);

describe('a runner', () => {
  it.each<[string, string, number | undefined]>([
    ['takes the nearest way out', '. . . . .\n . . . . .\n. . . S .\n . . . . .\n. . . . .', 14],
    [
      'takes the first of two that are equally good',
      '. . . . .\n . . . . .\n. . S . .\n . . . . .\n. . . . .',
      6,
    ],
    [
      'keeps away from blockers when no way out is left',
      '# # # # #\n# . . . #\n# S . . #\n# . . . #\n# # # # #',
      12,
    ],
    [
      'stays where he is caught',
      '. . . . .\n . # # . .\n. # S # .\n . # # . .\n. . . . .',
      undefined,
    ],
  ])('%s', (_, drawing, goal) => {
    const rules = hunting({ grid: readGrid(drawing) });
    expect(flight(rules.board, rules.start)).toBe(goal);
  });

  it('is caught on the first boards by whoever blocks the cell before his nose, and not on the last', () => {
    const isWon = (board: (typeof boards)[string]) => {
      const rules = hunting(board);
      const end = nosesOf(board).reduce<Hunt>(rules.after, rules.start);
      return rules.verdict(end) === 'won';
    };
    const names = rows.flatMap(({ levels }) => Object.values(levels)).slice(0, 10);
    expect(names.map((name) => isWon(boards[name]))).toEqual(names.map((_, i) => i < 5));
  });
});

describe('a hunt', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  it.each(['Level_KAV_GraspChess3', 'Level_KAV_GraspChess11'])(
    'can be lost on %s',
    async (name) => {
      await game.openPrefab(name);
      await game.play(
        playTurns(hunting(boards[name]), nosesOf(boards[name]), blocking(boards[name])),
      );
      expect(await outcome(game)).toBe('lost');
    },
  );

  it('takes no blocker on a cell that is taken', async () => {
    const board = boards.Level_KAV_GraspChess11;
    const rules = hunting(board);
    await game.openPrefab('Level_KAV_GraspChess11');
    const { runner, blocked } = rules.start;
    await game.play([runner, blocked[0]].flatMap((cell) => blocking(board)(cell, rules.start)));
    expect(game.level.getBelow(TurnLevel<Hunt, number>)?.now).toEqual(rules.start);
  });
});
