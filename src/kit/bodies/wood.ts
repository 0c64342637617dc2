import { colours } from '../../framework/parts';
import { type Box, drawing, type Node, type NodeProps, type Point, type Shape } from '../../stage';
import { Body, Collider } from '../../stage/physics';

/** How anything made of wood looks. */
export const wooden = (box: Box): Shape[] => [
  { box, corner: 10, fill: colours.woodEdge },
  { box: { ...box, y: box.y + 5, height: box.height - 5 }, corner: 9, fill: colours.wood },
  {
    box: { x: box.x + 10, y: box.y + box.height - 8, width: box.width - 20, height: 4 },
    corner: 2,
    fill: 0xeebb80,
  },
];

/** A plank that lies fast. */
export function plank({
  width,
  height = 26,
  ...props
}: NodeProps & { width: number; height?: number }): Node {
  const box = { x: -width / 2, y: -height / 2, width, height };
  return drawing({ name: 'plank', ...props, width, height }, ...wooden(box))
    .add(Body, { type: 'static' })
    .add(Collider, { friction: 0.6 });
}

/** A wooden way for what rolls. */
export const chute = (...line: Point[]): Node =>
  drawing(
    { name: 'chute' },
    { line, stroke: { color: colours.woodEdge, width: 28 } },
    { line, stroke: { color: colours.wood, width: 18 }, shift: { x: 0, y: 3 } },
  )
    .add(Body, { type: 'static' })
    .add(Collider, { shape: { line, width: 28 }, friction: 0.6 });
