import { cellAt, type Grid, hearFinger, placeOf } from '../../kit/board';
import { type Component, distance, type Node } from '../../stage';

/** Shares of a cell. The first lets a finger go diagonally, or between two rows, without corners. */
const LEAVES = 1.05;
const ARRIVED = 0.4;

/**
 * Tells which cells a fence would stand on that follows the finger: each touches the last one, if
 * only by a corner, and there are as few as can be. -1 stands for a place beside the board.
 */
export function hearFence(
  node: Node,
  owner: Component,
  { grid, pitch }: { grid: Grid; pitch: number },
  hear: { start(): void; reach(cell: number): void; lift(): void },
): void {
  let last = -1;
  const reach = (cell: number) => {
    if (cell === last) return;
    last = cell;
    hear.reach(cell);
  };
  hearFinger(node, owner, pitch / 8, {
    start(at) {
      last = -1;
      hear.start();
      reach(cellAt(grid, at, pitch));
    },
    follow(at) {
      if (last < 0 || distance(at, placeOf(grid, last, pitch)) > pitch * LEAVES)
        reach(cellAt(grid, at, pitch));
    },
    lift(at) {
      const cell = cellAt(grid, at, pitch);
      if (distance(at, placeOf(grid, cell, pitch)) < pitch * ARRIVED) reach(cell);
      hear.lift();
    },
  });
}
