import { Ink, inkStroke } from '../../kit/ink';
import { freeRoom } from '../../kit/room';
import { Component, Node, type Point, type Prefab, times } from '../../stage';
import { type Character, type Puzzle, strokesOf, type Way } from './characters';
import { ziOne } from './ziOne';

/** Of a character's square. */
const WIDTH = 600;
const SCALE = WIDTH / 1024;
const PAPER = 702;
/** A place that a stroke has to reach is as wide as a thumb, and wider the longer the way is. */
const THUMB = 150;

export const BUTTON = 128;

/** The paper lies in the middle of what the button leaves free. */
export function places() {
  const { top, bottom } = freeRoom();
  const floor = bottom + BUTTON + 12;
  return { size: PAPER, paperY: (top + floor) / 2, buttonY: bottom + BUTTON / 2 };
}

/** What the strokes of a problem make when one of them lies here. */
export class Answer extends Component<{ way: Way }> {
  get character(): Character {
    return this.given.way.answer;
  }

  /** The strokes of the new character, each with the place of the old one that becomes it. */
  get strokes(): Node[] {
    const { answer, becomes } = this.given.way;
    return becomes.map((stroke) => inkStroke(strokesOf(answer)[stroke], WIDTH));
  }
}

const placeOf = ({ to }: Way): Point => times(to, SCALE);

/** All strokes of a problem, where they belong. */
function piecesOf({ problem, ways, fitted = {} }: Puzzle): Node[] {
  return strokesOf(problem).map((data, i) => {
    const piece = inkStroke(data, WIDTH, ziOne);
    const { width = 1, height = 1, up = 0 } = fitted[i] ?? {};
    const { given } = piece.need(Ink);
    given.outline = given.outline.map(({ x, y }) => ({ x: x * width, y: y * height }));
    piece.y += up * SCALE;
    piece.name = ways.some(({ stroke }) => stroke === i) ? 'start' : 'stroke';
    return piece;
  });
}

export const level =
  (puzzle: Puzzle): Prefab =>
  () => {
    const pieces = piecesOf(puzzle);
    const ends = puzzle.ways.map((way) => {
      const place = placeOf(way);
      const { x, y } = pieces[way.stroke];
      // The stroke's own place never counts.
      const far = Math.max(Math.abs(place.x - x), Math.abs(place.y - y));
      const size = Math.min(1.4 * far, THUMB + far / 4);
      return new Node('end', { ...place, width: size, height: size }).add(Answer, { way });
    });
    const { size, paperY } = places();
    return new Node('level', { y: paperY, width: size, height: size }, ...pieces, ...ends);
  };
