/**
 * A puzzle in turns, told on plain data. A state is what JSON can hold, and none is ever changed: a
 * turn leads to a new one.
 */
export interface Rules<State, Turn> {
  readonly start: State;
  /** What the player may do. */
  turns(state: State): Iterable<Turn>;
  /** What that leads to, with the answer of an opponent who plays by rule. */
  after(state: State, turn: Turn): State;
  /** None as long as play goes on. */
  verdict(state: State): 'won' | 'lost' | undefined;
  /** Names a state; those that are as good as each other may share a name, which shortens the search. */
  key?(state: State): string;
}

interface Step<State, Turn> {
  state: State;
  last?: { turn: Turn; before: Step<State, Turn> };
}

const turnsTo = <State, Turn>({ last }: Step<State, Turn>): Turn[] =>
  last ? [...turnsTo(last.before), last.turn] : [];

/** Looks for a shortest way to a win, one state at a time. It ends with null when there is none. */
export function* searchWin<State, Turn>(
  rules: Rules<State, Turn>,
  from: State = rules.start,
): Generator<void, Turn[] | null> {
  const keyOf = (state: State) => rules.key?.(state) ?? JSON.stringify(state);
  const queue: Step<State, Turn>[] = [{ state: from }];
  const seen = new Set([keyOf(from)]);
  for (const before of queue) {
    yield;
    for (const turn of rules.turns(before.state)) {
      const step = { state: rules.after(before.state, turn), last: { turn, before } };
      const key = keyOf(step.state);
      if (seen.has(key)) continue;
      seen.add(key);
      const verdict = rules.verdict(step.state);
      if (verdict === 'won') return turnsTo(step);
      if (!verdict) queue.push(step);
    }
  }
  return null;
}

/** A shortest way to a win, found at once; null when there is none. */
export function findWin<State, Turn>(
  rules: Rules<State, Turn>,
  from: State = rules.start,
): Turn[] | null {
  const search = searchWin(rules, from);
  let next = search.next();
  while (!next.done) next = search.next();
  return next.value;
}
