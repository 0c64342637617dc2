import type { Component } from './component';
import { direction, distance, length, minus, type Point, shortWay } from './geometry';
import { guarded } from './log';
import { clock, taking } from './loop';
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
  /** Lifted elsewhere. */
  cancel?(touch: Touch): unknown;
  /** Either of the two. */
  lift?(touch: Touch): unknown;
  /**
   * Taken away, by the phone, another finger or whoever claims it: as if it had never been there.
   * Without this the node hears that the finger was lifted elsewhere.
   */
  lose?(touch: Touch): unknown;
  /** The touch does not rise to the node's parents. */
  keep?: boolean;
  /** Hears of touches that a child keeps, too. */
  watch?: boolean;
  /** Only hears of touches that belong to a child: the node itself takes none. */
  aside?: boolean;
  /**
   * So many fingers play here, whatever others do elsewhere. Without it one finger plays on the whole
   * screen: whichever moves.
   */
  fingers?: number;
  /** Of those, too, only fingers that move are meant. */
  moving?: boolean;
}

export interface TouchListener extends TouchHandlers {
  owner?: Component;
}

/** A finger that went less far (px) only rests. */
const REST = 14;
/** One that went no farther before it was lifted has tapped. */
const TAP = 20;
/**
 * So near to the left or right edge (px) hands hold the phone: only buttons answer a mere touch there,
 * and what goes less far only slips.
 */
const EDGE = 24;
const SLIP = 60;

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
  /** Not while another finger plays. */
  isHeard = true;
  private readonly cameAt = clock.steps;
  /** Where it began to rest; none once it has moved. */
  private restedAt?: Point;

  constructor(
    /** The lowest free small number. */
    readonly id: number,
    at: Point,
    owner: Node | null,
  ) {
    this.start = at;
    this.at = at;
    this.last = at;
    this.restedAt = at;
    this.nodes = owner ? lineage(owner) : [];
  }

  /** It hasn't moved yet: a thumb that holds the phone, or a finger that is about to play. */
  get rests(): boolean {
    return this.restedAt !== undefined;
  }
  get isAtSide(): boolean {
    return this.start.x <= EDGE || this.start.x >= screen.width - EDGE;
  }
  /** Nobody can tell which of two that come at once is meant. */
  get isNew(): boolean {
    return this.cameAt === clock.steps;
  }

  goTo(at: Point): void {
    this.at = at;
    this.path.push(at);
    const most = this.isAtSide ? SLIP : REST;
    if (this.restedAt && distance(at, this.restedAt) > most) this.restedAt = undefined;
  }

  /** What it does from now on will be told when it plays. */
  wait(): void {
    this.isHeard = false;
    Object.assign(this, { last: this.at, path: [], restedAt: this.at });
  }

  /** Begins where it has waited. */
  play(): void {
    const { at } = this;
    this.isHeard = true;
    this.at = this.last;
    dispatch(this, 'start');
    this.at = at;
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
  /** How far (degrees) it has gone round the node's own (0, 0), counter-clockwise. */
  turnedIn(node: Node): number {
    const middle = { x: 0, y: 0 };
    return shortWay(direction(middle, this.in(node)) - direction(middle, this.lastIn(node)));
  }
  /** All points since the last event: for levels whose cells a fast finger would skip. */
  pathIn(node: Node): Point[] {
    return this.path.map((p) => node.toLocal(toWorld(p)));
  }

  /** All fingers now on the same owner, in the order of their start. */
  get all(): Touch[] {
    return [...fingers.values()].filter(
      ({ isHeard, nodes }) => isHeard && nodes[0] === this.nodes[0],
    );
  }

  /** The finger has left. */
  get isOver(): boolean {
    return ![...fingers.values()].includes(this);
  }

  /** How far the finger is from where it began, in screen units. */
  get travelled(): number {
    return length(minus(this.at, this.start));
  }

  get isTap(): boolean {
    return this.travelled < TAP;
  }

  /** From now on the touch is this node's alone; all others lose it. */
  claim(node: Node): void {
    const others = this.nodes.filter((other) => other !== node);
    this.nodes = [node];
    for (const other of others) tell(other, 'lose', this);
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
  const listens = node.touchListeners.some(({ aside }) => !aside);
  return listens && node.holds(worldPoint) ? node : null;
}

/** The topmost node on the stage that would get a touch there. */
export function topTarget(worldPoint: Point): Node | null {
  for (const root of roots) {
    const target = touchTarget(root, worldPoint);
    if (target) return target;
  }
  return null;
}

type Happening = 'start' | 'move' | 'end' | 'cancel' | 'lose';

const heardAs = (listener: TouchListener, what: Happening): (Happening | 'lift')[] => {
  if (what === 'start' || what === 'move' || (what === 'lose' && listener.lose)) return [what];
  return [what === 'end' ? 'end' : 'cancel', 'lift'];
};

/** Tells the node's listeners; answers whether one of them, or of a child, keeps the touch. */
function tell(node: Node, what: Happening, touch: Touch, keptBelow = false): boolean {
  let kept = keptBelow;
  for (const listener of [...node.touchListeners]) {
    if (listener.owner && !listener.owner.isValid) continue;
    if (keptBelow && !listener.watch) continue;
    for (const happening of heardAs(listener, what))
      guarded(listener.owner?.label ?? node.name, () => listener[happening]?.(touch));
    kept ||= listener.keep === true;
  }
  return kept;
}

function dispatch(touch: Touch, what: 'start' | 'move' | 'lift' | 'lose'): void {
  if (!touch.isHeard) return;
  let kept = false;
  for (const node of [...touch.nodes]) {
    if (!touch.nodes.includes(node) || !node.isValid) continue;
    const lifted = node.holds(toWorld(touch.at)) ? 'end' : 'cancel';
    kept = tell(node, what === 'lift' ? lifted : what, touch, kept);
  }
}

let reports: PointerReport[] = [];
const fingers = new Map<number, Touch>();

/** Hands in what pointers did; it takes effect in the next step. */
export function reportPointers(...news: PointerReport[]): void {
  reports.push(...news);
}

/** Forgets all fingers, as when the game was paused: their touches end as lost. */
export function loseTouches(): void {
  reports = [...fingers].map(([pointer, touch]) => ({ pointer, phase: 'lost', ...touch.at }));
}

function freeId(): number {
  const taken = new Set([...fingers.values()].map((touch) => touch.id));
  let id = 0;
  while (taken.has(id)) id++;
  return id;
}

/** Nobody minds it, or a button, which answers every finger. */
const isApart = ({ nodes: [owner] }: Touch): boolean =>
  !owner?.isValid || owner.touchListeners.some(({ keep }) => keep);

/** The listener that wants several fingers. */
const sharedBy = ({ nodes }: Touch): TouchListener | undefined =>
  nodes.flatMap(({ touchListeners }) => touchListeners).find((listener) => listener.fingers);

/**
 * Answers whether a finger plays now. Those that rest give way to it where there is no room for
 * them: a thumb that lies on the edge isn't meant.
 */
function makeRoom(next: Touch): boolean {
  if (isApart(next)) return true;
  const place = sharedBy(next);
  const most = place?.fingers ?? 1;
  const mustMove = !place || place.moving;
  const others = [...fingers.values()].filter(
    (other) => other !== next && other.isHeard && !isApart(other) && sharedBy(other) === place,
  );
  const resting = others.filter(({ rests, isNew }) => rests && !isNew);
  const leaving = mustMove ? resting : resting.slice(0, Math.max(0, others.length + 1 - most));
  for (const other of leaving) {
    dispatch(other, 'lose');
    other.wait();
  }
  const left = others.length - leaving.length;
  return left === 0 || (left < most && !(mustMove && next.rests));
}

/** What fingers did in this step of which nobody has heard yet. */
const moved = new Set<Touch>();
const lifted = new Map<Touch, { pointer: number; how: 'lift' | 'lose' }>();

function tellMove(touch: Touch): void {
  if (!moved.delete(touch)) return;
  if (!touch.isHeard && !touch.rests && makeRoom(touch)) touch.play();
  dispatch(touch, 'move');
}

function tellLifted(): void {
  for (const [touch, { pointer, how }] of lifted) {
    tellMove(touch);
    dispatch(touch, how);
    fingers.delete(pointer);
  }
  lifted.clear();
}

function putDown(pointer: number, at: Point): void {
  // Whoever has gone is heard before the next one begins.
  tellLifted();
  const touch = new Touch(freeId(), at, topTarget(toWorld(at)));
  const plays = touch.isAtSide ? isApart(touch) : makeRoom(touch);
  fingers.set(pointer, touch);
  if (plays) dispatch(touch, 'start');
  else touch.wait();
}

taking.touches = () => {
  if (reports.length === 0) return;
  for (const touch of fingers.values())
    if (touch.isHeard) Object.assign(touch, { last: touch.at, path: [] });
  for (const { pointer, phase, x, y } of reports.splice(0)) {
    if (phase === 'down') {
      putDown(pointer, { x, y });
      continue;
    }
    const touch = fingers.get(pointer);
    if (!touch || lifted.has(touch)) continue;
    if (touch.at.x !== x || touch.at.y !== y) {
      touch.goTo({ x, y });
      moved.add(touch);
    }
    if (phase !== 'move') lifted.set(touch, { pointer, how: phase === 'lost' ? 'lose' : 'lift' });
  }
  // All fingers are up to date before anyone hears of one, and who has waited comes last.
  for (const touch of moved) if (touch.isHeard) tellMove(touch);
  tellLifted();
  for (const touch of moved) tellMove(touch);
};
