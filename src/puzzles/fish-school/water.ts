import { Component, drawing, Node, type PictureName, type Shape, sprite, stage } from '../../stage';
import { POND } from './Pond';

/** Water around the room in which fish swim, so that nobody gets stranded. */
const MARGIN = 170;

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

/** What lies in the pond, and how many of it. */
const decoration: readonly [PictureName, count: number][] = [
  ['fish/pond-weed', 44],
  ['fish/pond-lily', 20],
  ['fish/pond-stones', 26],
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
      Object.assign(child, { angle, scale: between(1, 2.2) });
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

/** Where the light falls deeper into the water. */
const light = (i: number): Shape => ({
  circle: {
    x: (((i * 0.618) % 1) - 0.5) * POND.width,
    y: (((i * 0.381) % 1) - 0.5) * POND.height,
  },
  radius: 240 + (i % 4) * 90,
  fill: 0xffffff,
  alpha: 0.09,
});

export const water = (): Node =>
  new Node(
    'water',
    {},
    drawing(
      { name: 'banks' },
      area(MARGIN + 130, 620, 0xf7e6b4),
      area(MARGIN + 45, 560, 0xa9e9f0),
      area(MARGIN, 520, 0x86d8ec),
      ...Array.from({ length: 26 }, (_, i) => light(i + 1)),
    ),
    new Node(
      'Decoration',
      { opacity: 170 },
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
