import { type Component, type Node, type Point, plus, times } from '../stage';

/** From the first point to the last; the two between attract. */
export type Curve = readonly [Point, Point, Point, Point];

/** The place on the curve after that share of it. */
function onCurve([from, first, second, to]: Curve, share: number): Point {
  const rest = 1 - share;
  return [
    times(from, rest ** 3),
    times(first, 3 * rest ** 2 * share),
    times(second, 3 * rest * share ** 2),
    times(to, share ** 3),
  ].reduce(plus);
}

/** Moves a node along a curve at an even pace; `who` waits for it. */
export async function followCurve(
  who: Component,
  node: Node,
  curve: Curve,
  seconds: number,
): Promise<void> {
  const steps = Math.round(seconds * 60);
  for (let step = 1; step <= steps; step++) {
    await who.wait(0);
    node.position = onCurve(curve, step / steps);
  }
}
