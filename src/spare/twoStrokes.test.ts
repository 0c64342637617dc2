/*
 * Checks the recipe table against the stroke counts, then the matching of written strokes by kind,
 * start cell and end cell.
 */
import { describe, expect, it } from 'vitest';
import { getBiCountOfWT, getCanMakeDoZiIdsEx, getMakeZiEx } from './twoStrokes';

describe('two strokes', () => {
  const stroke = (b: string, start: number, end: number) => ({ b, place: { start, end } });

  it('make what has two strokes more, in either order', () => {
    for (const base of '本与东字欠门云杏儿中火力六贝上')
      for (const made of getCanMakeDoZiIdsEx(base))
        expect(getBiCountOfWT(made), made).toBe((getBiCountOfWT(base) ?? 0) + 2);
    const [left, upright] = [stroke('丿', 1, 4), stroke('丨', 1, 7)];
    expect(getMakeZiEx('本', left, upright)).toBe('体');
    expect(getMakeZiEx('本', upright, left)).toBe('体');
    // Here the strokes come in reverse: 8 to 5 fits the recipe's second part, 7 to 9 its first.
    expect(getMakeZiEx('杏', stroke('一', 8, 5), stroke('一', 7, 9))).toBe('查');
  });

  // 本 has a recipe, but not from 3 to 6, hence "have"; 体 is the base of none, hence null.
  it('make nothing in the wrong places', () => {
    expect(getMakeZiEx('本', stroke('丿', 3, 6), stroke('丨', 3, 9))).toBe('have');
    expect(getMakeZiEx('体', stroke('丿', 1, 4), stroke('丨', 1, 7))).toBeNull();
  });
});
