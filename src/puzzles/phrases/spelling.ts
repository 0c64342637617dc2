import { type Grid, nextTo } from '../../kit/board';

/**
 * What stands on the cells of a phrase: a character each, a capital, or a small Latin word or a number
 * as a whole.
 */
export const cellsOf = (phrase: string): string[] => phrase.match(/[a-z]+|\d+|\S/gu) ?? [];

/** The cells of each phrase in reading order, numbered row by row from the upper left. */
export type Layout = readonly (readonly number[])[];

/** Two digits for each cell, a blank between phrases. */
export const readLayout = (text: string): number[][] =>
  text.split(' ').map((cells) => (cells.match(/\d\d/g) ?? []).map(Number));

export const writeLayout = (layout: Layout): string =>
  layout.map((cells) => cells.map((cell) => String(cell).padStart(2, '0')).join('')).join(' ');

/** The square board on which the phrases lie. */
export function spell(phrases: readonly string[], layout: Layout): Grid {
  const signs: string[] = [];
  phrases.forEach((phrase, i) => {
    cellsOf(phrase).forEach((sign, place) => {
      signs[layout[i][place]] = sign;
    });
  });
  const side = Math.sqrt(signs.length);
  return { columns: side, rows: side, signs };
}

/**
 * Phrases that can also be spelled with a character of another one: whoever finds such a way reads
 * right and is told that he is wrong.
 */
export function ambiguous(phrases: readonly string[], layout: Layout): string[] {
  const grid = spell(phrases, layout);
  return phrases.filter((phrase, i) => {
    const signs = cellsOf(phrase);
    const strays = (way: readonly number[]): boolean => {
      if (way.length === signs.length) return way.some((cell) => !layout[i].includes(cell));
      const next = nextTo(grid, way[way.length - 1]);
      return next.some(
        (cell) =>
          grid.signs[cell] === signs[way.length] && !way.includes(cell) && strays([...way, cell]),
      );
    };
    return grid.signs.some((sign, cell) => sign === signs[0] && strays([cell]));
  });
}
