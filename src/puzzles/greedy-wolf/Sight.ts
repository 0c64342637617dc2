import { spaceAbovePad } from '../../shell/input';
import {
  type Box,
  boxAround,
  Component,
  cornersOf,
  minus,
  type Point,
  plus,
  times,
} from '../../stage';
import { CELL, placeOf } from './places';
import type { Cell } from './rules';

const WIDTH = 720;

/** How far a stretch must be moved to lie between two limits. */
const intoRange = (from: number, to: number, low: number, high: number): number =>
  Math.max(0, low - from) + Math.min(0, high - to);

/** Around the middles of cells, with some px on each side. */
function boxOf(cells: readonly Cell[], margin: number): Box {
  const { x, y, width, height } = boxAround(cells.map(placeOf));
  return { x: x - margin, y: y - margin, width: width + 2 * margin, height: height + 2 * margin };
}

/** Which part of the board is seen, and how large. */
export class Sight extends Component {
  private home: Point = { x: 0, y: 0 };

  /** Shows these cells as large as the space allows. */
  fit(cells: readonly Cell[]): void {
    const space = spaceAbovePad();
    const box = boxOf(cells, CELL);
    this.node.scale = Math.min(1.3, WIDTH / box.width, space.height / box.height);
    const middle = { x: box.x + box.width / 2, y: box.y + box.height / 2 };
    this.home = minus({ x: 0, y: space.y }, times(middle, this.node.scale));
    this.node.position = this.home;
  }

  /** Moves on a little while somebody reaches beyond what can be seen, and back after that. */
  follow(cells: readonly Cell[]): void {
    const space = spaceAbovePad();
    const [low, , high] = cornersOf(boxOf(cells, CELL * 0.75)).map((corner) =>
      plus(this.home, times(corner, this.node.scale)),
    );
    const shift = {
      x: intoRange(low.x, high.x, -WIDTH / 2, WIDTH / 2),
      y: intoRange(low.y, high.y, space.y - space.height / 2, space.y + space.height / 2),
    };
    this.node.stopTweens();
    this.node.tween().to(0.3, plus(this.home, shift), 'sineOut');
  }
}
