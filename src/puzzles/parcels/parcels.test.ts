import { beforeAll, describe, expect, it } from 'vitest';
import { GAME_EVENT } from '../../shell/levels';
import { stage } from '../../stage';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { sizeOf } from './cushion';
import { DeliverMode } from './DeliverMode';
import { deliverCommodity } from './deliverCommodity';
import { goods, orders } from './goods';
import rows from './levels.json';
import { covered, type Packed, pack } from './packing';
import { solutions } from './solutions';

testLevels(rows, solutions);

it('packs without overlaps, and only what fits', () => {
  const { dog, pig, frog, bear } = goods;
  const [lying, sitting] = dog.poses;
  const wanted = [dog, pig, frog, bear].map(({ poses }) => ({ poses }));
  const cells = (pack(wanted, 5) ?? []).flatMap((one) => covered(one, 5) ?? []);
  expect(cells.length).toBeGreaterThanOrEqual(4 + 2 + 4 + 2);
  expect(new Set(cells).size).toBe(cells.length);
  // Four that lie and four that stand would cross somewhere.
  const dogs = [lying, lying, lying, sitting, sitting, sitting];
  expect(
    pack(
      dogs.map((pose) => ({ poses: [pose] })),
      5,
    ),
  ).toBeNull();
});

describe('the courier', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  it('does not leave with half of the order', async () => {
    await game.openPrefab('Level_KAV_Deliver');
    const packed = () => game.level.need(DeliverMode).HasSetUp();
    await game.play([...solutions.Level_KAV_Deliver.slice(0, 9), { press: 'BtnComplet' }]);
    expect(await outcome(game)).toBe('lost');
    const before = packed();
    await game.play([{ wait: 1 }, { press: 'BtnRestart' }, { wait: 2 }]);
    expect(packed()).toEqual(before);
  });

  it('leaves out of the next box what keeps others from fitting in', async () => {
    await game.openPrefab('Level_KAV_Deliver2');
    const { tiger, caterpillar } = goods;
    const packed: { [name: string]: Packed } = {
      tiger: { pose: tiger.poses[0], at: { x: 0, y: 1 } },
      caterpillar: { pose: caterpillar.poses[1], at: { x: 2, y: 1 } },
    };
    const before = orders.Level_KAV_Deliver2.goods.map(
      (name) => packed[name] ?? { pose: goods[name].poses[1] },
    );
    stage.bus.emit(GAME_EVENT.ON_TRY_AGAIN, before);
    const {
      caterpillar: { pose },
    } = packed;
    const without = before.map((one) => (one === packed.caterpillar ? { pose } : one));
    expect(game.level.need(DeliverMode).HasSetUp()).toEqual(without);
  });

  it.each(Object.keys(orders))('sees all of %s, however wide it lies', async (prefab) => {
    await game.openPrefab(prefab);
    const widest = orders[prefab].goods.map((name) => ({
      pose: [...goods[name].poses].sort((a, b) => sizeOf(b).x - sizeOf(a).x)[0],
    }));
    stage.bus.emit(GAME_EVENT.ON_TRY_AGAIN, widest);
    const ends = game.level.need(DeliverMode).given.goods.flatMap((node) => {
      const { width } = node.need(deliverCommodity).size;
      return [node.x - width / 2, node.x + width / 2];
    });
    expect(Math.min(...ends)).toBeGreaterThan(-stage.width / 2);
    expect(Math.max(...ends)).toBeLessThan(stage.width / 2);
  });

  it('takes a good in the box only where there is room for it', async () => {
    await game.openPrefab('Level_KAV_Deliver1');
    await game.play(solutions.Level_KAV_Deliver1.slice(0, 5));
    const level = game.level.need(DeliverMode);
    const [first, second] = level.given.goods;
    const home = second.position;
    await game.play([{ draw: [home, first.position] }, { wait: 1 }]);
    expect(second.position).toEqual(home);
    // Packed goods can be moved, and don't go back to the row.
    const { position } = first;
    await game.play([{ draw: [position, home] }, { wait: 1 }]);
    expect(first.position).toEqual(position);
  });
});
