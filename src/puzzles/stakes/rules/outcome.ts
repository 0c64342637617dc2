export type Outcome = 'won' | 'lost';

/** Lets all take their turns, until it is decided. */
export function outcomeOf(play: { turn(): Outcome | undefined }): Outcome {
  for (;;) {
    const outcome = play.turn();
    if (outcome) return outcome;
  }
}
