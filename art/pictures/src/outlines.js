import fs from 'node:fs';
import path from 'node:path';
import sharp from 'sharp';

/** Pixels of a picture for each unit of its outline. */
const SCALE = 2;
/** How far the outline may lie beside the picture's edge, in units. */
const FLAW = 0.8;
/** It runs a little outside, so that it never cuts into the soft edge. */
const SOFT = 2;
const SOLID = 40;

/** The outlines of a list's pictures as JSON, one a line. */
export async function outlinesJson(folder, rows) {
  const lines = rows.map(async ({ file }) => {
    const outline = await traceOutline(fs.readFileSync(path.join(folder, `${file}.png`)));
    return `  "${file}": ${JSON.stringify(outline.flat())}`;
  });
  return `{\n${(await Promise.all(lines)).join(',\n')}\n}\n`;
}

/**
 * Traces the largest part of a picture: corners counter-clockwise, in units from the picture's
 * middle, y upwards. Holes in it count as filled.
 */
async function traceOutline(png) {
  const { data, info } = await sharp(png)
    .ensureAlpha()
    .extend({ top: 8, bottom: 8, left: 8, right: 8, background: '#0000' })
    .blur(SOFT)
    .raw()
    .toBuffer({ resolveWithObject: true });
  const { width, height } = info;
  const isSolid = (x, y) => data[4 * (y * width + x) + 3] > SOLID;
  const way = largest(edgeWays(width, height, isSolid));
  return simplify(way).map(([x, y]) => [
    round((x - width / 2) / SCALE),
    round((height / 2 - y) / SCALE),
  ]);
}

const round = (value) => Math.round(value * 2) / 2;

/** All closed ways between solid and clear pixels, each with the solid ones on its left. */
function edgeWays(width, height, isSolid) {
  const next = new Map();
  const add = (x1, y1, x2, y2) =>
    next.set(`${x1} ${y1}`, [...(next.get(`${x1} ${y1}`) ?? []), [x2, y2]]);
  for (let y = 1; y < height - 1; y++) {
    for (let x = 1; x < width - 1; x++) {
      if (!isSolid(x, y)) continue;
      if (!isSolid(x, y - 1)) add(x + 1, y, x, y);
      if (!isSolid(x - 1, y)) add(x, y, x, y + 1);
      if (!isSolid(x, y + 1)) add(x, y + 1, x + 1, y + 1);
      if (!isSolid(x + 1, y)) add(x + 1, y + 1, x + 1, y);
    }
  }
  const ways = [];
  for (const start of next.keys()) {
    const way = [];
    let key = start;
    while (next.get(key)?.length > 0) {
      const place = next.get(key).pop();
      way.push(place);
      key = place.join(' ');
    }
    if (way.length > 0) ways.push(way);
  }
  return ways;
}

const area = (way) =>
  Math.abs(
    way.reduce((sum, [x, y], i) => {
      const [nextX, nextY] = way[(i + 1) % way.length];
      return sum + x * nextY - nextX * y;
    }, 0),
  );

const largest = (ways) => ways.reduce((best, way) => (area(way) > area(best) ? way : best));

/** Leaves out corners as long as the outline stays where it is. */
function simplify(way) {
  const half = Math.floor(way.length / 2);
  return [...thin(way.slice(0, half + 1)), ...thin([...way.slice(half), way[0]])];
}

/** Without its last corner. */
function thin(line) {
  const [from, to] = [line[0], line.at(-1)];
  const length = Math.hypot(to[0] - from[0], to[1] - from[1]) || 1;
  let farthest = 0;
  let most = FLAW * SCALE;
  for (let i = 1; i < line.length - 1; i++) {
    const [x, y] = line[i];
    const away =
      Math.abs((to[0] - from[0]) * (from[1] - y) - (from[0] - x) * (to[1] - from[1])) / length;
    if (away > most) [most, farthest] = [away, i];
  }
  if (farthest === 0) return [from];
  return [...thin(line.slice(0, farthest + 1)), ...thin(line.slice(farthest))];
}
