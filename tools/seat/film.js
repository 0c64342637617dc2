import sharp from 'sharp';

const WIDTH = 300;
const COLUMNS = 4;
const GAP = 6;

const label = (seconds) =>
  Buffer.from(
    `<svg width="70" height="24"><rect width="70" height="24"/><text x="5" y="18" font-size="17" fill="#fff" font-family="sans-serif">${seconds.toFixed(2)} s</text></svg>`,
  );

/** One picture as it is; several side by side, each with its time. */
export async function writeFilm(frames, file) {
  if (frames.length === 1) return sharp(frames[0].picture).toFile(file);
  const { width, height } = await sharp(frames[0].picture).metadata();
  const size = { width: WIDTH, height: Math.round((WIDTH * height) / width) };
  const places = frames.map((_, i) => ({
    left: (i % COLUMNS) * (size.width + GAP),
    top: Math.floor(i / COLUMNS) * (size.height + GAP),
  }));
  const pictures = await Promise.all(
    frames.map(({ picture }) => sharp(picture).resize(size).toBuffer()),
  );
  const sheet = {
    width: Math.min(COLUMNS, frames.length) * (size.width + GAP),
    height: Math.ceil(frames.length / COLUMNS) * (size.height + GAP),
  };
  await sharp({ create: { ...sheet, channels: 3, background: '#000' } })
    .composite([
      ...pictures.map((input, i) => ({ input, ...places[i] })),
      ...frames.map(({ seconds }, i) => ({ input: label(seconds), ...places[i] })),
    ])
    .png()
    .toFile(file);
}
