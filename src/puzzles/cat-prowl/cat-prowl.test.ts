/*
 * Checks the puzzle both by its rules alone and by playing it with real touches. `play` opens the
 * level anew for each case, so no case starts from what another left.
 */
import { beforeAll, describe, expect, it } from 'vitest';
import { findWin, playTurns } from '../../kit/turns';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { Level_REM_Moving } from './Level_REM_Moving';
import rows from './levels.json';
import { type Deed, prowling } from './prowl';
import { leading, running, solutions, wayOn } from './solutions';

testLevels(rows, solutions);

it('needs the loose mouse elsewhere', () => {
  // Runs alone never win from the start, so the trade cannot be skipped.
  expect(findWin(running)).toBeNull();
});

describe('a cat', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  const play = async (...deeds: Deed[]) => {
    await game.openPrefab('Level_REM_Moving');
    await game.play(playTurns(prowling, deeds, leading));
    return game.level.need(Level_REM_Moving);
  };

  it('loses when a mouse is left after four runs', async () => {
    // She goes 12, 0, 2, 0, 12 and leaves the mice on 5, 7, 11, 13, 14 and 15.
    await play('Up', 'Right', 'Left', 'Down');
    expect(await outcome(game)).toBe('lost');
  });

  it('does not count a run against the edge', async () => {
    // Left of 12 would be 11, which lies on the row above, so the track is empty.
    const { now } = await play('Left');
    expect(now).toEqual(prowling.start);
  });

  it('changes places with the loose mouse like everybody else, also after a run', async () => {
    // After the run she is on 0. The first trade sends her to 5, the second swaps the mouse on 0
    // with the hole on 3; from there no win is left.
    const level = await play('Up', 0, 3);
    expect(level.now).toEqual(
      prowling.after(prowling.after(prowling.after(prowling.start, 'Up'), 0), 3),
    );
    expect(await wayOn(game.level)).toEqual([{ press: 'RestartBtn' }]);
  });
});
