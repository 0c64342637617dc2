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

  /** In the scene, and its node is not about to go. */
  get counts(): boolean {
    return this.isRunning && this.isValid;
  }
}

interface Pair {
  a: Overlap;
  b: Overlap;
}
const keyOf = (a: Overlap, b: Overlap): number =>
  Math.min(a.id, b.id) * 2 ** 26 + Math.max(a.id, b.id);

let known = new Map<number, Pair>();

type Happening = 'onOverlapEnter' | 'onOverlapStay' | 'onOverlapExit';

function tell(own: Overlap, other: Overlap, what: Happening): void {
  for (const component of [...own.node.components]) {
    const listener: Component & OverlapListener = component;
    if (listener[what] && component.isValid)
      guarded(component.label, () => listener[what]?.(other, own));
  }
}

function tellBoth({ a, b }: Pair, what: Happening): void {
  tell(a, b, what);
  tell(b, a, what);
}

interface Placed {
  collider: Overlap;
  outline: Outline;
  box: Box;
}

function placeAll(): Placed[] {
  return [...present]
    .filter((collider) => collider.counts)
    .map((collider) => {
      const outline = collider.outlineIn(collider.node.worldMatrix);
      return { collider, outline, box: boxOf(outline) };
    });
}

function findPairs(): Map<number, Pair> {
  const pairs = new Map<number, Pair>();
  const placed = placeAll();
  for (let i = 0; i < placed.length; i++) {
    const { collider: a, outline, box } = placed[i];
    for (let j = i + 1; j < placed.length; j++) {
      const { collider: b } = placed[j];
      if (!boxesOverlap(box, placed[j].box) || a.node === b.node) continue;
      if (outlinesOverlap(outline, placed[j].outline)) pairs.set(keyOf(a, b), { a, b });
    }
  }
  return pairs;
}

taking.overlaps = () => {
  const found = findPairs();
  const before = known;
  known = found;
  // Who passes from one zone into the next leaves the old one first.
  for (const [key, pair] of before) if (!found.has(key)) tellBoth(pair, 'onOverlapExit');
  for (const [key, pair] of found) {
    // A callback may have hidden one of them since; then they never met.
    if (pair.a.counts && pair.b.counts)
      tellBoth(pair, before.has(key) ? 'onOverlapStay' : 'onOverlapEnter');
    else if (!before.has(key)) found.delete(key);
  }
};
