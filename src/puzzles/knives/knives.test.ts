import { beforeAll, describe, expect, it } from 'vitest';
import { userService } from '../../framework/userService';
import { LevelBase, PAGE } from '../../shell/levels';
import type { Solution } from '../../shell/solution';
import { between, direction, distance, length, type Point, stage } from '../../stage';
import { Body } from '../../stage/physics';
import { reportPointers } from '../../stage/touch';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { flightOf } from './flight';
import { ideas } from './ideas';
import { Knife } from './Knife';
import rows from './levels.json';
import { solutions } from './solutions';

// The moment has gone by.
testLevels(rows, solutions, { forgiving: true, lostTry: ['level_flyknife8'] });

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

const start = async (prefab: string, play: Solution): Promise<void> => {
  await game.openPrefab(prefab);
  await game.play(play);
};

/** The flying knife, step by step. */
async function flight(steps: number): Promise<{ place: Point; speed: number }[]> {
  await game.until(() => game.level.getBelow(Knife)?.node.isLive, 1);
  const places = [];
  for (let step = 0; step < steps; step++) {
    await game.steps(1);
    const { node } = game.level.getAllBelow(Knife)[0];
    places.push({ place: node.position, speed: length(node.need(Body).velocity) });
  }
  return places;
}

describe('a thrown knife', () => {
  it('hurts its thrower when it comes back too late', async () => {
    await start('level_flyknife26', ideas.level_flyknife26['along the floor']);
    expect(await outcome(game)).toBe('lost');
  });

  it('has no second one behind it: after a miss only "重来" begins anew', async () => {
    await start('level_flyknife3', ideas.level_flyknife3['straight at the pig']);
    const level = game.level.need(LevelBase);
    await game.play(solutions.level_flyknife3);
    await game.until(() => level.isStuck, 2);
    const power = userService.getPower();
    await game.play(solutions.level_flyknife3);
    await game.steps(60);
    expect(game.level.getAllBelow(Knife)).toHaveLength(1);
    expect([level.isValid, userService.getPower()]).toEqual([true, power]);
    expect(game.said).toEqual(['只有一把刀，\n重来吧！']);
  });

  it('turns with the wood that it sticks in', async () => {
    await game.openPrefab('level_flyknife8');
    const wheel = game.level.find('wheel');
    await game.until(() => wheel && wheel.angle < -210, 1);
    await game.play([solutions.level_flyknife8[1]]);
    await game.until(() => wheel?.getBelow(Knife), 3);
    const knife = wheel?.getBelow(Knife)?.node;
    const place = knife?.worldPosition;
    await game.steps(15);
    expect(
      distance(knife?.worldPosition ?? { x: 0, y: 0 }, place ?? { x: 0, y: 0 }),
    ).toBeGreaterThan(50);
  });

  it('goes where a resting thumb has aimed, though it slips while it is lifted', async () => {
    await game.openPrefab('level_flyknife3');
    const at = { x: stage.width / 2, y: stage.height / 2 };
    reportPointers({ pointer: 0, phase: 'down', ...at });
    await game.steps(20);
    reportPointers({ pointer: 0, phase: 'move', x: at.x + 15, y: at.y - 10 });
    await game.steps(2);
    reportPointers({ pointer: 0, phase: 'up', x: at.x + 18, y: at.y - 12 });
    const [{ place }, , , , , , { place: next }] = await flight(7);
    const from = game.level.find('playNode')?.position ?? place;
    expect(direction(place, next)).toBeCloseTo(direction(from, { x: 0, y: 0 }), 1);
  });

  it('flies the way that is shown', async () => {
    await game.openPrefab('level_flyknife9');
    const shown = flightOf(
      game.level.find('playNode')?.worldPosition ?? { x: 0, y: 0 },
      2,
      1400,
      1400,
    );
    expect(shown).toHaveLength(4);
    await game.play([{ tap: between(shown[0], shown[1], 0.5) }]);
    const flown = (await flight(90)).map(({ place }) => place);
    // It is seen once in each step, so up to half a step away.
    for (const corner of shown.slice(1))
      expect(Math.min(...flown.map((place) => distance(place, corner)))).toBeLessThan(10);
  });

  it('is shown a way that ends, even where a block meets the floor', async () => {
    await game.openPrefab('level_flyknife27');
    const from = game.level.find('playNode')?.worldPosition ?? { x: 0, y: 0 };
    for (let angle = -90; angle > -115; angle--)
      expect(flightOf(from, angle, 900, 900).length).toBeLessThan(20);
  });

  it('gains a tenth of its speed from a red bar', async () => {
    await start('level_flyknife18', solutions.level_flyknife18);
    const speeds = (await flight(60)).map(({ speed }) => speed);
    const gains = speeds.slice(1).map((speed, i) => speed / speeds[i]);
    expect(Math.max(...gains)).toBeCloseTo(1.1, 1);
  });

  it('leaves a portal as fast as it came', async () => {
    await start('level_flyknife11', solutions.level_flyknife11);
    const way = await flight(60);
    const leap = way.findIndex(({ place }, i) => i > 0 && distance(place, way[i - 1].place) > 100);
    expect(way[leap].speed).toBeCloseTo(way[leap - 1].speed, 3);
  });

  it('is split in two, and the level ends once', async () => {
    await start('level_flyknife28', solutions.level_flyknife28);
    await game.until(() => game.level.getAllBelow(Knife).length === 2, 1);
    expect(await outcome(game)).toBe('won');
    await game.steps(300);
    expect(game.isOpen(PAGE.LOSEPAGE)).toBe(false);
  });
});
