/** In steps: after that time comes a hunter, and each time it is over another one. */
const INTERVAL = 300;
/** The first one lets the player wait so much longer. */
const WELCOME = 200;
/** So many come at a time, as long as the school keeps growing. */
const HUNTERS = 3;
/** When so many more could have come, they do: nobody stays the same for ever. */
const PATIENCE = 15;
/** More would leave no way out. */
const MOST = 5;

/** How many hunters may be about: few after the school has grown, more when it fails to. */
export class Danger {
  /** How often the school has lost its largest fish since it was larger than ever. */
  private falls = 0;
  private since: number;

  constructor(
    /** The school's largest size so far. */
    private best: number,
    now: number,
  ) {
    this.since = now + WELCOME;
  }

  most(now: number): number {
    const gathered = Math.round((now - this.since) / INTERVAL);
    return Math.min(MOST, Math.max(Math.min(gathered, HUNTERS), gathered - PATIENCE) + this.falls);
  }

  grow(level: number, now: number): void {
    if (level <= this.best) return;
    this.best = level;
    this.since = now;
    this.falls = 0;
  }

  fall(): void {
    this.falls++;
  }
}
