import { popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor, type Mood } from '../../kit/actors';
import { CutLevel, type cutItemAni, cutPieces, partPieces, pieceAt, piecesIn } from '../../kit/cut';
import { GAME_EVENT, type LevelInfo } from '../../shell/levels';
import { type Label, minus, type Node, type Point, plus, stage, type Touch } from '../../stage';
import type { Scale } from './Scale';

/** What the customer says, one of each list at a time. */
export interface Remarks {
  win: string[];
  more: string[];
  less: string[];
  /** When nothing lies on the scale. */
  none: string[];
}

export interface Order {
  /** What all the goods together weigh, or cost. */
  total: number;
  wanted: number;
  /** How far the scale may be off. */
  tolerance: number;
  remarks: Remarks;
}

export interface Shop {
  /** Holds the goods. */
  goods: Node;
  /** Strokes begin and end on it. */
  board: Node;
  /** What lies on its rectangle is weighed. */
  plate: Node;
  scale: Scale;
  speech: Label;
  customer: Node;
}

/** The customer waits for the scale to come to rest. */
const READING = 0.55;

/** The player cuts goods and puts pieces on a scale until it shows what the customer wants. */
export class jot_cutPolygonMeat extends CutLevel<Shop & Order> {
  /** The piece under a finger. */
  private held: { piece: cutItemAni; touch: Touch } | null = null;
  private isSold = false;

  override Init(levelInfo: LevelInfo): Promise<void> {
    const { goods } = this.given;
    const start = (touch: Touch) => {
      if (this.isSold || this.held) return;
      stage.bus.emit(GAME_EVENT.START_DRAWLINE);
      const piece = pieceAt(goods, this.node.toWorld(touch.in(this.node)));
      if (!piece) return;
      this.held = { piece, touch };
      piece.lifted = true;
    };
    const move = (touch: Touch) => {
      if (touch !== this.held?.touch) return;
      const { node } = this.held.piece;
      node.position = plus(node.position, touch.movedIn(goods));
    };
    const lift = (touch: Touch) => {
      if (touch !== this.held?.touch) return;
      const { piece } = this.held;
      this.held = null;
      piece.lifted = false;
      this.drop(piece);
      this.gameEnd();
    };
    // Before the knife's, which leaves a finger on a piece alone.
    this.node.onTouch({ start, move, lift }, this);
    return super.Init(levelInfo);
  }

  protected override mayBegin(at: Point): boolean {
    return !this.isSold && !this.held && this.given.board.holds(at);
  }

  protected override mayCut(_from: Point, to: Point): boolean {
    return !this.isSold && this.given.board.holds(to);
  }

  protected cutNew(from: Point, to: Point): boolean {
    const pieces = cutPieces(this.given.goods, from, to);
    if (pieces.length === 0) return false;
    partPieces(pieces, from, to);
    this.gameEnd();
    return true;
  }

  /** A piece comes to rest on the plate, above the display, or on the board. */
  private drop(piece: cutItemAni): void {
    const { board, plate } = this.given;
    if (plate.holds(piece.middle)) {
      soundManager.playSound('plate');
      const below = plate.worldBox.y - piece.worldBox.y;
      if (below > 0) piece.push({ x: 0, y: below });
    } else if (board.holds(piece.middle)) {
      soundManager.playSound('luozi');
    } else {
      piece.push(minus(board.worldPosition, piece.node.worldPosition));
    }
  }

  /** Weighs what lies on the plate, and lets the customer judge. */
  protected gameEnd(): void {
    if (this.isSold) return;
    const { goods, plate, scale, total, wanted, tolerance } = this.given;
    const pieces = piecesIn(goods);
    const weighed = pieces.filter((piece) => plate.holds(piece.middle));
    const weight = Math.trunc((areaOf(weighed) / areaOf(pieces)) * total);
    this.isSold = Math.abs(weight - wanted) <= tolerance;
    scale.show(this.isSold ? wanted : weight);
    this.cancel(this.judge);
    this.verdict = this.isSold ? 'win' : weight > wanted ? 'more' : weight > 1 ? 'less' : 'none';
    this.after(READING, this.judge);
    if (this.isSold)
      this.after(1, () => this.Win(this.node.toLocal(this.given.board.worldPosition)));
  }

  private verdict: keyof Remarks = 'none';
  private judge = () => {
    const { customer, remarks, speech } = this.given;
    const lines = remarks[this.verdict];
    speech.text = lines[Math.floor(stage.random() * lines.length)];
    popIn(speech.node.parent ?? speech.node, 0.2);
    const actor = customer.need(Actor);
    actor.mood = moods[this.verdict];
    if (this.verdict === 'win') actor.hop();
  };
}

const moods: Record<keyof Remarks, Mood> = {
  win: 'happy',
  more: 'scared',
  less: 'sad',
  none: 'calm',
};

const areaOf = (pieces: readonly cutItemAni[]): number =>
  pieces.reduce((sum, { area }) => sum + area, 0);
