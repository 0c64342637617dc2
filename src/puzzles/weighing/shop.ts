import { colours } from '../../framework/parts';
import type { Who } from '../../kit/actors';
import { Customer } from '../../kit/customer';
import { Reading } from '../../kit/scale';
import { stall } from '../../kit/stall';
import { drawing, Node, type Shape, text } from '../../stage';
import { Counter, type Order } from './Counter';

const WOOD = { face: 0xf3c27c, light: 0xffdfa6, grain: 0xe5aa62, lip: 0xb9743c };
const PAPER = 0xfffdf6;

/** So far beside the board strokes may begin and end. */
const BESIDE = 50;

/** Pins a few words on paper to an edge of the board. */
export function note(board: Node, words: string, edge: 'left' | 'right' | 'below'): Node {
  const label = text(words, { size: 28, color: colours.ink });
  const [width, height] = [label.width + 44, 50];
  const box = { x: -width / 2, y: -height / 2, width, height };
  const top = board.height / 2 - BESIDE - 19;
  const side = 335 - width / 2;
  const place = {
    left: { x: -side, y: top },
    right: { x: side, y: top },
    below: { x: 0, y: -top },
  }[edge];
  const paper = drawing(
    { ...place, width, height },
    { box, corner: 25, fill: colours.lavender, shift: { x: 0, y: -5 } },
    { box, corner: 25, fill: PAPER },
  ).append(label);
  board.append(paper);
  return paper;
}

function choppingBoard({ height, y }: { height: number; y: number }): Node {
  const box = { x: -345, y: -height / 2, width: 690, height };
  const grain = [-0.34, -0.16, 0.07, 0.25, 0.39].map((place, i): Shape => {
    const x = 250 - 40 * ((i * 3) % 4);
    const line = [-x, -x / 3, x / 3, x].map((x, j) => ({
      x,
      y: place * height + 5 * ((i + j) % 3),
    }));
    return { line, stroke: { color: WOOD.grain, width: 5 }, alpha: 0.6 };
  });
  return drawing(
    { name: 'board', width: 750, height: height + 2 * BESIDE, y },
    { box: { ...box, y: box.y - 16 }, corner: 50, fill: colours.night, alpha: 0.2 },
    { box: { ...box, y: box.y - 12 }, corner: 50, fill: WOOD.lip },
    { box, corner: 50, fill: WOOD.light },
    { box: { ...box, height: height - 6 }, corner: 50, fill: WOOD.face },
    ...grain,
  );
}

export interface Offer extends Order {
  unit: string;
  who: Who;
  /** What the customer says at first. */
  wish: string;
  /** What the paper on the board says, when it isn't the price of everything. */
  price?: string;
  /** On a second piece of paper. */
  sign?: string;
}

/** A customer, a scale, and a board with goods on it. More things may lie on the goods. */
export function shop({ who, wish, unit, sign, price, ...order }: Offer, ...things: Node[]): Node {
  const { area, guest, plate, display } = stall({ who, wish, unit });
  const board = choppingBoard(area);
  note(board, price ?? `共${order.total}${unit}`, 'left');
  if (sign) note(board, sign, 'right');
  // Higher screens have larger goods.
  const scale = Math.min(1.26, area.height / 440);
  const goods = new Node('goods', { order: 1, y: area.y, scale }, ...things);
  return new Node('shop', {}, guest, board, plate, goods, display).add(Counter, {
    ...order,
    board,
    goods,
    plate,
    customer: guest.need(Customer),
    display: display.need(Reading),
  });
}
