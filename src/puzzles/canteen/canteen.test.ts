import { beforeAll, describe, expect, it } from 'vitest';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { Anger } from './Anger';
import { Helping, Tray } from './helpings';
import { rankOf } from './jot_daCaiPF';
import levels from './levels.json';
import { serve, shake, solutions } from './solutions';

testLevels(levels, solutions, { forgiving: true });

describe('in the canteen', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  const pieces = () => game.level.getBelow(Helping)?.node.children.length;
  const servedTrays = () =>
    game.level.getAllBelow(Tray).filter(({ given }) => given.tick.active).length;

  it('each shake loses some food, and an empty ladle loses the level', async () => {
    await game.open(0, 106);
    await game.play([{ tap: '0_r' }, { wait: 1.3 }]);
    expect(pieces()).toBe(21);
    await game.play(shake(4));
    expect(pieces()).toBeGreaterThan(0);
    expect(pieces()).toBeLessThan(7);
    // Serving while the last pieces are still in the air does nothing.
    await game.play([...shake(2), ...serve('1_r', 0).slice(2)]);
    expect(servedTrays()).toBe(0);
    expect(await outcome(game)).toBe('lost');
  });

  it('soup goes into the bowl only', async () => {
    await game.open(0, 106);
    await game.play(serve('0_t', 0));
    expect(servedTrays()).toBe(0);
    const on = [0, 546].map((x) => ({ x, y: 0 }));
    await game.play([{ draw: on, in: 'zone' }, { wait: 2 }]);
    expect(servedTrays()).toBe(1);
  });

  it('the same dish twice is one dish', async () => {
    await game.open(0, 106);
    await game.play([
      ...serve('0_r', 0),
      ...serve('0_r', 1),
      ...serve('0_s', 2),
      ...serve('0_t', 3),
    ]);
    expect(game.level.getBelow(Anger)?.value).toBe(0);
    expect(servedTrays()).toBe(3);
    await game.play(serve('1_r', 1));
    expect(await outcome(game)).toBe('won');
  });

  it('rates how much was saved, unless the customer got too angry', () => {
    const ranks = [0, 1, 9, 10, 16, 17, 26, 27].map((shakes) => {
      let anger = 0;
      for (let i = 0; i < shakes; i++) anger += 0.03;
      return rankOf(anger);
    });
    expect(ranks).toEqual([1, 2, 2, 3, 3, 4, 4, 0]);
  });
});
