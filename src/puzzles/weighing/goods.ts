import outlines from '../../../assets/pictures/goods/outlines.json';
import { type Corner, cutItem, type Grooves } from '../../kit/cut';
import { type Node, sprite } from '../../stage';

/** All that is sold, with the colour of what a knife lays bare. */
const flesh = {
  apple: 0xfff3d0,
  baguette: 0xfff0cf,
  banknote: 0xfff2d8,
  cake: 0xffd98a,
  'cake-birthday': 0xffc98a,
  'cake-bitten': 0xffd98a,
  carrot: 0xffd9a0,
  cheese: 0xfff2a0,
  chocolate: 0xd99a78,
  clock: 0xffc07a,
  coconut: 0xffffff,
  corn: 0xfff6c0,
  croissant: 0xfff0cf,
  dinosaur: 0xb9ffd2,
  doll: 0xffd9b0,
  dragon: 0xb9ffe4,
  earth: 0xffb43d,
  eggplant: 0xf3ead0,
  fish: 0xffc9c0,
  flatbread: 0xfff0cf,
  'full-moon': 0xfff3c0,
  gem: 0xd8f6ff,
  gift: 0xffe9b0,
  'gold-1': 0xfff6b0,
  'gold-2': 0xfff6b0,
  'gold-3': 0xfff6b0,
  // Chocolate in gold foil.
  'gold-4': 0x9a5a34,
  'gold-tooth': 0xfff6b0,
  'gold-egg': 0xfff6b0,
  ham: 0xff9d9d,
  heart: 0xffb0cc,
  kiwi: 0xe6ffb0,
  lemon: 0xfffbd0,
  lobster: 0xffe3d8,
  moon: 0xfff3c0,
  mooncake: 0x9a4a2e,
  painting: 0xfff6e0,
  pear: 0xfdfff0,
  'pearl-1': 0xffe9a8,
  'pearl-2': 0xffe9a8,
  'pearl-3': 0xffe9a8,
  'pearl-4': 0xffe9a8,
  'pearl-5': 0xffe9a8,
  'pearl-6': 0xffe9a8,
  'pearl-7': 0xffe9a8,
  pea: 0xe6ffb0,
  worm: 0xb9ffe4,
  peas: 0xd6ffb0,
  pizza: 0xffe9a8,
  sausage: 0xffc0b0,
  star: 0xfff2a0,
  steak: 0xffb0b0,
  strawberry: 0xffd6d6,
  tangerine: 0xffe0a0,
  toast: 0xfff3d4,
  tomato: 0xffb0a0,
  villa: 0xffd9b0,
  watermelon: 0xffa9a4,
} satisfies Record<keyof typeof outlines, number>;

export type Good = keyof typeof flesh;

/** What breaks into squares. */
const squares: Partial<Record<Good, Grooves>> = { chocolate: { width: 81.5, height: 83 } };

/** One thing on the board: where its middle lies, and how it is turned; `size` 1 is as it was drawn. */
export interface Lot {
  x?: number;
  y?: number;
  angle?: number;
  size?: number;
  name?: string;
}

export function good(
  what: Good,
  { x = 0, y = 0, angle = 0, size = 1, name = 'bg' }: Lot = {},
): Node {
  const numbers = outlines[what];
  const outline: Corner[] = [];
  for (let i = 0; i < numbers.length; i += 2)
    outline.push({ x: size * numbers[i], y: size * numbers[i + 1] });
  const picture = sprite(`goods/${what}`);
  picture.width *= size;
  picture.height *= size;
  const square = squares[what];
  const grooves = square && { width: size * square.width, height: size * square.height };
  const item = cutItem(name, { outline, flesh: flesh[what], grooves }, picture);
  return Object.assign(item, { x, y, angle });
}

export type Lots = Good | readonly [Good, Lot][];

export const lotsOf = (lots: Lots): Node[] =>
  typeof lots === 'string' ? [good(lots)] : lots.map(([what, lot]) => good(what, lot));
