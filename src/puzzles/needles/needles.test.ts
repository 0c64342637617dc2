import { beforeAll, describe, expect, it } from 'vitest';
import { MainRoot } from '../../shell/levels';
import { Drawing, stage } from '../../stage';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { roomAt } from './gaps';
import { Level } from './Level';
import rows from './levels.json';
import { solutions } from './solutions';
import type { Task } from './tasks';

testLevels(rows, solutions);

// With these a needle slips aside by up to 3 degrees.
const task: Task = { turn: 6, needles: 9, given: 0, kind: 'pin', slack: 0.05 };

// All gaps are 18 degrees wide.
const crowd = Array.from({ length: 20 }, (_, i) => 18 * i);

it.each<[string, number, number[], number | undefined]>([
  ['sticks where it arrives', 100, [80, 120], 100],
  ['slips away from a neighbour', 106, [90], 108],
  ['finds its neighbours beyond a whole turn', 734, [358, -20], 736],
  ['hits another one', 91, [90], undefined],
  ['does not fit between two', 107, [90, 125], undefined],
  ['fits into the widest gap, however many there are', 99, crowd, 99],
])('a needle %s', (_, angle, others, room) => {
  expect(roomAt(angle, others, task)).toEqual(room);
});

describe('the cushion', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });
  const tap = { tap: { x: 0, y: -100 } };
  const stuck = () => game.find('wheel').children.filter(({ name }) => name === 'needle').length;

  it('takes one needle for hasty taps, and one more', async () => {
    await game.open(8, 21);
    await game.play([tap, tap, tap]);
    await game.steps(60);
    expect(stuck()).toBe(2);
    // Even when the phone's clock is set back.
    const { now } = stage;
    stage.now = () => now() - 3600000;
    await game.play([tap]);
    await game.steps(60);
    stage.now = now;
    expect(stuck()).toBe(3);
  });

  it('is hit all the same when somebody presses its guest, who answers', async () => {
    await game.open(8, 11);
    await game.play([{ wait: 1 }, { tap: 'guest' }, { wait: 0.5 }]);
    expect([stuck(), game.level.find('remark')?.isLive]).toEqual([3, true]);
  });

  it('takes all needles of whoever taps while the ring of a tip is closed, early or late', async () => {
    await game.open(8, 14);
    MainRoot.GotTips = true;
    const level = game.level.need(Level);
    const isClosed = () => {
      const ring = stage.canvas.child('tipTrace')?.child('ring')?.need(Drawing).shapes ?? [];
      return ring.some((shape) => 'radius' in shape && shape.radius === 50);
    };
    for (let i = 0; i < 15; i++) {
      await game.until(isClosed, 5);
      await game.steps([0, 9, 16][i % 3]);
      expect(isClosed()).toBe(true);
      await game.play([tap]);
    }
    await game.until(() => level.verdict, 2);
    expect(level.won).toBe(true);
    MainRoot.GotTips = false;
  });

  it('stands still after a hit, and what still flies counts no more', async () => {
    await game.open(8, 10);
    // The first needle fits between two of the twelve, the second hits one, the third is on its way.
    const wheel = game.find('wheel');
    await game.until(() => Math.abs(((10.5 - wheel.angle) % 30) - 15) < 1, 5);
    await game.play([tap, tap, { wait: 0.1 }, tap, { wait: 0.15 }]);
    const { angle } = wheel;
    expect(await outcome(game)).toBe('lost');
    expect([stuck(), wheel.angle]).toEqual([13, angle]);
  });

  it('keeps its needles when somebody asks for a tip', async () => {
    await game.open(8, 1);
    await game.play([tap, { wait: 0.5 }, { press: 'TIpsBtn' }, { wait: 0.5 }]);
    expect([stuck(), stage.overlay.child('TipsShowPage')?.isLive]).toEqual([1, true]);
  });
});
