import { type Component, minus, type Node, type Point, type Touch } from '../stage';

/** So far beside a thing a finger may begin. */
const REACH = 44;

/** What a finger does with things that can be carried. All places are in the space of the node that hears it. */
export interface Carrying<Thing> {
  /** What can be taken now, the uppermost last; none when nothing may be. */
  things: () => Iterable<Thing>;
  /** How far a place is from a thing; where things overlap, less than 0 tells which is nearer. */
  away: (thing: Thing, place: Point) => number;
  lift: (thing: Thing, place: Point) => void;
  /** `way` is how far the finger has come since it took the thing. */
  move: (thing: Thing, place: Point, way: Point) => void;
  drop: (thing: Thing, place: Point, way: Point) => void;
}

/**
 * A finger takes the nearest thing, at most a thumb's breadth away, and not the uppermost rectangle:
 * so things may lie across each other. While it carries one, other fingers do nothing.
 */
export function hearCarrying<Thing>(
  node: Node,
  owner: Component,
  { things, away, lift, move, drop }: Carrying<Thing>,
): void {
  let held: { thing: Thing; touch: Touch } | undefined;
  const wayOf = (touch: Touch) => minus(touch.in(node), touch.startIn(node));
  node.onTouch(
    {
      start(touch) {
        if (held) return;
        const place = touch.in(node);
        let nearest = REACH;
        for (const thing of things()) {
          const far = away(thing, place);
          if (far > nearest) continue;
          nearest = far;
          held = { thing, touch };
        }
        if (held) lift(held.thing, place);
      },
      move(touch) {
        if (touch !== held?.touch) return;
        move(held.thing, touch.in(node), wayOf(touch));
      },
      lift(touch) {
        if (touch !== held?.touch) return;
        const { thing } = held;
        held = undefined;
        drop(thing, touch.in(node), wayOf(touch));
      },
    },
    owner,
  );
}

/** What is held is larger, and above all others. */
export function raise(node: Node, isHeld: boolean): void {
  const scale = isHeld ? 1.08 : 1;
  node.stopTweens();
  node.order = isHeld ? 2000 : 1000;
  node.tween().to(0.1, { scaleX: scale, scaleY: scale });
}
