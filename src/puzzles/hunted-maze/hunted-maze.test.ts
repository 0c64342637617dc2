import { beforeAll, describe, expect, it } from 'vitest';
import { GAME_EVENT, MainRoot } from '../../shell/levels';
import type { Move } from '../../shell/solution';
import { type Direction, directions, stage } from '../../stage';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { Level_JOT_miGong } from './Level_JOT_miGong';
import rows from './levels.json';
import { trailOfWolf } from './rules';
import { solutions } from './solutions';
import { jot_mlang, jot_myang } from './units';

testLevels(rows, solutions);

describe('a hunted sheep', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  const swipe = (way: Direction, px = 120): Move => {
    const { x, y } = directions[way];
    return {
      draw: [
        { x: 0, y: 0 },
        { x: x * px, y: -y * px },
      ],
      seconds: 0.1,
    };
  };
  const cells = () => {
    const [sheep] = game.level.getAllBelow(jot_myang);
    const [wolf] = game.level.getAllBelow(jot_mlang);
    return { sheep: sheep.cell, wolf: wolf.cell };
  };

  it.each([1, 2, 3, 4, 5])('is safe in maze %i until it runs', async (maze) => {
    await game.open(20, maze);
    const before = cells();
    await game.play([{ wait: 30 }]);
    expect(cells()).toEqual(before);
    expect(game.level.need(Level_JOT_miGong).hadEnd).toBe(false);
  });

  it('is caught where it stays, by a wolf who comes the way that was shown', async () => {
    await game.open(20, 1);
    await game.play([swipe('down'), { wait: 0.3 }, swipe('right'), { wait: 0.3 }, swipe('up')]);
    await game.play([{ wait: 0.5 }]);
    const { grid } = game.level.need(Level_JOT_miGong).given.field;
    const { sheep, wolf } = cells();
    const shown = trailOfWolf(grid, wolf, sheep);
    const walked: number[] = [];
    while (!game.level.need(Level_JOT_miGong).hadEnd) {
      await game.steps(1);
      const now = cells().wolf;
      if (now !== (walked.at(-1) ?? wolf)) walked.push(now);
    }
    expect(walked).toEqual(shown);
    expect(await outcome(game)).toBe('lost');
  });

  it('is caught at once when it slides into the wolf', async () => {
    await game.open(20, 1);
    await game.play([swipe('left')]);
    await game.until(() => cells().wolf === cells().sheep + 1, 10, 'the wolf is there');
    const { sheep, wolf } = cells();
    await game.play([swipe('right')]);
    expect(cells()).toEqual({ sheep, wolf });
    expect(game.level.getBelow(Level_JOT_miGong)?.hadEnd).toBe(true);
  });

  it('is safe while the player reads a tip', async () => {
    await game.open(20, 1);
    const before = cells();
    stage.bus.emit(GAME_EVENT.GAME_PAUSE);
    await game.play([{ wait: 1.2 }, swipe('down')]);
    expect(cells()).toEqual(before);
    stage.bus.emit(GAME_EVENT.GAME_RESUME);
    await game.play([swipe('down'), { wait: 0.6 }]);
    expect(cells().sheep).toBe(before.sheep + 6 * 10);
    expect(cells().wolf).not.toBe(before.wolf);
  });

  it('obeys a slow finger, and does not run on when the hand swings back', async () => {
    await game.open(20, 1);
    const { sheep } = cells();
    const slow = { x: 0, y: -120 };
    await game.play([{ draw: [{ x: 0, y: 0 }, slow, { x: 40, y: -110 }], seconds: 0.45 }]);
    expect(cells().sheep).toBe(sheep + 6 * 10);
  });

  it('tells whoever taps a ring to swipe', async () => {
    await game.open(20, 2);
    const before = cells();
    await game.play([{ tap: { x: 0, y: 0 } }, { wait: 0.6 }]);
    expect(game.said).toEqual(['滑一下，我就跑！']);
    expect(cells()).toEqual(before);
  });

  it.each([1, 2, 3, 4, 5])(
    'gets out of maze %i for whoever does what the tip shows',
    async (maze) => {
      await game.open(20, maze);
      MainRoot.GotTips = true;
      await game.open(20, maze);
      const level = game.level.need(Level_JOT_miGong);
      // Half a second after each sign.
      let [seen, steps] = [level.wayOut[0], 0];
      while (!level.hadEnd) {
        await game.steps(1);
        const [sign] = level.isResting ? level.wayOut : [null];
        steps = sign === seen ? steps + 1 : 0;
        seen = sign;
        if (sign && steps > 30) await game.play([swipe(sign)]);
      }
      MainRoot.GotTips = false;
      expect(await outcome(game)).toBe('won');
    },
  );
});
