import type { PictureName } from '../../stage';

/** What a picture shows: so many of a kind. */
interface Fruit {
  picture: PictureName;
  kind: string;
  count: number;
}

const fruit = (picture: PictureName, kind: string, count = 1): Fruit => ({ picture, kind, count });

/** By their names in the rows. */
export const fruits: Readonly<Record<string, Fruit | undefined>> = {
  apple: fruit('things/apple', 'apple'),
  mango: fruit('things/mango', 'mango'),
  'bananas-1': fruit('things/bananas-1', 'banana', 1),
  'bananas-3': fruit('things/bananas-3', 'banana', 3),
  'bananas-4': fruit('things/bananas-4', 'banana', 4),
  'coconut-half': fruit('things/coconut-half', 'coconut', 1),
  'coconut-halves': fruit('things/coconut-halves', 'coconut', 2),
  'grapes-11': fruit('things/grapes-11', 'grape', 11),
  'grapes-12': fruit('things/grapes-12', 'grape', 12),
  'melon-half': fruit('things/melon-half', 'melon', 1),
  'melon-halves': fruit('things/melon-halves', 'melon', 2),
  rabbit: fruit('figures/head-rabbit', 'rabbit'),
  turtle: fruit('things/turtle', 'turtle'),
  wolf: fruit('figures/head-wolf', 'wolf'),
};

export interface Sum {
  /** The last one asks for a number. */
  rows: readonly string[];
  /** What one of each is worth. */
  worth: Readonly<Record<string, number>>;
}

export const sums: readonly Sum[] = [
  {
    rows: [
      'apple + apple + apple = 30',
      'apple + bananas-4 + bananas-4 = 18',
      'bananas-4 - coconut-halves = 2',
      'coconut-half + apple + bananas-3 = ?',
    ],
    worth: { apple: 10, banana: 1, coconut: 1 },
  },
  {
    rows: [
      'mango + mango + mango = 15',
      'mango + bananas-4 + bananas-4 = 13',
      'melon-halves - bananas-4 = 8',
      'mango + bananas-3 + melon-half = ?',
    ],
    worth: { mango: 5, banana: 1, melon: 6 },
  },
  {
    rows: [
      'apple = 7',
      'apple + 5 = grapes-12',
      'bananas-3 + 1 = apple',
      'apple + grapes-11 + bananas-1 = ?',
    ],
    worth: { apple: 7, grape: 1, banana: 2 },
  },
  {
    rows: [
      'rabbit + rabbit + rabbit = 6',
      'rabbit + turtle + turtle = 20',
      'turtle × 2 + rabbit + wolf = 30',
      'turtle + rabbit × wolf = ?',
    ],
    worth: { rabbit: 2, turtle: 9, wolf: 10 },
  },
  {
    rows: [
      'rabbit = 5',
      'rabbit + turtle + turtle = 25',
      'rabbit + turtle + wolf = 30',
      'wolf + turtle ÷ rabbit = ?',
    ],
    worth: { rabbit: 5, turtle: 10, wolf: 15 },
  },
  {
    rows: [
      'apple + apple + apple = 6',
      'apple + bananas-3 + bananas-3 = 8',
      'bananas-4 - coconut-half = 3',
      'coconut-halves × apple + bananas-4 = ?',
    ],
    worth: { apple: 2, banana: 1, coconut: 1 },
  },
  {
    rows: [
      'mango + mango + mango = 30',
      'mango + bananas-3 + bananas-3 = 16',
      'melon-half + bananas-4 = 6',
      'mango + bananas-3 + melon-half = ?',
    ],
    worth: { mango: 10, banana: 1, melon: 2 },
  },
  {
    rows: [
      'mango + mango + mango = 15',
      'mango + bananas-4 + bananas-4 = 13',
      'melon-halves + bananas-3 = 7',
      'mango + bananas-3 × melon-half = ?',
    ],
    worth: { mango: 5, banana: 1, melon: 2 },
  },
  {
    rows: [
      'grapes-12 = 12',
      'apple + grapes-12 = 17',
      'apple - mango = 2',
      'grapes-11 - apple + mango = ?',
    ],
    worth: { grape: 1, apple: 5, mango: 3 },
  },
  {
    rows: [
      'bananas-4 + bananas-4 = 8',
      'bananas-3 + apple = 8',
      'apple - melon-half = 3',
      'bananas-3 × apple + melon-half = ?',
    ],
    worth: { banana: 1, apple: 5, melon: 2 },
  },
];
