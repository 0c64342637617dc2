import { colours } from '../../framework/parts';
import { drawing, type Node, type NodeProps, Overlap } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { Impact } from './impact';
import { DEADLY } from './tags';

/** A tall stone that falls as soon as it may, and crushes whoever it touches; x and y are the middle of its foot. */
export function slab({
  width = 44,
  height = 260,
  density = 1,
  x = 0,
  y = 0,
  ...props
}: NodeProps & { width?: number; height?: number; density?: number }): Node {
  const box = { x: -width / 2, y: -height / 2, width, height };
  const inner = { x: box.x + 6, y: box.y + 6, width: width * 0.4, height: height - 12 };
  return drawing(
    { name: 'slab', ...props, x, y: y + height / 2, width, height },
    { box, corner: 10, fill: 0x776aa0, stroke: { color: colours.harm, width: 6 } },
    { box: inner, corner: 7, fill: 0x9185b8 },
  )
    .add(Body)
    .add(Collider, { density, friction: 0.5 })
    .add(Overlap, { shape: { box: { width: width + 6, height: height + 6 } }, tag: DEADLY })
    .add(Impact, { sound: 'rockDrop', from: 60, sparks: true });
}
