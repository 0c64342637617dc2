import { colours } from '../../framework/parts';
import { drawing, Node, sprite, stage, text } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { GIRTH } from './flight';
import { Knife } from './Knife';
import type { KnifeLevel } from './KnifeLevel';
import { type Place, thrower, WAIST } from './people';
import { FLOOR, type Hour, room, SILL } from './room';
import type { Arena } from './ThrowLevel';

const knife = ([x, y, scale = 1]: Place): Node => {
  const picture = sprite('things/throwing-knife', { y: -22 * scale, height: 84 * scale });
  const blade = new Node('blade', {}, picture);
  return new Node('nkifeNode', { x, y: y + WAIST * scale }, blade)
    .add(Body, { gravityScale: 0, fixedRotation: true, fast: true })
    .add(Collider, { shape: { circle: GIRTH }, friction: 0, group: 'knife' })
    .add(Knife, { blade });
};

const bubble = ([x, y, scale = 1]: Place): Node => {
  const look = { height: 158 * scale, order: -1, active: false };
  return sprite('things/soap-bubble', { x, y: y + WAIST * scale, ...look });
};

/** What an arena says of itself besides what stands in it. */
interface Facts extends Omit<Arena, 'knife' | 'way' | 'thrower' | 'bubble' | 'hint'> {
  /** Where the thrower stands. */
  at: Place;
  hint?: string;
  /** Where there is room for the hint. */
  hintY?: number;
}

/** A booth with somebody who throws; to be called once for the arenas of an hour. */
export const arenaAt =
  (hour: Hour) =>
  (
    Level: new (given: Arena) => KnifeLevel,
    {
      at,
      kills,
      hint = kills ? `一刀打中${kills}只猪猪` : '拖动发射飞刀',
      hintY: y = 0,
      ...facts
    }: Facts,
    ...things: Node[]
  ): Node => {
    const outline = { color: colours.violet, width: 12 };
    const size = Math.min(54, 590 / hint.length);
    const parts = {
      // A knife in the wood below him looks as if it stuck in him.
      thrower: Object.assign(thrower(at), { order: 1 }),
      bubble: bubble(at),
      knife: knife(at),
      way: drawing({ name: 'way', order: 5 }),
      hint: text(hint, { y, size, color: colours.white, outline, order: 6 }),
    };
    // A touch below the booth throws nothing.
    const reach = { width: stage.width, height: 2 * (SILL - FLOOR) };
    const root = new Node('arena', reach, room(hour), ...things, ...Object.values(parts));
    root.attach(new Level({ ...facts, ...parts, kills }));
    return root;
  };
