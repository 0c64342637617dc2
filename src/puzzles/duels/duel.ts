import type { Rules } from '../../kit/turns';

/** One of them, by chance. */
export type Draw = <T>(list: readonly T[]) => T;

/** A game for two who take turns on plain data. Both may do the same. */
export interface Duel<Board, Turn> {
  readonly start: Board;
  turns(board: Board): Turn[];
  after(board: Board, turn: Turn): Board;
  isOver(board: Board): boolean;
  /** Whether whoever ends the game wins it. */
  readonly lastOneWins: boolean;
  /** What the opponent does. */
  answer(board: Board, draw: Draw): Turn;
  /** He begins. */
  readonly isOpened?: boolean;
  /** Names a board; those that are as good as each other may share a name. */
  key?(board: Board): string;
}

/** All that can come of something that depends on chance. */
export function* outcomes<T>(run: (draw: Draw) => T): Generator<T> {
  const choices: { at: number; of: number }[] = [];
  do {
    let depth = 0;
    yield run((list) => {
      choices[depth] ??= { at: 0, of: list.length };
      return list[choices[depth++].at];
    });
    // The next one: the last choice that has something left goes on.
    while (
      choices.length > 0 &&
      ++choices[choices.length - 1].at === choices[choices.length - 1].of
    )
      choices.pop();
  } while (choices.length > 0);
}

/** Knows which boards the player wins for certain, whatever the opponent draws. */
export class Insight<Board, Turn> {
  private readonly known = new Map<string, boolean>();

  constructor(private readonly duel: Duel<Board, Turn>) {}

  /** The player is next. */
  canWin(board: Board): boolean {
    const key = this.duel.key?.(board) ?? JSON.stringify(board);
    const known = this.known.get(key);
    if (known !== undefined) return known;
    const can = this.duel.turns(board).some((turn) => this.isWinning(board, turn));
    this.known.set(key, can);
    return can;
  }

  isWinning(board: Board, turn: Turn): boolean {
    return this.isLostForHim(this.duel.after(board, turn));
  }

  /** The opponent is next, if the game isn't over. */
  isLostForHim(board: Board): boolean {
    const { duel } = this;
    if (duel.isOver(board)) return duel.lastOneWins;
    for (const answer of outcomes((draw) => duel.answer(board, draw))) {
      const next = duel.after(board, answer);
      if (duel.isOver(next) ? duel.lastOneWins : !this.canWin(next)) return false;
    }
    return true;
  }

  winningTurns(board: Board): Turn[] {
    return this.duel.turns(board).filter((turn) => this.isWinning(board, turn));
  }
}

export interface Match<Board, Turn> {
  /** Before the player's next turn. */
  board: Board;
  /** What the opponent has just done. */
  answer?: Turn;
  /** All that he will draw follows from it. */
  luck: number;
  end?: 'won' | 'lost';
}

/** The match as the player's turns, each with its answer. */
export function matchOf<Board, Turn>(
  duel: Duel<Board, Turn>,
  luck: number,
): Rules<Match<Board, Turn>, Turn> {
  const answered = (board: Board, seed: number): Match<Board, Turn> => {
    let next = seed;
    const answer = duel.answer(board, (list) => {
      next = (next * 16807) % 2147483647;
      return list[next % list.length];
    });
    const match = { board: duel.after(board, answer), answer, luck: next };
    if (!duel.isOver(match.board)) return match;
    return { ...match, end: duel.lastOneWins ? 'lost' : 'won' };
  };
  return {
    start: duel.isOpened ? answered(duel.start, luck) : { board: duel.start, luck },
    turns: ({ board }) => duel.turns(board),
    after(match, turn) {
      const board = duel.after(match.board, turn);
      if (!duel.isOver(board)) return answered(board, match.luck);
      return { board, luck: match.luck, end: duel.lastOneWins ? 'won' : 'lost' };
    },
    verdict: ({ end }) => end,
  };
}
