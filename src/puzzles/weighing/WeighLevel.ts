import { soundManager } from '../../framework/soundManager';
import {
  CUT_THROUGH,
  CutLevel,
  type cutItemAni,
  cutMeat_yzj,
  cutPieces,
  partPieces,
  pieceAt,
  piecesIn,
  piecesUnder,
  stretched,
} from '../../kit/cut';
import { hop } from '../../kit/hop';
import { GAME_EVENT, type LevelInfo } from '../../shell/levels';
import { distanceToSegment, type Node, type Point, stage } from '../../stage';
import { type Counter, Spot } from './Counter';
import { carryPieces } from './carry';

export interface Tools {
  counter: Counter;
  /** Small things that ride on the goods. No knife goes through those named "Orang". */
  riders?: Node;
}

/** A knife goes on a little when the finger leaves. */
const SWING = 24;

/** The player cuts goods and puts pieces on a scale until it shows what the customer wants. */
export abstract class WeighLevel<Given extends object = object> extends CutLevel<Tools & Given> {
  private held: () => cutItemAni | undefined = () => undefined;

  /** How far pieces part. */
  protected readonly offset: number = 8;

  protected get shop() {
    return this.given.counter.given;
  }

  /** Whether a finger can do anything now. */
  protected get isOpen(): boolean {
    return !this.verdict;
  }

  override Init(levelInfo: LevelInfo): Promise<void> {
    const { counter } = this.given;
    this.node.onTouch({ start: () => stage.bus.emit(GAME_EVENT.START_DRAWLINE) }, this);
    // Before the knife, which leaves a finger on a piece alone.
    this.held = carryPieces(this, counter, {
      may: () => this.isOpen,
      whenLaid: () => this.gameEnd(),
      sheathe: () => this.sheathe(),
    });
    counter.spots = this.riders.map((rider) => rider.need(Spot));
    this.bindRiders();
    return super.Init(levelInfo);
  }

  protected override mayBegin(at: Point): boolean {
    return super.mayBegin(at) && this.isOpen && !this.held() && this.shop.board.holds(at);
  }

  protected override mayCut(from: Point, to: Point): boolean {
    const isFree = super.mayCut(from, to) && this.shop.board.holds(to);
    return isFree && this.hardUnder(from, to).length === 0;
  }

  protected override refuse(from: Point, to: Point): void {
    const hard = this.hardUnder(from, to);
    if (hard.length === 0) return;
    soundManager.playSound('error');
    this.given.counter.say('blocked');
    for (const rider of hard) hop(rider, 2);
  }

  private get riders(): Node[] {
    return this.given.riders?.children ?? [];
  }

  private hardUnder(from: Point, to: Point): Node[] {
    const hard = this.riders.filter(({ name }) => name === 'Orang');
    return hard.filter(
      (rider) => distanceToSegment(rider.worldPosition, from, to) < rider.worldBox.width / 2,
    );
  }

  protected cutNew(start: Point, end: Point): boolean {
    const { goods } = this.shop;
    const [from, to] = stretched(start, end, SWING);
    if (this.dodge(from, to)) return false;
    if (piecesUnder(goods, from, to).length === 0) {
      if (pieceAt(goods, end)) this.shop.customer.say([CUT_THROUGH]);
      return false;
    }
    const pieces = cutPieces(goods, from, to);
    this.whenCut(pieces);
    this.bindRiders(pieces);
    partPieces(pieces, from, to, this.offset);
    this.gameEnd();
    return true;
  }

  /** Whether something else becomes of the stroke than a cut. */
  protected dodge(_from: Point, _to: Point): boolean {
    return false;
  }

  /** Before the pieces part. */
  protected whenCut(_pieces: readonly cutItemAni[]): void {}

  /** Riders go with the piece below them. */
  private bindRiders(pieces: readonly cutItemAni[] = piecesIn(this.shop.goods)): void {
    for (const rider of this.riders) {
      const piece = pieces.find((one) => one.distanceTo(rider.worldPosition) === 0);
      if (!piece) continue;
      rider.need(cutMeat_yzj).init(piece.look);
      rider.need(Spot).piece = piece;
    }
  }

  protected gameEnd(): void {
    if (this.given.counter.weigh() === 'win') this.sell();
  }

  /** The tick covers the board, not the scale. */
  protected sell(): void {
    this.conclude('won');
    this.after(1, () => this.Win(this.node.toLocal(this.shop.board.worldPosition)));
  }
}

export class jot_cutPolygonMeat extends WeighLevel {}
