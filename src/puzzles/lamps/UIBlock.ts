import { glide } from '../../kit/carry';
import { type Box, boxHolds, Component, type Node, type Point } from '../../stage';
import { CELL, middleOfQuarter, SMALL, WELL } from './places';
import { corners, type Part, type Place, pointState, turned } from './rules';

/** Seconds for a quarter turn. */
const TURN = 0.15;

/** Above the cells, and below the sheep. */
const LYING = 2;

/** One of the six blocks: it lies in the tray, is held or lies on the board. */
export class UIBlock extends Component<{ index: number; picture: Node; home: Point }> {
  parts: readonly Part[] = pointState[this.given.index];
  /** Column and row of its lower left quarter, while it lies on the board. */
  anchor: Point | null = null;
  turns = 0;

  isAt({ turns, anchor }: Place): boolean {
    const own = this.anchor;
    return own?.x === anchor.x && own.y === anchor.y && (this.turns - turns) % 4 === 0;
  }

  /** Whether a finger there means it. Where a block on the board is empty another one may lie. */
  holds(place: Point): boolean {
    const { x, y } = this.node;
    const around = (middle: Point, side: number): Box => ({
      x: x + middle.x - side / 2,
      y: y + middle.y - side / 2,
      width: side,
      height: side,
    });
    if (!this.anchor) return boxHolds(around({ x: 0, y: 0 }, WELL), place);
    return corners.some(
      (corner, i) => this.parts[i] && boxHolds(around(middleOfQuarter(corner), CELL), place),
    );
  }

  /** A quarter to the left; what it carries stays upright. */
  rotatePoint(): void {
    this.parts = turned(this.parts);
    this.turns++;
    const turn = (node: Node, angle: number) => {
      node.stopTweens('turn');
      node.tween().tagged('turn').to(TURN, { angle }, 'quadOut');
    };
    const { picture } = this.given;
    turn(picture, 90 * this.turns);
    for (const part of picture.children) if (part.name === 'part') turn(part, -90 * this.turns);
  }

  /** Small in the tray. */
  set isSmall(isSmall: boolean) {
    const { picture } = this.given;
    const scale = isSmall ? SMALL : 1;
    picture.stopTweens('size');
    picture.tween().tagged('size').to(0.1, { scaleX: scale, scaleY: scale }, 'quadOut');
  }

  /** Lies down on the board, or goes home to the tray. */
  lay(anchor: Point | null, place: Point = this.given.home): void {
    this.anchor = anchor;
    this.isSmall = !anchor;
    glide(this.node, { x: place.x, y: place.y }).set({ order: LYING });
  }
}
