/*
 * Tests the fonts with the real sources and font files, then the sharing out of characters with
 * made-up texts, for which planPieces needs no font.
 */
import { expect, test } from 'vitest';
import { missingSigns, packFonts, planPieces } from './fonts.js';
import { readUsage } from './usage.js';

test('the fonts have every character of the texts, or say what to do', async () => {
  const usage = readUsage();
  const { pieces } = await packFonts(usage);
  expect(missingSigns(usage, pieces)).toEqual([]);
  const boards = { characters: new Map([...'╱羊╲'].map((sign) => [sign, 'mirrors/boards.ts'])) };
  const [told] = missingSigns(new Map([['mirrors', boards]]), pieces);
  expect(told).toMatch(/^src\/mirrors\/boards.ts: the fonts lack ╱╲\. /);
});

test('each character is fetched once, with others that the same puzzles need', () => {
  const own = (start) => String.fromCodePoint(...Array.from({ length: 40 }, (_, i) => start + i));
  const [sums, words] = [own(0x4e00), own(0x5e00)];
  const texts = {
    cutting: '切刀，',
    loading: '点击，',
    shell: '开始点',
    sums: `${sums}始刀`,
    words: `${words}刀切`,
  };
  // A Set can stand in for the usual Map, because planPieces takes just the keys() of the
  // characters.
  const usage = Object.entries(texts).map(([part, text]) => [part, { characters: new Set(text) }]);
  const { first, shell, ...pieces } = Object.fromEntries(planPieces(new Map(usage)));
  expect(first).toMatch(/A.*击点，$/);
  expect(shell).toBe('始开');
  const together = (a, b) => Object.values(pieces).some((p) => p.includes(a) && p.includes(b));
  // The 40 own characters of each family, and 刀 and 切; 始 already lies in shell.
  expect(Object.values(pieces).join('')).toHaveLength(82);
  expect(together('刀', '切')).toBe(true);
  // A piece holds 12: 刀 and 切 come first as the most used, then sums[0] to sums[9].
  expect(together(sums[0], sums[9])).toBe(true);
  expect(together(sums[0], words[30])).toBe(false);
});
