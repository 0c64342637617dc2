import { placeOf, readGrid } from '../../kit/board';
import type { Point } from '../../stage';
import { isBig } from './game';

/** From cell to cell. */
export const PITCH = 176;
const SMALL = 104;
const BIG = 152;

export const heightOf = (piece: number): number => (isBig(piece) ? BIG : SMALL);

/** The middles of those who wait: sheep below the board, wolves above it. */
export const berthOf = (piece: number, side: 'sheep' | 'wolves'): Point => ({
  x: [-282, -172, -62, 78, 226][piece],
  y: (side === 'sheep' ? -440 : 294) + heightOf(piece) / 2,
});

export const grid = readGrid(`
  . . .
  . . .
  . . .
`);

export const placeOn = (cell: number): Point => placeOf(grid, cell, PITCH);
