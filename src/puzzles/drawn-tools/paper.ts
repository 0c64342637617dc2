import { type Box, drawing, Node } from '../../stage';
import { Body, Collider } from '../../stage/physics';

/** Where the player can draw his tool; x and y are its middle. */
export function paper({ x, y, width, height }: Box): Node {
  const box = { x: -width / 2, y: -height / 2, width, height };
  return drawing(
    { name: 'drawArea', x, y, width, height },
    { box, corner: 40, fill: 0xffffff, alpha: 0.5 },
    { box, corner: 40, stroke: { color: 0x7a3ff2, width: 6, dash: [18, 18] } },
  );
}

/** Nothing leaves the screen to the left or right. */
export const sides = (): Node[] =>
  [-30, 780].map((x) =>
    new Node('side', { x, y: 900, width: 60, height: 2400 })
      .add(Body, { type: 'static' })
      .add(Collider),
  );
