import { stretched } from '../../kit/cut';
import type { Move, Solution } from '../../shell/solution';
import {
  between,
  boxAround,
  distance,
  distanceToSegment,
  type Node,
  type Point,
  turned,
} from '../../stage';
import type { Land } from './Land';
import { TerritoryLevel } from './TerritoryLevel';

/** Thieves come this much closer while a hand cuts. */
const SAFE = 95;
/** How far beside the land strokes begin and end. */
const BEYOND = 14;
/** Between strokes that are considered. */
const TURN = 22.5;
const SHIFT = 45;

/** Nobody begins farther aside (px from the middle): there phones take the finger for "back". */
const WIDEST = 327;

function awayFromEdge(from: Point, to: Point): Point {
  const beyond = Math.abs(from.x) - WIDEST;
  return beyond > 0 ? between(from, to, Math.min(1, beyond / Math.abs(to.x - from.x))) : from;
}

/** Lines all over the land. */
function* linesOver(outline: readonly Point[]): Generator<[Point, Point]> {
  for (let angle = 0; angle < 180; angle += TURN) {
    const { x, y, width, height } = boxAround(outline.map((corner) => turned(corner, -angle)));
    for (let at = x + SHIFT; at < x + width; at += SHIFT)
      yield [turned({ x: at, y: y - 10 }, angle), turned({ x: at, y: y + height + 10 }, angle)];
  }
}

/** Strokes from edge to edge: through all that lies on a line, and through each part of it. */
function* strokesOver(land: Land): Generator<[Point, Point]> {
  for (const line of linesOver(land.outline)) {
    const along = (place: Point) => distance(line[0], place);
    const sides = land
      .cut(...line)
      .flatMap(({ newSides }) => newSides)
      // Each is a side of two pieces, once this way and once that way.
      .filter(([from, to]) => along(from) < along(to))
      .sort(([a], [b]) => along(a) - along(b));
    if (sides.length > 1) sides.push([sides[0][0], sides[sides.length - 1][1]]);
    for (const side of sides) {
      const [from, to] = stretched(...side, BEYOND);
      yield [awayFromEdge(from, to), to];
    }
  }
}

interface Option {
  stroke: [from: Point, to: Point];
  pieces: Land[];
}

const known = new WeakMap<Land, Option[]>();

/** All strokes that come into question, and what they would leave. */
function optionsFor(level: TerritoryLevel): Option[] {
  const { land } = level;
  const options =
    known.get(land) ??
    Array.from(strokesOver(land), (stroke) => ({ stroke, pieces: level.tryCut(...stroke) }));
  known.set(land, options);
  return options;
}

/** The largest part that nobody is near, as soon as that is at least such a share of the land. */
function look(root: Node, worth: number): Move | undefined {
  const level = root.need(TerritoryLevel);
  if (level.hadEnd) return { wait: 0 };
  const thieves = level.thieves.map(({ node }) => node.position);
  let best = { draw: [] as Point[], share: worth };
  for (const { stroke, pieces } of optionsFor(level)) {
    if (thieves.some((place) => distanceToSegment(place, ...stroke) < SAFE)) continue;
    const rest = pieces.find((piece) => thieves.every((place) => piece.holds(place)));
    const share = rest ? 1 - rest.area / level.land.area : 0;
    if (share > best.share) best = { draw: stroke, share };
  }
  return best.draw.length > 0 ? { draw: best.draw, seconds: 0.25 } : undefined;
}

export const patient = (cuts: number, worth = 0.2): Solution =>
  Array.from({ length: cuts }, () => ({ watch: (root: Node) => look(root, worth) }));

export const solutions: Record<string, Solution> = {
  level_cut_1: patient(3),
  level_cut_2: patient(5),
  level_cut_3: patient(5),
  level_cut_4: patient(4),
  level_cut_5: patient(5),
  level_cut_6: patient(5),
  level_cut_7: patient(5),
  level_cut_8: patient(7),
  level_cut_9: patient(6),
  level_cut_10: patient(6),
  level_cut_11: patient(5),
  level_cut_12: patient(7),
  level_cut_13: patient(7),
  level_cut_14: patient(6),
  level_cut_15: patient(9, 0.15),
};
