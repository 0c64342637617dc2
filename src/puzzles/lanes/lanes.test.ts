import { beforeAll, expect, it } from 'vitest';
import type { Solution } from '../../shell/solution';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { JOT_ConenectLine } from './JOT_ConenectLine';
import { Lanes } from './Lanes';
import rows from './levels.json';
import { laneX, RIVER, SHORE, START } from './places';
import { solutions } from './solutions';

testLevels(rows, solutions, { forgiving: true });

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

it.each(['Level_JOT_ConttLine1', 'Level_JOT_ConttLine2'])(
  '%s is lost to somebody who comes to the wrong host',
  async (prefab) => {
    await game.openPrefab(prefab);
    await game.play([{ press: 'okbtn' }]);
    expect(await outcome(game)).toBe('lost');
  },
);

it('sends each wave faster than the one before, and keeps those of one lane apart', () => {
  const lanes = new Lanes([0], { length: 5000, speed: 100, wanted: 10 });
  for (let step = 0; step < 3 * 90 + 1; step++) lanes.step();
  expect(lanes.movers.map(({ speed }) => Math.round(speed))).toEqual([220, 220, 220, 220]);
  const [first, second] = lanes.movers;
  second.gone = first.gone - 30;
  lanes.sort();
  expect(first.gone - second.gone).toBe(90);
});

it('lets cars over the river only where there is a bridge', async () => {
  const lift = (lane: number, y: number): Solution => [
    {
      draw: [
        { x: laneX(0), y: SHORE },
        { x: laneX(lane), y },
      ],
      in: 'MoveLayer',
      seconds: 0.1,
    },
  ];
  await game.openPrefab('Level_JOT_ConttLine1');
  const { lanes } = game.level.need(JOT_ConenectLine);
  await game.play([...solutions.Level_JOT_ConttLine1.slice(0, 4), { wait: 2 }]);
  const [car] = lanes.movers;
  // Beside the bridge, and beyond the river.
  await game.play([...lift(2, RIVER.y), ...lift(0, RIVER.y + 160)]);
  expect([car.lane, START + car.gone]).toEqual([0, SHORE]);
  // Over the bridge, but not farther.
  await game.play(lift(1, RIVER.y + 160));
  expect(car.lane).toBe(1);
  expect(START + car.gone).toBeCloseTo(RIVER.y, -1);
});

it('lets a car drive on that is set down in front of the bridge', async () => {
  await game.openPrefab('Level_JOT_ConttLine1');
  const { lanes } = game.level.need(JOT_ConenectLine);
  await game.play([...solutions.Level_JOT_ConttLine1.slice(0, 4), { wait: 2 }]);
  const [car] = lanes.movers;
  const draw = [0, 1].map((lane) => ({ x: laneX(lane), y: SHORE }));
  await game.play([{ draw, in: 'MoveLayer' }, { wait: 0.5 }]);
  expect(START + car.gone).toBeGreaterThan(SHORE);
});

it('offers the parking places to whoever draws on the empty road, and the hand comes back', async () => {
  await game.openPrefab('Level_JOT_ConttLine1');
  const [{ children }] = game.level.need(JOT_ConenectLine).given.hosts;
  const { y } = children[0];
  const draw = [0, 1].map((lane) => ({ x: laneX(lane), y: 100 }));
  await game.play([{ draw, in: 'MoveLayer', seconds: 0.1 }]);
  expect(children[0].y).toBeGreaterThan(y);
  expect(game.level.find('guide')).toBeUndefined();
  await game.steps(70);
  expect(game.level.find('guide')).toBeDefined();
});
