/** What each level shows; one match moved makes it true. */
export const questions: readonly string[] = [
  '1+1=3',
  '1+2=2',
  '1+5=4',
  '1-4=6',
  '1+9=5',
  '3-4=1',
  '0+1=7',
  '8+2=0',
  '0+7=1',
  '5+7=7',
  '3+5=4',
  '2-9=5',
  '1+2=8',
  '6-2=7',
  '3+1=6',
  '6+0=5',
  '3-9=6',
  '1-9=2',
  '4-8=4',
  '3+6=0',
  '5+5=1',
  '4-1=6',
  '5+2=4',
  '3-4=6',
  '7-5=7',
  '2+3=4',
  '1-1=8',
  '4+6=3',
  '9+8=3',
  '0-6=3',
];

/** Where the matches of each digit lie: 0 top, 1 and 2 above, 3 middle, 4 and 5 below, 6 bottom. */
const digitBars = [
  [0, 1, 2, 4, 5, 6],
  [2, 5],
  [0, 2, 3, 4, 6],
  [0, 2, 3, 5, 6],
  [1, 2, 3, 5],
  [0, 1, 3, 5, 6],
  [0, 1, 3, 4, 5, 6],
  [0, 2, 5],
  [0, 1, 2, 3, 4, 5, 6],
  [0, 1, 2, 3, 5, 6],
];

/** 0 lies, 1 stands. The equals sign is painted on the cloth. */
const signBars: Readonly<Record<string, readonly number[]>> = { '-': [0], '+': [0, 1], '=': [] };

export const digits: readonly string[] = Array.from('0123456789');

/** What may stand in each of the five places. */
const places: readonly (readonly string[])[] = [digits, ['+', '-'], digits, ['='], digits];
export const SIGN = 1;
export const EQUALS = 3;

export const barsOf = (character: string): readonly number[] =>
  signBars[character] ?? digitBars[Number(character)];

/** The bars that are laid in each of the five places. */
export type Laid = readonly (readonly number[])[];

/** How many matches two characters don't share. */
const difference = (some: readonly number[], others: readonly number[]): number =>
  some.length + others.length - 2 * some.filter((bar) => others.includes(bar)).length;

/** The five characters, as far as anybody can read them. */
export const read = (laid: Laid): (string | undefined)[] =>
  places.map((characters, i) =>
    characters.find((character) => difference(laid[i], barsOf(character)) === 0),
  );

/** The place that is wrong: the first that nobody can read, else the equals sign; none when all is true. */
export function faultOf(laid: Laid): number | undefined {
  const characters = read(laid);
  const unread = characters.indexOf(undefined);
  if (unread >= 0) return unread;
  const [a, sign, b, , result] = characters;
  const value = sign === '+' ? Number(a) + Number(b) : Number(a) - Number(b);
  return value === Number(result) ? undefined : EQUALS;
}

/** The digits that somebody may have meant: one match more or less makes them. */
export const nearlyDigits = (bars: readonly number[]): string[] =>
  digits.filter((digit) => difference(bars, barsOf(digit)) === 1);
