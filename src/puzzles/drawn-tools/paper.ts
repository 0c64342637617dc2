import { type Box, drawing, type Node } from '../../stage';

/** Where the player can draw his tool; x and y are its middle. */
export function paper({ x, y, width, height }: Box): Node {
  const box = { x: -width / 2, y: -height / 2, width, height };
  return drawing(
    { name: 'drawArea', x, y, width, height },
    { box, corner: 40, fill: 0xffffff, alpha: 0.5 },
    { box, corner: 40, stroke: { color: 0x7a3ff2, width: 6, dash: [18, 18] } },
  );
}
