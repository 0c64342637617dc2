import { beforeEach, expect, it } from 'vitest';
import { Node, type Point, stage } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { steps } from '../../testing/steps';
import { MazePan } from '.';

const at = (x: number, y: number): Point => ({ x, y });

/** A bay that opens to the left: its back at x = 100, its sides at y = ±50. Walls are 10 thick. */
const bay = [at(-100, 50), at(100, 50), at(100, -50), at(-100, -50)];
let pen: Node;

beforeEach(async () => {
  pen = new Node('pen').add(MazePan);
  const walls = new Node('walls').add(Body, { type: 'static' });
  for (const [i, corner] of bay.slice(1).entries())
    walls.add(Collider, { shape: { line: [bay[i], corner], width: 10 } });
  // The pen's own space differs from the world's.
  const board = new Node('board', { x: 300, y: -80 }, walls, pen);
  await stage.showScene(() => new Node('scene', {}, board));
  await steps(1);
});

it('goes straight to a free place and stays when a wall is in the way', () => {
  const pan = pen.need(MazePan);
  expect(pan.MoveNew(at(60, 20))).toBe(true);
  expect(pan.MoveNew(at(160, 20))).toBe(false);
  expect(pan.MoveOffset(at(0, 40))).toBe(false);
  expect(pen.position).toEqual(at(60, 20));
  expect(pan.MoveOffset(at(-30, -40))).toBe(true);
  expect(pen.position).toEqual(at(30, -20));
});

it('slides along walls into the corner and never leaves through them', () => {
  const pan = pen.need(MazePan);
  pan.Slide(at(70, 400));
  expect(pen.x).toBeCloseTo(70);
  expect(pen.y).toBeCloseTo(44.5);
  for (let turn = 0; turn < 400; turn++) {
    const angle = (turn * Math.PI) / 200;
    // Round and round outside of the bay, but never before its mouth.
    pan.Slide(at(95 + 60 * Math.cos(angle), 300 * Math.sin(angle)));
    expect(Math.max(Math.abs(pen.y) - 45, pen.x - 95)).toBeLessThan(0);
  }
  pan.Slide(at(-300, 0));
  expect(pen.position).toEqual(at(-300, 0));
});
