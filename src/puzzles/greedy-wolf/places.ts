import type { Point } from '../../stage';
import type { Cell } from './rules';

/** Width of a cell on the board, whose origin is the upper left corner of cell (0, 0). */
export const CELL = 64;

export const placeOf = ({ x, y }: Cell): Point => ({ x: (x + 0.5) * CELL, y: -(y + 0.5) * CELL });
