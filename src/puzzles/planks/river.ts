import { cellsWith, type Grid, nextCell, spotOf } from '../../kit/board';
import type { Direction } from '../../stage';

export enum BoardType {
  Straight,
  /** Crosses over to the next column. */
  Overlapping,
  /** Turns back who comes from above. */
  Circuitous,
  /** Turns back who comes from below. */
  DownCircutous,
}

/** How many cells each kind covers, from its left one on. */
export const BoardConfig: Readonly<Record<BoardType, number>> = [1, 2, 2, 2];

/** How many planks of each kind there are. */
export type Stacks = Readonly<Partial<Record<keyof typeof BoardType, number>>>;

export interface Laid {
  type: BoardType;
  /** Its left cell. */
  cell: number;
}

export type Heading = Extract<Direction, 'up' | 'down'>;

/** A sheep's way over one plank. */
export interface Leg {
  plank: Laid;
  /** Where it comes onto the plank and where it leaves it. */
  from: number;
  to: number;
  enters: Heading;
  leaves: Heading;
}

export interface Walk {
  legs: Leg[];
  /** The cell on which it ends, and what it meets there. */
  end: number;
  ending: 'goal' | 'water' | 'stone' | 'wolf' | 'stuck';
}

const isOnBank = ({ rows }: Grid, row: number): boolean => row === 0 || row === rows - 1;

/**
 * The river and its banks, the first and the last row: ~ water, O stone, W wolf, S sheep, C cabbage,
 * . grass.
 */
export class River {
  /** Wolves snap at whoever comes there. */
  readonly guarded: ReadonlyMap<number, number>;

  constructor(
    readonly grid: Grid,
    /** To these sides. */
    attacks: readonly Direction[] = [],
  ) {
    const wolves = cellsWith(grid, 'W');
    this.guarded = new Map(
      wolves.flatMap((wolf) =>
        attacks.map((side): [number, number] => [nextCell(grid, wolf, side), wolf]),
      ),
    );
  }

  isWater(cell: number): boolean {
    return this.grid.signs[cell] === '~';
  }

  /** The cells under a plank; none when it would leave the river. */
  cellsOf({ type, cell }: Laid): number[] {
    const cells = [cell];
    if (BoardConfig[type] > 1) cells.push(nextCell(this.grid, cell, 'right'));
    return cells.every((one) => one >= 0 && this.isWater(one)) ? cells : [];
  }

  CheckCanPut(plank: Laid, others: readonly Laid[]): boolean {
    const taken = new Set(others.flatMap((other) => this.cellsOf(other)));
    const cells = this.cellsOf(plank);
    return cells.length > 0 && cells.every((cell) => !taken.has(cell));
  }

  /** Where planks lead a sheep. */
  walk(sheep: number, planks: readonly Laid[]): Walk {
    const { grid, guarded } = this;
    const under = new Map(planks.flatMap((plank) => this.cellsOf(plank).map((at) => [at, plank])));
    const legs: Leg[] = [];
    let heading: Heading = 'up';
    let cell = nextCell(grid, sheep, heading);
    for (;;) {
      const over = (ending: Walk['ending'], end = cell): Walk => ({ legs, end, ending });
      if (isOnBank(grid, spotOf(grid, cell).y))
        return over(grid.signs[cell] === 'C' ? 'goal' : 'stuck');
      if (!this.isWater(cell)) return over(grid.signs[cell] === 'W' ? 'wolf' : 'stone');
      const plank = under.get(cell);
      const passed = plank ? this.cellsOf(plank) : [cell];
      const caught = passed.find((one) => guarded.has(one));
      if (caught !== undefined) return over('wolf', caught);
      if (!plank) return over('water');
      const leaves = headingAfter(plank.type, heading);
      if (!leaves) return over('stuck');
      const to = passed.find((one) => one !== cell) ?? cell;
      legs.push({ plank, from: cell, to, enters: heading, leaves });
      heading = leaves;
      cell = nextCell(grid, to, heading);
    }
  }
}

/** Null where a plank has no way in. */
function headingAfter(type: BoardType, heading: Heading): Heading | null {
  if (type === BoardType.Circuitous) return heading === 'down' ? 'up' : null;
  if (type === BoardType.DownCircutous) return heading === 'up' ? 'down' : null;
  return heading;
}
