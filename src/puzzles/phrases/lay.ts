import { type Grid, nextTo } from '../../kit/board';
import { phrases as boards } from './phrases';
import { ambiguous, cellsOf, type Layout, readLayout, writeLayout } from './spelling';

/** How a board should read. */
interface Wish {
  /** How often the ways of all phrases turn, together. */
  bends: number;
  /** How many phrases are read against the usual direction, to the left or upwards. */
  backwards: number;
}

const STEPS = 60_000;
/** Costs less than any fault. */
const GOOD = 0.6;

/** Nobody has time for bends where there are many phrases, nor where no cell can be given back. */
function wishFor(name: string, count: number): Wish {
  const names = Object.keys(boards);
  const later = names.indexOf(name) / names.length;
  const bends = name.startsWith('Level_HotWord') ? 4 + Math.round((17 - count) * 0.8) : 5;
  return { bends, backwards: Math.round(later * (count > 14 ? 2 : 3)) };
}

const sum = (numbers: readonly number[]): number => numbers.reduce((all, one) => all + one, 0);

/** One way through all cells, and the order in which the phrases lie on it. */
interface Plan {
  path: readonly number[];
  order: readonly number[];
}

/** What phrases can make of a square board. */
class Page {
  private readonly lengths: readonly number[];
  private readonly side: number;
  private readonly near: readonly number[][];
  /** Where two neighbours share a phrase but not a step, the eye may take a wrong turn. */
  private readonly lumpCost: readonly number[];

  constructor(
    phrases: readonly string[],
    private readonly wish: Wish,
    private readonly random: () => number,
  ) {
    const texts = phrases.map(cellsOf);
    this.lengths = texts.map((cells) => cells.length);
    this.lumpCost = texts.map((text) => (new Set(text).size < text.length ? 2 : 0.25));
    const cells = sum(this.lengths);
    this.side = Math.sqrt(cells);
    if (!Number.isInteger(this.side)) throw new Error(`${cells} cells make no square`);
    const grid: Grid = { columns: this.side, rows: this.side, signs: Array(cells).fill('.') };
    this.near = grid.signs.map((_, cell) => nextTo(grid, cell));
  }

  /** To and fro, row by row. */
  get plainest(): Plan {
    const { side } = this;
    const path = this.near.map((_, cell) => {
      const row = Math.floor(cell / side);
      return row % 2 ? (2 * row + 1) * side - 1 - cell : cell;
    });
    return { path, order: this.lengths.map((_, i) => i) };
  }

  pick(count: number): number {
    return Math.floor(this.random() * count);
  }

  waysOf({ path, order }: Plan): number[][] {
    const ways: number[][] = [];
    let at = 0;
    for (const phrase of order) {
      ways[phrase] = path.slice(at, at + this.lengths[phrase]);
      at += this.lengths[phrase];
    }
    return ways;
  }

  /** How far a plan is from what is wished. */
  costOf(plan: Plan): number {
    let bends = 0;
    let faults = 0;
    let upright = 0;
    this.waysOf(plan).forEach((way, phrase) => {
      let turns = 0;
      for (let i = 2; i < way.length; i++)
        if (way[i] - way[i - 1] !== way[i - 1] - way[i - 2]) turns++;
      bends += turns;
      faults += Math.max(0, turns - way.length / 3);
      if (turns > 1) faults += this.lumpsIn(way) * this.lumpCost[phrase];
      if (Math.abs(way[1] - way[0]) === this.side) upright++;
    });
    // Rows alone read like a page.
    const page = Math.max(0, Math.abs(upright / this.lengths.length - 0.5) - 0.12) * 20;
    return Math.abs(bends - this.wish.bends) + faults + page;
  }

  private lumpsIn(way: readonly number[]): number {
    return sum(
      way.map((cell, i) => this.near[cell].filter((other) => way.indexOf(other) > i + 1).length),
    );
  }

  changed(plan: Plan): Plan {
    return this.random() < 0.65 ? this.bent(plan) : this.shuffled(plan);
  }

  /** One end takes a short cut, and what it skips is walked back. */
  private bent({ path, order }: Plan): Plan {
    const way = this.random() < 0.5 ? [...path] : [...path].reverse();
    const next = this.near[way[0]];
    const cut = way.indexOf(next[this.pick(next.length)]);
    return { path: [...way.slice(0, cut).reverse(), ...way.slice(cut)], order };
  }

  private shuffled({ path, order }: Plan): Plan {
    const other = [...order];
    const [a, b] = [this.pick(order.length), this.pick(order.length)];
    [other[a], other[b]] = [other[b], other[a]];
    return { path, order: other };
  }
}

/**
 * Lays phrases over a square board: one way through all of its cells, cut into their lengths and
 * changed step by step until it reads as wished.
 */
function lay(phrases: readonly string[], wish: Wish, random: () => number): Layout {
  const page = new Page(phrases, wish, random);
  let plan = page.plainest;
  let cost = page.costOf(plan);
  let best = plan;
  let least = cost;
  for (let step = 0; step < STEPS && least > GOOD; step++) {
    const heat = 1.5 * (1 - step / STEPS) + 0.08;
    const other = page.changed(plan);
    const otherCost = page.costOf(other);
    if (otherCost > cost && random() > Math.exp((cost - otherCost) / heat)) continue;
    plan = other;
    cost = otherCost;
    if (cost < least) [best, least] = [plan, cost];
  }

  // Each way can be read from either end.
  const ways = page.waysOf(best).map((way) => (way[way.length - 1] < way[0] ? way.reverse() : way));
  const forwards = [...ways];
  for (let i = 0; i < wish.backwards; i++)
    forwards.splice(page.pick(forwards.length), 1)[0].reverse();
  return ways;
}

/** The same with other chances, until no phrase can be spelled in two ways. */
function layClearly(name: string, random: () => number): Layout {
  const phrases = boards[name];
  for (let tries = 0; tries < 30; tries++) {
    const layout = lay(phrases, wishFor(name, phrases.length), random);
    if (ambiguous(phrases, layout).length === 0) return layout;
  }
  throw new Error(`${name} can always be read in two ways`);
}

const fits = (phrases: readonly string[], layout: Layout): boolean =>
  phrases.length === layout.length &&
  phrases.every((phrase, i) => cellsOf(phrase).length === layout[i].length) &&
  ambiguous(phrases, layout).length === 0;

/** Lays the named boards anew, and all whose stored layout no longer fits their phrases. */
export function layAll(
  stored: Readonly<Record<string, string>>,
  anew: readonly string[],
  random: () => number,
): Record<string, string> {
  return Object.fromEntries(
    Object.entries(boards).map(([name, phrases]) => {
      const old = stored[name];
      const stays = old && !anew.includes(name) && fits(phrases, readLayout(old));
      return [name, stays ? old : writeLayout(layClearly(name, random))];
    }),
  );
}
