import { expect, it } from 'vitest';

const sources = import.meta.glob<string>(['./*/**/*.ts', '!./**/*.test.ts'], {
  eager: true,
  import: 'default',
  query: '?raw',
});

/** Each folder may use itself and those before it. */
const order = ['assets', 'generated', 'stage', 'framework', 'shell', 'kit', 'puzzles', 'bundles'];

const partOf = (path: string) => {
  const [, folder, family] = path.split('/');
  return { rank: order.indexOf(folder), family: folder === 'puzzles' && family };
};

it('imports run one way, and no family of puzzles uses another', () => {
  const wrong: string[] = [];
  for (const [path, source] of Object.entries(sources)) {
    const own = partOf(path);
    // What helps tests and authors may use anything.
    if (own.rank < 0) continue;
    for (const [, target] of source.matchAll(/(?:from|import)[\s(]*'(\.[^']+)'/g)) {
      const other = partOf(new URL(target, `file:///${path}`).pathname);
      const isBefore = other.rank >= 0 && other.rank < own.rank;
      const isSame = other.rank === own.rank && other.family === own.family;
      if (!isBefore && !isSame) wrong.push(`${path} imports ${target}`);
    }
  }
  expect(wrong).toEqual([]);
});
