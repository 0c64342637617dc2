import type { Solution } from '../shell/solution';
import type { Point } from '../stage';

/** One line through these points. */
export const stroke = (...points: [x: number, y: number][]): Solution => [
  { draw: points.map(([x, y]) => ({ x, y })) },
];

/** Half an ellipse that stands on its two feet. */
export function arch({ x, y }: Point, halfWidth: number, height: number): Solution {
  const draw = Array.from({ length: 25 }, (_, i) => {
    const turn = (i / 24) * Math.PI;
    return { x: x - halfWidth * Math.cos(turn), y: y + height * Math.sin(turn) };
  });
  return [{ draw }];
}
