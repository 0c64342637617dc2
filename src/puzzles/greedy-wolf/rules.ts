import { type Point, plus } from '../../stage';

/** Columns count from the left, rows from the top, both from 0. The world has no edges. */
export type Cell = Point;

export interface Thing extends Cell {
  /** A trap, which hosts' tools call a TrapNode, snaps once: only the head dares to go there. */
  readonly kind: 'ground' | 'food' | 'door' | 'rock' | 'cake' | 'dog' | 'portal' | 'trap';
}

/** What the rules know of a level; they change it in place. */
export interface World {
  /** The wolf's cells in their order, the head first. */
  wolf: readonly Cell[];
  things: Map<string, Thing>;
  /** They stop nobody, but hurt who stands on them. */
  spikes: readonly Cell[];
  /** As many steps into the air leave the body where it is: the wolf grows instead. */
  growth: number;
}

/** What a cake gives. */
const CAKE = 50;

/** With nothing below it within so many rows the wolf is lost. */
const DEEPEST_FALL = 30;
const DEEPEST_ROCK_FALL = 12;
/** Rocks that end below this row are gone. */
const LAST_ROCK_ROW = 12;

const keyOf = ({ x, y }: Cell): string => `${x},${y}`;
const below = ({ x, y }: Cell, rows: number): Cell => ({ x, y: y + rows });
const isOn = (cells: readonly Cell[], cell: Cell): boolean =>
  cells.some(({ x, y }) => x === cell.x && y === cell.y);

export const worldOf = (
  wolf: readonly Cell[],
  things: Iterable<Thing>,
  spikes: readonly Cell[] = [],
  growth = 0,
): World => ({
  wolf,
  things: new Map([...things].map((thing) => [keyOf(thing), thing])),
  spikes,
  growth,
});

export const thingAt = (world: World, cell: Cell): Thing | undefined =>
  world.things.get(keyOf(cell));

/** Even the dog, for whoever comes from behind or above. */
export const isEdible = ({ kind }: Thing): boolean =>
  ['food', 'cake', 'dog', 'portal'].includes(kind);

export type Outcome =
  /** Something is in the way. It doesn't count as a step. */
  | 'refused'
  /** Standing upright the wolf can climb no higher: it hops on the spot. */
  | 'hopped'
  | 'moved'
  /** It has grown: only the head has moved. */
  | 'ate'
  /** It has grown, and its head is to trade places with its tail. */
  | 'swallowed a portal'
  | 'entered the door';

/** Moves the head one cell and lets the body follow. Nothing falls yet. */
export function step(world: World, way: Cell): Outcome {
  const { wolf, things } = world;
  const head = plus(wolf[0], way);
  const thing = thingAt(world, head);
  if (isOn(wolf, head) || thing?.kind === 'ground') return 'refused';
  if (thing?.kind === 'rock' && !push(world, thing, way)) return 'refused';
  if (way.y < 0 && wolf.every(({ x }) => x === head.x)) return 'hopped';
  if (thing && isEdible(thing)) {
    things.delete(keyOf(thing));
    if (thing.kind === 'cake') world.growth += CAKE;
    world.wolf = [head, ...wolf];
    return thing.kind === 'portal' ? 'swallowed a portal' : 'ate';
  }
  if (thing?.kind === 'trap') {
    things.delete(keyOf(thing));
    world.wolf = [head, ...wolf.slice(1)];
    return 'moved';
  }
  if (!thing && world.growth > 0) {
    world.growth--;
    world.wolf = [head, ...wolf];
    return 'moved';
  }
  world.wolf = [head, ...wolf.slice(0, -1)];
  return thing?.kind === 'door' ? 'entered the door' : 'moved';
}

/** The head is where the tail was. */
export function turnRound(world: World): void {
  world.wolf = [...world.wolf].reverse();
}

function push(world: World, rock: Thing, way: Cell): boolean {
  const cell = plus(rock, way);
  if (thingAt(world, cell) || isOn(world.wolf, cell)) return false;
  moveRock(world, rock, cell);
  return true;
}

function moveRock({ things }: World, rock: Thing, cell: Cell): void {
  things.delete(keyOf(rock));
  Object.assign(rock, cell);
  if (rock.y <= LAST_ROCK_ROW) things.set(keyOf(rock), rock);
}

/** How many rows below a cell are free, as far as it matters. */
function depth(cell: Cell, most: number, isFree: (cell: Cell) => boolean): number {
  let rows = 0;
  while (rows < most && isFree(below(cell, rows + 1))) rows++;
  return rows;
}

/** Lets the wolf fall until it rests on something. Answers how deep; it is lost at Infinity. */
export function dropWolf(world: World): number {
  const isFree = (cell: Cell) => !thingAt(world, cell);
  const rows = Math.min(...world.wolf.map((cell) => depth(cell, DEEPEST_FALL, isFree)));
  if (rows === DEEPEST_FALL) return Infinity;
  if (rows > 0) world.wolf = world.wolf.map((cell) => below(cell, rows));
  return rows;
}

/** Lets rocks fall, the lowest first, and answers which have fallen. */
export function dropRocks(world: World): Thing[] {
  const isFree = (cell: Cell) => !thingAt(world, cell) && !isOn(world.wolf, cell);
  const rocks = [...world.things.values()].filter(({ kind }) => kind === 'rock');
  return rocks
    .sort((a, b) => b.y - a.y)
    .filter((rock) => {
      const rows = depth(rock, DEEPEST_ROCK_FALL, isFree);
      if (rows > 0) moveRock(world, rock, below(rock, rows));
      return rows > 0;
    });
}

/** The dog that has the wolf's head before its nose. It looks to the left. */
export const biter = ({ wolf: [head], things }: World): Thing | undefined => {
  const thing = things.get(keyOf(plus(head, { x: 1, y: 0 })));
  return thing?.kind === 'dog' ? thing : undefined;
};

export const isHurt = (world: World): boolean =>
  world.spikes.some((cell) => isOn(world.wolf, cell)) || !!biter(world);
