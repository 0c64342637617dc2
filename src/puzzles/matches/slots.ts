import { type Point, turned } from '../../stage';
import type { Laid } from './equations';

export const LENGTH = 92;

/** A place for one match, on the cloth. */
export interface Slot extends Point {
  /** Which of the five characters, and which bar of it. */
  place: number;
  bar: number;
  /** 0 stands with its head up, -90 lies with its head to the right. */
  angle: number;
}

/**
 * The middles of the five characters. They keep clear of the screen's edges, where a phone takes a swipe
 * for its own.
 */
export const columns = [-262, -124, 14, 138, 262] as const;

/** From the middle of a digit to that of its upper bar, and to its sides. */
const RISE = LENGTH + 10;
const SIDE = LENGTH / 2 + 8;
const LYING = -90;

const digitSlots: readonly (Point & { angle: number })[] = [
  { x: 0, y: RISE, angle: LYING },
  { x: -SIDE, y: RISE / 2, angle: 0 },
  { x: SIDE, y: RISE / 2, angle: 0 },
  { x: 0, y: 0, angle: LYING },
  { x: -SIDE, y: -RISE / 2, angle: 0 },
  { x: SIDE, y: -RISE / 2, angle: 0 },
  { x: 0, y: -RISE, angle: LYING },
];
const signSlots = [
  { x: 0, y: 0, angle: LYING },
  { x: 0, y: 0, angle: 0 },
];

/** The slots of one character around its middle. */
export const slotsOf = (place: number) =>
  [digitSlots, signSlots, digitSlots, [], digitSlots][place];

export const slots: readonly Slot[] = columns.flatMap((column, place) =>
  slotsOf(place).map((slot, bar) => ({ ...slot, x: column + slot.x, place, bar })),
);

export const laidIn = (taken: readonly Slot[]): Laid =>
  columns.map((_, i) => taken.filter(({ place }) => place === i).map(({ bar }) => bar));

/** From the middle of a match to its head. */
export const headOf = ({ x, y, angle }: Point & { angle: number }, size = LENGTH): Point => {
  const way = turned({ x: 0, y: size / 2 - 14 * (size / LENGTH) }, angle);
  return { x: x + way.x, y: y + way.y };
};
