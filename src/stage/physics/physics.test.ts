import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { steps } from '../../testing/steps';
import { Component, Node, type NodeProps, stage } from '..';
import { onLog } from '../log';
import { Body, type BodyProps, Collider, type ColliderProps, type Contact } from '.';

const faults: unknown[] = [];
onLog((level, words) => level === 'error' && faults.push(words));

const solid = (
  name: string,
  place: NodeProps,
  body: BodyProps = {},
  collider: ColliderProps = {},
) => new Node(name, { width: 40, height: 40, ...place }).add(Body, body).add(Collider, collider);
const floor = (props: ColliderProps = {}) =>
  solid('floor', { y: -100, width: 700, height: 40 }, { type: 'static' }, props);

beforeEach(() => stage.showScene(() => new Node('scene')));
afterEach(() => expect(faults.splice(0)).toEqual([]));

const told: string[] = [];
class Teller extends Component {
  onContactBegin({ own, other }: Contact): void {
    told.push(`${own.node.name} meets ${other.node.name}`);
  }
  onContactEnd({ own, other }: Contact): void {
    told.push(`${own.node.name} leaves ${other.node.name}`);
  }
}
beforeEach(() => {
  told.length = 0;
});

describe('bodies', () => {
  it('fall by 320 px/s², come to rest and then stand exactly still', async () => {
    const box = solid('box', { y: 0 }).add(Teller);
    stage.canvas.append(box, floor());
    await steps(30);
    expect(box.need(Body).velocity.y).toBeCloseTo(-160, 0);
    await steps(120);
    expect(box.y).toBeCloseTo(-60, 0);
    expect(box.need(Body).velocity).toEqual({ x: 0, y: 0 });
    expect(box.need(Body).angularVelocity).toBe(0);
  });
});
