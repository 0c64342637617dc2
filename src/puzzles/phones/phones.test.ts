import { expect, it } from 'vitest';
import { LevelBase } from '../../shell/levels';
import type { Move } from '../../shell/solution';
import { testLevels } from '../../testing/levels';
import { startGame } from '../../testing/player';
import levels from './levels.json';
import { solutions } from './solutions';

testLevels(levels, solutions);

it('drops what is in an open drawer once the phone stands on its head', async () => {
  const game = await startGame();
  await game.openPrefab('Level_REM_10');
  await game.steps(5);
  const pull = async (y: number) => {
    await game.play([{ tilt: { x: 0, y, z: 0 } }, { wait: 2 }]);
    return ['matchbox', 'gem', 'spoon'].filter((thing) => game.level.find(thing)?.active);
  };
  expect(await pull(-9.8)).toEqual([]);
  await game.play([{ press: 'drawer0' }, { wait: 1 }]);
  expect(await pull(9.8)).toEqual([]);
  expect(await pull(-9.8)).toEqual(['matchbox', 'gem']);
});

it('reads a thumb only while it rests on the sensor, and takes no code and no other finger', async () => {
  const game = await startGame();
  await game.openPrefab('Level_REM_Phone');
  const isWon = () => game.level.getBelow(LevelBase)?.won;
  const slide = (way: number): Move => ({
    draw: [160, 160 + way].map((x) => ({ x, y: 0 })),
    in: 'Player',
  });
  const isSensorSeen = () => game.level.find('sensor')?.active;
  expect(isSensorSeen()).toBe(false);
  await game.play([...[...'2580'].map((digit): Move => ({ press: digit })), { wait: 1 }]);
  expect(isSensorSeen()).toBe(true);
  await game.play([{ draw: [0, 9].map((x) => ({ x, y: 0 })), in: 'FingeTrigger', seconds: 3 }]);
  await game.play([slide(-60), { wait: 1.5 }, slide(60), { wait: 1 }, slide(-60), { wait: 1.5 }]);
  expect(isWon()).toBe(false);
  await game.play([{ wait: 1 }]);
  expect(isWon()).toBe(true);
});
