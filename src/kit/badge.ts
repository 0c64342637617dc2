import { colours } from '../framework/parts';
import { drawing, type Node, text } from '../stage';

/** A number that belongs to somebody, such as his strength; its label is the node "count". */
export function badge(
  number: number,
  fill: number = colours.violet,
  color: number = colours.white,
): Node {
  const box = { x: -26, y: -18, width: 52, height: 36 };
  const plate = { box, corner: 18, fill, stroke: { color: colours.white, width: 4 } };
  const label = text(String(number), { name: 'count', size: 28, color, y: 2 });
  return drawing({ name: 'badge' }, plate).append(label);
}
