import { cellAt, hearFinger } from '../../kit/board';
import { type Field, middleOf } from '../../kit/meadow';
import { type Component, distance, type Node, type Point } from '../../stage';

/**
 * How far a finger is from the middle of the last cell, in cells, when the next one is meant: far
 * enough to go diagonally, or along the border of two rows, without corners.
 */
const MOVING = 1.05;
const LIFTED = 0.62;
/** A finger that has come no farther taps, and means one cell, however small that is. */
const TAP = 20;

/**
 * Tells which cells a fence would stand on that follows the finger: each touches the last one, if
 * only by a corner, and there are as few as can be. -1 stands for a place beside the board.
 */
export function hearFence(
  node: Node,
  owner: Component,
  field: Field,
  hear: {
    start(): void;
    /** Which cell a tap on this one means. */
    aim(cell: number): number;
    reach(cell: number): void;
    lift(): void;
    lose(): void;
  },
): void {
  const { grid, pitch } = field;
  let last = -1;
  /** Where it began, as long as it may be a tap. */
  let begin: Point | undefined;
  const reach = (cell: number) => {
    if (cell === last) return;
    last = cell;
    hear.reach(cell);
  };
  const follow = (at: Point, meant: number) => {
    if (begin && distance(at, begin) < TAP) return;
    if (begin) reach(cellAt(grid, begin, pitch));
    begin = undefined;
    if (last < 0 || distance(at, middleOf(field, last)) > pitch * meant)
      reach(cellAt(grid, at, pitch));
  };
  hearFinger(node, owner, pitch / 8, {
    start(at) {
      last = -1;
      hear.start();
      reach(hear.aim(cellAt(grid, at, pitch)));
      begin = at;
    },
    follow: (at) => follow(at, MOVING),
    lift(at) {
      follow(at, LIFTED);
      hear.lift();
    },
    lose: () => hear.lose(),
  });
}
