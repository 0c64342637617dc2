import type { Rules } from '../../kit/turns';

export interface Board {
  /** Of each cell: lit, or whole. */
  on: readonly boolean[];
  taps: number;
}

/** A tap flips a cell and all that are linked with it; the aim is to have all of them on. */
export const toggling = (
  links: readonly (readonly number[])[],
  most?: number,
): Rules<Board, number> => ({
  start: { on: links.map(() => false), taps: 0 },
  turns: () => links.keys(),
  after: ({ on, taps }, cell) => ({
    on: on.map((isOn, i) => (i === cell || links[cell].includes(i) ? !isOn : isOn)),
    taps: most === undefined ? 0 : taps + 1,
  }),
  verdict({ on, taps }) {
    if (!on.includes(false)) return 'won';
    return taps === most ? 'lost' : undefined;
  },
});

/** Each beside the next one, and the last beside the first. */
export const ring = (count: number): number[][] =>
  Array.from({ length: count }, (_, i) => [(i + count - 1) % count, (i + 1) % count]);

/** Above, below, left and right of each other. */
export const square = (side: number): number[][] =>
  Array.from({ length: side * side }, (_, i) => {
    const [column, row] = [i % side, Math.floor(i / side)];
    return [
      ...(row > 0 ? [i - side] : []),
      ...(column > 0 ? [i - 1] : []),
      ...(column < side - 1 ? [i + 1] : []),
      ...(row < side - 1 ? [i + side] : []),
    ];
  });
