import { beforeAll, expect, it } from 'vitest';
import { LevelBase } from '../../shell/levels';
import type { Solution } from '../../shell/solution';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import rows from './levels.json';
import { RotatePlayer } from './RotatePlayer';
import { solutions } from './solutions';

testLevels(rows, solutions, { forgiving: true });

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

const [early, begin, overMouse] = solutions.Level_KAV_Rotate;

it('the world stands still until she jumps', async () => {
  await game.openPrefab('Level_KAV_Rotate');
  await game.steps(30 * 60);
  expect(game.level.need(LevelBase).verdict).toBeUndefined();
});

it.each<[string, Solution]>([
  ['she meets the mouse too early', [early, begin]],
  ['she runs into the cactus', [early, begin, overMouse]],
])('loses when %s', async (_, moves) => {
  await game.openPrefab('Level_KAV_Rotate');
  await game.play(moves);
  expect(await outcome(game)).toBe('lost');
});

it('jumps only from the ground, and not at once', async () => {
  await game.openPrefab('Level_KAV_Rotate');
  const cat = game.level.getBelow(RotatePlayer);
  const floor = cat?.node.y ?? 0;
  const tap = { tap: { x: 0, y: -300 } };
  await game.play([tap]);
  expect(cat?.node.y).toBeCloseTo(floor, 0);
  await game.play([{ wait: 0.5 }, tap, { wait: 0.3 }, tap, { wait: 0.3 }]);
  // A second jump in the air would lead her higher now.
  expect(cat?.node.y).toBeLessThan(floor + 85);
});
