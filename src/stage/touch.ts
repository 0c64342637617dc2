import type { Component } from './component';
import { length, minus, type Point } from './geometry';
import { guarded } from './log';
import { taking } from './loop';
import type { Node } from './node';
import { roots, screen } from './screen';

/** What a host tells about a pointer; places are on the screen, from its lower left corner. */
export interface PointerReport extends Point {
  pointer: number;
  phase: 'down' | 'move' | 'up' | 'lost';
}

export interface TouchHandlers {
  start?(touch: Touch): unknown;
  /** At most once per touch and step, with the whole way since the last one. */
  move?(touch: Touch): unknown;
  /** Lifted over the node. */
  end?(touch: Touch): unknown;
  /** Lifted elsewhere, or taken away. */
  cancel?(touch: Touch): unknown;
  /** Either of the two. */
  lift?(touch: Touch): unknown;
  /** The touch does not rise to the node's parents. */
  keep?: boolean;
  /** Hears of touches that a child keeps, too. */
  watch?: boolean;
}

export interface TouchListener extends TouchHandlers {
  owner?: Component;
}

/** One finger, from its start to its end. It belongs to the topmost listening node under its start. */
export class Touch {
  /** On the screen, from its lower left corner. Levels mostly ask for a node's space instead. */
  readonly start: Point;
  at: Point;
  last: Point;
  /** Where it was reported since the last event, up to `at`. */
  path: Point[] = [];
  /** Its owner and the owner's parents; none when it began beside all that listens. */
  nodes: Node[];

  constructor(
    /** The lowest free small number. */
    readonly id: number,
    at: Point,
    owner: Node | null,
  ) {
    this.start = at;
    this.at = at;
    this.last = at;
    this.nodes = owner ? lineage(owner) : [];
  }

  in(node: Node): Point {
    return node.toLocal(toWorld(this.at));
  }
  startIn(node: Node): Point {
    return node.toLocal(toWorld(this.start));
  }
  lastIn(node: Node): Point {
    return node.toLocal(toWorld(this.last));
  }
  movedIn(node: Node): Point {
    return minus(this.in(node), this.lastIn(node));
  }
  /** All points since the last event: for levels whose cells a fast finger would skip. */
  pathIn(node: Node): Point[] {
    return this.path.map((p) => node.toLocal(toWorld(p)));
  }

  /** All fingers now on the same owner, in the order of their start. */
  get all(): Touch[] {
    const down = [...fingers.values()].filter((touch) => touch.nodes[0] === this.nodes[0]);
    // Lifted in this very step it still has a last move to tell.
    return down.includes(this) ? down : [this, ...down];
  }

  /** How far the finger is from where it began, in screen units. */
  get travelled(): number {
    return length(minus(this.at, this.start));
  }

  /** From now on the touch is this node's alone; all others see it cancelled. */
  claim(node: Node): void {
    const others = this.nodes.filter((other) => other !== node);
    this.nodes = [node];
    for (const other of others) tell(other, 'cancel', this);
  }
}

export const toWorld = (p: Point): Point => ({
  x: p.x - screen.width / 2,
  y: p.y - screen.height / 2,
});

const lineage = (node: Node): Node[] => [node, ...(node.parent ? lineage(node.parent) : [])];

/** The topmost node of a tree that would get a touch there. */
function touchTarget(node: Node, worldPoint: Point): Node | null {
  if (!node.active || !node.isValid) return null;
  if (node.clip && !node.holds(worldPoint)) return null;
  const { drawnChildren } = node;
  for (let i = drawnChildren.length - 1; i >= 0; i--) {
    const target = touchTarget(drawnChildren[i], worldPoint);
    if (target) return target;
  }
  return node.touchListeners.length > 0 && node.holds(worldPoint) ? node : null;
}

/** The topmost node on the stage that would get a touch there. */
export function topTarget(worldPoint: Point): Node | null {
  for (const root of roots) {
    const target = touchTarget(root, worldPoint);
    if (target) return target;
  }
  return null;
}

type Happening = 'start' | 'move' | 'end' | 'cancel';

/** Tells the node's listeners; answers whether one of them, or of a child, keeps the touch. */
function tell(node: Node, what: Happening, touch: Touch, keptBelow = false): boolean {
  let kept = keptBelow;
  for (const listener of [...node.touchListeners]) {
    if (listener.owner && !listener.owner.isValid) continue;
    if (keptBelow && !listener.watch) continue;
    const who = listener.owner?.label ?? node.name;
    const handler = listener[what];
    if (handler) guarded(who, () => handler.call(listener, touch));
    if (listener.lift && (what === 'end' || what === 'cancel'))
      guarded(who, () => listener.lift?.(touch));
    kept ||= listener.keep === true;
  }
  return kept;
}

function dispatch(touch: Touch, what: 'start' | 'move' | 'lift', lost = false): void {
  let kept = false;
  for (const node of [...touch.nodes]) {
    if (!touch.nodes.includes(node) || !node.isValid) continue;
    const lifted = !lost && node.holds(toWorld(touch.at)) ? 'end' : 'cancel';
    kept = tell(node, what === 'lift' ? lifted : what, touch, kept);
  }
}

let reports: PointerReport[] = [];
const fingers = new Map<number, Touch>();

/** Hands in what pointers did; it takes effect in the next step. */
export function reportPointers(...news: PointerReport[]): void {
  reports.push(...news);
}

/** Forgets all fingers, as when the game was paused: their touches end as cancelled. */
export function loseTouches(): void {
  reports = [...fingers].map(([pointer, touch]) => ({ pointer, phase: 'lost', ...touch.at }));
}

function freeId(): number {
  const taken = new Set([...fingers.values()].map((touch) => touch.id));
  let id = 0;
  while (taken.has(id)) id++;
  return id;
}

taking.touches = () => {
  if (reports.length === 0) return;
  for (const touch of fingers.values()) Object.assign(touch, { last: touch.at, path: [] });
  const moved = new Set<Touch>();
  const lifted: [touch: Touch, lost: boolean][] = [];
  for (const { pointer, phase, x, y } of reports.splice(0)) {
    const at = { x, y };
    if (phase === 'down') {
      const touch = new Touch(freeId(), at, topTarget(toWorld(at)));
      fingers.set(pointer, touch);
      dispatch(touch, 'start');
      continue;
    }
    const touch = fingers.get(pointer);
    if (!touch) continue;
    if (touch.at.x !== x || touch.at.y !== y) {
      touch.at = at;
      touch.path.push(at);
      moved.add(touch);
    }
    if (phase === 'move') continue;
    lifted.push([touch, phase === 'lost']);
    fingers.delete(pointer);
  }
  // All fingers are up to date before anyone hears of one.
  for (const touch of moved) dispatch(touch, 'move');
  for (const [touch, lost] of lifted) dispatch(touch, 'lift', lost);
};
