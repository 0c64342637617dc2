// Changes the outlines in a TrueType font file.

export class FontFile {
  constructor(file) {
    this.tables = new Map();
    for (let i = 0, entry = 12; i < file.readUInt16BE(4); i++, entry += 16) {
      const [start, length] = [file.readUInt32BE(entry + 8), file.readUInt32BE(entry + 12)];
      const table = Buffer.from(file.subarray(start, start + length));
      this.tables.set(file.toString('latin1', entry, entry + 4), table);
    }
    const { head, loca, glyf, maxp } = Object.fromEntries(this.tables);
    const place = (i) =>
      head.readUInt16BE(50) ? loca.readUInt32BE(4 * i) : 2 * loca.readUInt16BE(2 * i);
    this.glyphs = Array.from({ length: maxp.readUInt16BE(4) }, (_, i) =>
      glyf.subarray(place(i), place(i + 1)),
    );
    this.giveOwnWidths();
  }

  /** In files the last glyphs may share one width. */
  giveOwnWidths() {
    const { hhea, hmtx } = Object.fromEntries(this.tables);
    const own = hhea.readUInt16BE(34);
    const metrics = this.glyphs.map((_, glyph) => {
      if (glyph < own) return hmtx.subarray(4 * glyph, 4 * glyph + 4);
      const edge = 2 * (own + glyph);
      return Buffer.concat([
        hmtx.subarray(4 * own - 4, 4 * own - 2),
        hmtx.subarray(edge, edge + 2),
      ]);
    });
    this.tables.set('hmtx', Buffer.concat(metrics));
    hhea.writeUInt16BE(metrics.length, 34);
  }

  /** Keeps the glyph's width when none is given, in the font's units. */
  setOutline(glyph, outline, width) {
    const contours = outline.map(pointsOf).filter(({ length }) => length > 2);
    const data = encode(contours);
    this.glyphs[glyph] = data;
    const { hmtx, maxp } = Object.fromEntries(this.tables);
    if (width) hmtx.writeUInt16BE(width, 4 * glyph);
    hmtx.writeInt16BE(data.readInt16BE(2), 4 * glyph + 2);
    maxp.writeUInt16BE(Math.max(contours.flat().length, maxp.readUInt16BE(6)), 6);
    maxp.writeUInt16BE(Math.max(contours.length, maxp.readUInt16BE(8)), 8);
  }

  /** @param {Record<number, string>} names by their numbers in the font format, lowest first */
  setNames(names) {
    const texts = Object.values(names).map((text) => Buffer.from(text, 'utf16le').swap16());
    const [windows, unicode, english] = [3, 1, 0x409];
    const head = [0, texts.length, 6 + 12 * texts.length];
    let place = 0;
    for (const [i, id] of Object.keys(names).entries()) {
      head.push(windows, unicode, english, Number(id), texts[i].length, place);
      place += texts[i].length;
    }
    this.tables.set('name', Buffer.concat([shorts(head), ...texts]));
  }

  toBuffer() {
    const glyphs = this.glyphs.map(padded);
    const places = Buffer.alloc(4 * glyphs.length + 4);
    for (const [i, { length }] of glyphs.entries()) {
      places.writeUInt32BE(places.readUInt32BE(4 * i) + length, 4 * i + 4);
    }
    this.tables.set('glyf', Buffer.concat(glyphs)).set('loca', places);
    this.tables.get('head').writeUInt16BE(1, 50); // places have four bytes
    const head = Buffer.alloc(12 + 16 * this.tables.size);
    head.writeUInt32BE(0x10000, 0);
    head.writeUInt16BE(this.tables.size, 4);
    const parts = [head];
    let [place, entry] = [head.length, 12];
    for (const tag of [...this.tables.keys()].sort()) {
      const table = this.tables.get(tag);
      head.write(tag, entry, 'latin1');
      head.writeUInt32BE(place, entry + 8);
      head.writeUInt32BE(table.length, entry + 12);
      parts.push(padded(table));
      place += parts.at(-1).length;
      entry += 16;
    }
    return Buffer.concat(parts);
  }
}

const padded = (data) => Buffer.concat([data, Buffer.alloc(-data.length & 3)]);

/** Points [x, y, isOnCurve]. Those in the middle between two bends go without saying. */
function pointsOf(contour) {
  return contour.flatMap(([from, bend], i) => {
    const before = contour[i - 1]?.[1];
    const middle = before && bend && from.map((_, axis) => (before[axis] + bend[axis]) / 2);
    const isPlain = middle && Math.hypot(middle[0] - from[0], middle[1] - from[1]) < 0.8;
    const start = isPlain ? [] : [[...from.map(Math.round), true]];
    return bend ? [...start, [...bend.map(Math.round), false]] : start;
  });
}

function encode(contours) {
  const points = contours.flat();
  const [xs, ys] = [0, 1].map((axis) => points.map((point) => point[axis]));
  const box = [Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys)];
  const ends = contours.map((_, i) => contours.slice(0, i + 1).flat().length - 1);
  const noHints = 0;
  const flags = points.map(([, , isOnCurve]) => Number(isOnCurve));
  const steps = (values) => shorts(values.map((value, i) => value - (values[i - 1] ?? 0)));
  const head = shorts([contours.length, ...box, ...ends, noHints]);
  return Buffer.concat([head, Buffer.from(flags), steps(xs), steps(ys)]);
}

const shorts = (values) =>
  Buffer.from(values.flatMap((value) => [(value >> 8) & 255, value & 255]));
