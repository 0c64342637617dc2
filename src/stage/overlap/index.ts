import type { Component } from '../component';
import { type Box, boxesOverlap } from '../geometry';
import { guarded } from '../log';
import { taking } from '../loop';
import { boxOf, type Outline, outlinesOverlap, Shaped, type ShapedProps } from './shape';

export type { ColliderShape } from './shape';

/** What a component may implement to hear of its node's overlaps, once per step. */
export interface OverlapListener {
  onOverlapEnter?(other: Overlap, own: Overlap): void;
  onOverlapStay?(other: Overlap, own: Overlap): void;
  /** Also when the other one was hidden or destroyed. */
  onOverlapExit?(other: Overlap, own: Overlap): void;
}

const present = new Set<Overlap>();
let made = 0;

/** Tells the components of its node which other such colliders it lies over. It pushes nothing. */
export class Overlap extends Shaped<ShapedProps> {
  readonly id = made++;

  override onEnable(): void {
    present.add(this);
  }
  override onDisable(): void {
    present.delete(this);
  }

  /** As both stand now, without waiting for the end of the step. */
  overlaps(other: Overlap): boolean {
    const [a, b] = [this, other].map((collider) => collider.outlineIn(collider.node.worldMatrix));
    return outlinesOverlap(a, b);
  }
}

type Pair = readonly [Overlap, Overlap];

/** The pairs of the last step, by the ids of both. */
let known = new Map<number, Pair>();

type Happening = 'onOverlapEnter' | 'onOverlapStay' | 'onOverlapExit';

function tell(own: Overlap, other: Overlap, what: Happening): void {
  for (const component of [...own.node.components]) {
    const listener: Component & OverlapListener = component;
    if (listener[what] && component.isValid)
      guarded(component.label, () => listener[what]?.(other, own));
  }
}

function tellBoth([a, b]: Pair, what: Happening): void {
  tell(a, b, what);
  tell(b, a, what);
}

interface Placed {
  collider: Overlap;
  outline: Outline;
  box: Box;
}

/** From left to right, so that each needs comparing only with the next few. */
const placeAll = (): Placed[] =>
  [...present]
    .filter((collider) => collider.counts)
    .map((collider) => {
      const outline = collider.outlineIn(collider.node.worldMatrix);
      return { collider, outline, box: boxOf(outline) };
    })
    .filter(({ box }) => Number.isFinite(box.x + box.width))
    .sort((a, b) => a.box.x - b.box.x);

function findPairs(): Map<number, Pair> {
  const pairs: [number, Pair][] = [];
  const placed = placeAll();
  placed.forEach(({ collider, outline, box }, i) => {
    for (let j = i + 1; j < placed.length && placed[j].box.x <= box.x + box.width; j++) {
      const other = placed[j];
      if (other.collider.node === collider.node || !boxesOverlap(box, other.box)) continue;
      if (!outlinesOverlap(outline, other.outline)) continue;
      const [a, b] =
        collider.id < other.collider.id ? [collider, other.collider] : [other.collider, collider];
      pairs.push([a.id * 2 ** 26 + b.id, [a, b]]);
    }
  });
  // They are told in the order in which they were made, wherever they are.
  return new Map(pairs.sort(([a], [b]) => a - b));
}

taking.overlaps = () => {
  const found = findPairs();
  const before = known;
  known = found;
  // Who passes from one zone into the next leaves the old one first.
  for (const [key, pair] of before) if (!found.has(key)) tellBoth(pair, 'onOverlapExit');
  for (const [key, pair] of found) {
    const isNew = !before.has(key);
    // A callback may have hidden one of them since; then they never met.
    if (pair.every((collider) => collider.counts))
      tellBoth(pair, isNew ? 'onOverlapEnter' : 'onOverlapStay');
    else if (isNew) found.delete(key);
  }
};
