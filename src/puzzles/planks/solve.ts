/*
 * Finds the layouts that bring every sheep to a goal of its own without a collision. The search
 * lays planks where a walk ends in water and calls itself with the longer list; once all walks
 * reach goals, the timed paths are compared. Layouts are yielded one by one, so a caller who wants
 * a single one stops the search there.
 */
import { cellsWith, nextCell } from '../../kit/board';
import { distance, type Point } from '../../stage';
import { BoardConfig, BoardType, type Laid, type River, type Stacks } from './river';
import { type Step, startOf, stepsOver } from './steps';

/** Sheep this near to each other fall into the water. */
const TOUCH = 52;

/** Where a sheep is in each twentieth of a second. */
function placesOf(river: River, sheep: number, planks: readonly Laid[]): Point[] {
  const places: Point[] = [];
  let at = startOf(river, sheep);
  let late = 0;
  const go = ({ place, seconds }: Step) => {
    // What is left over carries into the next step: after 0.765 seconds the last sample is at
    // 0.75, so the next one falls 0.035 into the following step.
    for (; late < seconds; late += 0.05) {
      const share = late / seconds;
      places.push({ x: at.x + (place.x - at.x) * share, y: at.y + (place.y - at.y) * share });
    }
    late -= seconds;
    at = place;
  };
  // Steps are worked out leg by leg, since each leg starts from the place that go has just stored.
  for (const leg of river.walk(sheep, planks).legs)
    for (const step of stepsOver(river, leg, at)) go(step);
  return places;
}

/** Whether nobody runs into another one. */
function isSafe(river: River, planks: readonly Laid[]): boolean {
  const ways = cellsWith(river.grid, 'S').map((sheep) => placesOf(river, sheep, planks));
  const last = Math.max(...ways.map(({ length }) => length));
  // A sheep that has arrived stays on its last place and can still be run into.
  const at = (way: Point[], time: number) => way[Math.min(time, way.length - 1)];
  return ways.every((way, i) =>
    ways
      .slice(i + 1)
      .every((other) =>
        Array.from({ length: last }, (_, time) => distance(at(way, time), at(other, time))).every(
          (apart) => apart > TOUCH,
        ),
      ),
  );
}

/** Whether all get over, each to a goal of his own. */
export function getOver(river: River, planks: readonly Laid[]): boolean {
  const walks = cellsWith(river.grid, 'S').map((sheep) => river.walk(sheep, planks));
  const goals = walks.filter(({ ending }) => ending === 'goal').map(({ end }) => end);
  return new Set(goals).size === walks.length && isSafe(river, planks);
}

/** All ways to lay planks so that every sheep gets over the river. */
export function* solve(
  river: River,
  stacks: Stacks,
  planks: readonly Laid[] = [],
): Generator<readonly Laid[]> {
  const walks = cellsWith(river.grid, 'S').map((sheep) => river.walk(sheep, planks));
  const open = walks.find(({ ending }) => ending !== 'goal');
  if (!open) {
    if (getOver(river, planks)) yield planks;
    return;
  }
  // More planks cannot mend a walk that ends at a stone, a wolf or a closed bend, as none is taken
  // away here.
  if (open.ending !== 'water') return;
  for (const kind of Object.keys(stacks) as (keyof Stacks)[]) {
    const type = BoardType[kind];
    const used = planks.filter((plank) => plank.type === type).length;
    if (used === stacks[kind]) continue;
    // A plank of two cells can cover the gap with its left or its right half: for cell 34 it is
    // tried at 34 and 33.
    const anchors = [open.end];
    if (BoardConfig[type] > 1) anchors.push(nextCell(river.grid, open.end, 'left'));
    for (const cell of anchors) {
      const plank = { type, cell };
      if (cell >= 0 && river.CheckCanPut(plank, planks))
        yield* solve(river, stacks, [...planks, plank]);
    }
  }
}
