import type { Rules } from '../../kit/turns';

/** Cells in a row, and in a column. */
export const SIZE = 4;

/** Sixteen cells row by row, each the letter of its paint; `.` is bare. */
export type Cells = string;

/** Which line is painted: rows 0 to 3 from above, then columns 4 to 7 from the left. */
export type Line = number;

export interface Picture {
  /** Rows parted by blanks, as all three. */
  wanted: string;
  /** The paint of each row's brush, and of each column's. */
  rows: string;
  columns: string;
}

const cellsIn = (line: Line): number[] =>
  Array.from({ length: SIZE }, (_, i) => (line < SIZE ? line * SIZE + i : i * SIZE + line - SIZE));

const lines: readonly Line[] = Array.from({ length: 2 * SIZE }, (_, i) => i);

/** Each brush paints one row or column, over all that is there. */
export class Painting implements Rules<Cells, Line> {
  readonly start = '.'.repeat(SIZE * SIZE);
  readonly wanted: Cells;
  /** The paint of each line. */
  readonly paints: string;

  constructor({ wanted, rows, columns }: Picture) {
    this.wanted = wanted.replace(/\s/g, '');
    this.paints = rows + columns;
  }

  after(cells: Cells, line: Line): Cells {
    const painted = [...cells];
    for (const cell of cellsIn(line)) painted[cell] = this.paints[line];
    return painted.join('');
  }

  verdict(cells: Cells): 'won' | undefined {
    return cells === this.wanted ? 'won' : undefined;
  }

  /** Any brush may be used at any time; this names the one that leads to the picture. */
  turns(cells: Cells): Line[] {
    return this.wayFrom(cells)?.slice(0, 1) ?? [];
  }

  /**
   * Thought backwards: the last line must look as wanted all over, and one before it wherever no later
   * one covers it.
   */
  private wayFrom(cells: Cells): Line[] | undefined {
    const seen = new Set<string>();
    let ways: Line[][] = [[]];
    while (ways.length > 0) {
      const way = ways.find((later) => this.fits(cells, later));
      if (way) return way;
      ways = ways
        .flatMap((later) =>
          lines.filter((line) => this.canPrecede(line, later)).map((line) => [line, ...later]),
        )
        .filter((later) => {
          const key = [...later].sort().join();
          return !seen.has(key) && seen.add(key);
        });
    }
  }

  private canPrecede(line: Line, later: readonly Line[]): boolean {
    const covered = later.flatMap(cellsIn);
    return (
      !later.includes(line) &&
      cellsIn(line).every(
        (cell) => covered.includes(cell) || this.wanted[cell] === this.paints[line],
      )
    );
  }

  /** All that these lines don't cover is right already. */
  private fits(cells: Cells, later: readonly Line[]): boolean {
    const covered = later.flatMap(cellsIn);
    return [...cells].every((paint, i) => covered.includes(i) || paint === this.wanted[i]);
  }
}
