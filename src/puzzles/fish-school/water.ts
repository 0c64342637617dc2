import {
  Component,
  drawing,
  Node,
  type PictureName,
  type Point,
  plus,
  type Shape,
  sprite,
  stage,
  times,
} from '../../stage';
import { POND, SHALLOWS } from './Pond';

const BEACH = 180;

const area = (margin: number, corner: number, fill: number): Shape => ({
  box: {
    x: -POND.width / 2 - margin,
    y: -POND.height / 2 - margin,
    width: POND.width + 2 * margin,
    height: POND.height + 2 * margin,
  },
  corner,
  fill,
});

/** Evenly over an area of that size, without a pattern that the eye could see. */
const spread = (i: number, width: number, height: number): Point => ({
  x: (((i * 0.7549) % 1) - 0.5) * width,
  y: (((i * 0.5698) % 1) - 0.5) * height,
});

/** Where the ground lies deeper, in two steps. */
function hollow(i: number): Shape[] {
  const middle = spread(i, POND.width - 900, POND.height - 700);
  const outline = Array.from({ length: 48 }, (_, j) => {
    const turn = (j * Math.PI) / 24;
    const far = 330 + 60 * (i % 3) + 60 * Math.sin(3 * turn + i) + 30 * Math.sin(5 * turn + 2 * i);
    return { x: 1.25 * far * Math.cos(turn), y: far * Math.sin(turn) };
  });
  const step = (share: number, fill: number): Shape => ({
    polygon: outline.map((point) => plus(middle, times(point, share))),
    fill,
  });
  return [step(1, 0x79d0e9), step(0.68, 0x6dc7e4)];
}

function ripple(i: number): Shape {
  const { x, y } = spread(i, POND.width, POND.height);
  const line = Array.from({ length: 13 }, (_, j) => ({ x: x + 18 * j, y: y + 13 * Math.sin(j) }));
  return { line, stroke: { color: 0xffffff, width: 12 }, alpha: 0.26 };
}

/** What lies in the pond, and how many of it. */
const decoration: readonly [PictureName, count: number][] = [
  ['fish/pond-weed', 46],
  ['fish/pond-lily', 20],
  ['fish/pond-stones', 22],
  ['fish/pond-star', 14],
];

const between = (low: number, high: number) => low + stage.random() * (high - low);

/** Scatters its node's children over the pond; weeds sway. */
class Decoration extends Component {
  override onLoad(): void {
    for (const child of this.node.children) {
      const angle = between(0, 360);
      child.x = between(-0.5, 0.5) * (POND.width - 60);
      child.y = between(-0.5, 0.5) * (POND.height - 60);
      Object.assign(child, { angle, scale: between(1.3, 2.3) });
      if (child.name !== 'pond-weed') continue;
      const seconds = between(1.6, 2.6);
      child
        .tween()
        .to(seconds, { angle: angle + 9 }, 'sineInOut')
        .to(seconds, { angle: angle - 9 }, 'sineInOut')
        .forever();
    }
  }
}

/** On the land around, as far as it can be seen. */
function bushes(): Node[] {
  const edge = {
    x: POND.width / 2 + SHALLOWS + BEACH + 130,
    y: POND.height / 2 + SHALLOWS + BEACH + 130,
  };
  return Array.from({ length: 240 }, (_, i) => spread(i, POND.width + 3000, POND.height + 6000))
    .filter(({ x, y }) => Math.abs(x) > edge.x || Math.abs(y) > edge.y)
    .map((place, i) =>
      sprite('fish/bank-bush', { ...place, angle: i * 77, scale: 1.7 + (i % 4) / 3 }),
    );
}

export const water = (): Node =>
  new Node(
    'water',
    {},
    drawing(
      { name: 'banks' },
      area(SHALLOWS + BEACH, 860, 0xf7e6b4),
      area(SHALLOWS + 60, 780, 0xa9e9f0),
      area(SHALLOWS, 720, 0x86d8ec),
      ...Array.from({ length: 18 }, (_, i) => hollow(i)).flat(),
      ...Array.from({ length: 100 }, (_, i) => ripple(i)),
    ),
    new Node('bushes', {}, ...bushes()),
    new Node(
      'Decoration',
      { opacity: 165 },
      ...decoration.flatMap(([picture, count]) =>
        Array.from({ length: count }, () => sprite(picture)),
      ),
    ).add(Decoration),
  );

/** Beyond the banks. */
export const land = (): Node =>
  drawing(
    { name: 'land' },
    { box: { x: -2000, y: -2000, width: 4000, height: 4000 }, fill: 0xa6dd77 },
  );
