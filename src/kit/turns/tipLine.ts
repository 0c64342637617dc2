import { colours } from '../../framework/parts';
import type { Point, Shape } from '../../stage';

export const TIP = 0x7a3ff2;

/** A dashed line for whoever has bought a tip: from what is to be moved to where it should go. */
export const tipLine = (line: Point[], width = 10, color = TIP): Shape[] => [
  { line, stroke: { color: colours.white, width: 2 * width }, alpha: 0.85 },
  { line, stroke: { color, width, dash: [18, 20] } },
];
