import { background, beckon } from '../../framework/parts';
import { actor } from '../../kit/actors';
import { chute, ground, Impact, plank } from '../../kit/bodies';
import { drawing, Node, Overlap, type Point, sprite } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { WEIGHT } from './carNode';
import { TAG } from './fishNode';

/** The inside of the mouse's tower, seen from the screen's middle. To its right pins are pulled out. */
export const LEFT = -330;
export const RIGHT = 190;
export const FLOOR = -470;
export const CEILING = 425;

const WALL = 24;

const wall = (x: number): Node => {
  const height = CEILING - FLOOR;
  const node = plank({ x, y: (CEILING + FLOOR) / 2, width: height, height: WALL });
  node.angle = 90;
  node.need(Collider).friction = 0;
  return node;
};

/** Behind and around everything: a tall house, cut open, on a meadow. */
export function tower(): Node {
  const [width, height] = [RIGHT - LEFT, CEILING - FLOOR];
  const middle = (LEFT + RIGHT) / 2;
  const papers = Array.from({ length: 6 }, (_, i) => ({
    box: { x: LEFT + 20 + i * 90, y: FLOOR, width: 34, height },
    fill: 0xffffff,
    alpha: 0.25,
  }));
  const roof: Point[] = [
    { x: LEFT - 60, y: CEILING },
    { x: RIGHT + 60, y: CEILING },
    { x: middle, y: CEILING + 190 },
  ];
  return new Node(
    'tower',
    {},
    background('meadow'),
    ground({ left: -500, right: 500, top: FLOOR - 10, bottom: -1200 }),
    drawing(
      {},
      { polygon: roof, fill: 0xd9573f, stroke: { color: 0xd9573f, width: 30 } },
      { box: { x: LEFT, y: FLOOR, width, height }, fill: 0xf7e2bd },
      ...papers,
    ),
    plank({ x: middle, y: FLOOR - WALL / 2, width: width + 2 * WALL, height: WALL }),
    wall(LEFT - WALL / 2),
    wall(RIGHT + WALL / 2),
    plank({ x: middle, y: CEILING + WALL / 2, width: width + 4 * WALL, height: WALL }),
  );
}

/** A smooth way; the points are on its surface. */
export function ramp(...surface: [number, number][]): Node {
  const way = chute(...surface.map(([x, y]) => ({ x, y: y - 14 })));
  way.need(Collider).friction = 0;
  return way;
}

const SIZE = 80;

/** What the mouse wants. It lies on something and falls when that is pulled away. */
export const cheese = ({ x, y }: Point): Node =>
  new Node(
    'cheese',
    { x, y: y + SIZE / 2, width: SIZE, height: SIZE },
    beckon(sprite('things/cheese', { width: SIZE })),
  )
    .add(Body, { gravityScale: WEIGHT, fixedRotation: true })
    .add(Collider, { tag: TAG.goal, group: 'rider' })
    .add(Overlap, { tag: TAG.goal })
    .add(Impact, { sound: 'luozi', from: 100 });

/** A cat that lies in wait: whoever comes near him is caught. */
export function cat({ x, y, height = 130 }: Point & { height?: number }): Node {
  const shape = { box: { width: 0.8 * height, height: 0.85 * height } };
  return actor('hungryCat', { x, y, height }).add(Overlap, { shape, tag: TAG.deadly });
}
