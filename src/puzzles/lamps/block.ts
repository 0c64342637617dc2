import { colours } from '../../framework/parts';
import { joined } from '../../kit/board';
import { fitted } from '../../kit/fitted';
import { type Box, drawing, Node, type PictureName, type Point, type Shape } from '../../stage';
import { CELL, middleOfQuarter } from './places';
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

/** The hollow in which a block fits, with small pictures of what it carries. */
export function hollow(parts: readonly Part[]): Node {
  const pictures = parts.flatMap((part, i) =>
    part ? [Object.assign(fitted(looks[part].picture, 56), middleOfQuarter(corners[i]))] : [],
  );
  const shape = [...layer(parts, 0xcbbcf5, 7), ...layer(parts, 0x5a4799, 14)];
  for (const picture of pictures) picture.opacity = 150;
  return new Node('hollow', {}, drawing({}, ...shape), ...pictures);
}

/** Lights up where a block would lie. It is opaque, for else its shapes would show where they overlap. */
export const glow = (parts: readonly Part[]): Node =>
  drawing({ name: 'glow' }, ...layer(parts, 0xe8d9ac, -4));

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
  const ground = drawing({}, ...layer(parts, LIP, 3, -5), ...layer(parts, RIM, 5));
  return new Node('picture', {}, ground, ...quarters);
}
