import { MaxRectsPacker } from 'maxrects-packer/dist/maxrects-packer.mjs'; // the main entry exports nothing in Node
import sharp from 'sharp';

const LARGEST = 4096; // phones draw no larger sheet
const GAP = 4;

/**
 * Draws pictures onto one WebP sheet. Clear borders are cut off, except from pictures marked `whole`.
 *
 * @param {{ name: string, png: Buffer, size: [number, number], whole: boolean }[]} pictures
 * @returns `bytes`, and as `info` where each picture lies:
 *   x, y, width, height, and how much was cut off on the left and above
 */
export async function drawSheet(pictures, quality) {
  const rects = await Promise.all(pictures.map(readPicture));
  const packer = new MaxRectsPacker(LARGEST, LARGEST, GAP, {
    border: 1,
    pot: false,
    square: false,
  });
  packer.addArray(rects);
  if (packer.bins.length > 1) throw new Error(`${pictures[0].name} and others need two sheets`);

  const [{ width, height }] = packer.bins;
  const sheet = { width, height, pixels: new Uint32Array(width * height) };
  for (const rect of rects) paste(rect, sheet);

  const bytes = await sharp(sheet.pixels.buffer, { raw: { width, height, channels: 4 } })
    .webp({ quality, alphaQuality: 75, smartSubsample: true, effort: 6 })
    .toBuffer();
  const places = rects.map(({ name, x, y, width, height, left, top }) => [
    name,
    [x, y, width, height, left, top],
  ]);
  return { bytes, info: Object.fromEntries(places) };
}

async function readPicture({ name, png, size: [width, height], whole }) {
  const data = await sharp(png)
    .ensureAlpha()
    .resize(width, height, { fit: 'fill' })
    .raw()
    .toBuffer();
  const pixels = new Uint32Array(data.buffer, data.byteOffset, width * height);
  const source = { width, height, pixels };
  const all = { left: 0, top: 0, width, height };
  return { name, source, ...(whole ? all : visibleArea(source)) };
}

const isVisible = (pixel) => pixel >>> 24 > 2;
const isSolid = (pixel) => pixel >>> 24 === 255;

function visibleArea({ width, height, pixels }) {
  let [left, top, right, bottom] = [width, height, 0, 0];
  for (let y = 0, i = 0; y < height; y++) {
    for (let x = 0; x < width; x++, i++) {
      if (!isVisible(pixels[i])) continue;
      left = Math.min(left, x);
      right = Math.max(right, x + 1);
      top = Math.min(top, y);
      bottom = y + 1;
    }
  }
  return { left, top, width: right - left, height: bottom - top };
}

/**
 * A picture that fills its sides may be laid next to itself. It gets its edge once more around it,
 * since the graphics chip mixes in what lies just outside.
 */
function paste({ source, x, y, left, top, width, height }, sheet) {
  const within = (value, length) => Math.min(Math.max(value, 0), length - 1);
  const pixel = (column, row) =>
    source.pixels[(top + within(row, height)) * source.width + left + within(column, width)];
  const rows = Array.from({ length: height }, (_, row) => row);
  const fillsSides = rows.every((row) => isSolid(pixel(0, row)) && isSolid(pixel(width - 1, row)));
  const rim = fillsSides ? 1 : 0;
  for (let row = -rim; row < height + rim; row++) {
    for (let column = -rim; column < width + rim; column++) {
      sheet.pixels[(y + row) * sheet.width + x + column] = pixel(column, row);
    }
  }
}
