import { type Grid, nextCell, nextTo } from '../kit/board/grid';
import { reachedFrom, shortestChain } from '../kit/board/search';
import { type Direction, distance, log, type Point } from '../stage';

/** The sides of a cell, in the order in which `getNowCellCanMoveCell` tells them. */
export enum FenceWayType {
  up = 0,
  left = 1,
  down = 2,
  right = 3,
}

/** One square of a field on which somebody walks about. */
export class Cell {
  /** Nobody gets through. */
  isZAW = false;

  constructor(
    readonly cx: number,
    readonly cy: number,
    readonly _id: number,
  ) {}

  setZAW(blocked: boolean): void {
    this.isZAW = blocked;
  }
}

/** Lays cells over a play area around (0, 0) and finds ways from cell to neighbouring cell. */
class CellField {
  /** Both take effect with the next `createCell`. */
  battleArea = { width: 720, height: 720 };
  CellSize = { width: 90, height: 90 };
  /** Row by row from the top. */
  cells: Cell[][] = [];
  private grid: Grid = { columns: 0, rows: 0, signs: [] };

  createCell(): Cell[][] {
    const { battleArea, CellSize } = this;
    const columns = Math.ceil(battleArea.width / CellSize.width);
    const rows = Math.floor(battleArea.height / CellSize.height);
    this.cells = Array.from({ length: rows }, (_, cy) =>
      Array.from({ length: columns }, (_, cx) => new Cell(cx, cy, cy * columns + cx)),
    );
    this.grid = { columns, rows, signs: [] };
    return this.cells;
  }

  private get corner(): Point {
    return { x: -this.battleArea.width / 2, y: this.battleArea.height / 2 };
  }

  getCell(row: number, column: number): Cell | null {
    return this.cells[row]?.[column] ?? null;
  }

  getCellByID(id: number): Cell | undefined {
    return this.cells.flat()[id];
  }

  getCellByPosition({ x, y }: Point): Cell | null {
    const { corner, CellSize } = this;
    return this.getCell(
      Math.floor((corner.y - y) / CellSize.height),
      Math.floor((x - corner.x) / CellSize.width),
    );
  }

  getPositionByCell(cell: Cell | null): Point | undefined {
    if (cell) return this.middleOf(cell);
    log.error('no cell to find the place of');
  }

  private middleOf({ cx, cy }: Cell): Point {
    const { corner, CellSize } = this;
    return {
      x: corner.x + (cx + 0.5) * CellSize.width,
      y: corner.y - (cy + 0.5) * CellSize.height,
    };
  }

  /** Steps between two cells when nothing is in the way. */
  getCellMag(a: Cell, b: Cell): number {
    return Math.abs(a.cx - b.cx) + Math.abs(a.cy - b.cy);
  }

  /** For each side 1 when one can go there, else 0. */
  getNowCellCanMoveCell({ _id }: Cell): number[] {
    const beside = (way: Direction) => this.getCellByID(nextCell(this.grid, _id, way));
    const sides = [beside('up'), beside('left'), beside('down'), beside('right')];
    return sides.map((cell) => (cell?.isZAW === false ? 1 : 0));
  }

  private freeBeside({ _id }: Cell): Cell[] {
    const all = this.cells.flat();
    return nextTo(this.grid, _id)
      .map((id) => all[id])
      .filter((cell) => !cell.isZAW);
  }

  /** From the first cell to the last one; null when no way leads there. */
  aStarPathFind(from: Cell, to: Cell): Cell[] | null {
    return shortestChain(
      from,
      (cell) => this.freeBeside(cell),
      (cell) => cell === to,
    );
  }

  /** The cell that can be reached and lies nearest to a target; null when walled in. */
  findMinRangleCanMoveToCell(start: Cell, target: Cell): Cell | null {
    const reached = reachedFrom([start], (cell) => this.freeBeside(cell));
    reached.delete(start);
    const goal = this.middleOf(target);
    const far = (cell: Cell) => distance(this.middleOf(cell), goal);
    return [...reached].reduce<Cell | null>(
      (best, cell) => (best && far(best) <= far(cell) ? best : cell),
      null,
    );
  }
}

/** The one field that a running level uses. */
export const CellUtil = new CellField();
