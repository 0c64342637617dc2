import { pad } from './pixels.js';

const COLOURS = { white: [255, 255, 255], red: [219, 40, 92] };

/**
 * Puts a rim of even width behind a picture, as on a sticker. The size stays: leave room for the rim.
 * Slits narrower than the rim are filled too, so that no crumbs of background shine through.
 */
export async function addRim(pixels, colour, width) {
  if (!COLOURS[colour]) throw new Error(`A rim is white, red or none, not "${colour}"`);
  const room = Math.ceil(2.5 * width) + 1;
  const roomy = await pad(pixels, room);
  return pad(putBehind(roomy, COLOURS[colour], rimOf(roomy, width)), -room);
}

/** How much of each pixel the sticker covers, from 0 to 1. */
function rimOf({ data, width: columns, height: rows }, width) {
  // grown by more than the width and shrunk again by the rest: this closes the slits
  const rest = 1.5 * width;
  const toPicture = distances(columns, rows, width + rest, (i) => data[4 * i + 3] > 127);
  const toOutside = distances(columns, rows, rest + 1, (i) => toPicture[i] > width + rest);
  return toOutside.map((distance) => Math.min(1, Math.max(0, distance - rest + 0.5)));
}

function putBehind(pixels, colour, cover) {
  const data = Buffer.from(pixels.data);
  for (let i = 0; i < cover.length; i++) {
    const front = data[4 * i + 3] / 255;
    const back = cover[i] * (1 - front);
    const alpha = front + back;
    if (back === 0) continue;
    for (let c = 0; c < 3; c++)
      data[4 * i + c] = Math.round((data[4 * i + c] * front + colour[c] * back) / alpha);
    data[4 * i + 3] = Math.round(alpha * 255);
  }
  return { ...pixels, data };
}

/** The distance from each pixel to the nearest one that `isGoal`; whatever is beyond `reach` counts as just beyond. */
function distances(columns, rows, reach, isGoal) {
  // first to the nearest one in the same row, on the left and on the right
  const inRow = new Float32Array(columns * rows).fill(reach + 1);
  for (let i = 0; i < inRow.length; i++) {
    if (isGoal(i)) inRow[i] = 0;
    else if (i % columns > 0) inRow[i] = Math.min(inRow[i], inRow[i - 1] + 1);
  }
  for (let i = inRow.length - 2; i >= 0; i--) {
    if ((i + 1) % columns > 0) inRow[i] = Math.min(inRow[i], inRow[i + 1] + 1);
  }

  // then by way of the rows above and below
  const squares = inRow.map((distance) => distance ** 2);
  const nearest = squares.slice();
  for (let dy = 1; dy <= reach; dy++) {
    for (let above = 0, below = dy * columns; below < squares.length; above++, below++) {
      const fromAbove = squares[above] + dy * dy;
      const fromBelow = squares[below] + dy * dy;
      if (fromAbove < nearest[below]) nearest[below] = fromAbove;
      if (fromBelow < nearest[above]) nearest[above] = fromBelow;
    }
  }
  return nearest.map(Math.sqrt);
}
