import type { Point } from '../../stage';
import { cellsWith, type Grid, placeOf, readGrid } from '../board';

/** A board as it lies on the screen. */
export interface Field {
  grid: Grid;
  /** From cell to cell. */
  pitch: number;
}

const WIDTH = 670;
/** What the page leaves to a board with a row of buttons below it. */
const HEIGHT = 800;

export function readField(drawing: string, height = HEIGHT): Field {
  const grid = readGrid(drawing);
  const pitch = Math.floor(Math.min(WIDTH / grid.columns, height / grid.rows));
  return { grid, pitch };
}

/**
 * A river that runs across, so many cells high, between two banks. `line` are the cells of its first
 * line, where a bridge may stand.
 */
export function readRiver(
  far: number,
  water: number,
  near: number,
  line = '~ ~ ~ ~ ~ ~ ~ ~ ~ ~',
): Field {
  const trees = 'Y . . . . . . . . Y';
  const grass = '. . . . . . . . . .';
  // The first line stays free: on a low screen a long title covers its upper edge.
  const rows = (count: number, row: string) => Array.from({ length: count }, () => row);
  return readField(
    [grass, trees, ...rows(far - 2, grass), ...rows(water, line), ...rows(near, grass)].join('\n'),
  );
}

/** The middle of a cell. */
export const middleOf = ({ grid, pitch }: Field, cell: number): Point => placeOf(grid, cell, pitch);

/** Where the feet are of whoever stands on a cell. */
export function footOn(field: Field, cell: number): Point {
  const { x, y } = middleOf(field, cell);
  return { x, y: y - field.pitch * 0.4 };
}

/** From 0 to 1, always the same for the same cell, so that a board looks the same each time. */
export function whim(cell: number, what: number): number {
  const wave = Math.sin(cell * 127.1 + what * 311.7) * 43758.5453;
  return wave - Math.floor(wave);
}

/** Some of the cells with that sign: as many on the same area, however small they are. */
export const someWith = ({ grid, pitch }: Field, sign: string, share: number): number[] =>
  cellsWith(grid, sign).filter((cell) => whim(cell, 1) < share * (pitch / 55) ** 2);
