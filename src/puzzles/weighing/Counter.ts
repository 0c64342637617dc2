import { popIn } from '../../framework/parts';
import { type Sound, soundManager } from '../../framework/soundManager';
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
  /** When a knife meets what it must not cut. */
  blocked: string[];
}
type Remark = keyof Remarks;
type Verdict = Exclude<Remark, 'blocked'>;

/** Something that lies on the goods. */
export class Spot extends Component {
  /** The piece that it belongs to. */
  piece?: cutItemAni;
}

export interface Order {
  /** What all the goods together weigh, or cost. */
  total: number;
  wanted: number;
  /** How far off the scale may be. */
  tolerance: number;
  /** What is left of the price: 0.8 for a fifth off. */
  discount?: number;
  remarks: Remarks;
  /** The customer doesn't mind that there is too little: more is on its way. */
  isPatient?: boolean;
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
  blocked: 'scared',
};
const voices: Partial<Record<Remark, Sound>> = {
  win: 'guestYes',
  more: 'guestMore',
  less: 'guestLess',
};
/** Seconds that the scale shows its own number before what the customer pays. */
const LOOK = 0.2;
/** A piece can still be seen when another one covers less of it. */
const VISIBLE = 0.5;
/** The plate's rim, and how far the board takes strokes beside its wood. */
const RIM = { side: 35, top: 55, foot: 48 };
const EDGE = { side: 30, top: 30, foot: 30 };

export const totalArea = (pieces: readonly cutItemAni[]): number =>
  pieces.reduce((sum, { area }) => sum + area, 0);

/** The shop's counter: a scale that counts up, and a customer who says what he thinks of it. */
export class Counter extends Component<Shop & Order> {
  spots: Spot[] = [];

  /**
   * A piece that was carried comes to rest where the finger left it: on the plate, where large ones
   * are shown smaller, or on the board.
   */
  lay(piece: cutItemAni, finger: Point): void {
    const { board, plate } = this.given;
    if (plate.holds(piece.middle) || plate.holds(finger)) {
      soundManager.playSound('plate');
      const free = inside(plate, RIM);
      const size = piece.worldBox;
      piece.resize(Math.min(1, free.width / size.width, free.height / size.height), piece.middle);
      piece.push(wayInto(free, piece.worldBox));
      const others = this.weighed.filter((other) => other !== piece);
      piece.push(wayAside(free, piece.worldBox, others));
    } else {
      soundManager.playSound('luozi');
      if (board.holds(piece.middle)) piece.push(wayInto(inside(board, EDGE), piece.worldBox));
      else this.putBack(piece);
    }
  }

  /** In its full size. */
  putBack(piece: cutItemAni): void {
    piece.push(minus(this.given.board.worldPosition, piece.node.worldPosition), 1);
  }

  get weighed(): cutItemAni[] {
    const { goods, plate } = this.given;
    return piecesIn(goods).filter((piece) => plate.holds(piece.middle));
  }

  /** What lies on the plate, as a share of all the goods. The scale doesn't show it yet. */
  judge(whole = totalArea(piecesIn(this.given.goods))): {
    weight: number;
    price: number;
    verdict: Verdict;
  } {
    const { discount = 1, tolerance, total, wanted } = this.given;
    const weight = Math.trunc((totalArea(this.weighed) / Math.max(whole, 1)) * total);
    const price = Math.trunc(weight * discount);
    const isRight = Math.abs(price - wanted) <= tolerance;
    const verdict = isRight ? 'win' : price > wanted ? 'more' : price > 1 ? 'less' : 'none';
    return { weight, price, verdict };
  }

  /** Weighs what lies on the plate. The right weight is sold, whichever part it is. */
  weigh({ whole, isBrisk = false }: { whole?: number; isBrisk?: boolean } = {}): Verdict {
    const { discount = 1, wanted } = this.given;
    const { weight, price, verdict } = this.judge(whole);
    // Who has cut well enough sees at once what was ordered.
    const due = verdict === 'win' ? wanted : price;
    this.decide(verdict, discount === 1 ? due : weight, { price: due, isBrisk });
    return verdict;
  }

  hasOnPlate({ piece }: Spot): boolean {
    return piece !== undefined && this.given.plate.holds(piece.middle);
  }

  /**
   * The scale shows a weight, and then what the customer makes of it. He judges when the numbers have
   * come to rest, or at once when he is `isBrisk`.
   */
  decide(verdict: Verdict, weight: number, { price = weight, isBrisk = false } = {}): void {
    const { display } = this.given;
    display.count(weight);
    if (price !== weight) display.after(COUNTING + LOOK, () => display.show(price));
    if (isBrisk) this.say(verdict);
    else this.after(COUNTING, () => this.say(verdict));
  }

  say(remark: Remark): void {
    const { customer, isPatient, remarks } = this.given;
    const feeling = isPatient && remark === 'less' ? 'none' : remark;
    customer.say(remarks[remark]);
    customer.feel(moods[feeling]);
    const voice = voices[feeling];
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

/** Where goods can lie on it. */
function inside({ worldBox: { x, y, width, height } }: Node, { side, top, foot }: typeof RIM): Box {
  return { x: x + side, y: y + foot, width: width - 2 * side, height: height - foot - top };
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

/** By how much of the smaller one a box and another cover each other. */
function coverage(a: Box, b: Box): number {
  const shared = (from: number, size: number, other: number, length: number) =>
    Math.max(0, Math.min(from + size, other + length) - Math.max(from, other));
  const area = shared(a.x, a.width, b.x, b.width) * shared(a.y, a.height, b.y, b.height);
  return area / Math.min(a.width * a.height, b.width * b.height);
}

/** Where a box covers others least within a room; it stays where all can be seen. */
function wayAside(room: Box, box: Box, others: readonly cutItemAni[]): Point {
  const covers = ({ x, y }: Point) =>
    Math.max(
      0,
      ...others.map(({ worldBox }) => coverage({ ...box, x: box.x + x, y: box.y + y }, worldBox)),
    );
  const stay = { x: 0, y: 0 };
  if (covers(stay) < VISIBLE) return stay;
  const spots = [0.5, 0, 1].flatMap((column) =>
    [0.5, 0, 1].map((row) => ({
      x: room.x + column * (room.width - box.width) - box.x,
      y: room.y + row * (room.height - box.height) - box.y,
    })),
  );
  return spots.reduce((best, spot) => (covers(spot) < covers(best) - 0.05 ? spot : best), stay);
}
