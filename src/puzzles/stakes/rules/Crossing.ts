import { cellsWith, type Grid, nextCell } from '../../../kit/board';
import { type Ground, nearestFirst, someMeet } from './Ground';
import type { Outcome } from './outcome';

/** A wolf or a sheep. */
export interface Traveller {
  cell: number;
  /** The cells that he means to go; he plans again at their end. */
  way: number[];
  /** He can't get to what he wants. */
  hasGivenUp: boolean;
  /** In a pit: out of play. */
  isTrapped: boolean;
  /** On a boat that has not landed yet. */
  isAboard: boolean;
}

export interface Boat {
  cell: number;
  down: boolean;
  hasLanded: boolean;
}

/**
 * Wolves run to the sheep, sheep to the cabbages. Boats take over whoever steps onto them, and pits
 * swallow wolves.
 */
export class Crossing {
  readonly wolves: Traveller[];
  readonly sheep: Traveller[];
  /** What has not been eaten yet. */
  readonly cabbages: Set<number>;
  readonly boats: Boat[];

  constructor(private readonly ground: Ground) {
    const { grid } = ground;
    this.wolves = travellers(grid, 'W');
    this.sheep = travellers(grid, 'S');
    this.cabbages = new Set(cellsWith(grid, 'C'));
    const isWater = (cell: number) => grid.signs[cell] === '~';
    this.boats = [...ground.boats].map((cell) => ({
      cell,
      down: isWater(nextCell(grid, cell, 'down')),
      hasLanded: false,
    }));
  }

  /** Everybody takes a step, then the boats go on. Answers how it ended, once it has. */
  turn(): Outcome | undefined {
    const { wolves, sheep, cabbages } = this;
    for (const wolf of wolves) this.step(wolf, cellsOf(sheep));
    for (const one of sheep) this.step(one, [...cabbages]);
    for (const boat of this.boats) this.sail(boat);

    const hungry = wolves.filter((wolf) => !wolf.isTrapped);
    if (someMeet(this.ground, cellsOf(hungry), cellsOf(sheep))) return 'lost';
    if ([...wolves, ...sheep].some(({ way }) => way.length > 0)) return undefined;
    if (!wolves.every((wolf) => wolf.hasGivenUp)) return undefined;
    if (cabbages.size === 0) return 'won';
    return sheep.every((one) => one.hasGivenUp) ? 'lost' : undefined;
  }

  private step(one: Traveller, goals: readonly number[]): void {
    if (one.isAboard || one.isTrapped) return;
    if (one.way.length === 0 && !one.hasGivenUp) this.plan(one, goals);
    const next = one.way.shift();
    if (next === undefined) return;
    one.cell = next;
    one.isAboard = this.boats.some((boat) => boat.cell === next && !boat.hasLanded);
    const isSheep = this.sheep.includes(one);
    if (isSheep) this.cabbages.delete(next);
    one.isTrapped = !isSheep && this.ground.grid.signs[next] === 'X';
    if (one.isAboard || one.isTrapped) one.way = [];
    one.hasGivenUp ||= one.isTrapped;
  }

  /** To the nearest goal; else to a boat; else up to the fence. */
  private plan(one: Traveller, goals: readonly number[]): void {
    const { ground } = this;
    one.hasGivenUp = goals.length === 0;
    if (one.hasGivenUp) return;
    one.way = ground.wayTo(goals, one.cell);
    if (one.way.length > 0) return;
    const waiting = cellsOf(this.boats.filter((boat) => !boat.hasLanded));
    one.way = ground.wayTo(nearestFirst(ground.grid, waiting, one.cell).slice(0, 1), one.cell);
    if (one.way.length > 0) return;
    one.way = ground.wayToFence(goals, one.cell);
    one.hasGivenUp = true;
  }

  /** Sets off as soon as somebody is aboard, and stops where the water ends. */
  private sail(boat: Boat): void {
    const { ground } = this;
    const aboard = [...this.wolves, ...this.sheep].filter(
      (one) => one.isAboard && one.cell === boat.cell,
    );
    if (boat.hasLanded || aboard.length === 0) return;
    const next = nextCell(ground.grid, boat.cell, boat.down ? 'down' : 'up');
    if (ground.grid.signs[next] === '~') {
      ground.boats.delete(boat.cell);
      ground.boats.add(next);
      for (const one of [boat, ...aboard]) one.cell = next;
      return;
    }
    boat.hasLanded = true;
    for (const one of aboard) one.isAboard = false;
    // The way has changed for those who had given up.
    for (const wolf of this.wolves) if (!wolf.isTrapped) wolf.hasGivenUp = false;
  }
}

const travellers = (grid: Grid, sign: string): Traveller[] =>
  cellsWith(grid, sign).map((cell) => ({
    cell,
    way: [],
    hasGivenUp: false,
    isTrapped: false,
    isAboard: false,
  }));

export const cellsOf = (all: readonly { cell: number }[]): number[] => all.map(({ cell }) => cell);
