import sharp from 'sharp';
import { fieldOf, withField } from './svg.js';

/**
 * A picture in memory, four bytes a pixel: red, green, blue, alpha.
 * @typedef {{ data: Buffer, width: number, height: number }} Pixels
 */

const CLEAR = '#0000';

/** Draws plain SVG text at `scale` pixels per unit. */
export const drawSvg = (svg, scale) =>
  toPixels(
    sharp(Buffer.from(withField(svg, fieldOf(svg))), {
      density: 72 * scale,
      unlimited: true,
    }).ensureAlpha(),
  );

export const resize = (pixels, width, height) =>
  toPixels(fromPixels(pixels).resize(Math.round(width), Math.round(height), { fit: 'fill' }));

/** Adds clear pixels on all sides; a negative margin takes them away again. */
export function pad(pixels, margin) {
  const image = fromPixels(pixels);
  if (margin >= 0) {
    return toPixels(
      image.extend({ top: margin, bottom: margin, left: margin, right: margin, background: CLEAR }),
    );
  }
  const [width, height] = [pixels.width + 2 * margin, pixels.height + 2 * margin];
  return toPixels(image.extract({ left: -margin, top: -margin, width, height }));
}

/** The part of a drawing's field where something is to be seen, found in a picture of it. */
export async function visibleField(svg, pixels) {
  const { info } = await fromPixels(pixels)
    .trim({ background: CLEAR, threshold: 1 })
    .raw()
    .toBuffer({ resolveWithObject: true });
  const { x, y, width } = fieldOf(svg);
  const scale = pixels.width / width;
  return {
    x: x - info.trimOffsetLeft / scale,
    y: y - info.trimOffsetTop / scale,
    width: info.width / scale,
    height: info.height / scale,
  };
}

export const fromPixels = ({ data, width, height }) =>
  sharp(data, { raw: { width, height, channels: 4 } });

async function toPixels(image) {
  const { data, info } = await image.raw().toBuffer({ resolveWithObject: true });
  return { data, width: info.width, height: info.height };
}
