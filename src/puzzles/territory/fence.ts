import { colours } from '../../framework/parts';
import { between, distance, type Point, type Shape } from '../../stage';

const fences = {
  /** An iron ring, for mice. */
  iron: { rail: 0xb3aad2, stripe: 0xf1eefb, post: 0x8076ad, dash: undefined },
  /** The police's tape. */
  tape: { rail: 0xffffff, stripe: colours.orange, post: colours.orange, dash: [16, 30] },
  wood: { rail: 0xa5633a, stripe: 0xd99a63, post: 0x7d4a2c, dash: undefined },
} as const;

export type FenceKind = keyof typeof fences;

/** Px from post to post. */
const GAP = 84;

/** Places along a closed line, each as far from the next. */
function posts(outline: readonly Point[]): Point[] {
  let at = 0;
  return outline.flatMap((corner, i) => {
    const next = outline[(i + 1) % outline.length];
    const length = distance(corner, next);
    const places: Point[] = [];
    for (; at < length; at += GAP) places.push(between(corner, next, at / length));
    at -= length;
    return places;
  });
}

export function fence(kind: FenceKind, outline: readonly Point[]): Shape[] {
  const { rail, stripe, post, dash } = fences[kind];
  const line = { line: outline, closed: true };
  return [
    { ...line, stroke: { color: colours.night, width: 16 }, alpha: 0.2, shift: { x: 2, y: -9 } },
    { ...line, stroke: { color: rail, width: 16 } },
    { ...line, stroke: { color: stripe, width: dash ? 16 : 6, dash } },
    ...posts(outline).flatMap((circle): Shape[] => [
      { circle, radius: 13, fill: post },
      { circle, radius: 8, fill: 0xffffff, alpha: 0.55, shift: { x: -2, y: 3 } },
    ]),
  ];
}
