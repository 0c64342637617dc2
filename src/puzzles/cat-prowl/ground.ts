/*
 * Gives the board its measures: where a cell lies around the middle, and how its tile looks.
 */
import { colours } from '../../framework/parts';
import type { Point, Shape } from '../../stage';
import { SIDE } from './prowl';

export const PITCH = 166;
/**
 * Leaves 8 between neighbouring tiles, each 158 wide.
 */
const HALF = PITCH / 2 - 4;

/**
 * Cells count down from the top while y grows upwards: cell 0 is at (-249, 249), cell 5 at (-83,
 * 83).
 */
export const placeOf = (cell: number): Point => ({
  x: ((cell % SIDE) - (SIDE - 1) / 2) * PITCH,
  y: ((SIDE - 1) / 2 - Math.floor(cell / SIDE)) * PITCH,
});

/** A tile of the road, or the hole where there is none. */
export function floor(isHole: boolean, isAim: boolean): Shape[] {
  const box = { x: -HALF, y: -HALF, width: 2 * HALF, height: 2 * HALF };
  const stroke = isAim ? { color: colours.orange, width: 8 } : undefined;
  if (isHole)
    return [
      { box, corner: 30, fill: 0x7a5a8f },
      { box: { ...box, height: 2 * HALF - 16 }, corner: 30, fill: 0x5d4173, stroke },
    ];
  return [
    { box, corner: 30, fill: 0xe3c08d },
    { box: { ...box, y: 10 - HALF, height: 2 * HALF - 10 }, corner: 30, fill: 0xfff1d4, stroke },
  ];
}
