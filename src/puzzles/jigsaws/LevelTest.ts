import { soundManager } from '../../framework/soundManager';
import { hearCarrying } from '../../kit/carry';
import { hop } from '../../kit/hop';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import { type Node, type Point, plus, shortWay } from '../../stage';
import { awayFrom, makesFigure, type Part } from './figure';

const BESIDE = 44;

/** Loose pieces make a figure anywhere; some of them don't belong to it. */
export class LevelTest extends LevelBase<{
  /** Hears the fingers: on a piece they carry it, elsewhere they turn the one that was carried last. */
  bg: Node;
  figure: readonly Part[];
  pieces: readonly Node[];
  parts: readonly Part[];
  /** A rim around each piece, which is seen while the piece is selected. */
  glows: readonly Node[];
  /** A ring around the piece that is being turned. */
  wheel: Node;
}> {
  private selected?: Node;

  override Init(info: LevelInfo): Promise<void> {
    const { bg } = this.given;
    this.hearTurning();
    let from: Point = { x: 0, y: 0 };
    hearCarrying<Node>(bg, this, {
      things: () => (this.verdict ? [] : this.inOrder),
      away: (piece, place) => awayFrom(this.partOf(piece), place),
      lift: (piece) => {
        soundManager.playSound('lift');
        this.select(piece);
        from = piece.position;
      },
      move: (piece, _, way) => {
        piece.position = plus(from, way);
      },
      drop: () => this.judge(),
    });
    return super.Init(info);
  }

  /** A finger beside it turns it from now on. */
  private select(piece?: Node): void {
    const { glows, pieces } = this.given;
    this.selected = piece;
    for (const [i, other] of pieces.entries()) {
      other.order = other === piece ? 2 : 1;
      glows[i].active = other === piece;
    }
  }

  private get inOrder(): Node[] {
    return [...this.given.pieces].sort((a, b) => a.order - b.order);
  }

  private partOf(piece: Node): Part {
    const { name, x, y, angle } = piece;
    return { ...this.given.parts[this.given.pieces.indexOf(piece)], name, x, y, angle };
  }

  private hearTurning(): void {
    const { bg, pieces, wheel } = this.given;
    let turned: Node | undefined;
    bg.onTouch(
      {
        start: (touch) => {
          const place = touch.in(bg);
          const isBeside = pieces.every((one) => awayFrom(this.partOf(one), place) > BESIDE);
          turned = isBeside && !this.verdict ? this.selected : undefined;
          if (turned) Object.assign(wheel, { active: true, ...turned.position });
        },
        move: (touch) => {
          if (turned) turned.angle = (turned.angle + touch.turnedIn(wheel)) % 360;
        },
        lift: () => {
          wheel.active = false;
          if (turned) this.judge();
        },
      },
      this,
    );
  }

  private async judge(): Promise<void> {
    soundManager.playSound('luozi');
    const { figure, pieces } = this.given;
    if (
      this.verdict ||
      !makesFigure(
        figure,
        pieces.map((piece) => this.partOf(piece)),
      )
    )
      return;
    this.conclude('won');
    this.select();
    for (const { name, x, y, angle } of figure) {
      const piece = pieces.find((one) => one.name === name);
      if (piece) piece.angle = angle + shortWay(piece.angle - angle);
      piece?.tween().to(0.4, { x, y, angle }, 'quadOut');
    }
    await this.wait(0.5);
    for (const piece of pieces)
      if (figure.some(({ name }) => name === piece.name)) hop(piece, 2, 24);
    this.Win();
  }
}
