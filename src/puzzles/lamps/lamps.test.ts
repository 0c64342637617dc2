import { beforeAll, describe, expect, it } from 'vitest';
import { levelRoot, type Move } from '../../shell/solution';
import type { Point } from '../../stage';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import rows from './levels.json';
import { CELL, homeOf } from './places';
import { solutions, wayOn } from './solutions';
import { UIBlock } from './UIBlock';

testLevels(rows, solutions);

describe('blocks', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  const blocks = () => game.level.getAllBelow(UIBlock);
  const laid = () => blocks().map(({ anchor }) => anchor !== null);
  /** Points at the middle of a block whose lower left quarter lies there. */
  const over = (column: number, row: number): Point => ({
    x: (column - 1) * CELL,
    y: (2 - row) * CELL,
  });
  const drag = (...draw: Point[]): Move => ({ draw, in: 'GameArea' });

  it('leave a sheep in the dark: lost', async () => {
    await game.open(26, 1);
    await game.play(solutions.Level_lookPlayer_2);
    expect(laid()).not.toContain(false);
    expect(await outcome(game)).toBe('lost');
  });

  it('are asked for until the board is full, and no longer', async () => {
    await game.open(26, 1);
    const way = solutions.Level_lookPlayer_1;
    const asks = () => game.level.find('remark') !== undefined;
    await game.play([...way.slice(0, -1), { watch: () => (asks() ? { wait: 0 } : undefined) }]);
    expect(asks()).toBe(true);
    await game.play(way.slice(-1));
    expect(laid()).not.toContain(false);
    expect(asks()).toBe(false);
  });

  it('go back to the tray when they are tapped or lie on another one', async () => {
    await game.open(26, 1);
    await game.play([drag(homeOf(0), over(0, 3)), drag(homeOf(1), over(0, 3))]);
    expect(laid()).toEqual([true, false, false, false, false, false]);
    await game.play([{ wait: 0.3 }, drag(homeOf(1), over(0, 2))]);
    expect(laid()[1]).toBe(true);
    await game.play([{ tap: { x: -1.5 * CELL, y: -1.5 * CELL }, in: 'GameArea' }]);
    expect(laid().slice(0, 2)).toEqual([false, true]);
    // However long the finger rests there.
    const quarter = { x: -0.5 * CELL, y: -0.5 * CELL };
    await game.play([{ draw: [quarter, quarter], in: 'GameArea', seconds: 0.8 }]);
    expect(laid()).not.toContain(true);
  });

  it('can be moved on the board, and off it', async () => {
    await game.open(26, 1);
    const [block] = blocks();
    // It lands where it hangs.
    const { x, y } = over(0, 3);
    await game.play([drag(homeOf(0), { x: x - 70, y: y - 70 }), { wait: 0.3 }]);
    expect(block.anchor).toEqual({ x: 0, y: 3 });
    expect(block.node.position).toEqual({ x, y });
    await game.play([drag({ x, y }, over(1, 2)), { wait: 0.3 }]);
    expect(block.anchor).toEqual({ x: 1, y: 2 });
    await game.play([drag(over(1, 2), homeOf(0))]);
    expect(block.anchor).toBeNull();
  });

  it('turn at a tap, also at a shaky one, and come round in four', async () => {
    await game.open(26, 1);
    const [block] = blocks();
    const { parts } = block;
    const { x, y } = homeOf(0);
    await game.play([drag({ x, y }, { x: x + 9, y: y - 9 })]);
    expect(block.parts).toEqual(['lamp', 'oil', 'lamp', null]);
    await game.play(Array.from({ length: 3 }, () => drag({ x, y }, { x, y })));
    expect(block.parts).toEqual(parts);
  });

  it('find their places with tips alone, also from a muddle', async () => {
    await game.open(26, 2);
    // Two lie on each other's places.
    await game.play([
      { tap: homeOf(1), in: 'GameArea' },
      drag(homeOf(1), over(0, 3)),
      drag(homeOf(5), over(0, 1)),
    ]);
    for (let tips = 0; tips < 6 && laid().includes(false); tips++) {
      await game.play(wayOn(levelRoot()) ?? []);
      await game.steps(20);
    }
    expect(await outcome(game)).toBe('won');
  });

  it('are carried one at a time', async () => {
    await game.open(26, 1);
    const fingers = [0, 1].map((index) => [homeOf(index), over(2 * index, 3)]);
    await game.play([{ fingers, in: 'GameArea' }]);
    expect(laid().filter(Boolean)).toHaveLength(1);
  });
});
