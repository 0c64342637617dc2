/*
 * Runs hinges, ropes, welds and finger drags through the physics steps and judges them by where
 * nodes end up. Each test starts on a fresh scene, and an error logged on the way fails it at the
 * end. Sixty steps make one second, so speeds translate directly into expected places. The drags
 * begin as pointer reports, each followed by a step.
 */
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { steps } from '../../testing/steps';
import { Component, distance, Node, type NodeProps, stage } from '..';
import { onLog } from '../log';
import { reportPointers } from '../touch';
import { Body, type BodyProps, Collider, type DragListener, Hinge, Rope, TouchDrag, Weld } from '.';

const faults: unknown[] = [];
onLog((level, words) => level === 'error' && faults.push(words));

const box = (props: NodeProps, body: BodyProps = {}) =>
  new Node('box', { width: 40, height: 40, ...props }).add(Body, body).add(Collider);

beforeEach(() => stage.showScene(() => new Node('scene')));
// `splice(0)` empties the list while handing it over, so one test's errors don't fail the next one
// too.
afterEach(() => expect(faults.splice(0)).toEqual([]));

describe('joints', () => {
  it('a hinge holds a point, swings and keeps its limits, also when its parent is moved', async () => {
    const swing = box({ width: 200 }).add(Hinge, { at: { x: -100, y: 0 }, lower: -30 });
    const parent = new Node('parent', {}, swing);
    stage.canvas.append(parent);
    await steps(1);
    parent.y = 55;
    await steps(200);
    expect(swing.angle).toBeCloseTo(-30, -1);
    // The hinge sits at the left end of the 200 px wide box. Moving the parent by 55 after the
    // joint exists has to carry that point along, from (-100, 0) to (-100, 55).
    expect(distance(swing.toWorld({ x: -100, y: 0 }), { x: -100, y: 55 })).toBeLessThan(1);
  });

  it('a motor turns a wheel at its speed, from now on at another one', async () => {
    const wheel = box({}).add(Hinge, { motorSpeed: 90 });
    stage.canvas.append(wheel);
    await steps(60);
    expect(wheel.angle).toBeCloseTo(90, 0);
    wheel.need(Hinge).motorSpeed = -45;
    await steps(60);
    // One second at 90 degrees/s, then one at -45: 90 - 45 = 45.
    expect(wheel.angle).toBeCloseTo(45, 0);
  });

  it('a rope keeps its length, can be tied to another node, and ends with either one', async () => {
    const hook = box({}, { type: 'static' });
    const other = box({ x: 300 }, { type: 'static' });
    const load = box({ y: -100 }).add(Rope, { to: hook });
    stage.canvas.append(load, hook, other);
    await steps(60);
    expect(load.y).toBeCloseTo(-100, 0);
    load.need(Rope).to = other;
    await steps(120);
    // The new length is the distance at the moment of tying: from (0, -100) to (300, 0), about 316
    // px.
    expect(distance(load, other)).toBeCloseTo(Math.hypot(300, 100), -1);
    other.destroy();
    await steps(60);
    expect(load.y).toBeLessThan(-300);
  });

  it('a weld makes one body of two until it is removed; a copy has its own', async () => {
    const below = box({ y: -40 }, { gravityScale: 0 });
    const pair = new Node('pair', {}, below, box({}, { gravityScale: 0 }).add(Weld, { to: below }));
    const copy = pair.clone();
    copy.x = 200;
    stage.canvas.append(pair, copy);
    await steps(1);
    copy.children[1].need(Body).velocity = { x: 0, y: 120 };
    await steps(60);
    // Two equal boxes share the speed of 120, so both rise at about 60 px/s: in one second the
    // lower one gets from -40 to about 20.
    expect(copy.children[0].y).toBeGreaterThan(0);
    expect(below.y).toBe(-40);
    expect(copy.children[1].y - copy.children[0].y).toBeCloseTo(40, 0);
    copy.children[1].removeComponent(copy.children[1].need(Weld));
    const { y } = copy.children[0];
    copy.children[1].need(Body).velocity = { x: 0, y: 300 };
    await steps(10);
    // Set free, the lower box keeps its 60 px/s and covers about 10 px in 10 steps. Still welded,
    // it would share the 300 and cover about 30.
    expect(copy.children[0].y - y).toBeLessThan(15);
  });
});

describe('dragging', () => {
  const finger = async (pointer: number, phase: 'down' | 'move' | 'up', x: number, y: number) => {
    reportPointers({ pointer, phase, x: x + 375, y: y + stage.height / 2 });
    await steps(1);
  };

  it('pulls what lies under each finger, around what is in the way, until it is lifted', async () => {
    const left = box({ x: -100 }, { gravityScale: 0, linearDamping: 5 });
    const right = box({ x: 100 }, { gravityScale: 0, linearDamping: 5 });
    const wall = box({ x: 200, height: 400 }, { type: 'static' });
    stage.canvas.append(
      new Node('stage', { width: 750, height: 1334 }, left, right, wall).add(TouchDrag, {}),
    );
    await steps(1);
    await finger(1, 'down', -100, 0);
    // The right box ends at x = 120, so this finger misses it by 8 px and gets hold only through
    // the 14 px reach of a fingertip.
    await finger(2, 'down', 128, 0);
    await finger(1, 'move', -100, 150);
    await finger(2, 'move', 300, 0);
    await steps(60);
    expect([left.x, left.y]).toEqual([expect.closeTo(-100, -1), expect.closeTo(150, -1)]);
    // The wall begins at 180 and the box is 20 px from centre to edge, so it stops at 160 though
    // the finger pulls on.
    expect(right.x).toBeCloseTo(160, -1);
    expect(right.x).toBeLessThan(162);
    // Hiding the node removes its body while a finger still holds it; the later lift must cope
    // with a joint that is already gone.
    left.active = false;
    await finger(1, 'up', -100, 150);
    await finger(2, 'up', 300, 0);
    right.x = 0;
    await steps(30);
    expect(right.x).toBeLessThan(10);
  });

  it('pulls a heavy body on for a while after a quick finger, and tells it when that ends', async () => {
    const told: string[] = [];
    class Held extends Component implements DragListener {
      onGrab(): void {
        told.push('held');
      }
      onRelease(): void {
        told.push('free');
      }
    }
    const heavy = box({}, { gravityScale: 0, linearDamping: 8 }).add(Held);
    heavy.add(TouchDrag, { strength: 4, linger: 0.5 });
    stage.canvas.append(heavy);
    await steps(1);
    await finger(1, 'down', 0, 0);
    await finger(1, 'move', 300, 0);
    await finger(1, 'up', 300, 0);
    const { x } = heavy;
    // Lifting took one step, so 21 have passed here, 0.35 s of the 0.5 s linger; after 20 more the
    // time is up.
    await steps(20);
    expect(heavy.x).toBeGreaterThan(x + 5);
    expect(told).toEqual(['held']);
    await steps(20);
    expect(told).toEqual(['held', 'free']);
  });
});
