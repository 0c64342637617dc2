import { Node, type NodeProps, sprite } from '../../stage';
import { Body, Collider } from '../../stage/physics';

/** A heavy box that stays where it is; x and y are the middle of its foot. */
export const crate = ({ size = 110, y = 0, ...props }: NodeProps & { size?: number }): Node =>
  sprite('things/crate', { name: 'crate', ...props, y: y + size / 2, width: size, height: size })
    .add(Body, { type: 'static' })
    .add(Collider, { friction: 0.6 });

/** A mushroom whose stalk is in nobody's way; x and y are the middle of its foot. */
export function mushroom({ height = 260, ...props }: NodeProps & { height?: number }): Node {
  const cap = Array.from({ length: 13 }, (_, i) => {
    const turn = (i / 12) * Math.PI;
    return { x: 0.49 * height * Math.cos(turn), y: height * (0.42 + 0.57 * Math.sin(turn)) };
  });
  return new Node('mushroom', props, sprite('things/mushroom', { height, anchorY: 0 }))
    .add(Body, { type: 'static' })
    .add(Collider, { shape: { polygon: cap }, friction: 0.6 });
}
