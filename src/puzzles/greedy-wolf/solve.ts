import { atOnce } from '../../kit/searching';
import { readWay } from '../../shell/input';
import { directions, plus } from '../../stage';
import {
  type Cell,
  dropRocks,
  dropWolf,
  isHurt,
  type Outcome,
  step,
  turnRound,
  type World,
} from './rules';

/** One letter for each of the ways. */
const LETTERS = 'URDL';

/** A step with everything that falls after it; false when the wolf is lost. */
function play(world: World, letter: string): Outcome | 'lost' {
  const outcome = step(world, directions[readWay(letter)[0]]);
  if (outcome === 'refused' || outcome === 'entered the door') return outcome;
  if (outcome === 'swallowed a portal') turnRound(world);
  let moves = true;
  while (moves) {
    const rows = dropWolf(world);
    if (rows === Infinity || isHurt(world)) return 'lost';
    moves = dropRocks(world).length > 0 || rows > 0;
  }
  return outcome;
}

/** Only rocks ever change their places. */
function copy(world: World): World {
  const things = new Map(world.things);
  for (const [cell, thing] of things) if (thing.kind === 'rock') things.set(cell, { ...thing });
  return { ...world, things };
}

/** What can't make anybody fall. */
const safe: readonly Outcome[] = ['refused', 'hopped', 'entered the door'];

/** Where the head could go, and would fall out of the world with all that hangs on it. */
export const abysses = (world: World): Cell[] =>
  Object.values(directions)
    .filter((way) => {
      const next = copy(world);
      const outcome = step(next, way);
      return !safe.includes(outcome) && dropWolf(next) === Infinity;
    })
    .map((way) => plus(world.wolf[0], way));

const signature = ({ wolf, things }: World): string =>
  [...wolf, ...[...things.values()].filter(({ kind }) => kind !== 'ground')]
    .map(({ x, y }) => `${x},${y}`)
    .join(' ');

/** Looks for the shortest way to the door, one world at a time. It ends with null when there is none. */
export function* searchWay(start: World): Generator<void, string | null> {
  const queue = [{ world: start, way: '' }];
  const seen = new Set([signature(start)]);
  for (const { world, way } of queue) {
    yield;
    for (const letter of LETTERS) {
      const next = copy(world);
      const outcome = play(next, letter);
      if (outcome === 'entered the door') return way + letter;
      const sign = signature(next);
      if (outcome === 'lost' || seen.has(sign)) continue;
      seen.add(sign);
      queue.push({ world: next, way: way + letter });
    }
  }
  return null;
}

/** The shortest way to the door. Throws when there is none. */
export function solve(start: World): string {
  const way = atOnce(searchWay(start));
  if (way === null) throw new Error('no way leads to the door');
  return way;
}
