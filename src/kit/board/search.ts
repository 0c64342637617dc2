/** A shortest chain of states from the first to one that is a goal; empty when there is none. */
export function shortestChain<State>(
  start: State,
  next: (state: State) => Iterable<State>,
  isGoal: (state: State) => boolean,
): State[] {
  const before = new Map<string, State | null>([[JSON.stringify(start), null]]);
  const queue = [start];
  for (const state of queue) {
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
  return [];
}
