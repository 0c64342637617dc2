import { expect, it } from 'vitest';
import type { Ideas, Solution } from '../../shell/solution';

const ideas = import.meta.glob<Ideas>('../../puzzles/*/ideas.ts', { import: 'ideas' });
const solutions = import.meta.glob<Record<string, Solution>>('../../puzzles/*/solutions.ts', {
  import: 'solutions',
});

it('every first idea belongs to a level, else nobody would ever try it', async () => {
  const strays: string[] = [];
  for (const [path, load] of Object.entries(ideas)) {
    const known = await solutions[path.replace('ideas', 'solutions')]();
    for (const name of Object.keys(await load())) if (!known[name]) strays.push(`${path}: ${name}`);
  }
  expect(strays).toEqual([]);
});
