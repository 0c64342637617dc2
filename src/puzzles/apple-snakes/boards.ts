import { type Grid, readGrid } from '../../kit/board';

// Y and G are the heads of the yellow and the green snake, with t their tails and with f their
// flags. Small letters are apples of one colour, dots are red ones for both.

/** Two snakes that turn around each other. */
const dance = readGrid(`
  Yt Y  .  .  .
  .  .  .  .  .
  .  Gf .  .  .
  .  .  .  Yf .
  .  .  .  .  .
  .  .  .  G  Gt
`);

/** Green apples stand in the yellow snake's way. */
const hedge = readGrid(`
  .  .  .  .  .  .
  .  Yf g  .  .  .
  .  .  .  .  .  .
  Yt Y  g  .  G  Gt
  .  .  .  .  .  .
  .  .  g  .  Gf .
  .  .  .  .  .  g
`);

/** Every apple is for one of the snakes only. */
const market = readGrid(`
  Yt g  g  g  g  Gf
  Y  g  g  g  g  g
  y  g  g  g  g  g
  y  y  y  y  y  g
  y  y  y  y  y  G
  Yf y  y  y  y  Gt
`);

/** Two orchards. A cloud hides the gate between them (h). */
const orchards = readGrid(`
  Yt .  .  .  .  Gt
  Y  .  .  .  .  G
  .  .  .  .  .  .
  _  _  h  h  _  _
  .  .  .  .  .  .
  .  Yf .  .  Gf .
  .  .  .  .  .  .
`);

interface SnakeBoard {
  grid: Grid;
  /** Goes at the first touch. */
  hint?: string;
  /** Cells over which a hand shows newcomers how to begin. */
  guide?: number[];
}

/** By the names of their levels. */
export const boards: Record<string, SnakeBoard> = {
  Level_JOT_AppleOneDrawNew: { grid: orchards },
  Level_JOT_AppleOneDrawNew2: { grid: dance, hint: '点击蛇头开始连线', guide: [1, 4] },
  Level_JOT_AppleOneDrawNew3: { grid: hedge, hint: '黄蛇无法吃掉绿苹果' },
  Level_JOT_AppleOneDrawNew4: { grid: market, hint: '蛇只能吃对应颜色的苹果' },
};
