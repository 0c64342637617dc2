import { Component, type Node, type Point, stage } from '../../stage';
import type { JigsawPiece } from './jigsaws';
import type { Laid, Piece } from './shape';

const TURN = 0.15;
/** How far its shadow falls while it is held, or lies across something. */
const LIFTED: Point = { x: 15, y: -15 };
const LYING: Point = { x: 0, y: -5 };

/** A piece of a jigsaw: how it lies, and how that looks. */
export class SubPuzzle extends Component<{
  piece: JigsawPiece;
  small: number;
  /** They turn and turn over together. */
  body: Node;
  shadow: Node;
  glow: Node;
}> {
  laid: Omit<Laid, 'x' | 'y'> = this.given.piece.tray;
  isInTray = true;
  /** Until it has landed, nobody is to judge it. */
  isMoving = false;

  get piece(): Piece {
    return { shape: this.given.piece.shape, laid: { ...this.laid, ...this.node.position } };
  }

  override onLoad(): void {
    this.glows = false;
    this.show(0);
  }

  set glows(glows: boolean) {
    this.given.glow.active = glows;
  }

  /** Shows how it lies. */
  show(seconds = TURN): void {
    const { body, shadow, small } = this.given;
    const { angle, mirrored } = this.laid;
    const size = this.isInTray ? small : 1;
    for (const part of [body, shadow.children[0]]) {
      part.stopTweens();
      part.tween().to(seconds, { angle, scaleX: mirrored ? -size : size, scaleY: size }, 'quadOut');
    }
  }

  /** What lies flat has no shadow beside it. */
  settle(isFlat: boolean): void {
    const { shadow } = this.given;
    shadow.stopTweens();
    shadow.tween().to(0.15, { ...(isFlat ? LYING : LIFTED) });
  }

  turn(): void {
    const { angle, mirrored } = this.laid;
    this.laid = { angle: angle + 90, mirrored };
    this.show();
  }

  turnOver(): void {
    const { angle, mirrored } = this.laid;
    this.laid = { angle: -angle, mirrored: !mirrored };
    this.show();
  }

  /** It flies in from somewhere outside. */
  flyIn(delay: number, landed: () => void): void {
    const { x, y } = this.node;
    const side = stage.random() < 0.5 ? -1 : 1;
    Object.assign(this.node, { x: x + side * 1100, y: y + 700, scale: 3 });
    this.isMoving = true;
    this.node
      .tween()
      .wait(delay)
      .to(0.4, { x, y, scaleX: 1, scaleY: 1 }, 'quadIn')
      .call(() => {
        this.isMoving = false;
        landed();
      });
  }
}
