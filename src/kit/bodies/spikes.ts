import { Node, type NodeProps, Overlap, sprite } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { DEADLY } from './tags';

/** Spikes that point upwards; x and y are the middle of their foot. */
export function spikes({
  width = 120,
  height = 56,
  ...props
}: NodeProps & { width?: number; height?: number }): Node {
  const count = Math.max(1, Math.round(width / 100));
  const each = width / count;
  const row = Array.from({ length: count }, (_, i) =>
    sprite('things/spikes-red', {
      x: (i + 0.5) * each - width / 2,
      y: 0,
      anchorY: 0,
      width: each + 4,
      height,
    }),
  );
  const shape = {
    box: { width: width * 0.94, height: height * 0.8 },
    at: { x: 0, y: height * 0.4 },
  };
  // Lines come to rest on the tips. Whoever walks into them feels them first.
  const solid = {
    box: { width: width * 0.94 - 16, height: height * 0.68 },
    at: { x: 0, y: height * 0.34 },
  };
  return new Node('spikes', props, ...row)
    .add(Body, { type: 'static' })
    .add(Collider, { shape: solid, friction: 1 })
    .add(Overlap, { shape, tag: DEADLY });
}
