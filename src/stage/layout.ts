import type { Point } from './geometry';
import type { Node } from './node';

/** The four ways on a board. */
export type Direction = 'up' | 'right' | 'down' | 'left';

/** One step each way, in columns and rows; rows count downwards. */
export const directions: Readonly<Record<Direction, Point>> = {
  up: { x: 0, y: -1 },
  right: { x: 1, y: 0 },
  down: { x: 0, y: 1 },
  left: { x: -1, y: 0 },
};

/** Puts nodes side by side around x = 0, `gap` apart. */
export function placeInRow(nodes: readonly Node[], gap: number): void {
  const widths = nodes.map((node) => node.width * Math.abs(node.scaleX));
  let left = -(widths.reduce((sum, width) => sum + width, 0) + gap * (nodes.length - 1)) / 2;
  nodes.forEach((node, i) => {
    node.x = left + widths[i] * node.anchorX;
    left += widths[i] + gap;
  });
}

/** Middle of a cell in a grid around (0, 0); rows count downwards. */
export const cellPlace = (
  column: number,
  row: number,
  grid: { columns: number; rows: number; width: number; height?: number },
): Point => ({
  x: (column - (grid.columns - 1) / 2) * grid.width,
  y: ((grid.rows - 1) / 2 - row) * (grid.height ?? grid.width),
});

/** Puts nodes into rows of `columns` around (0, 0), from the upper left on. */
export function placeInGrid(
  nodes: readonly Node[],
  columns: number,
  width: number,
  height = width,
): void {
  const grid = { columns, rows: Math.ceil(nodes.length / columns), width, height };
  nodes.forEach((node, i) => {
    node.position = cellPlace(i % columns, Math.floor(i / columns), grid);
  });
}
