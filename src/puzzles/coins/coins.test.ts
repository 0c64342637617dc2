import { expect, it } from 'vitest';
import { testLevels } from '../../testing/levels';
import rows from './levels.json';
import { full, slipped, start, wrongAmong } from './places';
import { solutions } from './solutions';

testLevels(rows, solutions);

it('takes nine coins in straight rows and ten in staggered ones', () => {
  expect(wrongAmong(start)).toEqual([9]);
  expect(wrongAmong(full)).toEqual([]);
});

it.each([
  [159, [0, 1]],
  [160, []],
])('coins %i apart are wrong: %j', (x, wrong) => {
  expect(
    wrongAmong([
      { x: 0, y: 0 },
      { x, y: 0 },
    ]),
  ).toEqual(wrong);
});

it('lets a coin slip to where it may lie, but only from near by', () => {
  const other = { x: 0, y: 0 };
  expect(slipped({ x: 140, y: 0 }, [other]).x).toBeCloseTo(160.5);
  expect(slipped({ x: 60, y: 0 }, [other])).toEqual({ x: 60, y: 0 });
  expect(slipped({ x: 240, y: 0 }, [other])).toEqual({ x: 220, y: 0 });
});
