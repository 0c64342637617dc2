import { fromEach } from '../../kit/fromEach';
import type { Move, Solution } from '../../shell/solution';
import type { Point } from '../../stage';
import { Roller } from './dangers';
import { gardens } from './gardens';
import { harmless } from './maze';
import { placesOf, waysApart, wayThrough } from './solve';

/** Seconds for a line that is drawn in time, and until whoever walks it crosses the lane. */
const LINE = 0.4;
const WALK = 0.9;

/** The line is drawn when what rolls about will be at one end of its lane, so long after it is done. */
export const whenAside = (draw: Point[], later = WALK): Move => ({
  watch(level) {
    const roller = level.getBelow(Roller);
    const isAside = roller && Math.abs(roller.placeIn(LINE + later)) > 0.98 * roller.given.far;
    return isAside ? { draw, in: 'mazePanel', seconds: LINE } : undefined;
  },
  shows: { draw, in: 'mazePanel' },
});

export const solutions = fromEach(gardens, ({ maze, wishes, rolls }): Solution => {
  const ways =
    wishes.length > 1 ? waysApart(maze) : [wayThrough(rolls ? harmless(maze) : maze, 'A', 'a')];
  const lines = ways.map((way) => placesOf(maze, way));
  return lines.map((draw) => (rolls ? whenAside(draw) : { draw, in: 'mazePanel' }));
});
