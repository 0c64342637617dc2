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
  /** Pieces may lie upon each other, each so far beside the one below. */
  pile?: Point;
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

/** What is left of a list after each of the others has struck one out. */
function without(list: readonly number[], others: readonly number[]): number[] {
  const left = [...list];
  for (const other of others) if (left.includes(other)) left.splice(left.indexOf(other), 1);
  return left;
}

/** Pieces are moved one by one until they lie as they should, or no move is left. */
export class MovedPieces implements Rules<Laid, Move> {
  readonly start: Laid;
  private readonly wins: readonly number[][];

  /** Balls take their own slot alone: their length is 0. */
  constructor(
    protected readonly riddle: Riddle,
    private readonly length = 0,
  ) {
    this.start = { at: numbersOf(riddle, riddle.start), moves: 0 };
    this.wins = riddle.wins.map((names) => numbersOf(riddle, names));
  }

  isFree({ at }: Laid, [piece, slot]: Move): boolean {
    const { slots, pile } = this.riddle;
    return at.every(
      (other, i) => !!pile || i === piece || !shareRoom(slots[other], slots[slot], this.length),
    );
  }

  private misplaced({ at }: Laid, win: readonly number[]): number[] {
    const wanted = [...win];
    return at.flatMap((slot, piece) => {
      if (!wanted.includes(slot)) return [piece];
      wanted.splice(wanted.indexOf(slot), 1);
      return [];
    });
  }

  /** The nearest goal, and the pieces that are in its way. */
  protected nearest(laid: Laid): { win: readonly number[]; pieces: number[] } {
    const all = this.wins.map((win) => ({ win, pieces: this.misplaced(laid, win) }));
    return all.sort((a, b) => a.pieces.length - b.pieces.length)[0];
  }

  culprits(laid: Laid): number[] {
    return this.nearest(laid).pieces;
  }

  /** Only what leads to a goal: there are far too many others, which the level allows all the same. */
  turns(laid: Laid): Move[] {
    const left = this.riddle.moves - laid.moves;
    return this.wins.flatMap((win) => {
      const pieces = this.misplaced(laid, win);
      if (pieces.length > left) return [];
      const missing = without(win, laid.at);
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

/** So many in a row and in a column; who lies where they cross counts for both. */
export const FULL = 5;

/** Stars are laid out until a row and a column are full. They may be moved as often as one likes. */
export class StarCross extends MovedPieces {
  /** How many stars the fullest row and the fullest column have. */
  counts({ at }: Laid): { across: number; down: number } {
    const most = (key: 'x' | 'y') => {
      const lines = at.map((slot) => this.riddle.slots[slot][key]);
      return Math.max(...lines.map((line) => lines.filter((other) => other === line).length));
    };
    return { across: most('y'), down: most('x') };
  }

  override verdict(laid: Laid): 'won' | undefined {
    const { across, down } = this.counts(laid);
    return Math.min(across, down) >= FULL ? 'won' : undefined;
  }

  /** One that leads to the nearest cross is enough. */
  override turns(laid: Laid): Move[] {
    const { win, pieces } = this.nearest(laid);
    return pieces.slice(0, 1).map((piece) => [piece, without(win, laid.at)[0]]);
  }
}
