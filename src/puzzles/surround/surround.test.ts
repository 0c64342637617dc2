import { beforeAll, describe, expect, it, vi } from 'vitest';
import { uiModule } from '../../framework/boxes';
import { readGrid } from '../../kit/board';
import { playTurns, TurnLevel } from '../../kit/turns';
import { LevelBase } from '../../shell/levels';
import { between, distance } from '../../stage';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { boards } from './boards';
import { ideas, nosesOf } from './ideas';
import { KAV_NewGraspChess } from './KAV_NewGraspChess';
import { type Deed, readFold, type Siege, sheltering } from './lamb';
import { columnsLayout, rowsLayout } from './layout';
import rows from './levels.json';
import { flight, type Hunt, hunting } from './runner';
import { blocking, fencing, solutions } from './solutions';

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

describe('a lamb', () => {
  const rules = sheltering(
    readFold(`
      _ _ . _ _
      _ 1 _ . _
      . _ . _ .
      _ a _ . _
      . _ L _ .
      _ . _ . _
      . _ . _ .
    `),
  );
  const play = (...deeds: Deed[]) => deeds.reduce<Siege>(rules.after, rules.start);

  it('walks into the arms of the wolf when nobody shuts his gate', () => {
    expect(play(32)).toMatchObject({ lamb: 16 });
    expect(play(32, 30)).toMatchObject({ lamb: 6, end: 'eaten' });
  });

  it('is safe at once when the last gate is pushed onto a fence, and takes no step meanwhile', () => {
    expect(play(16)).toEqual({ lamb: 12, fences: [16], gates: [6] });
    expect(play(16, 'push')).toEqual({ lamb: 12, fences: [16], gates: [16], end: 'safe' });
  });
});

describe('a hunt', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  it('of a wolf for a lamb can be lost', async () => {
    await game.openPrefab('Level_KAV_NewGraspChess2');
    await game.play(ideas.Level_KAV_NewGraspChess2['before her nose']);
    expect(await outcome(game)).toBe('lost');
  });

  it('lets nobody put a fence where a gate is, and says so', async () => {
    const told = vi.spyOn(uiModule, 'showMessageBox');
    await game.openPrefab('Level_KAV_NewGraspChess4');
    await game.play([{ tap: 'gate 1' }, { wait: 1 }]);
    expect(told.mock.calls.map(([words]) => words)).toEqual(['此位置不可放置']);
    expect(game.level.need(KAV_NewGraspChess).now.fences).toEqual([]);
  });

  it('catches the thumb that is on the cell beside a gate', async () => {
    await game.openPrefab('Level_KAV_NewGraspChess4');
    const { now, given } = game.level.need(KAV_NewGraspChess);
    const gate = now.gates[1];
    const cell = given.fold.beside[gate][0];
    const [from, to] = [gate, cell].map((at) => columnsLayout(given.fold.grid)[at]);
    if (!from || !to) throw new Error('both are cells');
    await game.play([{ tap: between(from, to, 0.6), in: 'board' }, { wait: 1 }]);
    expect(game.level.need(KAV_NewGraspChess).now.fences).toEqual([cell]);
  });

  it('hears of a gate that is pushed while she walks', async () => {
    await game.openPrefab('Level_KAV_NewGraspChess4');
    const level = game.level.need(KAV_NewGraspChess);
    const { fold } = level.given;
    const deeds: Deed[] = [40, 'push'];
    const touches = deeds.map((deed) => fencing(fold)(deed, level.now)[0]);
    await game.play([...touches, { wait: 1 }]);
    expect(level.now.fences).toEqual([40]);
    expect(level.now.gates[0]).toBe(fold.gates[0].away);
  });

  it.each([
    ['runs on', 0.6, 1],
    ['goes back', 0.4, 0],
  ])('a gate %s when it is let go at %f of its rail', async (_, share, pushes) => {
    await game.openPrefab('Level_KAV_NewGraspChess4');
    const level = game.level.need(KAV_NewGraspChess);
    const { home, away = home } = level.given.fold.gates[0];
    const [from, to] = [home, away].map((cell) => columnsLayout(level.given.fold.grid)[cell]);
    if (!from || !to) throw new Error('a rail has two ends');
    await game.play([{ draw: [from, between(from, to, share)], in: 'board' }, { wait: 1 }]);
    expect(level.now.gates[0]).toBe([home, away][pushes]);
    const gate = game.find('gate 1');
    expect(distance(gate.position, [from, to][pushes])).toBeLessThan(1);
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

  it('is won as soon as he has no way out: many blockers close in by themselves', async () => {
    const board = boards.Level_KAV_GraspChess10;
    await game.openPrefab('Level_KAV_GraspChess10');
    await game.play(playTurns(hunting(board), [23, 45, 31, 38], blocking(board)));
    const level = game.level.need(LevelBase);
    expect([level.won, level.hadEnd]).toEqual([true, false]);
    expect(await outcome(game)).toBe('won');
  });

  it.each(['Level_KAV_GraspChess8', 'Level_KAV_GraspChess11'])(
    'lets who waits be pulled onto a cell of %s, and back into his row',
    async (name) => {
      const { grid } = boards[name];
      await game.openPrefab(name);
      const level = game.level.getBelow(TurnLevel<Hunt, number>);
      const before = level?.now.blocked ?? [];
      const row = game.find('stock');
      const [first] = row.children;
      const places = row.children.map(({ x }) => x).sort();
      const from = row.toLocal(first.worldPosition);
      const free = grid.signs.findIndex((sign, cell) => sign === '.' && !before.includes(cell));
      const to = row.toLocal(game.find('board').toWorld(rowsLayout(grid).places[free]));
      await game.play([{ in: 'stock', draw: [from, { x: from.x, y: from.y - 60 }] }, { wait: 1 }]);
      expect(level?.now.blocked).toEqual(before);
      expect(row.children.map(({ x }) => x).sort()).toEqual(places);
      await game.play([{ in: 'stock', draw: [from, to] }, { wait: 1 }]);
      expect(level?.now.blocked).toEqual([...before, free]);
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
