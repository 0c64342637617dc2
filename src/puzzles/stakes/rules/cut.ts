import { type Grid, nextTo } from '../../../kit/board';
import { Ground } from './Ground';

/**
 * The fewest stakes that leave no way from any of these cells over any of those. Null when none do,
 * because somebody can go all the way where no stake stands.
 *
 * Each way that shares no free cell with another one needs a stake of its own. So ways are added one
 * after another, and a new one may push an earlier one aside, until there is no room for more: then
 * the cells where they are stuck are the fence.
 */
export function fewestStakes(
  grid: Grid,
  from: readonly number[],
  to: readonly number[],
): number[] | null {
  const ground = new Ground(grid);
  const cells = grid.signs.length;
  // Every cell has an entry, its own number, and an exit, `cells` more.
  const exit = (cell: number) => cell + cells;
  const beside = grid.signs.map((_, cell) => nextTo(grid, cell).filter((at) => ground.isOpen(at)));
  const room = (a: number, b: number): number => {
    if (a >= cells) return b < cells && b !== a - cells ? Infinity : 0;
    if (b !== exit(a)) return 0;
    return ground.takesStake(a) ? 1 : Infinity;
  };
  const used = new Map<string, number>();
  const isFree = (a: number, b: number) => room(a, b) > (used.get(`${a}>${b}`) ?? 0);
  const use = (a: number, b: number, ways: number) =>
    used.set(`${a}>${b}`, (used.get(`${a}>${b}`) ?? 0) + ways);

  for (let ways = 0; ways <= cells; ways++) {
    const before = new Map(from.map((cell) => [exit(cell), -1]));
    for (const at of before.keys()) {
      const next =
        at < cells ? [exit(at), ...beside[at].map(exit)] : [at - cells, ...beside[at - cells]];
      for (const other of next) if (!before.has(other) && isFree(at, other)) before.set(other, at);
    }
    const goal = to.map(exit).find((cell) => before.has(cell));
    if (goal === undefined)
      return [...before.keys()].filter((at) => at < cells && !before.has(exit(at)));
    for (let at = goal, last = before.get(at) ?? -1; last >= 0; last = before.get(at) ?? -1) {
      use(last, at, 1);
      use(at, last, -1);
      at = last;
    }
  }
  return null;
}
