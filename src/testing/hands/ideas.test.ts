/*
 * Compares the keys of all idea files with the solutions that the rows name, family by family.
 */
import { expect, it } from 'vitest';
import { rows } from '../../bundles/rows';
import type { Ideas } from '../../shell/solution';

const files = import.meta.glob<Ideas>('../../puzzles/*/ideas.ts', { import: 'ideas' });

it('every first idea belongs to a level, else nobody would ever try it', async () => {
  // An idea may name its solution alone or with the bundle before it, so both forms count.
  const levels = new Set(
    rows.flatMap(({ family, bundleName, solution }) => [
      `${family}: ${solution}`,
      `${family}: ${bundleName}/${solution}`,
    ]),
  );
  const ideas: string[] = [];
  // Split at the slashes, "../../puzzles/x/ideas.ts" has the family "x" at index 3.
  for (const [path, load] of Object.entries(files))
    ideas.push(...Object.keys(await load()).map((name) => `${path.split('/')[3]}: ${name}`));
  expect(ideas.filter((idea) => !levels.has(idea))).toEqual([]);
});
