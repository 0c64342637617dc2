import { describe, expect, it } from 'vitest';
import { areaOf, cross, minus, Node, type Point } from '../../stage';
import { cutItem } from './cutItemAni';
import { type Corner, cutOutline } from './cutOutline';
import { cutPieces, partPieces, pieceAt, piecesIn } from './pieces';

const outline = (...numbers: [x: number, y: number][]): Corner[] =>
  numbers.map(([x, y]) => ({ x, y }));

const areas = (pieces: readonly Point[][]) =>
  pieces.map((piece) => Math.round(areaOf(piece) / 10) * 10).sort((a, b) => a - b);

const square = outline([0, 0], [100, 0], [100, 100], [0, 100]);
const letterU = outline([0, 0], [90, 0], [90, 90], [60, 90], [60, 30], [30, 30], [30, 90], [0, 90]);

describe('a stroke cuts what it crosses from edge to edge', () => {
  const cases: [what: string, Corner[], from: [number, number], to: [number, number], number[]][] =
    [
      ['across a square', square, [-10, 25], [110, 25], [2500, 7500]],
      ['from corner to corner', square, [-10, -10], [110, 110], [5000, 5000]],
      ['along an edge', square, [-10, 0], [110, 0], []],
      ['ending inside', square, [-10, 50], [60, 50], []],
      ['beginning inside', square, [40, 50], [160, 50], []],
      ['beside it', square, [-10, 120], [110, 120], []],
      ['a tap', square, [50, 50], [50, 50], []],
      ['through both arms of a U', letterU, [-10, 60], [100, 60], [900, 900, 4500]],
      ['through one arm of a U', letterU, [-10, 60], [45, 60], [900, 5400]],
      ['through the inner corners of a U', letterU, [-10, 30], [100, 30], [1800, 1800, 2700]],
    ];
  it.each(cases)('%s', (_what, shape, [x1, y1], [x2, y2], expected) => {
    const stroke = [
      { x: x1, y: y1 },
      { x: x2, y: y2 },
    ] as const;
    expect(areas(cutOutline(shape, ...stroke))).toEqual(expected);
    expect(areas(cutOutline(shape.toReversed(), ...stroke))).toEqual(expected);
  });
});

it('knows the faces that a knife has left', () => {
  const [below] = cutOutline(square, { x: -10, y: 25 }, { x: 110, y: 25 });
  const [left] = cutOutline(below, { x: 50, y: -10 }, { x: 50, y: 110 });
  expect(left.map(({ x, y, cut }) => [Math.round(x), Math.round(y), cut ?? false])).toEqual([
    [0, 0, false],
    [50, 0, true],
    [50, 25, true],
    [0, 25, false],
  ]);
});

it('leaves out corners right beside a cut', () => {
  const pieces = cutOutline(square, { x: 1, y: -1 }, { x: 50, y: 110 });
  expect(pieces.map((piece) => piece.length).sort()).toEqual([3, 4]);
});

/** The same numbers each time. */
function random(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state * 48271) % 0x7fffffff;
    return state / 0x7fffffff;
  };
}

/** A star with dents as deep as can be. */
const ragged = (corners: number, chance: () => number): Corner[] =>
  Array.from({ length: corners }, (_, i) => {
    const radius = 20 + 230 * chance();
    const angle = (2 * Math.PI * i) / corners;
    return { x: radius * Math.cos(angle), y: radius * Math.sin(angle) };
  });

/** Left of the way from a to b, or right of it, or on it but for rounding. */
const sideOf = (a: Point, b: Point, p: Point): number => {
  const area = cross(minus(b, a), minus(p, a));
  return Math.abs(area) < 1e-6 ? 0 : Math.sign(area);
};
const areCrossed = (a: Point, b: Point, c: Point, d: Point): boolean =>
  sideOf(a, b, c) * sideOf(a, b, d) < 0 && sideOf(c, d, a) * sideOf(c, d, b) < 0;

const crossesItself = (piece: readonly Point[]): boolean => {
  const edges = piece.map((corner, i) => [corner, piece[(i + 1) % piece.length]] as const);
  return edges.some((edge) => edges.some((other) => areCrossed(...edge, ...other)));
};

it('loses nothing over many cuts of ragged things', () => {
  for (let seed = 1; seed <= 200; seed++) {
    const chance = random(seed);
    const whole = ragged(8 + (seed % 50), chance);
    let pieces = [whole];
    for (let cut = 0; cut < 10; cut++) {
      const end = () => ({ x: 500 * chance() - 250, y: 500 * chance() - 250 });
      const stroke = [end(), end()] as const;
      pieces = pieces.flatMap((piece) => {
        const parts = cutOutline(piece, ...stroke);
        return parts.length > 0 ? parts : [piece];
      });
    }
    const total = pieces.reduce((sum, piece) => sum + areaOf(piece), 0);
    expect(Math.abs(total / areaOf(whole) - 1), `seed ${seed}`).toBeLessThan(0.01);
    expect(pieces.filter(crossesItself), `seed ${seed}`).toEqual([]);
  }
});

describe('pieces in a holder', () => {
  const thing = (outline: Corner[], place: Partial<Node> = {}) =>
    Object.assign(cutItem('thing', { outline, flesh: 0xffffff }), place);
  const left = { x: -100, y: 50 };
  const right = { x: 500, y: 50 };

  it('are all cut by one stroke, however they lie, and part', () => {
    const upright = thing(square);
    const turned = thing(square, { x: 300, y: 0, angle: 90 });
    const apart = thing(square, { x: 0, y: 300 });
    const holder = new Node('holder', {}, upright, turned, apart);
    const pieces = cutPieces(holder, left, right);
    expect(pieces.map((piece) => Math.round(piece.area))).toEqual([5000, 5000, 5000, 5000]);
    expect([pieces[0].node, pieces[2].node]).toEqual([upright, turned]);
    expect(piecesIn(holder)).toHaveLength(5);

    const before = pieces.map((piece) => piece.middle);
    partPieces(pieces, left, right);
    const moved = pieces.map(({ middle }, i) => Math.round(middle.y - before[i].y));
    expect(moved).toEqual(before.map(({ y }) => (y > 50 ? 8 : -8)));
  });

  it('are found by a finger: the topmost one, and slivers from a little beside', () => {
    const sliver = outline([200, 0], [203, 0], [203, 100], [200, 100]);
    const things = Object.entries({ lower: square, upper: square, sliver }).map(([name, shape]) =>
      thing(shape, { name }),
    );
    const holder = new Node('holder', {}, ...things);
    const found = (x: number) => pieceAt(holder, { x, y: 50 })?.node.name;
    expect([50, 221, 180].map(found)).toEqual(['upper', 'sliver', 'sliver']);
    expect([105, 230].map(found)).toEqual([undefined, undefined]);
  });
});
