import { land } from '../../kit/hop';
import { Component, type Node, type Point } from '../../stage';
import { type Part, type Place, pointState, turned } from './rules';

/** Seconds for a quarter turn. */
const TURN = 0.15;

/** One of the six blocks: it lies in the tray, is held or lies on the board. */
export class UIBlock extends Component<{
  index: number;
  /** In the tray, or under the finger. */
  held: Node;
  /** The same on the board, at full size. */
  laid: Node;
  home: Point;
}> {
  parts: readonly Part[] = pointState[this.given.index];
  /** Column and row of its lower left quarter, while it lies on the board. */
  anchor: Point | null = null;
  turns = 0;

  isAt({ turns, anchor }: Place): boolean {
    const own = this.anchor;
    return own?.x === anchor.x && own.y === anchor.y && (this.turns - turns) % 4 === 0;
  }

  /** A quarter to the left; what it carries stays upright. */
  rotatePoint(): void {
    this.parts = turned(this.parts);
    this.turns++;
    const turn = (node: Node, angle: number) => {
      node.stopTweens('turn');
      node.tween().tagged('turn').to(TURN, { angle }, 'quadOut');
    };
    for (const block of [this.given.held, this.given.laid]) {
      turn(block, 90 * this.turns);
      for (const part of block.children) if (part.name === 'part') turn(part, -90 * this.turns);
    }
  }

  hold(place: Point): void {
    const { held } = this.given;
    held.stopTweens('home');
    land(held);
    this.showFrame(true);
    Object.assign(held, { ...place, order: 20, active: true });
  }

  /** All four quarters, so that it can be seen how the finger holds a block with empty ones. */
  private showFrame(on: boolean): void {
    for (const block of [this.given.held, this.given.laid]) {
      const frame = block.child('frame');
      if (frame) frame.active = on;
    }
  }

  /** Shows where it would lie, or nothing. */
  preview(place: Point | null): void {
    const { laid } = this.given;
    laid.active = place !== null;
    if (place) Object.assign(laid, { ...place, opacity: 150 });
  }

  lay(anchor: Point): void {
    const { held, laid } = this.given;
    this.anchor = anchor;
    held.active = false;
    this.showFrame(false);
    laid.opacity = 255;
    laid.tween().to(0.06, { scaleX: 1.05, scaleY: 1.05 }).to(0.12, { scaleX: 1, scaleY: 1 });
  }

  goHome(): void {
    const { held, home } = this.given;
    this.anchor = null;
    this.preview(null);
    held.active = true;
    this.showFrame(false);
    held
      .tween()
      .tagged('home')
      .to(0.2, { ...home }, 'quadOut')
      .set({ order: 10 });
  }
}
