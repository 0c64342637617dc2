import { soundManager } from '../framework/soundManager';
import {
  Button,
  type Component,
  clamp,
  distance,
  minus,
  type Node,
  type NodeProps,
  type Point,
  plus,
  type Touch,
  type Tween,
} from '../stage';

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
  drop: (thing: Thing, place: Point, isTap: boolean) => void;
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
        drop(thing, touch.in(node), touch.isTap);
      },
      // It goes back to where it was taken.
      lose(touch) {
        if (touch !== held?.touch) return;
        const { thing } = held;
        held = undefined;
        const place = touch.startIn(node);
        move(thing, place, { x: 0, y: 0 });
        drop(thing, place, false);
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

/** Whether a thing lies where a finger that wants it would press a button. */
export const isOnButton = (thing: Node, level: Node): boolean =>
  level.getAllBelow(Button).some(({ node }) => node.isLive && node.holds(thing.worldMiddle));

/** Px per second, of what settles or goes home. */
const GLIDE = 1500;

/** Lets something lie down where it belongs. */
export function glide(node: Node, place: Partial<NodeProps> & Point): Tween<Node> {
  node.stopTweens();
  const seconds = clamp(distance(node, place) / GLIDE, 0.1, 0.4);
  return node
    .tween()
    .to(seconds, { scaleX: 1, scaleY: 1, ...place }, 'quadOut')
    .set({ order: 0 });
}

/** What a finger does with things that settle somewhere, such as in a slot. */
export interface Settling<Thing, Goal>
  extends Pick<Carrying<Thing>, 'things' | 'away'>,
    Partial<Pick<Carrying<Thing>, 'lift'>> {
  nodeOf: (thing: Thing) => Node;
  /** Where it would settle if it were dropped now. */
  goalOf: (thing: Thing) => Goal | undefined;
  /** Shows that to the player, whenever it changes; nowhere also means that it is carried no longer. */
  foretell: (thing: Thing, goal?: Goal) => void;
  /** It settles there, or goes home. */
  settle: (thing: Thing, goal: Goal | undefined, isTap: boolean) => void;
}

/** A finger carries things that show where they would land, and then settle there or go home. */
export function hearSettling<Thing, Goal>(
  node: Node,
  owner: Component,
  { things, away, nodeOf, goalOf, foretell, settle, lift }: Settling<Thing, Goal>,
): void {
  let from: Point = node.position;
  let shown = '';
  const look = (thing: Thing) => {
    const goal = goalOf(thing);
    const words = JSON.stringify(goal) ?? '';
    if (words === shown) return;
    shown = words;
    foretell(thing, goal);
  };
  hearCarrying<Thing>(node, owner, {
    things,
    away,
    lift(thing, place) {
      soundManager.playSound('lift');
      lift?.(thing, place);
      const carried = nodeOf(thing);
      raise(carried, true);
      from = carried.position;
      shown = '';
      look(thing);
    },
    move(thing, _, way) {
      nodeOf(thing).position = plus(from, way);
      look(thing);
    },
    drop(thing, _, isTap) {
      const goal = goalOf(thing);
      foretell(thing);
      settle(thing, goal, isTap);
    },
  });
}
