/*
 * Plays the duels in a running game, first with the known solutions and then with bad turns that
 * must lose. A last test strokes over bubbles and compares the state with what the rules give.
 */
import { beforeAll, describe, expect, it } from 'vitest';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { DuelLevel } from './DuelLevel';
import rows from './levels.json';
import type { Buttons, Run } from './rows';
import { playing, solutions } from './solutions';

testLevels(rows, solutions);

describe('whoever leaves the opponent what he wants', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  // Takes the first turn that doesn't win for certain, or simply the first if all of them do.
  const badly = playing((match) => {
    const { now, given, insight } = match;
    const turns = given.duel.turns(now.board);
    return match.touchesFor(turns.find((turn) => !insight.isWinning(now.board, turn)) ?? turns[0]);
  });

  it.each(Object.keys(solutions))('loses on %s', async (name) => {
    await game.openPrefab(name);
    if (name === 'Level_REM_Drip') await game.play([{ press: 'Men' }]);
    await game.play(badly);
    expect(await outcome(game)).toBe('lost');
  });

  it('presses with one stroke what lies side by side, and nothing of another row', async () => {
    await game.openPrefab('Level_REM_RatsPioneer');
    const board = game.find('BoardNode');
    const placeOf = (row: number, col: number) =>
      board.toLocal(board.children[row].children[col].worldPosition);
    // The stroke runs along row 1 and then down into row 2, whose bubble must be left out.
    const draw = [placeOf(1, 1), placeOf(1, 3), placeOf(2, 3)];
    await game.play([{ draw, in: 'BoardNode' }, { press: 'BtnComit' }]);
    const { rules, now } = game.level.need(DuelLevel<Buttons, Run>);
    // The expected state includes the opponent's reply, not just the player's three bubbles.
    expect(now).toEqual(rules.after(rules.start, { row: 1, from: 1, count: 3 }));
  });
});
