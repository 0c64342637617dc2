import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { steps } from '../../testing/steps';
import { Component, Node, type NodeProps, stage } from '..';
import { onLog } from '../log';
import { type ColliderShape, Overlap, type OverlapListener } from '.';

const faults: unknown[] = [];
onLog((level, words) => level === 'error' && faults.push(words));

const told: string[] = [];
class Teller extends Component implements OverlapListener {
  onOverlapEnter(other: Overlap, own: Overlap): void {
    told.push(`${own.node.name} enters ${other.node.name}`);
  }
  onOverlapStay(other: Overlap, own: Overlap): void {
    told.push(`${own.node.name} stays in ${other.node.name}`);
  }
  onOverlapExit(other: Overlap, own: Overlap): void {
    told.push(`${own.node.name} exits ${other.node.name}`);
  }
}

const zone = (name: string, place: NodeProps = {}, shape?: ColliderShape) =>
  new Node(name, { width: 40, height: 40, ...place }).add(Overlap, { shape }).add(Teller);

const news = async () => {
  told.length = 0;
  await steps(1);
  return [...told];
};

beforeEach(() => stage.showScene(() => new Node('scene')));
afterEach(() => expect(faults.splice(0)).toEqual([]));

describe('overlaps', () => {
  it('tell both sides once a step, also those that appear on top of each other', async () => {
    const a = zone('a');
    stage.canvas.append(a, zone('b', { x: 30 }));
    expect(await news()).toEqual(['a enters b', 'b enters a']);
    expect(await news()).toEqual(['a stays in b', 'b stays in a']);
    a.x = -30;
    expect(await news()).toEqual(['a exits b', 'b exits a']);
    expect(await news()).toEqual([]);
  });
});
