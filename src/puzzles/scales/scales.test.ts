import { beforeAll, expect, it } from 'vitest';
import type { Solution } from '../../shell/solution';
import { distance, Label, stage } from '../../stage';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, seeded, startGame } from '../../testing/player';
import rows from './levels.json';
import { solutions } from './solutions';
import { Suspects } from './suspects';

testLevels(rows, solutions);

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

it.each<[string, string, Solution]>([
  [
    'an elephant on the scale',
    'Level_KAV_ElephantWeight',
    [{ watch: (level) => dragOnto(level, 'elephant', 'WeightPoint') }],
  ],
  [
    'an elephant and a stone in the boat',
    'Level_KAV_ElephantWeight',
    [
      { tap: 'img' },
      { wait: 0.7 },
      { watch: (level) => dragOnto(level, 'elephant', 'Boat') },
      { watch: (level) => dragOnto(level, 'stone5', 'Boat') },
    ],
  ],
  [
    'who weighs the candies twice',
    'Level_DU_sugarWeight',
    [...solutions.Level_DU_sugarWeight.slice(0, -1), { press: 'btnWeigh' }, { wait: 1 }].concat(
      solutions.Level_DU_sugarWeight.slice(-1),
    ),
  ],
])('%s loses', async (_, prefab, way) => {
  await game.openPrefab(prefab);
  await game.play(way);
  expect(await outcome(game)).toBe('lost');
});

it('weighs a stone that falls onto the scale', async () => {
  await game.openPrefab('Level_KAV_ElephantWeight');
  const [stone, pan] = ['stone0', 'WeightPoint'].map((name) => game.find(name).worldPosition);
  await game.play([{ draw: [stone, { x: pan.x, y: pan.y + 160 }] }]);
  expect(game.find('WeightLabel').need(Label).text).toBe('1000');
});

it('sends no sheep home to where another one stands', async () => {
  await game.openPrefab('Level_KAV_WeightSheep1');
  const [first, second] = ['sheep1', 'sheep2'].map((name) => game.find(name));
  const { worldPosition } = first;
  await game.play([
    { tap: 'sheep1' },
    { wait: 0.5 },
    { draw: [second.worldPosition, worldPosition] },
    { wait: 0.5 },
    { tap: 'sheep1' },
    { wait: 0.5 },
  ]);
  expect(distance(first.worldPosition, second.worldPosition)).toBeGreaterThan(90);
});

function dragOnto(level: typeof stage.canvas, name: string, goal: string) {
  const ends = [level.find(name)?.worldMiddle, level.find(goal)?.worldPosition];
  return { draw: ends.flatMap((end) => (end ? [level.toLocal(end)] : [])) };
}

const range = (from: number, to: number) => Array.from({ length: to - from }, (_, i) => from + i);

it('never shows a heavy sheep that would then be the wrong one, and leaves two to whoever weighs badly', () => {
  for (let seed = 1; seed <= 200; seed++) {
    stage.random = seeded(seed * 7919);
    for (const first of [1, 2, 3])
      for (const second of [1, 2, 3]) {
        const rest = range(2 * first, 8);
        if (rest.length < 2 * second) continue;
        const suspects = new Suspects(8);
        const pans = [range(0, first), range(first, 2 * first)] as const;
        const lean = suspects.weigh({ left: pans[0], right: pans[1] });
        const fits = lean > 0 ? pans[0] : lean < 0 ? pans[1] : rest;
        // Only three against three may tell anything at once.
        if (first < 3) expect(lean).toBe(0);
        expect(fits).toContain(suspects.heavy);
        const next = [rest.slice(0, second), rest.slice(second, 2 * second)] as const;
        const again = suspects.weigh({ left: next[0], right: next[1] });
        const sides = again > 0 ? next[0] : again < 0 ? next[1] : rest.slice(2 * second);
        const left = lean === 0 ? sides : fits;
        if (first < 3) expect(left.length).toBeGreaterThan(1);
        const isRight = suspects.choose(left[0]);
        expect(left).toContain(suspects.heavy);
        if (first === 1) expect(isRight).toBe(false);
      }
  }
});
