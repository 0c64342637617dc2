import { beforeAll, describe, expect, it } from 'vitest';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import rows from './levels.json';
import { playing, solutions } from './solutions';

testLevels(rows, solutions);

describe('whoever leaves the opponent what he wants', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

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
});
