import sharp from 'sharp';

const COLUMNS = 4;
/** Round each picture: for its time above, and for a scale above and at the left. */
const HEAD = 44;
const SIDE = 34;
const GAP = 10;
const MARK = 50;

const words = (text, x, y, anchor) =>
  `<text x="${x}" y="${y}" text-anchor="${anchor}">${text}</text>`;

/** What frames a picture: when it was taken, and a scale for the places of the next moves. */
function scale(seconds, width, height) {
  const marks = (length) => Array.from({ length: Math.ceil(length / MARK) }, (_, i) => i * MARK);
  const across = marks(width).map((x) => words(x, SIDE + x, HEAD - 6, 'middle'));
  const down = marks(height).map((y) => words(y, SIDE - 4, HEAD + y + 5, 'end'));
  return Buffer.from(
    `<svg width="${width + SIDE}" height="${height + HEAD}" fill="#fff" font-family="sans-serif" font-size="14">
      <text x="${SIDE}" y="18" font-size="18">${seconds.toFixed(2)} s</text>${across.join('')}${down.join('')}
    </svg>`,
  );
}

/** One picture as it is; several side by side, each with its time and a scale. */
export async function writeFilm(frames, file) {
  if (frames.length === 1) return sharp(frames[0].picture).toFile(file);
  const { width, height } = await sharp(frames[0].picture).metadata();
  const places = frames.map((_, i) => ({
    left: (i % COLUMNS) * (width + SIDE + GAP),
    top: Math.floor(i / COLUMNS) * (height + HEAD + GAP),
  }));
  const sheet = {
    width: Math.min(COLUMNS, frames.length) * (width + SIDE + GAP),
    height: Math.ceil(frames.length / COLUMNS) * (height + HEAD + GAP),
  };
  await sharp({ create: { ...sheet, channels: 3, background: '#000' } })
    .composite(
      frames.flatMap(({ picture, seconds }, i) => {
        const { left, top } = places[i];
        return [
          { input: scale(seconds, width, height), left, top },
          { input: picture, left: left + SIDE, top: top + HEAD },
        ];
      }),
    )
    .png()
    .toFile(file);
}
