import { colours } from '../framework/parts';
import { Label, Node, sprite, text } from '../stage';
import { freeRoom } from './room';

/** Says at the level's lower edge how many moves are left. Its number is for `showNumber`. */
export function movesLeft(words: string): { moves: Node; left: Label } {
  const word = { size: 34, color: colours.ink, y: 3 };
  const number = text('', { ...word, size: 44, x: 36 });
  const moves = new Node(
    'moves',
    { y: freeRoom().bottom + 52 },
    sprite('ui/pill', { width: 236, height: 72 }),
    text(words, { ...word, x: -38 }),
    number,
    text('次', { ...word, x: 76 }),
  );
  return { moves, left: number.need(Label) };
}
