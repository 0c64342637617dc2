import { colours } from '../../framework/parts';
import { cellPlace, drawing, Node, type NodeProps, plus, sprite, text } from '../../stage';
import { type Dish, type Kind, Tray } from './helpings';
import { Slot } from './Slot';

const STEEL = { face: 0xe6e9f8, light: 0xffffff, well: 0xb4b8de, lip: 0xa09cce };

type Place = NodeProps & { width: number; height: number };

/** Of steel, seen from above and a little from the front. */
function vessel(name: string, place: Place, ...content: Node[]): Node {
  const { width, height } = place;
  const box = { x: -width / 2, y: -height / 2, width, height };
  const well = { x: box.x + 12, y: box.y + 20, width: width - 24, height: height - 32 };
  return drawing(
    { ...place, name },
    { box: { ...box, y: box.y - 8 }, corner: 24, fill: STEEL.lip },
    { box, corner: 24, fill: STEEL.face },
    { box: { ...box, height: height - 4 }, corner: 24, stroke: { color: STEEL.light, width: 4 } },
    { box: well, corner: 18, fill: STEEL.well },
  ).append(...content);
}

const heap = { columns: 5, rows: 3, tilt: 50 };
/** How food lies in a tray; whole fish lie side by side. */
const fillings = {
  r: heap,
  s: heap,
  t: { columns: 4, rows: 2, tilt: 50 },
  y: { columns: 1, rows: 2, tilt: 4 },
} satisfies Record<Kind, typeof heap>;

function filling(kind: Kind, { pieces, size = 54 }: Dish, { width, height }: Place): Node[] {
  const { columns, rows, tilt } = fillings[kind];
  const grid = { columns, rows, width: (width - 52) / columns, height: (height - 50) / rows };
  return Array.from({ length: columns * rows }, (_, i) => {
    const place = cellPlace(i % columns, Math.floor(i / columns), grid);
    // As if they had fallen there.
    const astray = { x: ((i * 7) % 5) * 3 - 6, y: ((i * 5) % 4) * 3 + 2 };
    const angle = tilt * (((i * 67) % 100) / 50 - 1);
    return sprite(pieces[i % pieces.length], { ...plus(place, astray), angle, height: size });
  });
}

/** Full to the brim; a card says what it is. */
export function tray(name: string, dish: Dish, place: Place): Node {
  const kind = name.slice(-1) as Kind;
  const { width, height } = place;
  const broth = { width: width - 30, height: height - 40, y: 4, active: kind === 't' };
  const label = text(dish.label, { size: 26, color: colours.ink });
  const box = { x: -label.width / 2 - 14, y: -18, width: label.width + 28, height: 36 };
  const card = drawing(
    { y: 16 - height / 2 },
    { box, corner: 14, fill: colours.lavender, shift: { x: 0, y: -4 } },
    { box, corner: 14, fill: 0xfffdf6 },
  ).append(label);
  const corner = { x: width / 2 - 26, y: height / 2 - 22 };
  const tick = sprite('ui/tick', { ...corner, height: 56, active: false });
  const food = [sprite('things/broth', broth), ...filling(kind, dish, place)];
  return vessel(name, place, ...food, card, tick).add(Tray, { dish, kind, tick });
}

/** A place on the customer's plate: "cai" is for a dish, "tang" the bowl for the soup. */
export function slot(kind: 'cai' | 'tang', place: Place): Node {
  const isBowl = kind === 'tang';
  const frame = drawing({ name: 'frame', order: 9, active: false });
  const look = { size: isBowl ? 36 : 44, color: colours.violet };
  const sign = text(isBowl ? '汤' : '菜', { ...look, y: isBowl ? 22 : 8 });
  if (!isBowl) return vessel(kind, place, sign, frame).add(Slot, { isBowl, frame, sign });
  const broth = sprite('things/broth', { name: 'broth', y: 24, width: 134, active: false });
  const bowl = sprite('things/soup-bowl', { width: place.width, y: -6 });
  const node = new Node(kind, place, bowl, sign, broth, frame);
  return node.add(Slot, { isBowl, frame, sign, broth });
}

/** Holds the customer's dishes together. */
export function plate(...slots: Node[]): Node {
  const [{ y, height }] = slots;
  const box = { x: -371, y: y - height / 2 - 14, width: 742, height: height + 24 };
  return drawing(
    { name: 'plate' },
    { box: { ...box, y: box.y - 9 }, corner: 32, fill: 0xe07a1f },
    { box, corner: 32, fill: 0xffb24a },
  ).append(...slots);
}
