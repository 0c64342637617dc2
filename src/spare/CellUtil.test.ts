import { beforeEach, expect, it } from 'vitest';
import { type Cell, CellUtil } from './CellUtil';

beforeEach(() => {
  CellUtil.battleArea = { width: 100, height: 100 };
  CellUtil.CellSize = { width: 30, height: 30 };
  CellUtil.createCell();
});

const cell = (row: number, column: number): Cell => {
  const found = CellUtil.getCell(row, column);
  if (!found) throw new Error(`no cell in row ${row}, column ${column}`);
  return found;
};

it('covers the width and stays within the height, and knows its places', () => {
  expect([CellUtil.cells.length, CellUtil.cells[0].length]).toEqual([3, 4]);
  expect(CellUtil.getPositionByCell(cell(0, 0))).toEqual({ x: -35, y: 35 });
  expect(CellUtil.getCellByPosition({ x: -20, y: 20 })).toBe(cell(1, 1));
  expect(CellUtil.getCellByPosition({ x: -51, y: 0 })).toBeNull();
  expect(CellUtil.getCellByPosition({ x: 0, y: 51 })).toBeNull();
});

it('leads around what is blocked, and else as near as possible', () => {
  cell(0, 1).setZAW(true);
  cell(1, 1).setZAW(true);
  expect(CellUtil.aStarPathFind(cell(0, 0), cell(0, 2))).toHaveLength(7);
  expect(CellUtil.getNowCellCanMoveCell(cell(1, 0))).toEqual([1, 0, 1, 0]);
  cell(2, 1).setZAW(true);
  expect(CellUtil.aStarPathFind(cell(0, 0), cell(0, 2))).toBeNull();
  expect(CellUtil.findMinRangleCanMoveToCell(cell(0, 0), cell(2, 3))).toBe(cell(2, 0));
  for (const row of [1, 2]) cell(row, 0).setZAW(true);
  expect(CellUtil.findMinRangleCanMoveToCell(cell(0, 0), cell(2, 3))).toBeNull();
});
