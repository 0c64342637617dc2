import { type Background, background } from '../../framework/parts';
import { ground } from '../../kit/bodies';
import { drawing, Node, type Point } from '../../stage';
import { DESK, MIDDLE } from './drawing';

const THICK = 120;
/** How far its lowest rock hangs down, as shares of its width and of its depth. */
const rocks: readonly (readonly [number, number])[] = [
  [0.02, 0],
  [0.1, 0.3],
  [0.2, 0.38],
  [0.3, 0.75],
  [0.42, 0.85],
  [0.52, 1],
  [0.64, 0.8],
  [0.72, 0.5],
  [0.86, 0.42],
  [0.98, 0],
];

/** The desk on which a tower stands: earth that floats in the sky. */
export function island(left: number, right: number): Node {
  const bottom = DESK - THICK;
  const width = right - left;
  const rim = (depth: number): Point[] =>
    rocks.map(([x, y]) => ({ x: left + x * width, y: bottom + 16 - y * depth }));
  const underside = drawing(
    { name: 'underside' },
    { polygon: rim(110), fill: 0x7f4a3f },
    { polygon: rim(70), fill: 0x95594a },
  );
  return new Node('island', {}, underside, ground({ left, right, top: DESK, bottom }));
}

/** Another place than the sky. */
export const scenery = (place: Background | undefined, lift: number): Node[] =>
  place ? [new Node('scenery', { x: MIDDLE, y: 667 - lift }, background(place))] : [];
