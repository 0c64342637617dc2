import { atOnce } from '../searching';

/** Everything to which a way leads, what it begins with included. */
export function reachedFrom<State>(
  starts: Iterable<State>,
  next: (state: State) => Iterable<State>,
): Set<State> {
  const reached = new Set(starts);
  for (const state of reached) for (const other of next(state)) reached.add(other);
  return reached;
}

/** A shortest chain of states from the first to one that is a goal; null when there is none. */
export const shortestChain = <State>(...search: Parameters<typeof searchChain<State>>) =>
  atOnce(searchChain(...search));

/** The same, one state at a time. */
export function* searchChain<State>(
  start: State,
  next: (state: State) => Iterable<State>,
  isGoal: (state: State) => boolean,
): Generator<void, State[] | null> {
  const before = new Map<string, State | null>([[JSON.stringify(start), null]]);
  const queue = [start];
  for (const state of queue) {
    yield;
    if (isGoal(state)) {
      const chain: State[] = [];
      for (let at: State | null = state; at !== null; at = before.get(JSON.stringify(at)) ?? null)
        chain.unshift(at);
      return chain;
    }
    for (const other of next(state)) {
      const key = JSON.stringify(other);
      if (before.has(key)) continue;
      before.set(key, state);
      queue.push(other);
    }
  }
  return null;
}
