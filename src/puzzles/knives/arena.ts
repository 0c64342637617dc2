import { colours } from '../../framework/parts';
import { drawing, Node, sprite, stage, text } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { GIRTH } from './flight';
import { Knife } from './Knife';
import type { Arena, KnifeLevel } from './KnifeLevel';
import { type Place, thrower, WAIST } from './people';
import { FLOOR, room } from './room';

const knife = ([x, y, scale = 1]: Place, linearDamping?: number): Node => {
  const picture = sprite('things/throwing-knife', { y: -22 * scale, height: 84 * scale });
  const blade = new Node('blade', {}, picture);
  return new Node('nkifeNode', { x, y: y + WAIST * scale }, blade)
    .add(Body, { gravityScale: 0, linearDamping, fixedRotation: true, fast: true })
    .add(Collider, { shape: { circle: GIRTH }, friction: 0, group: 'knife' })
    .add(Knife, { blade });
};

/** What an arena says of itself besides what stands in it. */
interface Facts extends Omit<Arena, 'knife' | 'way' | 'thrower' | 'bubble' | 'hint'> {
  /** Where the thrower stands. */
  at: Place;
  hint?: string;
  /** Where there is room for the hint in large letters; else it stands on the sill. */
  hintY?: number;
}

/** A room of wood with somebody who throws. */
export function arena(
  Level: new (given: Arena) => KnifeLevel,
  { at, hint = '拖动发射飞刀', hintY, ...facts }: Facts,
  ...things: Node[]
): Node {
  const [x, y, scale = 1] = at;
  const outline = { color: colours.violet, width: hintY === undefined ? 8 : 12 };
  const parts = {
    thrower: thrower(at),
    bubble: sprite('things/soap-bubble', {
      x,
      y: y + WAIST * scale,
      height: 158 * scale,
      order: -1,
      active: false,
    }),
    knife: knife(at, facts.drag),
    way: drawing({ name: 'way', order: 5 }),
    hint: text(hint, {
      ...(hintY === undefined
        ? { y: FLOOR - 22, size: 30 }
        : { y: hintY, size: Math.min(54, 590 / hint.length) }),
      ...{ color: colours.white, outline, order: 6 },
    }),
  };
  const screen = { width: stage.width, height: stage.height };
  const root = new Node('arena', screen, room(), ...things, ...Object.values(parts));
  root.attach(new Level({ ...facts, ...parts }));
  return root;
}
