import { beforeAll, expect, it } from 'vitest';
import { ellipse } from '../../kit/strokes';
import type { Move } from '../../shell/solution';
import { type Point, plus, turned } from '../../stage';
import { testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import levels from './levels.json';
import { solutions } from './solutions';
import { Water } from './Water';

testLevels(levels, solutions);

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

const toTheValve = solutions.Level_KAV_1.slice(0, 2);
const valve = { x: -512, y: 105 };

const onTheHole = (thing: string): Move => ({
  watch: (level) => {
    const [from, to] = [thing, 'hole'].map((name) => level.find(name)?.worldPosition);
    if (from && to) return { draw: [from, to] };
  },
});

it('sprays again after every repair, and never once the valve is shut', async () => {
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
  const turn = solutions.Level_KAV_1[2];
  const layer = game.find('GameLayer');
  await game.play(toTheValve);
  const { x } = layer;
  await game.play([
    { draw: [0, -90, -180].map((angle) => turned({ x: 90, y: 0 }, angle)), in: 'Valve' },
  ]);
  expect(layer.x).toBe(x);
  await game.play([turn, turn, { tap: 'hole' }, { wait: 1 }]);
  expect(flow()).toBe(false);
});

it.each<[string, Point[], number]>([
  ['a finger that takes the rim along', ellipse(valve, 110, 110, 90, -180), 180],
  ['also from below', ellipse(valve, 110, 110, -90, -180), 180],
  ['and one that pulls it down', [100, -100].map((y) => plus(valve, { x: 0, y })), 100],
])('%s turns the valve', async (_, draw, degrees) => {
  await game.openPrefab('Level_KAV_1');
  await game.play([...toTheValve, { draw, in: 'WaterPipe2' }]);
  expect(-game.find('Valve').angle).toBeCloseTo(degrees, 0);
});
