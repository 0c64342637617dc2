import { colours } from '../../framework/parts';
import { drawing, type Node } from '../../stage';
import type { Glass } from './pour';
import { type VesselLook, vessel } from './vessels';

export interface Row extends Omit<VesselLook, 'height' | 'width' | 'name'> {
  /** The upper edge of the board on which they stand. */
  y: number;
  /** How high a unit of water stands in them. */
  unitHeight: number;
  width: number;
  /** From the middle of one to that of the next. */
  step: number;
  names?: readonly string[];
}

/** The board under glasses; the plates with their capacities hang at its edge. */
export function shelf(y: number, width = 690): Node {
  const box = { x: -width / 2, y: -48, width, height: 48 };
  return drawing(
    { name: 'shelf', y },
    { box: { ...box, y: -58 }, corner: 20, fill: colours.night, alpha: 0.16 },
    { box: { ...box, y: -54 }, corner: 20, fill: 0xb9743f },
    { box, corner: 20, fill: 0xe3a868 },
    { box: { ...box, y: -12, height: 12 }, corner: 6, fill: 0xf6cf97 },
  );
}

/** Glasses side by side, all of them in one scale. */
export const glassware = (
  glasses: readonly Glass[],
  { y, unitHeight, step, names = [], ...look }: Row,
): Node[] =>
  glasses.map((glass, i) => {
    const height = glass.capacity * unitHeight;
    const x = (i - (glasses.length - 1) / 2) * step;
    return vessel(glass, { ...look, name: names[i], height, x, y: y + height / 2 + 12 });
  });
