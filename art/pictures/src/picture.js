import { draw } from './draw.js';
import { resize, visibleField } from './pixels.js';
import { addRim } from './rim.js';
import { findSvg } from './sources.js';
import { fieldOf, withField } from './svg.js';

const RIM = 0.03; // of the picture's height, or of its width where that is larger

/** Draws one line of a list. */
export async function makePicture({ source, size, rim }) {
  const { svg, scale } = await fit(await findSvg(source), size, rim);
  const { width, height } = fieldOf(svg);
  // Everything is drawn at twice the size and then shrunk: that gives the smoothest edges.
  let pixels = await draw(svg, 2 * scale);
  if (rim !== 'none')
    pixels = await addRim(pixels, rim, RIM * Math.max(pixels.width, pixels.height));
  return resize(pixels, width * scale, height * scale);
}

/** The drawing with the field that is wanted of it, and the pixels per unit that give the size. */
async function fit(svg, size, rim) {
  // x3: three pixels for each unit
  const [, factor] = size.match(/^x(\d+)$/) ?? [];
  if (factor) return { svg, scale: Number(factor) };

  // 256x256: a box of that size, the drawing's whole field in its middle
  const [, boxWidth, boxHeight] = size.match(/^(\d+)x(\d+)$/) ?? [];
  if (boxWidth) {
    const boxed = withShape(svg, boxWidth / boxHeight);
    return { svg: boxed, scale: boxWidth / fieldOf(boxed).width };
  }

  // 256: the longer side of what is to be seen, without empty borders
  if (!/^\d+$/.test(size)) throw new Error(`"${size}" is not a size such as 256, 256x256 or x3`);
  const cut = await withoutBorders(svg, rim);
  const { width, height } = fieldOf(cut);
  return { svg: cut, scale: size / Math.max(width, height) };
}

/** Adds room on two sides until the field is `shape` times as wide as high. */
function withShape(svg, shape) {
  const { x, y, width, height } = fieldOf(svg);
  const wide = Math.max(width, height * shape);
  const high = Math.max(height, width / shape);
  return withField(svg, {
    x: x - (wide - width) / 2,
    y: y - (high - height) / 2,
    width: wide,
    height: high,
  });
}

async function withoutBorders(svg, rim) {
  const { width, height } = fieldOf(svg);
  const seen = await visibleField(svg, await draw(svg, 512 / Math.max(width, height)));
  const room = rim === 'none' ? 0 : (RIM / (1 - 2 * RIM)) * Math.max(seen.width, seen.height);
  return withField(svg, {
    x: seen.x - room,
    y: seen.y - room,
    width: seen.width + 2 * room,
    height: seen.height + 2 * room,
  });
}
