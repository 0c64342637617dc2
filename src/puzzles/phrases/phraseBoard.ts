/*
 * Builds a level's playing board from its name: the stored layout and the phrases together give a
 * grid of signs, and a card for each sign is put on its cell. Levels that are listed for a lesson
 * get it on top. The speaker is fitted separately and takes its height from the finished board, so
 * the board has to be built and placed first.
 */
import { Board, board } from '../../kit/board';
import { fitted } from '../../kit/fitted';
import type { Node } from '../../stage';
import { lesson } from './Lesson';
import layouts from './layouts.json';
import { pitches } from './looks';
import { phrases } from './phrases';
import { speakers } from './speakers';
import { type Layout, readLayout, spell } from './spelling';
import { wordCard } from './WordItemNew';

const GROUND = 0xc4b0e4;
const BOARD_Y = -115;
const SPEAKER = { size: 146, x: -266 };

/** The phrase that a hand shows to newcomers. */
const lessons: Record<string, number> = { Level_70: 0, Level_HotWord: 4 };

export const layoutOf = (name: string): Layout =>
  readLayout((layouts as Record<string, string>)[name]);

export function phraseBoard(name: string): Node {
  const layout = layoutOf(name);
  const grid = spell(phrases[name], layout);
  const pitch = pitches[grid.columns];
  const node = board(grid, { tone: 'slot', ground: GROUND, pitch });
  node.y = BOARD_Y;
  grid.signs.forEach((sign, cell) => {
    const phrase = layout.findIndex((cells) => cells.includes(cell));
    const isFirst = layout[phrase][0] === cell;
    node.need(Board).put(wordCard(sign, phrase, isFirst, pitch), cell);
  });
  // Compared with undefined because 0 is a valid phrase: Level_70 shows its first one.
  const shown = lessons[name];
  if (shown !== undefined) node.append(lesson(node.need(Board), layout[shown]));
  return node;
}

/** Looks over the board's upper edge; to be put behind it. */
export function speakerOf(name: string, board: Node): Node {
  const speaker = fitted(speakers[name][0], SPEAKER.size, 'speaker');
  // Half its own height above this edge, so the speaker's lower end meets the board.
  const edge = board.y + board.height / 2;
  return Object.assign(speaker, { x: SPEAKER.x, y: edge + speaker.height / 2 });
}
