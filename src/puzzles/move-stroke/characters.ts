import type { StrokeData } from '../../kit/ink';
import type { Point } from '../../stage';
import data from './strokes.json';

export type Character = keyof typeof data.characters;

export const strokesOf = (character: Character): readonly StrokeData[] =>
  data.characters[character];

/** A stroke that makes another character when it is moved. */
export interface Way {
  /** Its number in the problem, from 0 on in the order of writing. */
  stroke: number;
  /** Where its middle belongs; the character's square is 1024 wide, with (0, 0) in its middle. */
  to: Point;
  answer: Character;
  /** For each stroke of the problem, which one of the answer it becomes. */
  becomes: readonly number[];
}

interface Fitting {
  /** Shares of its width and height. */
  width?: number;
  height?: number;
  /** How much higher it lies. */
  up?: number;
}

export interface Puzzle {
  problem: Character;
  ways: readonly Way[];
  /** Strokes that differ from the font's, else they would not fit elsewhere. */
  fitted?: Readonly<Record<number, Fitting>>;
}

const way = (stroke: number, x: number, y: number, answer: Character, becomes: string): Way => ({
  stroke,
  to: { x, y },
  answer,
  becomes: Array.from(becomes, Number),
});

/**
 * By their levels. Every character wins that players know, and whatever stroke makes it: 本 becomes 未
 * and 末, 旦 becomes 目 and 且. Ways are in the order of their strokes, and only the last stroke may have
 * more than one.
 */
export const puzzles: readonly Puzzle[] = [
  { problem: '犬', ways: [way(3, -45, -265, '太', '0123')] },
  { problem: '庆', ways: [way(0, 240, 150, '厌', '501234')] },
  { problem: '压', ways: [way(5, 50, 440, '庄', '123450')] },
  {
    problem: '江',
    ways: [way(4, 117, -110, '汗', '012354'), way(5, 130, 40, '汗', '012354')],
  },
  {
    problem: '本',
    ways: [way(4, -15, 335, '未', '12340'), way(4, -10, 95, '末', '02341')],
  },
  {
    problem: '丈',
    ways: [way(2, 245, -100, '大', '012')],
    fitted: { 2: { width: 0.75, height: 0.8 } },
  },
  {
    problem: '己',
    ways: [
      way(1, -64, -30, '已', '012'),
      way(2, 45, -5, '已', '012'),
      way(2, 45, 165, '巳', '012'),
    ],
    fitted: { 2: { up: -55 } },
  },
  {
    problem: '半',
    ways: [way(2, -3, 425, '平', '12034'), way(3, 7, 425, '平', '12304')],
  },
  { problem: '回', ways: [way(5, 0, 212, '同', '013452')] },
  {
    problem: '开',
    ways: [way(0, -30, 150, '井', '0123'), way(0, -50, -110, '井', '1023')],
  },
  { problem: '几', ways: [way(0, -108, 137, '九', '01'), way(1, 31, -124, '九', '01')] },
  {
    problem: '田',
    ways: [
      way(3, -440, -10, '旧', '12304'),
      way(3, -16, 260, '由', '01234'),
      way(3, -16, -205, '甲', '01243'),
    ],
  },
  {
    problem: '石',
    ways: [way(0, 24, 150, '右', '01234'), way(1, -190, 155, '右', '01234')],
  },
  { problem: '长', ways: [way(0, -240, -140, '木', '2013')] },
  {
    problem: '百',
    ways: [way(0, -15, 20, '自', '301245'), way(0, -15, -160, '自', '401235')],
    fitted: { 0: { width: 0.55 } },
  },
  {
    problem: '矢',
    ways: [way(1, 24, 95, '失', '01234'), way(3, -159, 100, '失', '01234')],
  },
  {
    problem: '天',
    ways: [way(0, 14, 195, '夫', '0123'), way(2, -181, 160, '夫', '0123')],
  },
  {
    problem: '牛',
    ways: [way(1, 20, 350, '午', '0123'), way(3, 14, -175, '午', '0123')],
    fitted: { 3: { height: 0.8 } },
  },
  {
    problem: '旦',
    ways: [
      way(4, 0, 195, '目', '01342'),
      way(4, 0, 35, '目', '01243'),
      way(4, 0, -125, '且', '01234'),
    ],
    fitted: { 4: { width: 0.6 } },
  },
  { problem: '环', ways: [way(0, 160, -440, '坯', '70123456')] },
];
