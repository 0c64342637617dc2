import { colours } from '../../framework/parts';
import {
  Component,
  Node,
  type NodeProps,
  type PictureName,
  Sprite,
  sprite,
  turned,
} from '../../stage';

/** The pictures' field is so high; nose and tail end so far apart, with their middle in its own. */
const FIELD = 164;
const LENGTH = 148;

/** By level; where the tail hangs and the eyes are, from the middle of the fish. */
const looks = [
  { name: 'tadpole', tail: 0, eyes: { x: 19, y: 46 } },
  { name: 'frog', tail: -21, eyes: { x: 22, y: 56 } },
  { name: 'tortoise', tail: -38, eyes: { x: 9, y: 61 } },
  { name: 'butterfly', tail: -26, eyes: { x: 14, y: 44 } },
  { name: 'goldfish', tail: -18, eyes: { x: 23, y: 48 } },
  { name: 'swordfish', tail: -38, eyes: { x: 12, y: 22 } },
  { name: 'bigfish', tail: -36, eyes: { x: 26, y: 40 } },
  { name: 'whale', tail: -48, eyes: { x: 30, y: 50 } },
  { name: 'hammershark', tail: -42, eyes: { x: 46, y: 54 } },
] as const;

/** To the player's school: one of it, a meal, or a danger. */
export type Side = 'friend' | 'meal' | 'hunter';

/** Where its shadow falls on the ground. */
const SHADE = { x: 20, y: -34 };

const show = (node: Node, picture: PictureName) => {
  node.need(Sprite).picture = picture;
};

/** A fish from above that swings its tail. */
export class Figure extends Component<{
  rims: Node;
  body: Node;
  bodyRim: Node;
  tail: Node;
  tailRim: Node;
  brows: Node;
  shade: Node;
}> {
  private shown = -1;

  /** Takes the looks of another fish. */
  dress(level: number): void {
    if (level === this.shown) return;
    this.shown = level;
    const { body, bodyRim, tail, tailRim, brows, shade } = this.given;
    const { name, eyes, ...look } = looks[level];
    show(body, `fish/${name}`);
    show(bodyRim, `fish/${name}-rim`);
    show(tail, `fish/${name}-tail`);
    show(tailRim, `fish/${name}-tail-rim`);
    show(shade, `fish/${name}-rim`);
    for (const part of [tail, tailRim])
      Object.assign(part, { y: look.tail, anchorY: 0.5 + look.tail / FIELD });
    brows.y = eyes.y + 8;
    const [left, right] = brows.children;
    left.x = -eyes.x;
    right.x = eyes.x;
  }

  set side(side: Side) {
    const { rims, brows } = this.given;
    rims.opacity = side === 'meal' ? 0 : 255;
    rims.color = side === 'friend' ? colours.white : colours.harm;
    brows.opacity = side === 'hunter' ? 255 : 0;
  }

  set swing(angle: number) {
    this.given.tail.angle = angle;
    this.given.tailRim.angle = angle;
  }

  set length(length: number) {
    this.node.scale = length / LENGTH;
  }

  /** Where it looks in the water. Light comes from the upper left all the same. */
  set angle(angle: number) {
    this.node.angle = angle;
    Object.assign(this.given.shade, { ...turned(SHADE, -angle), opacity: 40 });
  }

  /** Swells from a share of its size, and settles. */
  pop(length: number, from: number, seconds: number): void {
    const { node } = this;
    node.stopTweens();
    this.length = length;
    const { scale } = node;
    node.scale = scale * from;
    node.tween().to(seconds, { scaleX: scale, scaleY: scale }, 'backOut');
  }
}

/** A fish of that level, from nose to tail as long as asked for. */
export function figure(
  level: number,
  length: number,
  place: NodeProps = {},
  side: Side = 'friend',
): Node {
  const [body, bodyRim, tail, tailRim] = Array.from({ length: 4 }, () => sprite('fish/tadpole'));
  const brow = () => sprite('fish/brow', { width: 25 });
  const brows = new Node('brows', {}, brow(), brow());
  brows.children[1].scaleX = -1;
  const rims = new Node('rims', {}, tailRim, bodyRim);
  const shade = sprite('fish/tadpole', { color: colours.night, opacity: 0 });
  const node = new Node('fish', place, shade, rims, tail, body, brows);
  const look = node.attach(new Figure({ rims, body, bodyRim, tail, tailRim, brows, shade }));
  look.dress(level);
  look.side = side;
  look.length = length;
  return node;
}
