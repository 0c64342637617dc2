/**
 * How likely somebody gets out who wanders about: all his shortest ways count, and the fewer steps
 * they take, the more.
 */
export function riskOf(
  beside: readonly (readonly number[])[],
  from: number,
  blocked: readonly number[],
  exits: readonly number[],
): number {
  const reached = new Map([[from, { steps: 0, ways: 1 }]]);
  let risk = 0;
  for (const [cell, { steps, ways }] of reached) {
    if (exits.includes(cell)) {
      risk += ways / 4 ** steps;
      continue;
    }
    for (const next of beside[cell]) {
      if (blocked.includes(next)) continue;
      const known = reached.get(next);
      if (!known) reached.set(next, { steps: steps + 1, ways });
      else if (known.steps > steps) known.ways += ways;
    }
  }
  return risk;
}
