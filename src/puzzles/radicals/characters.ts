import type { StrokeData } from '../../kit/ink';
import data from './strokes.json';

type Character = keyof typeof data.characters;

interface Puzzle {
  answer: Character;
  /** Which strokes are one piece, by the order in which they are written. */
  pieces: readonly (readonly number[])[];
  /** Pieces of other characters that lie among them. */
  decoys?: readonly { of: Character; strokes: readonly number[] }[];
}

export const strokesOf = (character: Character, strokes: readonly number[]): StrokeData[] =>
  strokes.map((stroke) => data.characters[character][stroke]);

const upTo = (from: number, to: number): number[] =>
  Array.from({ length: to - from + 1 }, (_, i) => from + i);

/** By their numbers. Those after the seventeenth stand in no player's list. */
export const puzzles: readonly Puzzle[] = [
  { answer: '国', pieces: [[0, 1, 7], upTo(2, 6)] },
  // With 十 and 一 in place of 二 and 丨 the bars could be swapped, and nobody would see why it loses.
  { answer: '击', pieces: [[0, 1], [2], [3, 4]] },
  { answer: '简', pieces: [upTo(0, 5), upTo(6, 8), upTo(9, 12)] },
  { answer: '词', pieces: [[0, 1], [2], [3], upTo(4, 6)] },
  { answer: '黄', pieces: [upTo(0, 3), upTo(4, 8), [9, 10]] },
  { answer: '胡', pieces: [upTo(0, 4), upTo(5, 8)] },
  { answer: '横', pieces: [upTo(0, 3), upTo(4, 7), upTo(8, 12), [13, 14]] },
  { answer: '帼', pieces: [upTo(0, 2), [3, 4, 10], upTo(5, 9)] },
  { answer: '忠', pieces: [upTo(0, 2), [3], upTo(4, 7)] },
  { answer: '华', pieces: [upTo(0, 3), [4, 5]] },
  { answer: '砺', pieces: [upTo(0, 4), [5, 6], upTo(7, 9)] },
  { answer: '寂', pieces: [upTo(0, 2), upTo(3, 5), upTo(6, 8), [9, 10]] },
  { answer: '怯', pieces: [upTo(0, 2), upTo(3, 5), [6, 7]] },
  { answer: '丞', pieces: [[0, 1], [2], [3, 4], [5]] },
  { answer: '孽', pieces: [upTo(0, 2), upTo(3, 8), upTo(9, 15), upTo(16, 18)] },
  { answer: '龟', pieces: [[0, 1], [2, 3, 5], [4], [6]] },
  { answer: '蔑', pieces: [upTo(0, 2), upTo(3, 7), [8, 9, 11, 12, 13], [10]] },
  { answer: '旖', pieces: [upTo(0, 3), [4, 5], upTo(6, 8), upTo(9, 13)] },
  {
    answer: '忠',
    pieces: [upTo(0, 2), [3], upTo(4, 7)],
    decoys: [{ of: '怯', strokes: [0, 1, 2] }],
  },
];
