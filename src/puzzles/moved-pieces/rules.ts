import type { Rules } from '../../kit/turns';
import type { Point } from '../../stage';

/** Where a piece may lie; sticks lie at an angle. */
export interface Slot extends Point {
  name: string;
  angle: number;
}

export interface Riddle {
  slots: readonly Slot[];
  /** Names of slots, parted by blanks. Any piece may lie in any of them. */
  start: string;
  wins: readonly string[];
  moves: number;
}

export interface Laid {
  /** The slot of each piece, by its number. */
  at: readonly number[];
  moves: number;
}

/** A piece and its new slot. */
export type Move = readonly [piece: number, slot: number];

const STRAIGHT = 0.01;

/** Sticks also take what lies along them, but not what only meets their ends. */
export function shareRoom(one: Slot, other: Slot, length: number): boolean {
  if (one === other) return true;
  if (Math.abs(Math.sin(((one.angle - other.angle) * Math.PI) / 180)) > STRAIGHT) return false;
  const turn = (one.angle * Math.PI) / 180;
  const way = { x: other.x - one.x, y: other.y - one.y };
  const along = way.y * Math.cos(turn) - way.x * Math.sin(turn);
  const aside = way.x * Math.cos(turn) + way.y * Math.sin(turn);
  return Math.abs(aside) < 1 && Math.abs(along) < length - 1;
}

export const numbersOf = ({ slots }: Pick<Riddle, 'slots'>, names: string): number[] =>
  names.split(/[ ,]+/).map((name) => {
    const slot = slots.findIndex((one) => one.name === name);
    if (slot < 0) throw new Error(`there is no slot ${name}`);
    return slot;
  });

/** Pieces are moved one by one until they lie as they should, or no move is left. */
export class MovedPieces implements Rules<Laid, Move> {
  readonly start: Laid;
  private readonly wins: readonly number[][];

  /** Balls take their own slot alone: their length is 0. */
  constructor(
    private readonly riddle: Riddle,
    private readonly length = 0,
  ) {
    this.start = { at: numbersOf(riddle, riddle.start), moves: 0 };
    this.wins = riddle.wins.map((names) => numbersOf(riddle, names));
  }

  isFree({ at }: Laid, [piece, slot]: Move): boolean {
    const { slots } = this.riddle;
    return at.every(
      (other, i) => i === piece || !shareRoom(slots[other], slots[slot], this.length),
    );
  }

  private misplaced({ at }: Laid, win: readonly number[]): number[] {
    return at.flatMap((slot, piece) => (win.includes(slot) ? [] : [piece]));
  }

  /** Those that are in the way of the nearest goal. */
  culprits(laid: Laid): number[] {
    const all = this.wins.map((win) => this.misplaced(laid, win));
    return all.sort((a, b) => a.length - b.length)[0];
  }

  /** Only what leads to a goal: there are far too many others, which the level allows all the same. */
  turns(laid: Laid): Move[] {
    const left = this.riddle.moves - laid.moves;
    return this.wins.flatMap((win) => {
      const pieces = this.misplaced(laid, win);
      if (pieces.length > left) return [];
      const missing = win.filter((slot) => !laid.at.includes(slot));
      const moves = pieces.flatMap((piece) => missing.map((slot): Move => [piece, slot]));
      return moves.filter((move) => this.isFree(laid, move));
    });
  }

  after({ at, moves }: Laid, [piece, slot]: Move): Laid {
    return { at: at.map((old, i) => (i === piece ? slot : old)), moves: moves + 1 };
  }

  verdict(laid: Laid): 'won' | 'lost' | undefined {
    if (this.culprits(laid).length === 0) return 'won';
    return laid.moves >= this.riddle.moves ? 'lost' : undefined;
  }

  key({ at, moves }: Laid): string {
    return `${moves} ${[...at].sort((a, b) => a - b).join()}`;
  }
}
