import { joinsIn, readGrid, spotOf } from '../../kit/board';
import type { Point } from '../../stage';

/** Points and the paths between them. */
export interface Land {
  /** Where they lie, to the right and down from the upper left; a row is 1 high. */
  spots: readonly Point[];
  /** Where paths lead from each point. What comes first in the alphabet is tried first. */
  next: readonly (readonly number[])[];
  pens: readonly number[];
  exits: readonly number[];
  herders: readonly number[];
  animals: readonly number[];
}

interface Drawn {
  /** The points as letters, from A on. */
  drawing: string;
  /** How wide a column is. */
  wide?: number;
  /** Words along the paths: ABC joins A to B, and B to C. */
  paths: string;
  pens?: string;
  exits?: string;
  herders: string;
  animals: string;
}

export function readLand(drawn: Drawn): Land {
  const { drawing, wide = 1, paths, pens, exits, herders, animals } = drawn;
  const grid = readGrid(drawing);
  const letters = grid.signs.filter((sign) => sign !== '.').sort();
  const pointsOf = (word = '') => Array.from(word, (letter) => letters.indexOf(letter));
  const joins = joinsIn(paths, (letter) => letters.indexOf(letter));
  const besides = (point: number) =>
    joins.flatMap(([a, b]) => (a === point ? [b] : b === point ? [a] : []));
  return {
    spots: letters.map((letter) => {
      const { x, y } = spotOf(grid, grid.signs.indexOf(letter));
      return { x: x * wide, y };
    }),
    next: letters.map((_, point) => [...new Set(besides(point))].sort((a, b) => a - b)),
    pens: pointsOf(pens),
    exits: pointsOf(exits),
    herders: pointsOf(herders),
    animals: pointsOf(animals),
  };
}
