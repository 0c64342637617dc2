import { colours } from '../../framework/parts';
import { joined } from '../../kit/board';
import { fitted } from '../../kit/fitted';
import { type Box, drawing, Node, type PictureName, type Point, type Shape } from '../../stage';
import { CELL } from './places';
import { corners, type Part } from './rules';

const looks: Record<NonNullable<Part>, { plate: number; picture: PictureName }> = {
  lamp: { plate: 0xffe27a, picture: 'things/bulb' },
  oil: { plate: 0xc3b4ee, picture: 'things/oil-drum' },
};

/** Six blocks can be told apart from the cells and from each other by their white rims. */
const RIM = 0xffffff;
const LIP = colours.lavender;

/** One soft shape for all that a block covers. */
function layer(parts: readonly Part[], fill: number, margin: number, lift = 0): Shape[] {
  const side = CELL - 2 * margin;
  const boxOf = ({ x, y }: Point): Box => ({
    x: (x - 1) * CELL + margin,
    y: -(y + 1) * CELL + margin + lift,
    width: side,
    height: side,
  });
  const full = corners.filter((_, i) => parts[i]);
  return joined(full, boxOf, { pitch: CELL, corner: 34, fill });
}

const middleOfQuarter = ({ x, y }: Point): Point => ({ x: (x - 0.5) * CELL, y: (-y - 0.5) * CELL });

/** The hollow in which a block fits, with small pictures of what it carries. */
export function hollow(parts: readonly Part[]): Node {
  const pictures = parts.flatMap((part, i) =>
    part ? [Object.assign(fitted(looks[part].picture, 56), middleOfQuarter(corners[i]))] : [],
  );
  const shape = [...layer(parts, 0xcbbcf5, 7), ...layer(parts, 0x5a4799, 14)];
  for (const picture of pictures) picture.opacity = 150;
  return new Node('hollow', {}, drawing({}, ...shape), ...pictures);
}

/** A block of four quarters, some of them empty, with its middle at (0, 0). */
export function blockPicture(parts: readonly Part[]): Node {
  const quarters = parts.flatMap((part, i) => {
    if (!part) return [];
    const { plate, picture } = looks[part];
    const box = { x: -CELL / 2 + 15, y: -CELL / 2 + 15, width: CELL - 30, height: CELL - 30 };
    const thing = Object.assign(fitted(picture, 100), { x: 22, y: 12 });
    const look = { name: 'part', ...middleOfQuarter(corners[i]), width: CELL, height: CELL };
    return [drawing(look, { box, corner: 24, fill: plate }).append(thing)];
  });
  const size = { width: 2 * CELL, height: 2 * CELL };
  const whole = { box: { x: 8 - CELL, y: 8 - CELL, width: 2 * CELL - 16, height: 2 * CELL - 16 } };
  const frame = drawing(
    { name: 'frame', active: false },
    { ...whole, corner: 34, fill: 0xffffff, alpha: 0.16 },
    { ...whole, corner: 34, stroke: { color: 0xffffff, width: 6, dash: [22, 16] }, alpha: 0.7 },
  );
  return new Node(
    'block',
    size,
    frame,
    drawing({}, ...layer(parts, LIP, 3, -5), ...layer(parts, RIM, 5)),
    ...quarters,
  );
}
