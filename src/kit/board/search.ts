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
  interface Link {
    state: State;
    before?: Link;
  }
  const queue: Link[] = [{ state: start }];
  const seen = new Set([JSON.stringify(start)]);
  for (const link of queue) {
    yield;
    if (isGoal(link.state)) {
      const chain: State[] = [];
      for (let at: Link | undefined = link; at; at = at.before) chain.unshift(at.state);
      return chain;
    }
    for (const state of next(link.state)) {
      const key = JSON.stringify(state);
      if (seen.has(key)) continue;
      seen.add(key);
      queue.push({ state, before: link });
    }
  }
  return null;
}
