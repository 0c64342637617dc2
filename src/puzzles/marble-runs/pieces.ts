import { colours } from '../../framework/parts';
import { wooden } from '../../kit/bodies';
import {
  Component,
  distanceToSegment,
  drawing,
  minus,
  type Node,
  type Point,
  plus,
  type Shape,
  turned,
} from '../../stage';
import { Body, Collider } from '../../stage/physics';

/** Pieces that can be hung up; nobody can take those of kind 4. */
export type Kind = 1 | 2 | 3 | 5;
/** A piece is as wide as the gap of two pegs, or hangs on one. */
export const WIDE = 1;

export const PEG_GAP = 110;
const ROW_GAP = 120;
const ROWS = 5;

/** From the upper left on, row by row. */
const grid = (columns: number): Point[] =>
  Array.from({ length: ROWS * columns }, (_, i) => ({
    x: ((i % columns) - (columns - 1) / 2) * PEG_GAP,
    y: (2 - Math.floor(i / columns)) * ROW_GAP,
  }));

/** Four in a row; small pieces hang on them. */
export const pegs: readonly Point[] = grid(4);
/** Three in a row, each between two pegs, for wide pieces. */
export const places: readonly Point[] = grid(3);
export const pointsFor = (kind: Kind): readonly Point[] => (kind === WIDE ? places : pegs);

/** Beside every piece a ball fits through. */
export const RADIUS = 20;
const SMALL = 60;
const THICK = 16;

interface Form {
  width: number;
  /** Degrees, counter-clockwise. */
  angle: number;
  restitution?: number;
}

const forms: Readonly<Record<Kind, Form>> = {
  1: { width: PEG_GAP + SMALL, angle: -12 },
  2: { width: SMALL, angle: -20 },
  // A little drum: balls jump on it for a while.
  3: { width: SMALL, angle: 4, restitution: 0.7 },
  5: { width: SMALL, angle: 20 },
};

/** Which pegs and places a piece takes or blocks. Two may block the same place. */
export class moveSet extends Component<{ kind: Kind }> {
  /** The number of the peg or place where it hangs, or -1. */
  at = -1;
  putNumberOfOne: number[] = [];
  putNumberOfTwo: number[] = [];

  hang(at: number): void {
    this.at = at;
    if (this.given.kind === WIDE) {
      const first = 4 * Math.floor(at / 3) + (at % 3);
      this.putNumberOfTwo = [at];
      this.putNumberOfOne = [first, first + 1];
      return;
    }
    const [row, column] = [Math.floor(at / 4), at % 4];
    this.putNumberOfOne = [at];
    this.putNumberOfTwo = [column - 1, column]
      .filter((place) => place >= 0 && place < 3)
      .map((place) => 3 * row + place);
  }

  free(): void {
    this.at = -1;
    this.putNumberOfOne = [];
    this.putNumberOfTwo = [];
  }

  /** Whether it is in the way of another piece of that kind there. */
  takes(kind: Kind, at: number): boolean {
    return (kind === WIDE ? this.putNumberOfTwo : this.putNumberOfOne).includes(at);
  }
}

/** How far a place is from a piece, wherever that lies and however small it is shown. */
export function awayFrom(node: Node, place: Point): number {
  const half = { x: ((node.width - THICK) / 2) * node.scaleX, y: 0 };
  return distanceToSegment(place, minus(node, half), plus(node, half));
}

function drum(width: number): Shape[] {
  const box = { x: -width / 2, y: -THICK / 2 - 8, width, height: THICK + 8 };
  return [
    { box, corner: 8, fill: colours.deepViolet },
    { box: { ...box, y: box.y + 4, height: box.height - 4 }, corner: 8, fill: 0x7f5cec },
    { box: { ...box, y: THICK / 2 - 8, height: 8 }, corner: 4, fill: 0xfff1d9 },
  ];
}

/** Balls roll over it. Its middle is where it hangs. */
export function piece(kind: Kind): Node {
  const { width, angle, restitution } = forms[kind];
  const box = { x: -width / 2, y: -THICK / 2, width, height: THICK };
  const end = turned({ x: (width - THICK) / 2, y: 0 }, angle);
  const line = [{ x: -end.x, y: -end.y }, end];
  const board = drawing({ name: 'board', angle }, ...(kind === 3 ? drum(width) : wooden(box)));
  const eyes = (kind === WIDE ? [-PEG_GAP / 2, PEG_GAP / 2] : [0]).map(
    (x): Shape => ({ circle: { x, y: 0 }, radius: 14, fill: colours.woodEdge }),
  );
  return drawing({ name: `item_${kind}`, width, height: 64 }, ...eyes)
    .append(board)
    .add(Body, { type: 'static' })
    .add(Collider, { shape: { line, width: THICK }, friction: 0.2, restitution })
    .add(moveSet, { kind });
}
