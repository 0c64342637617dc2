import { colours } from '../../framework/parts';
import { Drawing, drawing, type Node, type Shape } from '../../stage';
import { EQUALS } from './equations';
import { columns } from './slots';

/** Painted on the cloth, so that nobody takes matches from it. It is crossed out when it is wrong. */
export function paintEquals(node: Node, color: number, isCrossed = false): void {
  const bar = (y: number): Shape => ({
    line: [-24, 24].map((x) => ({ x, y })),
    stroke: { color, width: 17 },
  });
  const slash = [-1, 1].map((side) => ({ x: 20 * side, y: 58 * side }));
  const cross: Shape = { line: slash, stroke: { color: 0xff7a1f, width: 15 } };
  node
    .need(Drawing)
    .clear()
    .draw(bar(20), bar(-20), ...(isCrossed ? [cross] : []));
}

export function equalsSign(): Node {
  const sign = drawing({ name: 'equals', x: columns[EQUALS] });
  paintEquals(sign, colours.white);
  return sign;
}
