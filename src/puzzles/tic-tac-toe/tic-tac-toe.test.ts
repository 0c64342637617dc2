/*
 * Tests the rules by themselves for every value of luck, and then the level as a player meets it.
 * The first group feeds moves to the rules and looks at the resulting cells, turns and end. The
 * second shares one started game, and each test opens the level again to begin from a fresh board.
 */
import { beforeAll, describe, expect, it } from 'vitest';
import { findWin, TurnLevel } from '../../kit/turns';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { CHANCES, type Game, type Move, playing } from './game';
import { ideas } from './ideas';
import rows from './levels.json';
import { placing, solutions } from './solutions';

testLevels(rows, solutions);

/**
 * Sheep 3 is a big one, while 0, 1 and 2 serve as small ones here.
 */
const BIG = 3;
const CENTRE = 4;
const everyChance = Array.from({ length: CHANCES }, (_, luck) => playing(luck));

it('can always be won by a big sheep that sits down on the wolf in the middle', () => {
  for (const rules of everyChance)
    expect(findWin(rules, rules.after(rules.start, [BIG, CENTRE]))).not.toBeNull();
});

it('is lost when nobody big keeps the wolves from their diagonal', () => {
  for (const rules of everyChance) {
    const first = rules.after(rules.start, [0, 1]);
    // The first wolf holds the centre, so any other wolf is the one who answered.
    const corner = first.cells.findIndex((piece, cell) => piece === 'wolf' && cell !== CENTRE);
    // Cells 0 to 8 lie opposite each other in pairs that add up to 8: corner 2 faces 8 - 2 = 6. A
    // small sheep there does not stop the wolves, a big one does.
    const ends = [1, BIG].map((sheep) => rules.after(first, [sheep, 8 - corner]).end);
    expect(ends).toEqual(['beaten', undefined]);
    // The first two cells in this order that leave the diagonal open.
    const aside = [3, 5].find((cell) => !first.cells[cell]) ?? 0;
    expect(rules.after(first, [1, aside]).end).toBe('beaten');
  }
});

it('lets big sheep drive off wolves, but none who has driven off a sheep', () => {
  const rules = playing();
  const cells: Game['cells'] = [
    null,
    'wolf',
    'angryWolf',
    'sheep',
    'bigSheep',
    ...Array(4).fill(null),
  ];
  const goals = (sheep: number) =>
    [...rules.turns({ ...rules.start, cells })]
      .filter(([one]) => one === sheep)
      .map(([, to]) => to);
  // Cell 1 holds a calm wolf and cell 2 an angry one. Small sheep get the empty cells only; the
  // big one gets 1 as well, but not 2.
  expect(goals(0)).toEqual([0, 5, 6, 7, 8]);
  expect(goals(BIG)).toEqual([0, 1, 5, 6, 7, 8]);
});

it('ends with the fifth sheep, one way or the other', () => {
  const rules = playing();
  // Leaves one small sheep to place. The board reads in rows: s s . / w . w / . w s.
  const last = (cells: string, cell: number) =>
    rules.after(
      {
        ...rules.start,
        sheep: [2],
        cells: Array.from(cells, (sign) => (sign === 's' ? 'sheep' : sign === 'w' ? 'wolf' : null)),
      },
      [2, cell],
    ).end;
  // Cell 2 fills the top row and cell 4 the diagonal 0, 4, 8. Cell 6 completes nothing, and no
  // sheep is left.
  expect(last('ss.w.w.ws', 2)).toBe('line');
  expect(last('ss.w.w.ws', 4)).toBe('line');
  expect(last('ss.w.w.ws', 6)).toBe('late');
});

describe('a game', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  it('is lost by two small sheep', async () => {
    await game.openPrefab('level_4');
    await game.play(ideas.level_4['small sheep side by side']);
    expect(await outcome(game)).toBe('lost');
  });

  it('refuses a small sheep on a wolf, and takes one that a finger carries', async () => {
    await game.openPrefab('level_4');
    const level = game.level.need(TurnLevel<Game, Move>);
    // The wait outlasts the half second in which the first wolf flies in, as no sheep can be
    // lifted before.
    await game.play([{ wait: 0.8 }, ...placing([0, CENTRE], level.now)]);
    expect(level.now.sheep).toHaveLength(5);
    // Keeps the two tapped points, berth and cell, and drops the wait. Together they are the path
    // of one drag.
    const draw = placing([0, 1], level.now).flatMap((move) =>
      'tap' in move && typeof move.tap === 'object' ? [move.tap] : [],
    );
    await game.play([{ draw, in: 'area' }, { wait: 0.2 }]);
    expect(level.now.cells[1]).toBe('sheep');
  });
});
