import { beforeAll, describe, expect, it } from 'vitest';
import { stage } from '../../stage';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { DeliverMode } from './DeliverMode';
import { deliverCommodity } from './deliverCommodity';
import { goods, orders } from './goods';
import rows from './levels.json';
import { covered, pack } from './packing';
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
    await game.play([...solutions.Level_KAV_Deliver.slice(0, 9), { press: 'BtnComplet' }]);
    expect(await outcome(game)).toBe('lost');
  });

  it.each(Object.keys(orders))('sees all of %s, however wide it lies', async (prefab) => {
    await game.openPrefab(prefab);
    await game.play([{ wait: 1 }]);
    const ends = game.level.getAllBelow(deliverCommodity).flatMap((one) => {
      if (one.size.width < one.widest) one.change();
      const { width } = one.size;
      return [one.node.x - width / 2, one.node.x + width / 2];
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
