import { type Grid, readGrid } from '../../kit/board';

// An arrow is an animal that looks that way, S the start, E the end. The right way draws a picture.

/** The letter S. */
const letter = readGrid(`
  ↓  ←  ←  ←  S←
  ↓  →  ↓  ↑  ↓
  →  →  →  →  ↓
  ↑  →  ↑  ←  ↓
  E  ←  ←  ←  ←
`);

/** A snail's shell. */
const shell = readGrid(`
  S→ →  →  →  →  ↓
  →  ←  →  ←  ↓  ↓
  →  →  →  ↓  ↓  ↓
  ↑  ↑  E  ←  ↓  ↓
  ↑  ←  ↑  ←  ↓  ↓
  ↑  ←  ←  ←  ←  ←
`);

const heart = readGrid(`
  →  →  ↓  →  →  →  ↓
  ↑  ←  E  S→ ↑  ↓  ↓
  ↑  ↑  ↓  ↑  ↑  →  ↓
  ↑  ←  ↓  →  ←  ↓  ←
  ↓  ↑  ←  ↑  ↓  ←  ↑
  ↑  ←  ↑  ←  ←  ←  ↑
`);

/** A cat with two ears. */
const cat = readGrid(`
  →  ↓  →  ←  ←  →  ↓
  ↑  →  →  →  →  ↑  ↓
  ↑  ↓  ←  ↑  ↓  ↑  ↓
  ↑  ↓  →  ↑  ↑  →  ↓
  ↑  ←  →  ↑  ↑  ↓  ↓
  ↑  ↓  ←  ↑  →  →  ↓
  ↑  ←  S← E  ←  ←  ←
`);

/** The number 2. A cloud hides who looks where in its middle. */
const two = readGrid(`
  S→ →  →  →  ↓
  ↓  ←  ↑  →  ↓
  ↓  ←  ←  ←  ←
  ↓  →  ↑  ↓  ↑
  →  →  →  →  E
`);

interface EyeBoard {
  grid: Grid;
  /** Cells under a cloud. */
  hidden?: readonly number[];
  /** Those who look. */
  animal: 'dog' | 'chick';
  /** Over so many cells a hand shows newcomers whom to follow; the rest they find out. */
  guided?: number;
}

/** By the names of their levels. */
export const boards: Record<string, EyeBoard> = {
  Level_JOT_DogOneDraw: { grid: letter, animal: 'dog', guided: 4 },
  Level_JOT_DogOneDraw2: { grid: shell, animal: 'dog' },
  Level_JOT_DogOneDraw3: { grid: heart, animal: 'chick' },
  Level_JOT_DogOneDraw4: { grid: cat, animal: 'chick' },
  DogOneDraw_Cloud: { grid: two, hidden: [12, 13], animal: 'dog' },
};
