import { soundManager } from '../../framework/soundManager';
import type { Mood } from '../../kit/actors';
import type { Customer } from '../../kit/customer';
import { type cutItemAni, piecesIn } from '../../kit/cut';
import { COUNTING, type Reading } from '../../kit/scale';
import { Component, minus, type Node } from '../../stage';

/** What the customer says: one of the lines that fit what lies on the scale. */
export interface Remarks {
  win: string[];
  more: string[];
  less: string[];
  none: string[];
  /** When a knife meets what it must not cut. */
  blocked: string[];
}
type Remark = keyof Remarks;
type Verdict = Exclude<Remark, 'blocked'>;

export interface Order {
  /** What all the goods together weigh, or cost. */
  total: number;
  wanted: number;
  /** How far off the scale may be. */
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
  display: Reading;
  customer: Customer;
}

const moods: Record<Remark, Mood> = {
  win: 'happy',
  more: 'scared',
  less: 'sad',
  none: 'calm',
  blocked: 'scared',
};
const voices: Partial<Record<Remark, string>> = {
  win: 'guestYes',
  more: 'guestMore',
  less: 'guestLess',
};

const areaOf = (pieces: readonly cutItemAni[]): number =>
  pieces.reduce((sum, { area }) => sum + area, 0);

/** The shop's counter: a scale that counts up, and a customer who says what he thinks of it. */
export class Counter extends Component<Shop & Order> {
  /** The customer has what he wants. */
  isSold = false;

  /** A piece that was carried comes to rest: on the plate above the display, or on the board. */
  lay(piece: cutItemAni): void {
    const { board, plate } = this.given;
    if (plate.holds(piece.middle)) {
      soundManager.playSound('plate');
      const { x, y } = piece.worldBox;
      const edge = plate.worldBox;
      // Neither under the display nor off the screen.
      piece.push({ x: Math.max(0, edge.x + 10 - x), y: Math.max(0, edge.y + 30 - y) });
    } else {
      soundManager.playSound('luozi');
      if (!board.holds(piece.middle)) this.putBack(piece);
    }
  }

  putBack(piece: cutItemAni): void {
    piece.push(minus(this.given.board.worldPosition, piece.node.worldPosition));
  }

  get weighed(): cutItemAni[] {
    const { goods, plate } = this.given;
    return piecesIn(goods).filter((piece) => plate.holds(piece.middle));
  }

  /**
   * Weighs what lies on the plate, as a share of all the goods; the customer judges when the numbers
   * have come to rest.
   */
  weigh(whole = areaOf(piecesIn(this.given.goods))): Verdict {
    const { tolerance, total, wanted } = this.given;
    const weight = Math.trunc((areaOf(this.weighed) / Math.max(whole, 1)) * total);
    const isRight = Math.abs(weight - wanted) <= tolerance;
    const verdict = isRight ? 'win' : weight > wanted ? 'more' : weight > 1 ? 'less' : 'none';
    this.decide(verdict, isRight ? wanted : weight);
    return verdict;
  }

  decide(verdict: Verdict, weight: number): void {
    this.isSold = verdict === 'win';
    this.cancelAll();
    this.given.display.count(weight);
    this.after(COUNTING, () => this.say(verdict));
  }

  say(remark: Remark): void {
    const { customer, remarks } = this.given;
    customer.say(remarks[remark]);
    customer.feel(moods[remark]);
    const voice = voices[remark];
    if (voice) soundManager.playSound(voice);
  }
}
