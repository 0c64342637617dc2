import { popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import type { Mood } from '../../kit/actors';
import type { Customer } from '../../kit/customer';
import { type cutItemAni, piecesIn } from '../../kit/cut';
import { COUNTING, type Reading } from '../../kit/scale';
import {
  type Box,
  Component,
  minus,
  Node,
  type PictureName,
  type Point,
  sprite,
} from '../../stage';

/** What the customer says: one of the lines that fit what lies on the scale. */
export interface Remarks {
  win: string[];
  more: string[];
  less: string[];
  none: string[];
  /** The weight may be right, but it's not the part that he wants. */
  picky: string[];
  /** When a knife meets what it must not cut. */
  blocked: string[];
}
type Remark = keyof Remarks;
type Verdict = Exclude<Remark, 'blocked'>;

/** A spot on the goods, or something that lies there. The customer may insist on it, or not want it. */
export class Spot extends Component<{ isWanted?: boolean }> {
  /** The piece that it belongs to. */
  piece?: cutItemAni;
}

export interface Order {
  /** What all the goods together weigh, or cost. */
  total: number;
  wanted: number;
  /** How far off the scale may be. */
  tolerance: number;
  /** What one of them costs, where things are sold by the piece. */
  each?: number;
  /** What is left of the price: 0.8 for a fifth off. */
  discount?: number;
  remarks: Remarks;
  /** What the customer puts on his head when he is glad. */
  wears?: PictureName;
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
  picky: 'sad',
  blocked: 'scared',
};
const voices: Partial<Record<Remark, string>> = {
  win: 'guestYes',
  more: 'guestMore',
  less: 'guestLess',
  picky: 'guestLess',
};
/** Seconds until somebody with too little asks for more: the player may still be at it. */
const PATIENCE = 2;
/** Seconds that the scale shows its own number before what the customer pays. */
const LOOK = 0.2;
/** The plate's rim. */
const RIM = { side: 35, top: 55, foot: 48 };

const areaOf = (pieces: readonly cutItemAni[]): number =>
  pieces.reduce((sum, { area }) => sum + area, 0);

/** The shop's counter: a scale that counts up, and a customer who says what he thinks of it. */
export class Counter extends Component<Shop & Order> {
  /** The customer has what he wants. */
  isSold = false;

  spots: Spot[] = [];

  /**
   * A piece that was carried comes to rest where the finger left it: on the plate, where large ones
   * are shown smaller, or on the board.
   */
  lay(piece: cutItemAni, finger: Point): void {
    const { board, plate } = this.given;
    if (plate.holds(piece.middle) || plate.holds(finger)) {
      soundManager.playSound('plate');
      const { x, y, width, height } = plate.worldBox;
      const free = {
        ...{ x: x + RIM.side, width: width - 2 * RIM.side },
        ...{ y: y + RIM.foot, height: height - RIM.foot - RIM.top },
      };
      const size = piece.worldBox;
      piece.resize(Math.min(1, free.width / size.width, free.height / size.height), piece.middle);
      piece.push(wayInto(free, piece.worldBox));
    } else {
      soundManager.playSound('luozi');
      if (board.holds(piece.middle)) piece.push(wayInto(board.worldBox, piece.worldBox));
      else this.putBack(piece);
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
    const { discount = 1, each, tolerance, total, wanted } = this.given;
    const exact = (areaOf(this.weighed) / Math.max(whole, 1)) * total;
    const weight = each ? each * Math.round(exact / each) : Math.trunc(exact);
    const price = Math.round(weight * discount);
    const isRight = Math.abs(price - wanted) <= tolerance;
    const amount = isRight ? 'win' : price > wanted ? 'more' : price > 1 ? 'less' : 'none';
    const verdict = this.isPicky(isRight) ? 'picky' : amount;
    this.decide(verdict, weight, isRight ? wanted : price);
    return verdict;
  }

  /** What he won't have is seen at once, what is missing only when the rest is right. */
  private isPicky(isRight: boolean): boolean {
    return this.spots.some((spot) => {
      const { isWanted } = spot.given;
      if (isWanted === undefined) return false;
      return isWanted ? isRight && !this.hasOnPlate(spot) : this.hasOnPlate(spot);
    });
  }

  hasOnPlate({ piece }: Spot): boolean {
    return piece !== undefined && this.given.plate.holds(piece.middle);
  }

  /** The scale shows a weight, and then what the customer makes of it. */
  decide(verdict: Verdict, weight: number, price = weight): void {
    const { display } = this.given;
    const isWaiting = verdict === 'less' || verdict === 'none';
    this.isSold = verdict === 'win';
    this.cancelAll();
    display.count(weight);
    if (price !== weight) display.after(COUNTING + LOOK, () => display.show(price));
    this.after(COUNTING + (isWaiting ? PATIENCE : 0), () => this.say(verdict));
  }

  /** The player goes on: whoever was about to complain waits. */
  listen(): void {
    if (!this.isSold) this.cancelAll();
  }

  say(remark: Remark): void {
    const { customer, remarks } = this.given;
    customer.say(remarks[remark]);
    customer.feel(moods[remark]);
    const voice = voices[remark];
    if (voice) soundManager.playSound(voice);
    if (remark === 'win') this.dressUp();
  }

  private dressUp(): void {
    const { customer, wears } = this.given;
    const { who } = customer.given;
    if (!wears) return;
    const { height } = who;
    const hat = new Node('hat', { y: 0.44 * height }, sprite(wears, { height: 0.3 * height }));
    who.append(hat);
    popIn(hat);
  }
}

/** The shortest way that brings one box into another, or to its middle when it's too large. */
function wayInto(room: Box, box: Box): Point {
  const along = (from: number, size: number, at: number, length: number) =>
    length > size
      ? from + size / 2 - at - length / 2
      : Math.max(0, from - at) + Math.min(0, from + size - at - length);
  return {
    x: along(room.x, room.width, box.x, box.width),
    y: along(room.y, room.height, box.y, box.height),
  };
}
