/**
 * How many minutes everybody needs at least to get across, each by his own: two go, and the fastest
 * brings the torch back.
 */
export function quickest(
  near: readonly number[],
  far: readonly number[],
  isAcross: boolean,
): number {
  if (near.length === 0) return 0;
  if (isAcross) {
    const fastest = Math.min(...far);
    const left = far.filter((_, i) => i !== far.indexOf(fastest));
    return fastest + quickest([...near, fastest], left, false);
  }
  if (near.length <= 2) return Math.max(...near);
  const pairs = near.flatMap((one, i) => near.slice(i + 1).map((other) => [one, other]));
  return Math.min(
    ...pairs.map((pair) => {
      const left = near.filter((one) => !pair.includes(one));
      return Math.max(...pair) + quickest(left, [...far, ...pair], true);
    }),
  );
}
