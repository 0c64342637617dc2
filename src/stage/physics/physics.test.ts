import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { steps } from '../../testing/steps';
import { Component, Node, type NodeProps, type Point, stage } from '..';
import { onLog } from '../log';
import {
  Body,
  type BodyProps,
  Collider,
  type ColliderProps,
  type Contact,
  type ContactListener,
  physics,
} from '.';

const faults: unknown[] = [];
onLog((level, words) => level === 'error' && faults.push(words));

const told: string[] = [];
const contacts: Contact[] = [];
/** What a level does in its callback, once. */
let answer: ((contact: Contact) => void) | undefined;

class Teller extends Component implements ContactListener {
  onContactBegin(contact: Contact): void {
    told.push(`${contact.own.node.name} meets ${contact.other.node.name}`);
    contacts.push(contact);
    const once = answer;
    answer = undefined;
    once?.(contact);
  }
  onContactEnd({ own, other }: Contact): void {
    told.push(`${own.node.name} leaves ${other.node.name}`);
  }
}

const thing = (
  name: string,
  props: NodeProps,
  body: BodyProps = {},
  collider: ColliderProps = {},
) =>
  new Node(name, { width: 40, height: 40, ...props })
    .add(Body, body)
    .add(Collider, collider)
    .add(Teller);
/** Its upper side is at -80. */
const floor = (collider: ColliderProps = {}) =>
  thing('floor', { y: -100, width: 700 }, { type: 'static' }, collider);
const bodyOf = (node: Node) => node.need(Body);
const colliderOf = (node: Node) => node.need(Collider);

/** What was told in these steps. */
const news = async (count = 1) => {
  told.length = 0;
  await steps(count);
  return [...told];
};

beforeEach(async () => {
  await stage.showScene(() => new Node('scene'));
  await steps(1);
  told.length = 0;
  contacts.length = 0;
  answer = undefined;
});
afterEach(() => expect(faults.splice(0)).toEqual([]));

describe('bodies', () => {
  it('fall by 320 px/s² and at rest stand exactly still', async () => {
    const box = thing('box', {});
    stage.canvas.append(box, floor());
    await steps(30);
    expect(bodyOf(box).velocity.y).toBeCloseTo(-160, 0);
    await steps(120);
    expect(Math.abs(box.y + 60)).toBeLessThan(1);
    expect(bodyOf(box).velocity).toEqual({ x: 0, y: 0 });
    expect(bodyOf(box).angularVelocity).toBe(0);
  });

  it('take on entry what a level did to them before', async () => {
    const frozen = thing('frozen', { x: -200 });
    const thrown = thing('thrown', {});
    const pushed = thing('pushed', { x: 200 }, { gravityScale: 0 });
    bodyOf(frozen).gravityScale = 0;
    colliderOf(frozen).sensor = true;
    colliderOf(frozen).apply();
    bodyOf(thrown).velocity = { x: 60, y: 0 };
    bodyOf(pushed).applyForce({ x: 600, y: 0 });
    await steps(2);
    stage.canvas.append(new Node('level', { y: 55 }, frozen, thrown, pushed));
    await steps(60);
    expect([frozen.y, thrown.x, pushed.y]).toEqual([0, expect.closeTo(60, 0), 0]);
    expect(bodyOf(pushed).velocity.x).toBeCloseTo(600 / bodyOf(pushed).mass / 60, 3);
  });

  it.each<[string, (sleeper: Node, ground: Node) => void]>([
    ['gravity', () => (physics.gravity = { x: 0, y: 320 })],
    ['its gravity scale', (sleeper) => (bodyOf(sleeper).gravityScale = -1)],
    ['its velocity', (sleeper) => (bodyOf(sleeper).velocity = { x: 0, y: 100 })],
    ['a push', (sleeper) => bodyOf(sleeper).applyForce({ x: 0, y: 60_000 })],
    ['a floor that is moved away', (_, ground) => (ground.x = 900)],
    ['a floor that is hidden', (_, ground) => (ground.active = false)],
    ['a floor that becomes a sensor', (_, ground) => (colliderOf(ground).sensor = true)],
    ['a floor that starts to fall', (_, ground) => (bodyOf(ground).type = 'dynamic')],
  ])('are woken by %s', async (_, change) => {
    const sleeper = thing('sleeper', { y: -60 });
    const ground = floor();
    stage.canvas.append(sleeper, ground);
    await steps(90);
    expect(bodyOf(sleeper).velocity.y).toBe(0);
    const before = sleeper.y;
    change(sleeper, ground);
    await steps(10);
    expect(Math.abs(sleeper.y - before)).toBeGreaterThan(2);
  });

  it('slide, weigh and bounce otherwise as soon as a level says so', async () => {
    const box = thing('box', { y: -55 });
    const ramp = floor();
    ramp.angle = 12;
    stage.canvas.append(box, ramp);
    await steps(120);
    const { x } = box;
    await steps(30);
    expect(box.x).toBe(x);
    const { mass } = bodyOf(box);
    colliderOf(box).density = 3;
    expect(bodyOf(box).mass).toBeCloseTo(3 * mass, 9);
    colliderOf(box).friction = 0;
    await steps(30);
    expect(box.x).toBeLessThan(x - 5);
  });

  it('start with normal gravity in each scene', async () => {
    physics.gravity = { x: 0, y: 0 };
    await stage.showScene(() => new Node('next', {}, thing('box', {})));
    await steps(10);
    expect(physics.gravity.y).toBe(-320);
    expect(stage.canvas.children[0].y).toBeLessThan(-1);
  });

  it('are pushed for exactly one step, by force ÷ mass', async () => {
    const box = thing('box', {}, { gravityScale: 0 });
    stage.canvas.append(box);
    const body = bodyOf(box);
    body.applyForce({ x: 6000 * body.mass, y: 0 });
    await steps(1);
    expect(body.velocity.x).toBeCloseTo(100, 6);
    await steps(5);
    expect(body.velocity.x).toBeCloseTo(100, 6);
  });

  it('leave the world with a hidden node and come back with a speed given meanwhile', async () => {
    const knife = thing('knife', {}, { gravityScale: 0, velocity: { x: 60, y: 0 } });
    const wall = thing('wall', { x: 100 }, { type: 'static' });
    stage.canvas.append(knife, wall);
    await steps(30);
    expect(knife.x).toBeCloseTo(30, 3);
    knife.active = false;
    expect(physics.collidersAt(knife.worldPosition)).toEqual([]);
    await steps(30);
    knife.active = true;
    await steps(5);
    expect([knife.x, bodyOf(knife).velocity.x]).toEqual([expect.closeTo(30, 3), 0]);
    knife.active = false;
    bodyOf(knife).velocity = { x: -120, y: 0 };
    await steps(5);
    knife.active = true;
    await steps(30);
    expect(knife.x).toBeCloseTo(-30, 3);
  });
});

describe('nodes and bodies', () => {
  it('stay in step below parents that are moved, turned and mirrored', async () => {
    const box = thing('box', { x: 100, angle: 30 }, { gravityScale: 0 });
    const group = new Node('group', { x: 50, scaleX: -1 }, box);
    stage.canvas.append(group);
    await steps(1);
    group.y = 70;
    group.angle = 90;
    const expected = { place: box.worldPosition, corner: box.toWorld({ x: 20, y: 10 }) };
    await steps(2);
    expect(physics.collidersAt(expected.place)).toEqual([colliderOf(box)]);
    expect([box.x, box.y, box.angle]).toEqual([100, 0, 30]);
    bodyOf(box).velocity = { x: 0, y: 60 };
    bodyOf(box).angularVelocity = 90;
    await steps(60);
    expect(box.worldPosition.x).toBeCloseTo(expected.place.x, 1);
    expect(box.worldPosition.y).toBeCloseTo(expected.place.y + 60, 1);
    // Seen in the mirror a quarter turn to the left is one to the right.
    expect(box.angle).toBeCloseTo(-60, 1);
  });

  it('keep a child body in place while its parent falls', async () => {
    const child = thing('child', { x: 200 }, { gravityScale: 0 });
    const parent = new Node('parent', { width: 40, height: 40 });
    stage.canvas.append(parent);
    parent.append(child);
    parent.add(Body).add(Collider);
    await steps(30);
    expect(parent.y).toBeLessThan(-30);
    expect(child.worldPosition).toEqual({ x: expect.closeTo(200, 2), y: expect.closeTo(0, 2) });
  });

  it('grow together out of nothing', async () => {
    const ball = thing('ball', { x: 10 }, { gravityScale: 0 }, { shape: { circle: 20 } });
    const group = new Node('group', { scale: 0 }, ball);
    stage.canvas.append(group);
    await steps(2);
    const covers = () => physics.collidersAt({ x: 85, y: 0 }).length;
    expect(covers()).toBe(0);
    group.scale = 3;
    expect([covers(), ball.x]).toEqual([1, 10]);
  });

  it('get a dynamic body when they have but a collider', async () => {
    const node = new Node('box', { width: 40, height: 40 }).add(Collider);
    stage.canvas.append(node);
    await steps(30);
    expect(node.y).toBeLessThan(-30);
  });

  it('don’t vanish for a number that is none', async () => {
    const box = thing('box', {}, { gravityScale: 0 });
    stage.canvas.append(box);
    expect(() => bodyOf(box).applyForce({ x: 0 / 0, y: 0 })).toThrow('real numbers');
    box.x = 0 / 0;
    await steps(1);
    expect([box.x, faults.splice(0).length]).toEqual([0, 1]);
  });
});

describe('contacts', () => {
  it('tell both sides once for a whole line, with place, direction and speed before the impact', async () => {
    const points = Array.from({ length: 40 }, (_, i) => ({ x: i * 10 - 200, y: 3 * (i % 2) }));
    const line = thing('line', { y: 20 }, {}, { shape: { line: points } });
    stage.canvas.append(line, floor());
    expect(await news(120)).toEqual(['line meets floor', 'floor meets line']);
    const [asLine, asFloor] = contacts;
    expect(asFloor.otherVelocity.y).toBeLessThan(-200);
    expect(bodyOf(line).velocity.y).toBe(0);
    expect(asLine.normal).toEqual({ x: expect.closeTo(0), y: expect.closeTo(-1) });
    expect(asFloor.normal.y).toBeCloseTo(1);
    expect(asLine.points[0].y).toBeCloseTo(-80, 0);
  });

  it('are told anew when a collider is built anew, also by what rests', async () => {
    const box = thing('box', { y: -60 });
    const button = floor();
    stage.canvas.append(box, button);
    await steps(90);
    expect(await news(10)).toEqual([]);
    colliderOf(button).apply();
    expect(await news()).toEqual([
      'box leaves floor',
      'floor leaves box',
      'box meets floor',
      'floor meets box',
    ]);
  });

  it('are told of sensors, without a place, and by two sensors too', async () => {
    const ring = thing('ring', {}, { gravityScale: 0 }, { sensor: true });
    const stick = thing('stick', { x: 10 }, { type: 'static' }, { sensor: true });
    stage.canvas.append(ring, stick);
    expect(await news()).toEqual(['ring meets stick', 'stick meets ring']);
    expect(contacts[0]).toMatchObject({ points: [], normal: { x: 0, y: 0 } });
    bodyOf(stick).contacts = false;
    colliderOf(ring).apply();
    expect(await news()).toEqual(['ring leaves stick', 'ring meets stick']);
  });

  it.each<[string, (contact: Contact) => void, string]>([
    ['hide', ({ other }) => (other.node.active = false), '1 fell'],
    ['destroy', ({ other }) => other.node.destroy(), '1 fell'],
    ['soften', ({ other }) => (other.sensor = true), '1 fell'],
    ['rebuild', ({ other }) => other.apply(), '1 rests'],
    ['copy', ({ own }) => stage.canvas.append(own.node.clone()), '2 rests'],
  ])('let a level %s things', async (_, change, result) => {
    const box = thing('box', { y: -50 });
    stage.canvas.append(box, floor());
    answer = change;
    await steps(60);
    const boxes = stage.canvas.children.filter(({ name }) => name === 'box');
    expect(`${boxes.length} ${box.y < -100 ? 'fell' : 'rests'}`).toBe(result);
  });

  it('are silent for hidden or destroyed components and keep beginnings and ends in pairs', async () => {
    const ball = thing('ball', {}, { gravityScale: 0 });
    const gem = thing('gem', { x: 10 }, {}, { sensor: true });
    gem.add(Collider, { shape: { circle: 30 }, sensor: true });
    stage.canvas.append(ball, gem);
    answer = ({ own, other }) => (own === colliderOf(ball) ? other : own).node.destroy();
    const all = await news(3);
    expect(all).toEqual(['ball meets gem', 'ball leaves gem']);
  });
});

describe('outlines', () => {
  const cup: Point[] = [
    { x: -100, y: -50 },
    { x: 100, y: -50 },
    { x: 100, y: 50 },
    { x: 60, y: 50 },
    { x: 60, y: -30 },
    { x: -60, y: -30 },
    { x: -60, y: 50 },
    { x: -100, y: 50 },
  ];

  it('may be concave', async () => {
    const ball = thing('ball', { y: 80 });
    const wall = thing('cup', {}, { type: 'static' }, { shape: { polygon: cup } });
    stage.canvas.append(ball, wall);
    await steps(120);
    expect(ball.y).toBeCloseTo(-10, 0);
  });

  it.each<[string, Point[]]>([
    ['crosses itself', [cup[0], cup[2], cup[1], cup[7]]],
    ['no area', [cup[0], { x: 0, y: -50 }, cup[1]]],
    ['two points', [cup[0]]],
  ])('that can’t be built (%s) are refused and the old one stays', (why, polygon) => {
    const node = thing('cup', {}, { type: 'static' }, { shape: { polygon: cup } });
    stage.canvas.append(node);
    expect(() => node.add(Collider, { shape: { polygon } })).toThrow(why);
    expect(() => (colliderOf(node).shape = { polygon })).toThrow(why);
    expect(colliderOf(node).outline).toEqual(cup);
    expect(physics.collidersAt({ x: 80, y: 0 })).toHaveLength(1);
  });

  it('of two points are still growing: no fault, and nothing to touch', () => {
    const node = thing('growing', {}, {}, { shape: { polygon: cup.slice(0, 2) } });
    stage.canvas.append(node);
    expect(physics.castRay({ x: 0, y: 100 }, { x: 0, y: -100 })).toEqual([]);
    colliderOf(node).shape = { polygon: cup };
    expect(physics.castRay({ x: 0, y: 100 }, { x: 0, y: -100 })).toHaveLength(1);
  });

  it('of drawn lines have weight: they turn, lie down and carry each other', async () => {
    const slanted = [
      { x: -100, y: 0 },
      { x: 0, y: 30 },
      { x: 100, y: 60 },
    ];
    const stroke = (name: string, y: number) =>
      thing(name, { y }, {}, { shape: { line: slanted }, density: 70 });
    const [first, second] = [stroke('first', 0), stroke('second', 40)];
    stage.canvas.append(first, second, floor());
    await steps(240);
    const flat = (Math.atan2(60, 200) * -180) / Math.PI;
    expect(first.angle).toBeCloseTo(flat, 0);
    expect(second.angle).toBeCloseTo(flat, 0);
    const height = second.toWorld(slanted[1]).y - first.toWorld(slanted[1]).y;
    expect(height).toBeCloseTo(14, 0);
  });

  it('are entered by rays, in an order that does not depend on the direction', () => {
    const far = thing('far', { x: 200 }, {}, { sensor: true });
    const near = thing('cup', {}, { type: 'static' }, { shape: { polygon: cup } });
    const off = thing('off', { x: -200 });
    colliderOf(off).enabled = false;
    stage.canvas.append(near, off, far);
    const [left, right] = [
      { x: -300, y: 0 },
      { x: 300, y: 0 },
    ];
    const seen = (from: Point, to: Point) =>
      physics
        .castRay(from, to)
        .map(({ collider, point }) => [collider.node.name, Math.round(point.x)]);
    expect(seen(left, right)).toEqual([
      ['far', 180],
      ['cup', -100],
      ['cup', 60],
    ]);
    expect(seen(right, left)).toEqual([
      ['far', 220],
      ['cup', 100],
      ['cup', -60],
    ]);
    expect(physics.castRayToClosest(left, right)?.collider).toBe(colliderOf(near));
    // Along the bottom, where the cup's pieces join, there is one way in.
    expect(seen({ x: -300, y: -40 }, { x: 150, y: -40 })).toEqual([['cup', -100]]);
    expect(seen({ x: 80, y: 0 }, { x: 90, y: 0 })).toEqual([]);
    expect(seen(left, left)).toEqual([]);
  });

  it('of groups that pass through each other don’t meet', async () => {
    const ball = thing('ball', { x: -100 }, {}, { group: 'ball' });
    const line = thing('line', { x: 100 }, {}, { group: 'line' });
    stage.canvas.append(ball, line, floor({ group: 'bgGround' }));
    await steps(60);
    expect([ball.y < -100, line.y < -100]).toEqual([true, false]);
  });
});
