import type { Who } from '../../kit/actors';
import { cellAt } from '../../kit/board';
import { type Field, type looks, middleOf, readField } from '../../kit/meadow';
import { cellPlace, distance, type PictureName, type Point, plus } from '../../stage';
import type { DangerLook } from './dangers';
import type { Bubble, Terms } from './rules/March';
import { Road } from './rules/Road';

/** Somebody alive, a thing, or a place for a car. */
export type Look = Who | PictureName | 'parking';

/** A level as its author describes it. */
export interface Trip {
  /**
   * A to D go to a to d. Nobody gets through # hedges, Y trees, o rocks and ~ water; = is a bridge.
   * ! is a danger on land, ? one on a bridge, and a digit is a bubble. Another one of a hides at *.
   */
  drawing: string;
  look?: keyof typeof looks;
  /** Who goes where, by letter, and out of what where there are many. */
  cast: { [letter: string]: readonly [who: Look, where: Look, from?: Look] };
  /** A way to win: the corners of each line, as "column,row"; halves are allowed. */
  ways: readonly string[];
  /** What the bubbles give, by digit. */
  bubbles?: { [digit: string]: string };
  /** How many must arrive, by line. */
  wanted?: readonly number[];
  /** They don't like it. */
  hosts?: 'stung';
  danger?: DangerLook;
  speed?: number;
  /** What whoever waited for A says when A has met somebody else. */
  crash?: string;
  /** What somebody says who waits for his way while others have one, by letter. */
  calls?: { [letter: string]: string };
  /** What the last one says at the beginning. */
  opening?: string;
  /** A hand shows newcomers how to draw. */
  guide?: boolean;
}

export type Trips = Record<string, Trip>;

/** One end of a way. */
export interface Spot {
  letter: string;
  at: Point;
  isHidden?: boolean;
}

/** Where everything is. */
export interface Layout {
  field: Field;
  /** Who sets off, by line. */
  starts: Spot[];
  goals: Spot[];
  bubbles: Bubble[];
  dangers: Spot[];
  /** Nobody can walk there. */
  isOutside(at: Point): boolean;
}

const HEIGHT = 860;
const solid = ['#', 'Y', 'o', '~'];
/** Px by which a way may cut a corner. */
const SLACK = 20;
const corners = [
  { x: SLACK, y: 0 },
  { x: -SLACK, y: 0 },
  { x: 0, y: SLACK },
  { x: 0, y: -SLACK },
];

export function layOut(trip: Trip): Layout {
  const field = readField(trip.drawing, HEIGHT);
  const { grid, pitch } = field;
  const spots = (signs: RegExp): Spot[] =>
    grid.signs
      .flatMap((letter, cell) => (signs.test(letter) ? { letter, at: middleOf(field, cell) } : []))
      .sort((a, b) => a.letter.localeCompare(b.letter));
  const isOpen = (at: Point) => {
    const cell = cellAt(grid, at, pitch);
    return cell >= 0 && !solid.includes(grid.signs[cell]);
  };
  return {
    field,
    starts: spots(/^[A-D]$/),
    goals: [
      ...spots(/^[a-d]$/),
      ...spots(/^\*$/).map(({ at }) => ({ letter: 'a', at, isHidden: true })),
    ],
    bubbles: spots(/^\d$/).map(({ letter, at }) => ({ at, gives: trip.bubbles?.[letter] ?? '' })),
    dangers: spots(/^[!?]$/),
    isOutside: (at) => !corners.some((aside) => isOpen(plus(at, aside))),
  };
}

/** The goal of a line; where there are several, the nearest to its last corner. */
export function goalOf({ goals }: Layout, { letter }: Spot, last?: Point): Spot | undefined {
  const own = goals.filter((goal) => goal.letter === letter.toLowerCase());
  return last ? own.sort((a, b) => distance(a.at, last) - distance(b.at, last))[0] : own[0];
}

/** The author's lines, from where each begins to its goal. */
export function linesOf(trip: Trip, layout: Layout): Point[][] {
  const { grid, pitch } = layout.field;
  const place = (cell: string) => {
    const [x, y] = cell.split(',').map(Number);
    return cellPlace(x, y, { ...grid, width: pitch });
  };
  return layout.starts.map((start, line) => {
    const corners = trip.ways[line]?.split(' ').filter(Boolean).map(place) ?? [];
    const goal = goalOf(layout, start, corners[corners.length - 1]);
    return [start.at, ...corners, ...(goal ? [goal.at] : [])];
  });
}

const NEAR = 56;
/** Px per second. Those who follow one another are slower, so that they leave no room to cross. */
const SPEED = 300;
const STREAM = 190;

/** What the rules need to know of a level; its kind adds its own. */
export function termsOf(trip: Trip, layout: Layout, kind: Partial<Terms>): Terms {
  const { starts, bubbles, dangers } = layout;
  const doors = starts.flatMap((start) => goalOf(layout, start)?.at ?? []);
  return {
    speed: trip.speed ?? (kind.space ? STREAM : SPEED),
    near: NEAR,
    need: starts.length,
    bubbles,
    wanted: trip.wanted,
    doors: trip.wanted && doors,
    dangers: dangers.map(({ at }) => ({
      at: () => at,
      reach: NEAR,
      isMoving: trip.danger === 'crocodile',
    })),
    ...kind,
  };
}

export const roadsOf = (lines: readonly Point[][]): Map<number, Road> =>
  new Map(lines.map((line, i) => [i, new Road(line)]));
