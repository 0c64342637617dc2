import { colours } from '../../framework/parts';
import { drawing, Node, sprite, stage, text } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { GIRTH } from './flight';
import { Knife } from './Knife';
import type { Arena, KnifeLevel } from './KnifeLevel';
import { thrower, WAIST } from './people';
import type { Spot } from './plates';
import { FLOOR, room } from './room';

const knife = ([x, y]: Spot, linearDamping?: number): Node => {
  const picture = sprite('things/throwing-knife', { y: -22, height: 84 });
  const blade = new Node('blade', {}, picture);
  return new Node('nkifeNode', { x, y: y + WAIST }, blade)
    .add(Body, { gravityScale: 0, linearDamping, fixedRotation: true, fast: true })
    .add(Collider, { shape: { circle: GIRTH }, friction: 0, group: 'knife' })
    .add(Knife, { blade });
};

/** What an arena says of itself besides what stands in it. */
interface Facts extends Omit<Arena, 'knife' | 'way' | 'thrower' | 'bubble' | 'hint'> {
  /** Where the thrower stands. */
  at: Spot;
  hint?: string;
}

/** A room of wood with somebody who throws. */
export function arena(
  Level: new (given: Arena) => KnifeLevel,
  { at, hint = '拖动发射飞刀', ...facts }: Facts,
  ...things: Node[]
): Node {
  const [x, y] = at;
  const outline = { color: colours.violet, width: 8 };
  const parts = {
    thrower: thrower(at),
    bubble: sprite('things/soap-bubble', {
      x,
      y: y + WAIST,
      height: 158,
      order: -1,
      active: false,
    }),
    knife: knife(at, facts.drag),
    way: drawing({ name: 'way', order: 5 }),
    hint: text(hint, { y: FLOOR - 22, size: 30, color: colours.white, outline, order: 6 }),
  };
  const screen = { width: stage.width, height: stage.height };
  const root = new Node('arena', screen, room(), ...things, ...Object.values(parts));
  root.attach(new Level({ ...facts, ...parts }));
  return root;
}
