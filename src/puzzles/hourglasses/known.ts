/** So late (in seconds of the sand) a glass may be turned, and the moment still counts as known. */
const PATIENCE = 1.5;

interface Run {
  /** How many minutes it takes, and at what time it began. */
  minutes: number;
  from: number;
}

/**
 * What somebody can know who has nothing but hourglasses: a moment when one of them has just run out,
 * and how long another one will run that was turned at such a moment.
 */
export class KnownTime {
  /** Minutes since the start, at the last moment that was known. */
  count = 0;
  private seconds = 0;
  private readonly runs = new Map<number, Run | undefined>();

  pass(seconds: number): void {
    this.seconds += seconds;
  }

  /** Just now a glass has run out. */
  get isNow(): boolean {
    return this.seconds < PATIENCE;
  }

  /** A glass of so many minutes is turned over. Answers how long it will run, if that can be known. */
  turn(glass: number, isRunning: boolean): number | undefined {
    const last = this.runs.get(glass);
    const run = this.isNow ? this.runAfter(glass, isRunning, last) : undefined;
    this.runs.set(glass, run);
    return run?.minutes;
  }

  private runAfter(glass: number, isRunning: boolean, last?: Run): Run | undefined {
    const from = this.count;
    if (!isRunning) return { minutes: glass, from };
    // What lay below already, and what has come down since.
    return last && { minutes: glass - last.minutes + from - last.from, from };
  }

  /** Whether that many minutes can still be known: no glass runs that was turned at a guess, or another one ends then. */
  canReach(minutes: number): boolean {
    const runs = [...this.runs.values()];
    return (
      !runs.includes(undefined) || runs.some((run) => run && run.from + run.minutes === minutes)
    );
  }

  /** A glass runs out. False when nobody can say what time that is. */
  end(glass: number): boolean {
    const run = this.runs.get(glass);
    if (!run) return false;
    this.count = Math.max(this.count, run.from + run.minutes);
    this.seconds = 0;
    return true;
  }
}
