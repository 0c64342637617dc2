import { boxAround } from '../../stage';
import type { Riddle, Slot } from './rules';

/** What signs mean, by how many pieces lie there. */
const SIGNS = '.o2';

/**
 * Reads how pieces lie at first, and after it all ways that win, side by side and below one another.
 * `.` is free, `o` a piece, `2` are two upon each other. Rows may stand half a place apart:
 *
 *     . . . | o o o
 *      o o  |  . .
 *     . o . | . . .
 */
export function readFigures(
  drawing: string,
): Pick<Riddle, 'slots' | 'start' | 'wins'> & { pitch: number } {
  const [first, ...others] = drawing.split(/\n\s*\n/).flatMap((band) => {
    const rows = band.split('\n').flatMap((row) => (row.trim() ? [row.split('|')] : []));
    return rows[0].map((_, figure) => rows.map((row) => row[figure]));
  });
  const places = first.flatMap((row, i) =>
    [...row.matchAll(/\S/g)].map(({ index }) => ({ x: index / 2, y: -i })),
  );
  const { x, y, width, height } = boxAround(places);
  const isShifted = places.some((place) => (place.x - x) % 1 !== 0);
  const high = isShifted ? 0.88 : 1;
  const pitch = Math.floor(Math.min(690 / (width + 1), 800 / (high * height + 1)));
  const slots = places.map(
    (place, i): Slot => ({
      name: String(i + 1),
      x: (place.x - x - width / 2) * pitch,
      y: (place.y - y - height / 2) * pitch * high,
      angle: 0,
    }),
  );
  const lying = (figure: readonly string[]): string => {
    const signs = figure.join('').replace(/\s/g, '');
    return slots
      .flatMap(({ name }, i) => Array<string>(SIGNS.indexOf(signs[i])).fill(name))
      .join(' ');
  };
  return { slots, pitch, start: lying(first), wins: others.map(lying) };
}
