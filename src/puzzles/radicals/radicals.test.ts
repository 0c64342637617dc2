/*
 * Checks the character puzzle by playing it: first the levels with their listed solutions, then
 * the lead of a piece over the finger, then single situations in a running game. That game is
 * started once and shared, so each test opens its level anew. Moves are worked out from the pieces
 * as they lie at that moment, because their order in the tray is left to chance.
 */
import { beforeAll, describe, expect, it } from 'vitest';
import { GAME_MODE, MainRoot, PAGE } from '../../shell/levels';
import type { Solution } from '../../shell/solution';
import { boxHolds, type Point, stage } from '../../stage';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { ahead } from './desk';
import rows from './levels.json';
import { Piece } from './Piece';
import { place, solutions } from './solutions';

testLevels(rows, solutions);

const MODE = GAME_MODE.CHARPUZZLE;
const DECOYS = 902;

it('carries a piece upwards a little ahead of the finger, without a leap', () => {
  expect(ahead({ x: 100, y: -50 })).toEqual({ x: 100, y: -50 });
  expect(ahead({ x: 100, y: 100 }).x).toBeCloseTo(110);
  expect(ahead({ x: 100, y: 100 }).y).toBeCloseTo(120);
  // The sideways lead grows over the first 44 px of height: at y 1 it is 100 * 0.1 / 44, about
  // 0.23 px, where the full lead would be a leap of 10.
  const [below, above] = [ahead({ x: 100, y: 0 }), ahead({ x: 100, y: 1 })];
  expect(above.x - below.x).toBeLessThan(0.5);
});

describe('the character', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  const pieces = () => stage.canvas.getAllBelow(Piece);
  // The move is made only when its turn comes, since place reads where the piece lies by then; a
  // piece can thus be carried twice.
  const carry = (i: number, beside?: Point): Solution => [
    { watch: (level) => place(level, i, beside) },
  ];

  // Offsets are counted from a piece's place in a centred character. Equal offsets leave the
  // pieces right to each other. In the case of the last piece, 1 and 2 lie 45 px from where piece
  // 0 wants them, within LEEWAY, but 90 px from suiting each other, so only piece 0 as the measure
  // fits both. A decoy has no place, so it is laid in the very middle.
  it.each<[string, number, Solution, 'won' | 'lost']>([
    [
      'may stand anywhere in the answer area',
      6,
      [0, 1].flatMap((i) => carry(i, { x: 40, y: -60 })),
      'won',
    ],
    [
      'counts whichever piece was laid last',
      9,
      [carry(1, { x: 45, y: 0 }), carry(0), carry(2, { x: -45, y: 0 }), carry(0)].flat(),
      'won',
    ],
    ['forgives a hasty thumb', 6, [carry(0), carry(1, { x: 70, y: -60 })].flat(), 'won'],
    [
      'may have a wide gap, which closes',
      6,
      [carry(0, { x: -60, y: 0 }), carry(1, { x: 90, y: 0 })].flat(),
      'won',
    ],
    [
      'is lost when a piece is 130 px too low',
      6,
      [carry(0), carry(1, { x: 0, y: -130 })].flat(),
      'lost',
    ],
    ['is lost when a piece is still in the tray', 9, [carry(0), carry(1)].flat(), 'lost'],
    ['is lost before anything is laid', 1, [], 'lost'],
    ['is lost with a decoy in it', DECOYS, [0, 1, 2, 3].flatMap((i) => carry(i)), 'lost'],
  ])('%s', async (_, level, moves, end) => {
    await game.open(MODE, level);
    // Laying pieces is not enough: the answer is judged on this press, even with nothing laid.
    await game.play([...moves, { press: 'ok' }]);
    expect(await outcome(game)).toBe(end);
    expect(game.faults).toEqual([]);
  });

  it('shows itself for a tip, and nothing answers until all pieces are back', async () => {
    await game.open(MODE, 1);
    await game.press('TIpsBtn');
    await game.steps(60);
    expect(pieces().map(({ isInTray }) => isInTray)).toEqual([false, false]);
    // Both presses come while the pieces are still out of the tray. Had they been answered, there
    // would be a message box or the lose page.
    await game.press('ok');
    await game.press('TIpsBtn');
    expect(stage.overlay.child('kvMessageBox')).toBeUndefined();
    await game.steps(150);
    expect(pieces().map(({ isInTray }) => isInTray)).toEqual([true, true]);
    expect([MainRoot.GotTips, game.isOpen(PAGE.LOSEPAGE)]).toEqual([true, false]);
    expect(stage.canvas.child('strokeLeft')).toBeUndefined();
    // The level can still be won after the tip.
    await game.play(solutions['3:1']);
    expect(await outcome(game)).toBe('won');
  });

  it('sends a piece home that is dropped beside the answer area', async () => {
    await game.open(MODE, 1);
    const [{ node, slot }] = pieces();
    const beside = { x: slot.x + 60, y: slot.y + 60 };
    // The wait lets the flight home end, as the position is compared exactly.
    await game.play([{ draw: [slot, beside], in: 'charBroad' }, { wait: 0.3 }]);
    expect(node.position).toEqual(slot);
  });

  it('keeps the whole of a piece that runs ahead of the finger on the paper', async () => {
    await game.open(MODE, 1);
    const [{ node, slot, given }] = pieces();
    const { box } = game.find('display');
    // The finger stops 20 px below the paper's upper edge, so a piece running 1.2 times as far
    // would stick out if it weren't held back.
    const edge = { x: 0, y: box.y + box.height - 20 };
    await game.play([{ draw: [slot, edge], in: 'charBroad' }, { wait: 0.3 }]);
    expect(node.y).toBeGreaterThan(0);
    // The node lies in the middle of the strokes, so half the picture's height leads to their
    // upper edge.
    expect(boxHolds(box, { x: node.x, y: node.y + given.picture.height / 2 })).toBe(true);
  });
});
