import { expect, it } from 'vitest';
import type { Move } from '../../shell/solution';
import { turned } from '../../stage';
import { testLevels } from '../../testing/levels';
import { startGame } from '../../testing/player';
import levels from './levels.json';
import { solutions } from './solutions';
import { Water } from './Water';

testLevels(levels, solutions);

const onTheHole = (thing: string): Move => ({
  watch: (level) => {
    const [from, to] = [thing, 'hole'].map((name) => level.find(name)?.worldPosition);
    if (from && to) return { draw: [from, to] };
  },
});

it('sprays again after every repair, and never once the valve is shut', async () => {
  const game = await startGame();
  await game.openPrefab('Level_KAV_1');
  const flow = () => {
    const { progress, node } = game.find('Bigflow').need(Water);
    return progress === 1 && node.opacity === 255;
  };
  await game.steps(60);
  for (const thing of ['Cork', 'Tape']) {
    await game.play([onTheHole(thing), { wait: 2.5 }]);
    expect(flow()).toBe(false);
    await game.play([{ wait: 6 }]);
    expect(flow()).toBe(true);
  }
  const [toTheValve, wait, turn] = solutions.Level_KAV_1;
  const layer = game.find('GameLayer');
  await game.play([toTheValve, wait]);
  const { x } = layer;
  await game.play([
    { draw: [0, -90, -180].map((angle) => turned({ x: 90, y: 0 }, angle)), in: 'Valve' },
  ]);
  expect(layer.x).toBe(x);
  await game.play([turn, turn, { tap: 'hole' }, { wait: 1 }]);
  expect(flow()).toBe(false);
});
