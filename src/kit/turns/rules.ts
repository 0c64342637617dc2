import { atOnce } from '../searching';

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
  /** Play goes on, but one look tells that no way wins from here: the search spares itself the rest. */
  isHopeless?(state: State): boolean;
  /**
   * How far from a win a state looks, where there are too many to look at all of them: then only the
   * most promising ones are followed. What is found wins, but need not be the shortest way; that
   * nothing is found proves nothing.
   */
  danger?(state: State): number;
  /**
   * Where one state alone wins and every turn can be taken back: the search then sets out from both ends,
   * which meet long before either has seen all states.
   */
  back?: { goal: State; undo(turn: Turn): Turn };
}

/** So many promising states are followed. */
const PROMISING = 40;

/** Where one state has many turns, the search can pause after so many of them, too. */
const TURNS = 4;

interface Step<State, Turn> {
  state: State;
  last?: { turn: Turn; before: Step<State, Turn> };
}

const turnsTo = <State, Turn>({ last }: Step<State, Turn>): Turn[] =>
  last ? [...turnsTo(last.before), last.turn] : [];

/** Those that look least dangerous. */
function* promising<State, Turn>(
  { danger }: Rules<State, Turn>,
  steps: Step<State, Turn>[],
): Generator<void, Step<State, Turn>[]> {
  if (!danger) return steps;
  const judged: { step: Step<State, Turn>; worth: number }[] = [];
  for (const step of steps) {
    if (judged.length % TURNS === 0) yield;
    judged.push({ step, worth: danger(step.state) });
  }
  judged.sort((a, b) => a.worth - b.worth);
  return judged.slice(0, PROMISING).map(({ step }) => step);
}

/** The same from both ends. */
function* searchMeeting<State, Turn>(
  rules: Rules<State, Turn>,
  { goal, undo }: NonNullable<Rules<State, Turn>['back']>,
  from: State,
): Generator<void, Turn[] | null> {
  const keyOf = (state: State) => rules.key?.(state) ?? JSON.stringify(state);
  const [start, end] = [from, goal].map((state) => {
    const first: Step<State, Turn> = { state };
    return { steps: [first], seen: new Map([[keyOf(state), first]]) };
  });
  while (start.steps.length > 0 && end.steps.length > 0) {
    const [near, far] = start.steps.length <= end.steps.length ? [start, end] : [end, start];
    const next: Step<State, Turn>[] = [];
    for (const before of near.steps) {
      yield;
      for (const turn of rules.turns(before.state)) {
        const step = { state: rules.after(before.state, turn), last: { turn, before } };
        const key = keyOf(step.state);
        if (near.seen.has(key)) continue;
        near.seen.set(key, step);
        next.push(step);
        const met = far.seen.get(key);
        if (!met) continue;
        const [there, home] = near === start ? [step, met] : [met, step];
        return [...turnsTo(there), ...turnsTo(home).reverse().map(undo)];
      }
    }
    near.steps = next;
  }
  return null;
}

/** Looks for a shortest way to a win, about one state at a time. It ends with null when there is none. */
export function* searchWin<State, Turn>(
  rules: Rules<State, Turn>,
  from: State = rules.start,
): Generator<void, Turn[] | null> {
  if (rules.isHopeless?.(from)) return null;
  if (rules.back) return yield* searchMeeting(rules, rules.back, from);
  const keyOf = (state: State) => rules.key?.(state) ?? JSON.stringify(state);
  const seen = new Set([keyOf(from)]);
  let steps: Step<State, Turn>[] = [{ state: from }];
  while (steps.length > 0) {
    const next: Step<State, Turn>[] = [];
    for (const before of steps) {
      let count = 0;
      for (const turn of rules.turns(before.state)) {
        if (count++ % TURNS === 0) yield;
        const step = { state: rules.after(before.state, turn), last: { turn, before } };
        const verdict = rules.verdict(step.state);
        if (verdict === 'won') return turnsTo(step);
        const key = keyOf(step.state);
        if (verdict === 'lost' || seen.has(key) || rules.isHopeless?.(step.state)) continue;
        seen.add(key);
        next.push(step);
      }
    }
    steps = yield* promising(rules, next);
  }
  return null;
}

/** A shortest way to a win, found at once; null when there is none. */
export function findWin<State, Turn>(
  rules: Rules<State, Turn>,
  from: State = rules.start,
): Turn[] | null {
  return atOnce(searchWin(rules, from));
}
