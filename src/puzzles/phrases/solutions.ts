import { nextTo, placeOf } from '../../kit/board';
import type { Move, Solution } from '../../shell/solution';
import { grids } from './grids';
import { pitches } from './looks';
import { layoutOf } from './phraseBoard';
import { phrases } from './phrases';
import { type Layout, spell } from './spelling';

/** A finger's way over cells. */
export function over(name: string, cells: readonly number[]): Move {
  const grid = spell(phrases[name], layoutOf(name));
  return { draw: cells.map((cell) => placeOf(grid, cell, pitches[grid.columns])), in: 'moveRoot' };
}

/** Where the phrases lie after some have gone and what was above them has dropped. */
export function dropped(layout: Layout, gone: ReadonlySet<number>): Layout {
  const side = Math.sqrt(layout.flat().length);
  const holes = [...gone].flatMap((phrase) => layout[phrase]);
  const below = (cell: number) =>
    holes.filter((hole) => hole > cell && (hole - cell) % side === 0).length;
  return layout.map((cells) => cells.map((cell) => cell + side * below(cell)));
}

/** Phrases that can be read from neighbour to neighbour. */
export function readable(name: string, layout: Layout, gone: ReadonlySet<number>): number[] {
  const grid = spell(phrases[name], layoutOf(name));
  const isWhole = (cells: readonly number[]) =>
    cells.every((cell, i) => i === 0 || nextTo(grid, cells[i - 1]).includes(cell));
  return layout.flatMap((cells, phrase) => (!gone.has(phrase) && isWhole(cells) ? [phrase] : []));
}

/** Seconds until a phrase is judged and spoken, and has gone. */
const GONE = 3.2;

function clearing(name: string): Solution {
  const whole = layoutOf(name);
  if (!grids[name].drops) return whole.flatMap((cells) => [over(name, cells), { wait: GONE }]);
  const gone = new Set<number>();
  return whole.flatMap(() => {
    const layout = dropped(whole, gone);
    // What lies across several columns is torn apart when they drop.
    const spread = (phrase: number) => new Set(layout[phrase].map((cell) => cell % 9)).size;
    const [phrase] = readable(name, layout, gone).sort((a, b) => spread(b) - spread(a));
    gone.add(phrase);
    return [over(name, layout[phrase]), { wait: GONE }];
  });
}

const finding = (name: string): Solution => layoutOf(name).map((cells) => over(name, cells));

export const solutions: Record<string, Solution> = Object.fromEntries(
  Object.keys(phrases).map((name) => [name, name in grids ? clearing(name) : finding(name)]),
);
