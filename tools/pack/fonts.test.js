import { expect, test } from 'vitest';
import { packFonts, planPieces } from './fonts.js';
import { readUsage } from './usage.js';

test('the fonts have every character of the texts', async () => {
  const usage = readUsage();
  const { pieces } = await packFonts(usage);
  const missing = (part, font, pattern) => {
    const present = pieces.filter((piece) => piece.font === font).map((piece) => piece.characters);
    const wanted = [...usage.get(part).characters].filter((character) => pattern.test(character));
    return wanted.filter((character) => !present.join('').includes(character)).join('');
  };
  for (const part of usage.keys()) expect(missing(part, 'text', /./u), `text of ${part}`).toBe('');
  expect(missing('shell', 'title', /\p{Script=Han}/u)).toBe('');
});

test('each character is fetched once, by whoever needs it first', () => {
  const many = String.fromCodePoint(...Array.from({ length: 100 }, (_, i) => 0x4e00 + i));
  const texts = { words: `${many}始刀`, cutting: '切刀，', loading: '点击，', shell: '开始点' };
  const usage = Object.entries(texts).map(([part, text]) => [part, { characters: new Set(text) }]);
  const { first, ...pieces } = Object.fromEntries(planPieces(new Map(usage)));
  expect(first).toMatch(/A.*击点$/);
  expect(pieces).toEqual({ shell: '始开', words: many, levels: '刀切' });
});
