import type { Grid } from '../../kit/board';
import { type Point, stage } from '../../stage';

/** The side of a cell; all else is measured with it, too. */
export const CELL = 165;

/** Board and tray together, in their own measure, and the board's middle above theirs. */
const WHOLE = { width: 730, height: 1112, rise: 190 };
/** What the page keeps for itself above and below, and how much lower the rest has its middle. */
const PAGE = { height: 372, shift: -35 };

/** The board is as large as the screen allows. */
export function boardPlace(): { y: number; scale: number } {
  const { width, height, rise } = WHOLE;
  const scale = Math.min(702 / width, (stage.height - PAGE.height) / height);
  return { y: PAGE.shift + rise * scale, scale };
}

/** The middle of a block by the column and row of its lower left quarter, in a grid of this size. */
export const middleOf = ({ x, y }: Point, { columns, rows }: Grid): Point => ({
  x: (x + 1 - columns / 2) * CELL,
  y: (rows / 2 - y) * CELL,
});

/** Where a block lies in the tray, two rows below the board; seen from the board's middle. */
export const homeOf = (index: number): Point => ({
  x: ((index % 3) - 1) * 250,
  y: index < 3 ? -466 : -650,
});
