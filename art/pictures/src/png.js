import sharp from 'sharp';
import { fromPixels } from './pixels.js';

// How far, of 255 and on average, an 8-bit picture may be from the full one before the eye notices.
const UNSEEN = 1.5;

/** An 8-bit PNG, a third of the size, where that looks the same; else full colour. */
export async function toPng(pixels) {
  const small = await fromPixels(pixels)
    .png({ palette: true, colours: 256, effort: 10 })
    .toBuffer();
  const smallPixels = await sharp(small).ensureAlpha().raw().toBuffer();
  if (difference(pixels.data, smallPixels) <= UNSEEN) return small;
  return fromPixels(pixels).png({ compressionLevel: 9 }).toBuffer();
}

/** For pictures that only go into another drawing. */
export const toQuickPng = (pixels) => fromPixels(pixels).png({ compressionLevel: 1 }).toBuffer();

/** Mean difference of all pixels that are not clear in both, each by its worst channel. */
function difference(a, b) {
  let sum = 0;
  let count = 0;
  for (let i = 0; i < a.length; i += 4) {
    const [alphaA, alphaB] = [a[i + 3], b[i + 3]];
    if (alphaA === 0 && alphaB === 0) continue;
    let worst = Math.abs(alphaA - alphaB);
    for (let c = i; c < i + 3; c++)
      worst = Math.max(worst, Math.abs(a[c] * alphaA - b[c] * alphaB) / 255);
    sum += worst;
    count++;
  }
  return sum / count;
}
