import { beforeAll, describe, expect, it } from 'vitest';
import { soundManager } from '../../framework/soundManager';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import levels from './levels.json';
import { fill, solutions } from './solutions';

testLevels(levels, solutions, { forgiving: true });

describe('at the caviar party', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  it('a full spoon is more than the guests can pay', async () => {
    await game.open(18, 12);
    await game.play(fill(100));
    expect(await outcome(game)).toBe('lost');
  });

  it('the music comes back for whoever leaves during a pause, and only if he wants any', async () => {
    for (const wantsMusic of [true, false]) {
      soundManager.setSoundEnabled(wantsMusic);
      await game.open(18, 12);
      await game.play(fill(20).slice(0, 12));
      if (wantsMusic) expect(soundManager.Volume).toBe(0);
      await game.open(18, 1);
      expect(soundManager.Volume).toBe(1);
      expect(soundManager.isSoundEnabled()).toBe(wantsMusic);
    }
  });
});
