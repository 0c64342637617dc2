import { background, beckon, colours } from '../../framework/parts';
import { chute, ground, plank, wooden } from '../../kit/bodies';
import { freeRoom } from '../../kit/room';
import { drawing, Node, Overlap, type Point, type Shape, sprite } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { TAG } from './tags';

/** Of a tower's inside, seen from the screen's middle. */
export const FLOOR = -470;
const CEILING = 425;

const WALL = 24;
/** How far the roof reaches beyond the inside: one wall stands near the screen's edge. */
const EAVES = 38;

const wall = (x: number): Node => {
  const height = CEILING - FLOOR;
  const node = plank({ x, y: (CEILING + FLOOR) / 2, width: height, height: WALL });
  node.angle = 90;
  node.need(Collider).friction = 0;
  return node;
};

/**
 * Behind and around everything: a tall house, cut open, on a meadow. Pins are pulled out on the side
 * where it leaves more room.
 */
export function tower(left: number, right: number): Node {
  const [width, height] = [right - left, CEILING - FLOOR];
  const middle = (left + right) / 2;
  const papers = Array.from({ length: 6 }, (_, i) => ({
    box: { x: left + 20 + i * 90, y: FLOOR, width: 34, height },
    fill: 0xffffff,
    alpha: 0.25,
  }));
  // No higher than the card with the title.
  const peak = Math.min(190, freeRoom().top - CEILING);
  const roof: Point[] = [
    { x: left - EAVES + 5, y: CEILING + 10 },
    { x: right + EAVES - 5, y: CEILING + 10 },
    { x: middle, y: CEILING + peak },
  ];
  const tiles = [0.2, 0.4, 0.6].map((share): Shape => {
    const reach = (1 - share) * (width / 2 + EAVES);
    const y = CEILING + share * peak;
    const line = [
      { x: middle - reach, y },
      { x: middle + reach, y },
    ];
    return { line, stroke: { color: 0xee8164, width: 8, dash: [46, 22] } };
  });
  return new Node(
    'tower',
    {},
    background('meadow'),
    ground({ left: -500, right: 500, top: FLOOR - 10, bottom: -1200 }),
    drawing(
      {},
      { polygon: roof, fill: 0xd9573f, stroke: { color: 0xd9573f, width: 10 } },
      ...tiles,
      { box: { x: left, y: FLOOR, width, height }, fill: 0xf7e2bd },
      ...papers,
    ),
    plank({ x: middle, y: FLOOR - WALL / 2, width: width + 2 * WALL, height: WALL }),
    wall(left - WALL / 2),
    wall(right + WALL / 2),
    plank({ x: middle, y: CEILING + WALL / 2, width: width + 2 * EAVES, height: WALL }),
  );
}

/** A smooth way; the points are on its surface. */
export function ramp(...surface: [number, number][]): Node {
  const way = chute(...surface.map(([x, y]) => ({ x, y: y - 14 })));
  way.need(Collider).friction = 0;
  return way;
}

/** A thing that stands on the way of whoever rolls against it; x and y are the middle of its foot. */
export const post = ({ x, y, height }: Point & { height: number }): Node => {
  const node = plank({ x, y: y + height / 2, width: height, height: 26 });
  node.angle = 90;
  return node;
};

/** Furniture that fills a corner of the house: one can stand on it and roll against it. */
export function cupboard({
  left,
  right,
  top,
  bottom = FLOOR,
}: {
  left: number;
  right: number;
  top: number;
  bottom?: number;
}): Node {
  const [width, height] = [right - left, top - bottom];
  const box = { x: -width / 2, y: -height / 2, width, height };
  const drawers = Math.max(1, Math.round(height / 90));
  const tall = (height - 30) / drawers;
  const fronts = Array.from({ length: drawers }, (_, i): Shape[] => {
    const y = box.y + 8 + i * tall;
    const front = { x: box.x + 14, y: y + 4, width: width - 28, height: tall - 8 };
    return [
      { box: front, corner: 8, fill: 0xe0a36c },
      { box: { ...front, y: front.y + 5, height: front.height - 5 }, corner: 8, fill: 0xeebb80 },
      { circle: { x: 0, y: y + tall / 2 }, radius: 8, fill: colours.woodEdge },
    ];
  });
  const place = { x: (left + right) / 2, y: (top + bottom) / 2, width, height };
  return drawing({ name: 'cupboard', ...place }, ...wooden(box), ...fronts.flat())
    .add(Body, { type: 'static' })
    .add(Collider, { friction: 0 });
}

/** The way out. */
export const exit = ({ x, y }: Point): Node =>
  new Node('exit', { x, y }, beckon(sprite('things/door-open', { height: 150, anchorY: 0 }))).add(
    Overlap,
    { shape: { box: { width: 60, height: 130 }, at: { x: 0, y: 65 } }, tag: TAG.goal },
  );

/** A tank of water, in which a fish is at home. */
export function water({ left, right, top }: { left: number; right: number; top: number }): Node {
  const [width, height] = [right - left, top - FLOOR];
  const box = { x: -width / 2, y: -height / 2, width, height };
  return drawing(
    { name: 'water', x: (left + right) / 2, y: (top + FLOOR) / 2, width, height },
    { box, fill: 0x4ab4f5, alpha: 0.85 },
    { box: { ...box, y: -box.y - 12, height: 12 }, corner: 6, fill: 0xbfe9ff },
  ).add(Overlap, { tag: TAG.goal });
}
