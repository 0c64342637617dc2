import { describe, expect, it } from 'vitest';
import { characters, recipes } from './table';
import { ziManager } from './ziManager';

const ids = characters
  .trim()
  .split(/\s+/)
  .map((row) => [...row][0]);

it('every character has one place, and one stroke more than what it is made of', () => {
  expect(new Set(ids).size).toBe(ids.length);
  for (const [id] of recipes.trim().split('\n')) {
    const { biCount = 0, makeList = [] } = ziManager.getZiDiInfo(id) ?? {};
    expect(makeList.length).toBeGreaterThan(0);
    for (const { z } of makeList) expect(ziManager.getZiDiInfo(z)?.biCount, id).toBe(biCount - 1);
  }
});

describe('a stroke', () => {
  it.each([
    ['王', '丶', 55, '玉'],
    ['王', '丶', 56, '玉'],
    ['王', '丶', 11, 'have'],
    ['王', '㇉', 55, null],
    ['一', '丨', 14, 'have'],
    // Two characters take it: the first one in the table is made.
    ['大', '一', 55, '夫'],
    ['木', '一', 22, '未'],
  ])('on %s, %s in cells %i makes %s', (z, b, cells, made) => {
    const place = { start: Math.floor(cells / 10), end: cells % 10 };
    expect(ziManager.getMakeZi(z, b, place)).toBe(made);
  });

  it('can make several characters, each of which counts once', () => {
    expect(ziManager.getCanMakeDoZiIds('王').join('')).toBe('玉主五丑玍玌');
    expect(ziManager.getCanMakeDoZiIds('一').join('')).toBe('二十厂七丁乙');
  });
});

it.each([
  [0, 0, 5],
  [-60, 60, 1],
  [60, -60, 9],
  [0, 200, 2],
])('the place %i, %i on a square of 300 lies in cell %i', (x, y, cell) => {
  expect(ziManager.getMakePosOfVec2({ x, y }, 300)).toBe(cell);
});
