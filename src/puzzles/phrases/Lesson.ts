import type { Board } from '../../kit/board';
import { pointingHand, untilPlay } from '../../kit/guide';
import { Component, Node } from '../../stage';
import { selected, wayBack } from './looks';
import { WordItemNew, wordCard } from './WordItemNew';

const STEP = 0.24;

/** Until the player begins, a hand strokes a phrase, and copies of its cards light up. */
export class Lesson extends Component<{
  board: Board;
  cells: readonly number[];
  cards: readonly Node[];
  hand: Node;
}> {
  override async start(): Promise<void> {
    untilPlay(this, this.given.board.node, () => this.node.destroy());
    for (;;) await this.showOnce();
  }

  private async showOnce(): Promise<void> {
    const { board, cells, cards, hand } = this.given;
    await this.wait(0.8);
    hand.position = cards[0].position;
    await hand.tween().to(0.2, { opacity: 255 }).end();
    for (const [i, card] of cards.entries()) {
      if (i > 0) await hand.tween().to(STEP, card.position).end();
      card.active = true;
      card.need(WordItemNew).setSelect(selected, wayBack(board.grid, cells[i], cells[i - 1]));
    }
    await this.wait(0.3);
    await hand.tween().to(0.2, { opacity: 0 }).end();
    await this.wait(0.5);
    for (const card of cards) card.active = false;
  }
}

/** Strokes these cells; to be put on the board. */
export function lesson(board: Board, cells: readonly number[]): Node {
  const cards = cells.map((cell) => {
    const card = wordCard(board.grid.signs[cell], 0, false, board.given.pitch);
    return Object.assign(card, { position: board.placeOf(cell), active: false });
  });
  const hand = pointingHand({ opacity: 0 });
  return new Node('lesson', { order: 1 }, ...cards, hand).add(Lesson, {
    board,
    cells,
    cards,
    hand,
  });
}
