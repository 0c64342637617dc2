import { type Culprit, LevelBase } from '../../shell/levels';
import { type Rules, searchWin } from './rules';

/** In each step the search for a way to win looks at so many states. */
const STATES_A_STEP = 150;

/**
 * A level that is played turn by turn. It plays by its rules alone, and nodes only show what these
 * say: a turn counts at once, and the next one is taken when it has been shown.
 */
export abstract class TurnLevel<
  State,
  Turn,
  Given extends object = object,
> extends LevelBase<Given> {
  abstract readonly rules: Rules<State, Turn>;
  /**
   * Whether "重来" beckons as soon as no turn wins any more. Not where every turn can be taken back, nor
   * where few turns decide the game and the player would learn too early which are wrong.
   */
  protected readonly foresees: boolean = true;
  private current?: State;
  private isShowing = false;
  /** A way to win from here, as far as it is known. */
  protected way?: readonly Turn[] | null;
  private search?: ReturnType<typeof searchWin<State, Turn>>;
  private hasTip = false;
  private hint?: Turn;

  get now(): State {
    return this.current ?? this.rules.start;
  }

  /** Whether the next turn would be taken. */
  get isFree(): boolean {
    return !this.isShowing && !this.verdict;
  }

  /** Shows what a turn has changed, and lasts until the next one may come. */
  protected abstract show(turn: Turn, before: State): Promise<void> | void;

  /** Answers a turn that the rules don't allow now. */
  protected refuse?(turn: Turn): void;

  /** Shows the next turn to whoever has bought a tip; without one it no longer shows any. */
  protected advise?(next?: Turn): void;

  override get leavesTrace(): boolean {
    return this.advise !== undefined;
  }

  protected override Trace(): void {
    this.hasTip = this.advise !== undefined;
    if (this.hasTip && this.way === undefined) this.search ??= this.seek(this.now);
  }

  /** Who is to blame when the level is lost. */
  protected culprits(): Culprit[] {
    return [];
  }

  protected mayTake(turn: Turn): boolean {
    const wanted = JSON.stringify(turn);
    return [...this.rules.turns(this.now)].some((other) => JSON.stringify(other) === wanted);
  }

  /** What a button or a finger asks for. */
  protected async take(turn: Turn): Promise<void> {
    if (!this.isFree) return;
    if (!this.mayTake(turn)) {
      this.refuse?.(turn);
      return;
    }
    const before = this.now;
    this.current = this.rules.after(before, turn);
    const verdict = this.rules.verdict(this.now);
    if (verdict) this.conclude(verdict);
    this.lookAhead(turn);
    this.isShowing = true;
    await this.show(turn, before);
    this.isShowing = false;
    if (verdict === 'won') this.Win();
    else if (verdict === 'lost') this.Lose(...this.culprits());
  }

  /**
   * Who follows a known way can still win; anybody else's state has to be searched. Where there are too
   * many states for that, only who asks for a way waits for it.
   */
  private lookAhead(turn: Turn): void {
    const isExpected = JSON.stringify(this.way?.[0]) === JSON.stringify(turn);
    this.way = isExpected ? this.way?.slice(1) : undefined;
    const isKnown = this.way || this.rules.verdict(this.now);
    const isWanted = this.hasTip || (this.foresees && !this.rules.danger);
    this.search = isWanted && !isKnown ? this.seek(this.now) : undefined;
  }

  override update(): void {
    for (let i = 0; i < STATES_A_STEP && this.search; i++) this.lookOn();
    if (this.isFree && this.foresees) this.isStuck = this.way === null;
    const next = this.hasTip && this.isFree ? this.way?.[0] : undefined;
    if (next === this.hint) return;
    this.hint = next;
    this.advise?.(next);
  }

  /** Looks for the way that a tip shows. Where several win, a level may prefer one. */
  protected seek(from: State): ReturnType<typeof searchWin<State, Turn>> {
    return searchWin(this.rules, from);
  }

  private lookOn(): void {
    const { done, value } = this.search?.next() ?? {};
    if (!done) return;
    this.search = undefined;
    this.way = value ?? null;
  }

  /** Finds the turns that win from here, for whoever has bought a tip. Null when there are none. */
  *searchOn(): Generator<void, readonly Turn[] | null> {
    while (this.way === undefined) {
      this.search ??= this.seek(this.now);
      this.lookOn();
      yield;
    }
    return this.way;
  }
}
