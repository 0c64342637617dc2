import { colours } from '../framework/parts';
import { Label, Node, sprite, text } from '../stage';
import { freeRoom } from './room';

/** Says at the level's lower edge how many moves are left. Its number is for `showNumber`. */
export function movesLeft(words: string): { moves: Node; left: Label } {
  const number = text('', { size: 44, color: colours.ink, x: 52, y: 3 });
  const moves = new Node(
    'moves',
    { y: freeRoom().bottom + 52 },
    sprite('ui/pill', { width: 200, height: 72 }),
    text(words, { size: 34, color: colours.ink, x: -22, y: 3 }),
    number,
  );
  return { moves, left: number.need(Label) };
}
