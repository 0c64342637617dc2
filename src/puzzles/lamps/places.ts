import type { Grid } from '../../kit/board';
import { type NodeProps, type Point, stage } from '../../stage';

/** The side of a cell; all else is measured with it, too. */
export const CELL = 165;

/** How large a block waits in the tray, and the side of the well in which it does. */
export const SMALL = 0.5;
export const WELL = 176;

/** Board and tray together, in their own measure, and the board's middle above theirs. */
const WHOLE = { width: 730, height: 1112, rise: 190 };
/** What the page keeps for itself above and below, and how much lower the rest has its middle. */
const PAGE = { height: 372, shift: -35 };

/** Board and tray are as large as the screen allows. (0, 0) is the middle of the board. */
export function areaPlace(): NodeProps {
  const { width, height, rise } = WHOLE;
  const scale = Math.min(702 / width, (stage.height - PAGE.height) / height);
  return { y: PAGE.shift + rise * scale, scale, width, height, anchorY: 0.5 + rise / height };
}

/** The middle of a quarter by its place in the block. */
export const middleOfQuarter = ({ x, y }: Point): Point => ({
  x: (x - 0.5) * CELL,
  y: (-y - 0.5) * CELL,
});

/** The middle of a block by the column and row of its lower left quarter, in a grid of this size. */
export const middleOf = ({ x, y }: Point, { columns, rows }: Grid): Point => ({
  x: (x + 1 - columns / 2) * CELL,
  y: (rows / 2 - y) * CELL,
});

/** The other way round, with fractions between two cells. */
export const anchorOf = ({ x, y }: Point, { columns, rows }: Grid): Point => ({
  x: x / CELL + columns / 2 - 1,
  y: rows / 2 - y / CELL,
});

/** Where a block lies in the tray, two rows below the board; seen from the board's middle. */
export const homeOf = (index: number): Point => ({
  x: ((index % 3) - 1) * 250,
  y: index < 3 ? -466 : -650,
});
