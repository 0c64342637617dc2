import subsetFont from 'subset-font';

const unpacked = new WeakMap();

/** Takes longer than cutting a piece out, so it is done once. */
function unpack(woff2) {
  if (!unpacked.has(woff2)) {
    const options = { keepAllGlyphs: true, targetFormat: 'truetype' };
    unpacked.set(woff2, subsetFont(woff2, '', options));
  }
  return unpacked.get(woff2);
}

/** A font file with these characters alone. */
export async function cutFont(woff2, characters) {
  const options = { targetFormat: 'woff2', noLayoutClosure: true };
  return subsetFont(await unpack(woff2), characters, options);
}

/**
 * What a font knows: the width of each of its characters, in sizes.
 *
 * @returns {Promise<Map<string, number>>}
 */
export async function characterWidths(woff2) {
  const font = await unpack(woff2);
  const tables = readTables(font);
  const unitsPerSize = tables.head.readUInt16BE(18);
  const wideGlyphs = tables.hhea.readUInt16BE(34); // all behind the last one are as wide as it
  const widthOf = (glyph) =>
    tables.hmtx.readUInt16BE(4 * Math.min(glyph, wideGlyphs - 1)) / unitsPerSize;
  return new Map(
    [...glyphs(tables.cmap)].map(([code, glyph]) => [String.fromCodePoint(code), widthOf(glyph)]),
  );
}

function readTables(font) {
  const tables = {};
  for (let i = 0, at = 12; i < font.readUInt16BE(4); i++, at += 16) {
    const [start, length] = [font.readUInt32BE(at + 8), font.readUInt32BE(at + 12)];
    tables[font.toString('latin1', at, at + 4)] = font.subarray(start, start + length);
  }
  return tables;
}

/** All characters with the number of their glyph. A font with rare characters has a second list. */
function* glyphs(cmap) {
  for (let i = 0, at = 4; i < cmap.readUInt16BE(2); i++, at += 8) {
    const list = cmap.subarray(cmap.readUInt32BE(at + 4));
    const format = list.readUInt16BE(0);
    if (format === 4) yield* shortList(list);
    if (format === 12) yield* longList(list);
  }
}

function* shortList(list) {
  const segments = list.readUInt16BE(6) / 2;
  for (let i = 0; i < segments; i++) {
    const at = 14 + 2 * i; // four columns, the second behind a gap
    const end = list.readUInt16BE(at);
    const start = list.readUInt16BE(at + 2 * segments + 2);
    const shift = list.readUInt16BE(at + 4 * segments + 2);
    const atOffset = at + 6 * segments + 2;
    const offset = list.readUInt16BE(atOffset);
    for (let code = start; code <= end && code < 0xffff; code++) {
      const glyph = offset ? list.readUInt16BE(atOffset + offset + 2 * (code - start)) : code;
      if (glyph > 0) yield [code, (glyph + shift) & 0xffff];
    }
  }
}

function* longList(list) {
  for (let i = 0, at = 16; i < list.readUInt32BE(12); i++, at += 12) {
    const [start, end, glyph] = [0, 4, 8].map((column) => list.readUInt32BE(at + column));
    for (let code = start; code <= end; code++) yield [code, glyph + code - start];
  }
}
