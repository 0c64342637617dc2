/*
 * Runs small scenes step by step and checks which overlap news reaches the components of both
 * nodes. A zone is a node with a collider and a component that writes each callback into one
 * shared list; `news` empties that list, makes a step and hands back a copy. Other tests compare
 * shapes directly, by a table of pairs or without any stage.
 */
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { steps } from '../../testing/steps';
import { Component, Node, type NodeProps, stage } from '..';
import { onLog } from '../log';
import { type ColliderShape, Overlap, type OverlapListener } from '.';

const faults: unknown[] = [];
// `guarded` swallows what a listener throws and only logs it, so a broken callback would otherwise
// pass unseen.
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

/**
 * Without a shape the collider covers the node's rectangle, here 40 by 40 around its position.
 */
const zone = (name: string, props: NodeProps = {}, shape?: ColliderShape) =>
  new Node(name, { width: 40, height: 40, ...props }).add(Overlap, { shape }).add(Teller);

/** What is told in the next step. */
const news = async () => {
  told.length = 0;
  await steps(1);
  return [...told];
};

beforeEach(() => stage.showScene(() => new Node('scene')));
// Taking the faults out while checking them keeps one test's faults from failing the next.
afterEach(() => expect(faults.splice(0)).toEqual([]));

describe('overlaps', () => {
  it('are told to both sides once a step, also when both appear on top of each other', async () => {
    const a = zone('a');
    // b spans 10 to 50 and a spans -20 to 20. Each of b's two colliders pairs with a's, but not
    // with the other, since both sit on one node.
    stage.canvas.append(a, zone('b', { x: 30 }).add(Overlap, { tag: 1 }));
    a.removeComponent(a.need(Teller));
    expect(await news()).toEqual(['b enters a', 'b enters a']);
    expect(await news()).toEqual(['b stays in a', 'b stays in a']);
    a.x = -30;
    expect(await news()).toEqual(['b exits a', 'b exits a']);
    expect(await news()).toEqual([]);
  });

  it('end when one side is hidden or destroyed, and begin again when it returns', async () => {
    const a = zone('a');
    stage.canvas.append(a, zone('b'));
    await steps(1);
    a.active = false;
    expect(await news()).toEqual(['a exits b', 'b exits a']);
    a.active = true;
    expect(await news()).toEqual(['a enters b', 'b enters a']);
    // The node stops counting at once, so the exit comes in this very step, before the node is
    // removed at its end. Only b is left to tell it.
    a.destroy();
    expect(await news()).toEqual(['b exits a']);
    expect(await news()).toEqual([]);
  });

  it('leave the old zone first, and are not told of what a callback has just hidden', async () => {
    class Hider extends Component implements OverlapListener {
      onOverlapExit(): void {
        stage.canvas.child('trap')?.destroy();
      }
    }
    const walker = zone('walker').add(Hider);
    stage.canvas.append(zone('next', { x: 100 }), zone('trap', { x: 100 }), walker, zone('old'));
    await steps(1);
    // Exits go out first, so Hider destroys the trap before the new pairs are told; the pair of
    // walker and trap is then dropped without an enter.
    walker.x = 100;
    expect((await news()).filter((line) => line.startsWith('walker'))).toEqual([
      'walker exits old',
      'walker enters next',
    ]);
  });

  // A bracket open to the right, its arms 20 thick. A dot of radius 10 at y = 0 is 30 away from
  // either arm; at y = 21 it is only 9 away.
  const mouth = [
    [-50, -50],
    [50, -50],
    [50, -30],
    [-30, -30],
    [-30, 30],
    [50, 30],
    [50, 50],
    [-50, 50],
  ];
  const jaws: ColliderShape = { polygon: mouth.map(([x, y]) => ({ x, y })) };
  const dot: ColliderShape = { circle: 10 };
  // A stroke stays open: a closing edge from (40, 0) back to (-40, 0) would run through the dot at
  // the origin.
  const bow = {
    line: [
      { x: -40, y: 0 },
      { x: 0, y: 40 },
      { x: 40, y: 0 },
    ],
    width: 10,
  };
  // Two dots 15 apart both ways are about 21.2 apart, beyond their joint reach of 20; doubling one
  // raises it to 30.
  it.each<[string, boolean, ColliderShape, NodeProps, ColliderShape, NodeProps]>([
    ['a dot in the mouth of a concave outline', false, jaws, {}, dot, { x: 10 }],
    ['a dot at its jaw', true, jaws, {}, dot, { x: 10, y: 21 }],
    [
      'a dot at the same place once the outline is turned',
      true,
      jaws,
      { angle: 90 },
      dot,
      { x: 10, y: -35 },
    ],
    ['a dot inside a box', true, { box: { width: 90, height: 90 } }, {}, dot, {}],
    [
      'a box inside a circle',
      true,
      { circle: 80 },
      {},
      { box: { width: 4, height: 4 } },
      { x: 20 },
    ],
    ['two circles apart though their boxes meet', false, dot, {}, dot, { x: 15, y: 15 }],
    ['a circle that has grown', true, dot, { scale: 2 }, dot, { x: 15, y: 15 }],
    ['a dot below a drawn bow', false, bow, {}, dot, {}],
    ['a dot at a drawn bow', true, bow, {}, dot, { x: 10, y: 20 }],
  ])('see %s (%s)', async (_, expected, first, place, second, otherPlace) => {
    const [a, b] = [zone('a', place, first), zone('b', otherPlace, second)];
    stage.canvas.append(a, b);
    expect((await news()).length).toBe(expected ? 2 : 0);
    // Asked from the other side than the pair was made, the answer must be the same.
    expect(b.need(Overlap).overlaps(a.need(Overlap))).toBe(expected);
  });

  it('know their outline in the world at any time', () => {
    const node = zone(
      'a',
      { x: 10, angle: 90 },
      { box: { width: 20, height: 10 }, at: { x: 5, y: 0 } },
    );
    // The box spans -5 to 15 by -5 to 5; turned and shifted it is 5 to 15 by -5 to 15, and the
    // parent doubles that.
    const parent = new Node('parent', { scale: 2 }, node);
    expect(parent.children[0].need(Overlap).worldBox).toEqual({
      x: expect.closeTo(10),
      y: expect.closeTo(-10),
      width: expect.closeTo(20),
      height: expect.closeTo(40),
    });
  });
});
