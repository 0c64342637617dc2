import { type Figure, readFigure } from './figure';

export interface Puzzle {
  figure: Figure;
  /** How many straight lines do. */
  lines: number;
  /** The stroke must end where it began. */
  closed?: boolean;
}

/** By the names of their levels. */
export const puzzles: Record<string, Puzzle> = {
  // Nobody said that lines must end on a dot.
  Level_JOT_ConectLine4New: {
    figure: readFigure(`
      . + . + .
      + o o o +
      . o o o .
      + o o o +
      . + . + .`),
    lines: 4,
  },

  // Somebody with his arms spread. All lines may end on dots.
  Level_JOT_ConectLineNew: {
    figure: readFigure(`
      + . o . +
      o o . o o
      . . o . .
      . o . o .
      o . . . o`),
    lines: 5,
  },

  // A face. Its rim takes three lines, but then there is still the nose.
  Level_JOT_ConectLine2New: {
    figure: readFigure(`
      + . . . +
      o . . . o
      o . o . o
      . . . . .
      + o o o +`),
    lines: 4,
  },

  // A square that fits into a triangle.
  Level_JOT_ConectLine3New: {
    figure: readFigure(`
      . . + + + . .
      . . . . . . .
      + + o . o + +
      . . . . . . .
      + + o . o + +
      . . . . . . .
      . . + + + . .`),
    lines: 3,
    closed: true,
  },
};
