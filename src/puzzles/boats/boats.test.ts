import { beforeAll, expect, it } from 'vitest';
import type { Solution } from '../../shell/solution';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import rows from './levels.json';
import { bring, load, log, man, solutions } from './solutions';

testLevels(rows, solutions, { forgiving: true });

let game: Player;
beforeAll(async () => {
  game = await startGame();
});
it.each<[string, string, Solution]>([
  ['a crate that is too high', 'Level_PIM_Bridge', [...load(0, 1, 2, 3), { press: 'anniu' }]],
  [
    'cow and farmer on one bridge',
    'Level_KAV_WolfAndSheep6',
    [...bring(120, -276, 0, -20), ...bring(-200, -276, 0, -20)],
  ],
  ['man and log in one boat', 'Level_PIM_Boat1', [...man, ...bring(-190, -276, 110, -110)]],
])('%s can not get through', async (_, prefab, way) => {
  await game.openPrefab(prefab);
  await game.play(way);
  expect(await outcome(game)).toBe('lost');
});

it('what is afloat, aboard or handed over answers no more', async () => {
  await game.openPrefab('Level_PIM_Boat1');
  const moves = solutions.Level_PIM_Boat1;
  await game.play([...moves.slice(0, -2), { tap: 'man' }, { tap: 'wood' }, ...moves.slice(-2)]);
  expect(await outcome(game)).toBe('won');
});

it('whoever stands on the edge of the boat is aboard', async () => {
  await game.openPrefab('Level_PIM_Boat1');
  const [others, edge] = [solutions.Level_PIM_Boat1.slice(4), bring(230, -290, 110, -30)];
  await game.play([...log, ...edge, ...others]);
  expect(await outcome(game)).toBe('won');
});

it('the tortoise can be pulled straight across', async () => {
  await game.openPrefab('Level_PIM_Bridge');
  await game.play([...load(0, 1, 2, 3), ...bring(-285, 136, 140, 80), { wait: 1 }]);
  await game.play([{ press: 'anniu' }]);
  expect(await outcome(game)).toBe('won');
});

it.each([
  ['on the log', -190, -290],
  ['in the river', -190, -120],
  ['on the buttons', 100, -600],
])('a coil that is dropped %s stays there, and can be taken again', async (_, x, y) => {
  await game.openPrefab('Level_PIM_Boat1');
  const coil = game.find('rollRope');
  await game.play(bring(40, -316, x, y));
  const { position } = coil;
  expect(position.x).toBeCloseTo(x);
  // The log by its end, where no coil lies on it.
  await game.play([...bring(-270, -276, -270, -110), ...man]);
  expect(coil.position).toEqual(position);
  await game.play([
    ...bring(position.x, position.y + 14, 110, -80),
    ...solutions.Level_PIM_Boat1.slice(6),
  ]);
  expect(await outcome(game)).toBe('won');
});
