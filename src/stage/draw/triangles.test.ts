/*
 * Checks shapes by adding up the triangles made for them instead of looking at pixels. The
 * geometry cases fill a fresh Triangles through addStroke, addFill or addPatches, and `area` sums
 * the sizes without regard to overlap, so a doubled piece shows as too much and a hole as too
 * little. `colour` weighs the same sum by how far the corners have faded. Dashes are compared
 * point by point, and Room is tried by taking and giving back spots in turn.
 */
import { describe, expect, test } from 'vitest';
import { polygonArea } from '../geometry';
import type { Fill } from '../pictures';
import { addFill } from './fill';
import { addPatches } from './patches';
import { Room, type Spot } from './room';
import { addStroke, arcPoints, dashes } from './stroke';
import { CLEAR, SOLID, Triangles } from './triangles';

const point = ({ places }: Triangles, i: number) => ({ x: places[2 * i], y: places[2 * i + 1] });

/** All triangles together; what is covered twice counts twice. */
function area(triangles: Triangles, weight: (corner: number) => number = () => 1): number {
  const { corners } = triangles;
  let sum = 0;
  for (let i = 0; i < corners.length; i += 3) {
    const three = [...corners.subarray(i, i + 3)];
    // Colour runs evenly across a triangle, so its total is the area times the mean of the
    // corners: weights 1, 1 and 0 count for two thirds.
    const middle = (weight(three[0]) + weight(three[1]) + weight(three[2])) / 3;
    sum += Math.abs(polygonArea(three.map((corner) => point(triangles, corner)))) * middle;
  }
  return sum;
}

/** How much colour there is: places where it has faded have none. */
const colour = (triangles: Triangles): number =>
  area(triangles, (corner) => (triangles.colours[2 * corner] - CLEAR) / (SOLID - CLEAR));

/**
 * An arc from an angle to itself still gives two equal points; the first is the corner.
 */
const square = [0, 90, 180, 270].map((angle) => arcPoints({ x: 0, y: 0 }, 100, angle, angle)[0]);
const side = 100 * Math.SQRT2;

describe('a stroke covers its line once, without holes or seams', () => {
  // This arc is 471 long, so 20 wide it covers 9425; its two round ends add one disc, 314.
  const curve = arcPoints({ x: 0, y: 0 }, 100, 0, 270);
  const disc = Math.PI * 10 ** 2;
  test.each([
    { name: 'a point', line: [{ x: 5, y: 5 }], covered: disc },
    { name: 'a curve', line: curve, covered: 1.5 * Math.PI * 100 * 20 + disc },
    { name: 'a curve backwards', line: curve.toReversed(), covered: 1.5 * Math.PI * 2000 + disc },
    { name: 'repeated points', line: curve.flatMap((p) => [p, p]), covered: 9425 + disc },
    // The corners are round outside and sharp inside.
    { name: 'a ring', line: square, closed: true, covered: 4 * (side * 20 - 100) + disc },
    {
      name: 'a ring that ends at its start',
      line: [...square, square[0]],
      closed: true,
      covered: 4 * (side * 20 - 100) + disc,
    },
  ])('$name', ({ line, closed, covered }) => {
    const triangles = new Triangles();
    // The edge fades from radius 9.5 to 10.5 and counts half, so the width stays 2 * 9.5 + 2 * 0.5
    // = 20.
    addStroke(triangles, line, { width: 20, blur: 0.5, closed });
    const flaw = colour(triangles) / covered - 1; // arcs are cut into straight pieces
    expect(Math.abs(flaw)).toBeLessThan(0.012);
  });
});

test('a fill keeps its size whichever way its outline runs', () => {
  for (const outline of [square, square.toReversed()]) {
    const triangles = new Triangles();
    addFill(triangles, outline, 0.5);
    expect(colour(triangles)).toBeCloseTo(side ** 2, 0);
  }
});

test('dashes keep their rhythm around corners', () => {
  const line = [
    { x: 0, y: 0 },
    { x: 15, y: 0 },
    { x: 15, y: 20 },
  ];
  // The second dash spends 2 before the corner and 8 after it; the last is cut to 9 by the line's
  // end.
  expect(dashes(line, [10, 3])).toEqual([
    [
      { x: 0, y: 0 },
      { x: 10, y: 0 },
    ],
    [
      { x: 13, y: 0 },
      { x: 15, y: 0 },
      { x: 15, y: 8 },
    ],
    [
      { x: 15, y: 11 },
      { x: 15, y: 20 },
    ],
  ]);
});

describe('a picture in a box', () => {
  const whole = {
    info: { width: 50, height: 50 },
    place: { scale: 2, frame: [8, 8, 100, 100, 0, 0] as const },
    sheet: { width: 1, height: 1 },
  };

  test('keeps the thickness of its edges', () => {
    const triangles = new Triangles();
    const slice = [10, 10, 20, 10] as const;
    addPatches(triangles, {
      ...whole,
      info: { ...whole.info, slice },
      width: 200,
      height: 80,
    });
    const colourAt = (x: number, y: number) => {
      const corners = Array.from({ length: triangles.size }, (_, corner) => corner);
      const found = corners.find((n) => point(triangles, n).x === x && point(triangles, n).y === y);
      return [...triangles.colours.slice(2 * (found ?? NaN)).subarray(0, 2)];
    };
    expect(area(triangles)).toBeCloseTo(200 * 80);
    expect(colourAt(0, 0)).toEqual([8, 108]);
    // At scale 2, 10 from the left is 8 + 20 = 28, and 20 from the bottom is 108 - 40 = 68, as v
    // runs downwards.
    expect(colourAt(10, 20)).toEqual([28, 68]);
    expect(colourAt(190, 70)).toEqual([88, 28]);
  });

  test.each<Fill['kind']>(['left', 'bottom', 'clockwise'])('is filled: %s', (kind) => {
    // Quarter turns about a square's centre cut off equal areas, so at these shares the clockwise
    // kind can be measured like the straight ones.
    for (const share of [0, 0.25, 0.5, 0.75, 1]) {
      const triangles = new Triangles();
      addPatches(triangles, { ...whole, width: 40, height: 40, fill: { kind, share } });
      expect(area(triangles)).toBeCloseTo(1600 * share);
    }
  });
});

test('texts on a page never overlap, and what is given back is used again', () => {
  const room = new Room(256);
  const spots: Spot[] = [];
  // Strict comparisons, so spots may touch.
  const overlaps = (a: Spot, b: Spot) =>
    a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;
  for (let i = 0; i < 400; i++) {
    const spot = room.take([30, 45, 61, 33, 80, 52][i % 6], 20 + (i % 3) * 9);
    if (!spot) throw new Error(`full after ${i} texts`);
    expect(spots.filter((other) => overlaps(spot, other))).toEqual([]);
    spots.push(spot);
    // At most 12 spots stay taken. All 400 together need over nine times the page's area, so the
    // loop only ends if freed room is used again.
    if (spots.length > 12) room.give(spots.splice((i * 7) % 12, 1)[0]);
  }
});
