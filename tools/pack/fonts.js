import fs from 'node:fs';
import path from 'node:path';
import { cached } from './cache.js';
import { ASSETS } from './places.js';

const ASCII = String.fromCharCode(...Array.from({ length: 95 }, (_, i) => 32 + i));

// A level shows few characters: with larger pieces it would fetch many others along with them.
const MOST_FOR_LEVELS = 12;

const fontFile = (name) => fs.readFileSync(path.join(ASSETS, 'fonts', `${name}.woff2`));

/** Cuts the fonts into pieces, each with the characters that are needed together. */
export async function packFonts(usage) {
  const pieces = [];
  const widths = {};
  for (const font of ['text', 'title']) {
    const whole = fontFile(font);
    const known = await measure(whole);
    for (const [name, wanted] of planPieces(usage)) {
      const characters = [...wanted].filter((character) => character in known).join('');
      const bytes = await cut(whole, characters);
      pieces.push({ font, name: `fonts/${font}-${name}.woff2`, bytes, characters });
    }
    const packed = pieces.filter((piece) => piece.font === font).map((piece) => piece.characters);
    widths[font] = widthTable(packed.join(''), known);
  }
  // This one holds nothing but what it is needed for.
  const thin = fontFile('thin');
  const known = await measure(thin);
  const characters = Object.keys(known).join('');
  pieces.push({ font: 'thin', name: 'fonts/thin.woff2', bytes: thin, characters });
  widths.thin = widthTable(characters, known);
  return { pieces, widths };
}

/** What texts show and the fonts lack, in words for whoever wrote it. */
export function missingSigns(usage, pieces) {
  const textOf = (font) => pieces.flatMap((piece) => (piece.font === font ? piece.characters : []));
  const [plain, title] = [textOf('text').join(''), textOf('title').join('')];
  const lacking = new Map();
  for (const [part, { characters }] of usage)
    for (const [sign, file] of characters) {
      // The pages set their headings in the other font.
      const isTitle = part === 'shell' && /\p{Script=Han}/u.test(sign);
      if (!plain.includes(sign) || (isTitle && !title.includes(sign)))
        lacking.set(file, (lacking.get(file) ?? '') + sign);
    }
  return [...lacking].map(
    ([file, signs]) =>
      `src/${file}: the fonts lack ${signs}. Use another sign, or add it as art/fonts/README.md tells.`,
  );
}

/** Nearly all Chinese characters have one width; the others are listed. */
function widthTable(characters, known) {
  const usual = known.一;
  const others = [...characters].filter((character) => known[character] !== usual).sort();
  return { usual, others: Object.fromEntries(others.map((other) => [other, known[other]])) };
}

/** Which characters lie in which piece; none lies in two. */
export function planPieces(usage) {
  const pieces = [];
  const placed = new Set();
  const place = (name, characters) => {
    const rest = [...new Set(characters)].filter((character) => !placed.has(character)).sort();
    for (const character of rest) placed.add(character);
    if (rest.length > 0) pieces.push([name, rest.join('')]);
  };
  const { loading, hall, shell, ...families } = Object.fromEntries(
    [...usage].map(([part, { characters }]) => [part, [...characters.keys()]]),
  );
  place('first', [...ASCII, ...(loading ?? [])]);
  place('hall', hall ?? []);
  place('shell', shell ?? []);

  const users = new Map();
  for (const character of Object.values(families).flat()) {
    if (!placed.has(character)) users.set(character, (users.get(character) ?? 0) + 1);
  }
  // What many families use lies together; then each one's own, in the order of its texts.
  const rest = [...users.keys()].sort((a, b) => users.get(b) - users.get(a));
  for (let i = 0; i < rest.length; i += MOST_FOR_LEVELS) {
    place(`levels-${i / MOST_FOR_LEVELS + 1}`, rest.slice(i, i + MOST_FOR_LEVELS));
  }
  return pieces;
}

const maker = new URL('font-file.js', import.meta.url);

async function measure(whole) {
  const { info } = await cached(maker, [whole], async () => {
    const { characterWidths } = await import('./font-file.js');
    return { bytes: '', info: Object.fromEntries(await characterWidths(whole)) };
  });
  return info;
}

async function cut(whole, characters) {
  const { bytes } = await cached(maker, [whole, characters], async () => {
    const { cutFont } = await import('./font-file.js');
    return { bytes: await cutFont(whole, characters), info: null };
  });
  return bytes;
}
