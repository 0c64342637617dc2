import type { Duel } from './duel';

interface CountGame {
  to: number;
  /** As many as that at once. */
  most: number;
  lastOneWins: boolean;
  isOpened?: boolean;
  /** So far from the end the opponent does not think yet. */
  carelessBefore?: number;
}

/**
 * Both count on in small steps until the end is reached or passed. The opponent knows which numbers
 * win; when he can't get there he takes what comes.
 */
export function counting(game: CountGame): Duel<number, number> {
  const { to, most, lastOneWins, isOpened, carelessBefore = Infinity } = game;
  const steps = Array.from({ length: most }, (_, i) => i + 1);
  // Whoever must not end the game wants to stop right before that.
  const wanted = lastOneWins ? to : to - 1;
  const fitting = (count: number) =>
    lastOneWins ? steps.filter((step) => count + step <= to) : steps;
  return {
    start: 0,
    turns: fitting,
    after: (count, step) => count + step,
    isOver: (count) => count >= to,
    lastOneWins,
    isOpened,
    answer(count, draw) {
      const thinks = count < wanted && to - count < carelessBefore;
      const good = steps.find((step) => (wanted - count - step) % (most + 1) === 0);
      return (thinks && good) || draw(fitting(count));
    },
  };
}

export const COINS = 13;
/** Coins are taken, one or two at a time; the last one wins. */
export const coins = counting({
  to: COINS,
  most: 2,
  lastOneWins: true,
  carelessBefore: 9,
});
/** Whoever calls 30 wins. */
export const race = counting({ to: 30, most: 5, lastOneWins: true, isOpened: true });
/** The cup holds 20 drops more; the next one makes it flow over. */
export const drops = counting({ to: 21, most: 5, lastOneWins: false });
