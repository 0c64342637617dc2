/*
 * Checks the tallies of one level played by steady plan and by chance, then which addresses each
 * kind of word yields.
 */
import { expect, it } from 'vitest';
import { levelsFor, tryLevel } from '.';

it('plays a level by unsteady hands and without sense, and tells how each try ended', async () => {
  const [level] = levelsFor('Level_PIM_Maze2');
  const { solution, nonsense, faults } = await tryLevel(level);
  expect(solution).toMatchObject({ won: 20, refused: 0, open: 0, lost: {} });
  expect(nonsense.won).toBe(0);
  expect(nonsense.lost['things/snake-red']).toBeGreaterThan(5);
  expect(nonsense.open).toBeGreaterThan(5);
  expect(faults).toEqual([]);
});

it('finds levels by address, range, mode, prefab and family', () => {
  expect(levelsFor('4:1-3')).toEqual(['4:1', '4:2', '4:3']);
  // Without a colon the range runs from 1 to Infinity, so the whole mode is meant.
  expect(levelsFor('4')).toEqual(expect.arrayContaining(['4:1', '4:21']));
  expect(levelsFor('POTK_DU_1')).toEqual(['4:1']);
  expect(levelsFor('rescue')).toEqual(expect.arrayContaining(['0:13', '4:1']));
  // The pattern must fit the whole word; this one is then compared with families and names, and
  // matches none.
  expect(levelsFor('4:1x')).toEqual([]);
});
