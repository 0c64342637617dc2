import { type Point, turned } from '../../stage';
import { type Figure, figure } from './figure';

/** A cake whose nodes are to be joined by cuts, so that it shows something else. */
export interface Cake {
  figure: Figure;
  outline: readonly Point[];
  /** Where it was cut before, between two nodes. */
  cut?: readonly [number, number];
  /** Every cut must have an end there. */
  key: number;
  /** The nodes that the cuts must join, and what comes to light then; any of these will do. */
  ways: readonly { nodes: readonly number[]; faces: readonly (readonly Point[])[] }[];
}

const middle: Point = { x: 0, y: 0 };

const corners = [0, 60, 120, 180, 240, 300].map((angle) => turned({ x: 0, y: 270 }, angle));

/** The faces of a cube of which three edges meet in the middle, the first one at that corner. */
const cube = (first: number) => ({
  nodes: [6, first, first + 2, first + 4],
  faces: [0, 2, 4].map((i) => [
    middle,
    ...[0, 1, 2].map((next) => corners[(first + i + next) % corners.length]),
  ]),
});

const quarter = { x: 0, y: 240 };
const sides = [0, -90, -180, -270].map((angle) => turned(quarter, angle));
const tips = sides.map((side, i) => ({
  x: side.x + sides[(i + 1) % 4].x,
  y: side.y + sides[(i + 1) % 4].y,
}));

/** By the names of their levels. */
export const cakes: Record<string, Cake> = {
  // A hexagon is a cube whose nearest edges are missing.
  level_cutDrawline: {
    figure: figure([...corners, middle]),
    outline: corners,
    key: 6,
    ways: [cube(0), cube(1)],
  },

  // One cut leads to the middle already.
  level_cutDrawline2: {
    figure: figure([...sides, middle]),
    outline: tips,
    cut: [2, 4],
    key: 4,
    ways: [
      {
        nodes: [0, 1, 3, 4],
        faces: tips.map((tip, i) => [middle, sides[i], tip, sides[(i + 1) % 4]]),
      },
    ],
  },
};
