import fs from 'node:fs';
import path from 'node:path';
import { cached } from './cache.js';
import { ASSETS } from './places.js';

// The text font sets these in the middle of a wide square: both fonts take them from the title font.
const SIGNS = '，。、；：';
const ASCII = String.fromCharCode(...Array.from({ length: 95 }, (_, i) => 32 + i));

// Puzzles with fewer characters of their own leave them to the piece that all share.
const WORTH_A_PIECE = 40;

const fontFile = (name) => fs.readFileSync(path.join(ASSETS, 'fonts', `${name}.woff2`));

/** Cuts the fonts into pieces, each with the characters that are needed together. */
export async function packFonts(usage) {
  const signs = { name: 'fonts/signs.woff2', bytes: fontFile('signs'), characters: SIGNS };
  const signWidths = await measure(signs.bytes);
  const pieces = [];
  const widths = {};
  for (const font of ['text', 'title']) {
    const whole = fontFile(font);
    const known = { ...(await measure(whole)), ...signWidths };
    pieces.push({ font, ...signs });
    for (const [name, wanted] of planPieces(usage)) {
      const characters = [...wanted].filter((character) => character in known).join('');
      const bytes = await cut(whole, characters);
      pieces.push({ font, name: `fonts/${font}-${name}.woff2`, bytes, characters });
    }
    const packed = pieces.filter((piece) => piece.font === font).map((piece) => piece.characters);
    widths[font] = widthTable(packed.join(''), known);
  }
  return { pieces, widths };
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
  const placed = new Set(SIGNS);
  const place = (name, characters) => {
    const rest = [...new Set(characters)].filter((character) => !placed.has(character)).sort();
    for (const character of rest) placed.add(character);
    if (rest.length > 0) pieces.push([name, rest.join('')]);
  };
  const { loading, hall, shell, kit, ...families } = Object.fromEntries(
    [...usage].map(([part, { characters }]) => [part, [...characters]]),
  );
  place('first', [...ASCII, ...(loading ?? [])]);
  place('hall', hall ?? []);
  place('shell', shell ?? []);

  const all = [...(kit ?? []), ...Object.values(families).flat()];
  const isRare = (character) => all.indexOf(character) === all.lastIndexOf(character);
  for (const [family, characters] of Object.entries(families)) {
    const own = characters.filter((character) => !placed.has(character) && isRare(character));
    if (own.length >= WORTH_A_PIECE) place(family, own);
  }
  place('levels', all);
  return pieces;
}

async function measure(whole) {
  const { info } = await cached(new URL('font-file.js', import.meta.url), [whole], async () => {
    const { characterWidths } = await import('./font-file.js');
    return { bytes: '', info: Object.fromEntries(await characterWidths(whole)) };
  });
  return info;
}

async function cut(whole, characters) {
  const { bytes } = await cached(new URL(import.meta.url), [whole, characters], async () => {
    const { default: subsetFont } = await import('subset-font');
    const options = { targetFormat: 'woff2', noLayoutClosure: true };
    return { bytes: await subsetFont(whole, characters, options), info: null };
  });
  return bytes;
}
