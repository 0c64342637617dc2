import { drawSvg, pad, resize } from './pixels.js';
import { toQuickPng } from './png.js';
import { addRim } from './rim.js';
import { findSvg } from './sources.js';
import { fieldOf } from './svg.js';
import { outlineText } from './text.js';

// The set's soft shadows get jagged edges in small drawings: draw at least this high, then shrink.
const SAFE_HEIGHT = 512;

/** Draws any SVG text, with the pictures and letters in it, at `scale` pixels per unit. */
export async function draw(svg, scale) {
  const { width, height } = fieldOf(svg);
  const safeScale = Math.max(scale, SAFE_HEIGHT / height);
  const pixels = await drawSvg(await fillIn(outlineText(svg), safeScale), safeScale);
  return safeScale === scale ? pixels : resize(pixels, width * scale, height * scale);
}

/**
 * A drawing may hold other pictures:
 *
 *   <image href="figure:dog" x="40" y="20" height="90" rim="white 2.5"/>
 *
 * The width follows from the height; the rim, in units of the drawing, lies outside.
 */
async function fillIn(svg, scale) {
  const images = svg.match(/<image[^>]*\/>/g) ?? [];
  const filled = await Promise.all(images.map((image) => fillInOne(image, scale)));
  return images.reduce((result, image, i) => result.replace(image, filled[i]), svg);
}

async function fillInOne(image, scale) {
  const attributes = [...image.matchAll(/([\w-]+)="([^"]*)"/g)].map(([, name, value]) => [
    name,
    value,
  ]);
  const { href, x, y, height, rim, ...others } = Object.fromEntries(attributes);
  const svg = await findSvg(href);
  const pictureScale = (scale * height) / fieldOf(svg).height;
  let pixels = await draw(svg, pictureScale);
  let margin = 0;
  if (rim) {
    const [colour, width] = rim.split(' ');
    margin = Math.ceil(width * scale) + 1;
    pixels = await addRim(await pad(pixels, margin), colour, width * scale);
  }
  const changed = {
    x: x - margin / scale,
    y: y - margin / scale,
    width: pixels.width / scale,
    height: pixels.height / scale,
    href: `data:image/png;base64,${(await toQuickPng(pixels)).toString('base64')}`,
    ...others,
  };
  const written = Object.entries(changed).map(([name, value]) => `${name}="${value}"`);
  return `<image ${written.join(' ')}/>`;
}
