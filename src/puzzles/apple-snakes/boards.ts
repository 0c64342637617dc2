import { readGrid } from '../../kit/board';

// Y and G are the heads of the yellow and the green snake, with t their tails and with f their
// flags. Small letters are apples of one colour, dots are red ones for both.

/** Two snakes that turn around each other. */
export const dance = readGrid(`
  Yt Y  .  .  .
  .  .  .  .  .
  .  Gf .  .  .
  .  .  .  Yf .
  .  .  .  .  .
  .  .  .  G  Gt
`);

/** Green apples stand in the yellow snake's way. */
export const hedge = readGrid(`
  .  .  .  .  .  .
  .  Yf g  .  .  .
  .  .  .  .  .  .
  Yt Y  g  .  G  Gt
  .  .  .  .  .  .
  .  .  g  .  Gf .
  .  .  .  .  .  g
`);

/** Each snake has to fetch its own apples from the middle. */
export const market = readGrid(`
  Yt .  .  g  g  Gf
  Y  .  .  .  .  .
  .  .  g  g  .  .
  .  .  y  y  .  .
  .  .  .  .  .  G
  Yf y  y  .  .  Gt
`);
