import { expect, it, vi } from 'vitest';
import { GAME_EVENT } from '../../framework/events';
import { soundManager } from '../../framework/soundManager';
import { distance, drawing, Node, type Point, stage } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { steps } from '../../testing/steps';
import { bee, hive, JOT_mafengwo, JOT_mfLine, LAVA, mafengMan } from '../bees';
import { LINE, solidActor } from '../draw';
import { bomb, electricBoard, spring, volcano } from '.';

const second = 60;
async function show(...things: Node[]): Promise<Node> {
  const phyStage = new Node('phyStage', {}, ...things);
  await stage.showScene(() => new Node('scene', {}, phyStage));
  await steps(1);
  return phyStage;
}

const pig = (x: number, y: number): Node => {
  const man = solidActor('pig', { x, y }).add(mafengMan);
  man.need(Body).gravityScale = 0;
  man.name = 'Man';
  return man;
};

const line = (...points: Point[]): Node =>
  drawing({ name: LINE })
    .add(Body, { gravityScale: 0 })
    .add(Collider, { shape: { line: points }, density: 100 })
    .add(JOT_mfLine);

const floor = (): Node =>
  new Node('floor', { y: -20, width: 2000, height: 40 })
    .add(Body, { type: 'static' })
    .add(Collider);

const count = (root: Node, name: string): number =>
  [...root.below()].filter((node) => node.name === name).length;

/** A bee that flies to the right at once. */
function arrow(x: number, y: number): Node {
  const flying = Object.assign(bee(), { x, y });
  flying.need(Body).velocity = { x: 500, y: 0 };
  return flying;
}

it('a bee stings whom it reaches, but not through a line', async () => {
  const [open, safe] = [pig(0, 0), pig(0, 400)];
  const wall = line({ x: -70, y: 300 }, { x: -70, y: 600 });
  await show(open, safe, wall, arrow(-200, 60), arrow(-200, 460));
  const told: unknown[] = [];
  stage.bus.on(GAME_EVENT.DRAWLINE_LOSE, (by) => told.push(by));
  await steps(second);
  expect([open, safe].map((man) => man.need(mafengMan).isHurt)).toEqual([true, false]);
  expect(told).toEqual([]);
  open.y -= 200;
  await steps(1.6 * second);
  expect(told.length).toBe(1);
  // It clings to him, so the mark is where he is.
  expect(distance((told[0] as Node).worldPosition, open.worldPosition)).toBeLessThan(100);
});

it('an electric board kills bees, unless a line is before it, and nobody else', async () => {
  const boards = [0, 300].map((y) => electricBoard({ x: 0, y, angle: 90 }));
  const man = pig(80, -60);
  const root = await show(
    ...boards,
    man,
    line({ x: -60, y: 200 }, { x: -60, y: 400 }),
    arrow(-200, 0),
    arrow(-200, 300),
  );
  man.need(Body).velocity = { x: -200, y: 0 };
  await steps(second);
  expect(count(root, 'mf')).toBe(1);
  expect(man.isValid && !man.need(mafengMan).isHurt).toBe(true);
});

it('a bomb blows up the hive on which it falls: no more bees come, but those outside are still heard', async () => {
  const nest = hive({ x: 0, y: 0 });
  const root = await show(nest, bomb({ x: 0, y: 100 }));
  nest.need(JOT_mafengwo).startAtt();
  await steps(0.7 * second);
  expect(nest.isValid).toBe(false);
  const bees = count(root, 'mf');
  expect(bees).toBeGreaterThan(0);
  const sounds = vi.spyOn(soundManager, 'playSound');
  await steps(1.1 * second);
  expect(count(root, 'mf')).toBe(bees);
  expect(sounds).toHaveBeenCalledWith('buzz');
  sounds.mockRestore();
});

it('a volcano spits from the beginning of play to its end, and what it spat is gone soon', async () => {
  const root = await show(floor(), volcano({}));
  await steps(2 * second);
  expect(count(root, LAVA)).toBe(0);
  stage.bus.emit(GAME_EVENT.DRAWLINE_GAME_RUN);
  await steps(1.5 * second);
  expect(count(root, LAVA)).toBe(10);
  await steps(2 * second);
  expect(count(root, LAVA)).toBe(20);
  stage.bus.emit(GAME_EVENT.DRAWLINE_GAME_OVER);
  await steps(4 * second);
  expect(count(root, LAVA)).toBe(0);
});

it('a spring hurls whoever stands on it as far as it is strong, and a line less far', async () => {
  const man = pig(0, 72);
  const rod = line({ x: 250, y: 78 }, { x: 350, y: 78 });
  for (const { node } of [man.need(Body), rod.need(Body)]) node.need(Body).gravityScale = 1;
  await show(floor(), spring({ x: 0, y: 0 }), spring({ x: 300, y: 0 }), man, rod);
  await steps(second);
  stage.bus.emit(GAME_EVENT.DL_TanHuang);
  let [fast, slow] = [0, 0];
  for (let i = 0; i < 0.5 * second; i++) {
    await steps(1);
    fast = Math.max(fast, man.need(Body).velocity.y);
    slow = Math.max(slow, rod.need(Body).velocity.y);
  }
  expect(fast).toBeGreaterThan(750);
  expect(slow).toBeGreaterThan(150);
  expect(slow).toBeLessThanOrEqual(300);
});
