import { fitted, joined } from '../../kit/board';
import { type Box, drawing, Node, type PictureName, type Point, type Shape } from '../../stage';
import { CELL } from './places';
import { corners, type Part } from './rules';

const looks: Record<NonNullable<Part>, { plate: number; picture: PictureName }> = {
  lamp: { plate: 0xffe27a, picture: 'things/bulb' },
  oil: { plate: 0xc3b4ee, picture: 'things/oil-drum' },
};

/** Six blocks can be told apart from the cells and from each other by their white rims. */
const RIM = 0xffffff;
const LIP = 0xbfa9de;

/** A block of four quarters, some of them empty, with its middle at (0, 0). */
export function blockPicture(parts: readonly Part[]): Node {
  const full = corners.filter((_, i) => parts[i]);
  const boxOf =
    (margin: number, lift = 0) =>
    ({ x, y }: Point): Box => ({
      x: (x - 1) * CELL + margin,
      y: -(y + 1) * CELL + margin + lift,
      width: CELL - 2 * margin,
      height: CELL - 2 * margin,
    });
  const layer = (fill: number, margin: number, lift = 0): Shape[] =>
    joined(full, boxOf(margin, lift), { pitch: CELL, corner: 34, fill });
  const quarters = parts.flatMap((part, i) => {
    if (!part) return [];
    const { plate, picture } = looks[part];
    const box = { x: -CELL / 2 + 15, y: -CELL / 2 + 15, width: CELL - 30, height: CELL - 30 };
    const place = { x: (corners[i].x - 0.5) * CELL, y: (-corners[i].y - 0.5) * CELL };
    const thing = Object.assign(fitted(picture, 100), { x: 22, y: 12 });
    const look = { name: 'part', ...place, width: CELL, height: CELL };
    return [drawing(look, { box, corner: 24, fill: plate }).append(thing)];
  });
  const size = { width: 2 * CELL, height: 2 * CELL };
  return new Node('block', size, drawing({}, ...layer(LIP, 3, -5), ...layer(RIM, 5)), ...quarters);
}
