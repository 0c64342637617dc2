import { placeOf } from '../../kit/board';
import { between, distance, type Point } from '../../stage';
import { BoardType, type Leg, type River } from './river';

/** From cell to cell. */
export const PITCH = 86;
/** Px per second. */
export const MoveSpeed = 200;
/** Seconds over a plank of two cells, and in how many steps. */
const CURVE = { seconds: 1, steps: 15 };

/** Where somebody goes next, and in how many seconds. */
export interface Step {
  place: Point;
  seconds: number;
}

/** A sheep's feet on the bank. */
export function startOf(river: River, sheep: number): Point {
  const { x, y } = placeOf(river.grid, sheep, PITCH);
  return { x, y: y - 24 };
}

export const straightTo = (from: Point, place: Point): Step => ({
  place,
  seconds: distance(from, place) / MoveSpeed,
});

/** The middle of a cell's upper or lower side. */
const sideOf = (river: River, cell: number, isUpper: boolean): Point => {
  const { x, y } = placeOf(river.grid, cell, PITCH);
  return { x, y: y + (isUpper ? PITCH : -PITCH) / 2 };
};

export const curve = (from: Point, pull: Point, to: Point, t: number): Point => {
  const first = between(from, between(from, pull, t), t);
  const last = between(between(from, pull, t), between(pull, to, t), t);
  return between(first, last, t);
};

/** Over a plank: straight through, or along a curve that is pulled towards its middle. */
export function stepsOver(river: River, leg: Leg, at: Point): Step[] {
  const { plank, from, to, enters, leaves } = leg;
  const out = sideOf(river, to, leaves === 'up');
  if (plank.type === BoardType.Straight) return [straightTo(at, out)];
  const into = sideOf(river, from, enters === 'down');
  const { x, y } = between(placeOf(river.grid, from, PITCH), placeOf(river.grid, to, PITCH), 0.5);
  const pull = { x, y: plank.type === BoardType.Circuitous ? y - PITCH / 2 : y };
  const { seconds, steps } = CURVE;
  return [
    straightTo(at, into),
    ...Array.from({ length: steps }, (_, i) => ({
      place: curve(into, pull, out, (i + 1) / steps),
      seconds: seconds / steps,
    })),
  ];
}
