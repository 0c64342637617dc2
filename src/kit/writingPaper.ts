import { drawing, Node, type Shape, sprite } from '../stage';

/** Paper on which children learn to write, with guides for the middle. */
export function writingPaper(size: number): Node {
  const half = size / 2 - 26;
  const guide = (x: number, y: number): Shape => ({
    line: [
      { x, y },
      { x: -x, y: -y },
    ],
    stroke: { color: 0xffc4bd, width: 4, dash: [14, 14] },
  });
  const box = { x: -half, y: -half, width: 2 * half, height: 2 * half };
  return new Node(
    'paper',
    { width: size, height: size },
    sprite('ui/card', { width: size, height: size }),
    drawing(
      {},
      { box, corner: 12, stroke: { color: 0xff9f93, width: 5 } },
      guide(half, half),
      guide(half, -half),
      guide(half, 0),
      guide(0, half),
    ),
  );
}
