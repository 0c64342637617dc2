import { beforeAll, expect, it } from 'vitest';
import type { Solution } from '../../shell/solution';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { JOT_ConenectLine, laneX, START } from './JOT_ConenectLine';
import { Lanes } from './Lanes';
import rows from './levels.json';
import { solutions } from './solutions';

testLevels(rows, solutions, { forgiving: true });

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

it('is lost to somebody who comes to the wrong host', async () => {
  await game.openPrefab('Level_JOT_ConttLine1');
  await game.play([{ press: 'okbtn' }]);
  expect(await outcome(game)).toBe('lost');
});

it('sends each wave faster than the one before, and keeps those of one lane apart', () => {
  const lanes = new Lanes([0], { length: 5000, speed: 100, wanted: 10 });
  for (let step = 0; step < 3 * 90 + 1; step++) lanes.step();
  expect(lanes.movers.map(({ speed }) => Math.round(speed))).toEqual([220, 220, 220, 220]);
  const [first, second] = lanes.movers;
  second.gone = first.gone - 30;
  lanes.sort();
  expect(first.gone - second.gone).toBe(90);
});

it('lets sheep be lifted onto the bridge, and forgets that bridge afterwards', async () => {
  await game.openPrefab('Level_JOT_ConttLine2');
  const { lanes } = game.level.need(JOT_ConenectLine);
  await game.play([{ press: 'okbtn' }, { wait: 0.5 }]);
  const [sheep] = lanes.movers;
  const lift = (lane: number, y: number): Solution => {
    const from = { x: laneX(sheep.lane), y: START + sheep.gone };
    return [{ draw: [from, { x: laneX(lane), y }], in: 'MoveLayer', seconds: 0.1 }];
  };
  const bridge = game.find('Bridge');
  const { gone } = sheep;
  // Beside the bridge, and beyond it in its own lane.
  await game.play([...lift(2, bridge.y), ...lift(1, bridge.y - 160), ...lift(1, bridge.y + 160)]);
  expect(sheep.lane).toBe(0);
  expect(sheep.gone).toBeLessThan(gone + 60);
  await game.play(lift(1, bridge.y));
  expect(sheep.lane).toBe(1);
  expect(START + sheep.gone).toBeCloseTo(bridge.y, -1);
});
