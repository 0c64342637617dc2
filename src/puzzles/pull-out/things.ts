import { chute, Impact } from '../../kit/bodies';
import { Component, Drawing, drawing, Node, type Point, type Shape, sprite } from '../../stage';
import { Body, Collider, Hinge, Rope } from '../../stage/physics';
import { type Piece, WEIGHT } from './drawing';

/** What nobody can pull. */
const masonry = (width: number, height: number): Shape[] => {
  const [x, y] = [-width / 2, -height / 2];
  return [
    { box: { x, y, width, height }, corner: 12, fill: 0x6f5f9c },
    { box: { x, y: y + 8, width, height: height - 8 }, corner: 12, fill: 0xa99bcf },
    { box: { x: x + 12, y: -y - 14, width: width - 24, height: 5 }, corner: 2, fill: 0xcfc5ea },
    { box: { x: x + 16, y: y + 24, width: 22, height: 9 }, corner: 4, fill: 0x9183bb },
    { box: { x: -x - 42, y: -y - 40, width: 26, height: 9 }, corner: 4, fill: 0x9183bb },
  ];
};

/** Stone that lies fast. */
export const stone = ({ x, y, width, height }: Piece): Node =>
  drawing({ name: 'stone', x, y, width, height }, ...masonry(width, height))
    .add(Body, { type: 'static' })
    .add(Collider, { friction: 0.5 });

/** A slab that is too heavy for fingers. */
export const slab = ({ x, y, width, height }: Piece): Node =>
  drawing({ name: 'slab', x, y, width, height }, ...masonry(width, height))
    .add(Body, { gravityScale: WEIGHT })
    .add(Collider, { friction: 0.5 })
    .add(Impact, { sound: 'rockDrop', from: 110 });

export const marble = ({ x, y, width }: Piece): Node =>
  new Node('marble', { x, y, width, height: width }, sprite('things/marble', { width }))
    .add(Body, { gravityScale: WEIGHT })
    .add(Collider, { shape: { circle: width / 2 }, density: 2, friction: 0.5 });

/** Smooth wood down which everybody slides. */
export function slide({ letter, x, y, width, height }: Piece): Node {
  const [top, bottom] = letter === '\\' ? [-width / 2, width / 2] : [width / 2, -width / 2];
  const way = chute({ x: x + top, y: y + height / 2 }, { x: x + bottom, y: y - height / 2 });
  way.need(Collider).friction = 0.02;
  return way;
}

/** A plank that turns around its middle. */
export function scales({ x, y, width, height }: Piece): Node {
  const box = { x: -width / 2, y: -height / 2, width, height };
  return drawing(
    { name: 'scales', x, y, width, height },
    { box, corner: 12, fill: 0x9a5a36 },
    { box: { ...box, y: box.y + 7, height: height - 7 }, corner: 12, fill: 0xd08f52 },
    { circle: { x: 0, y: 0 }, radius: 11, fill: 0x9a5a36 },
  )
    .add(Body, { gravityScale: WEIGHT })
    .add(Collider, { friction: 0.6 })
    .add(Hinge);
}

/** Draws the rope between its node and what hangs on it. */
class Cord extends Component<{ load: Node; at: Point }> {
  override lateUpdate(): void {
    const { load, at } = this.given;
    const { node } = this;
    const line = [{ x: 0, y: 0 }, node.toLocal(load.toWorld(at))];
    node
      .need(Drawing)
      .clear()
      .draw(
        { line, stroke: { color: 0xa5633a, width: 12 } },
        { line, stroke: { color: 0xe0a36c, width: 4, dash: [8, 14] } },
      );
  }
}

/** A rope from a cloud down to a thing. */
export function rope({ x, y, height }: Piece, load: Node): Node {
  const at = { x: x - load.x, y: y - height / 2 - load.y };
  const cloud = sprite('things/cloud', { width: 120, y: 20 });
  const hook = drawing({ name: 'cloud', x, y: y + height / 2 })
    .append(cloud)
    .add(Body, { type: 'static' })
    .add(Cord, { load, at });
  load.add(Rope, { to: hook, at, collide: true });
  // It soon stops swinging.
  Object.assign(load.need(Body), { linearDamping: 0.8, angularDamping: 2 });
  return hook;
}
