import { expect, it } from 'vitest';
import { cellsWith, readGrid } from '../../kit/board';
import { testLevels } from '../../testing/levels';
import { fold } from './boards';
import { fewestStakes } from './cut';
import rows from './levels.json';
import { solutions } from './solutions';

testLevels(rows, solutions);

it.each(Object.entries(fold))('%s can be won with no stake less', (_, { drawing, stakes }) => {
  const grid = readGrid(drawing);
  const fewest = fewestStakes(grid, cellsWith(grid, 'W'), cellsWith(grid, 'S'))?.length ?? NaN;
  expect(cellsWith(grid, '+')).toHaveLength(fewest);
  expect([fewest, fewest + 1]).toContain(stakes);
});
