import { readGrid } from '../../kit/board';

// An arrow is an animal that looks that way, S the start, E the end. The right way draws a picture.

/** The letter S. */
export const letter = readGrid(`
  ↓  ←  ←  ←  S←
  ↓  →  ↓  ↑  ↓
  →  →  →  →  ↓
  ↑  →  ↑  ←  ↓
  E  ←  ←  ←  ←
`);

/** A snail's shell. */
export const shell = readGrid(`
  S→ →  →  →  →  ↓
  →  ←  →  ←  ↓  ↓
  →  →  →  ↓  ↓  ↓
  ↑  ↑  E  ←  ↓  ↓
  ↑  ←  ↑  ←  ↓  ↓
  ↑  ←  ←  ←  ←  ←
`);

export const heart = readGrid(`
  →  →  ↓  →  →  →  ↓
  ↑  ←  E  S→ ↑  ↓  ↓
  ↑  ↑  ↓  ↑  ↑  →  ↓
  ↑  ←  ↓  →  ←  ↓  ←
  ↓  ↑  ←  ↑  ↓  ←  ↑
  ↑  ←  ↑  ←  ←  ←  ↑
`);

/** A cat with two ears. */
export const cat = readGrid(`
  →  ↓  →  ←  ←  →  ↓
  ↑  →  →  →  →  ↑  ↓
  ↑  ↓  ←  ↑  ↓  ↑  ↓
  ↑  ↓  →  ↑  ↑  →  ↓
  ↑  ←  →  ↑  ↑  ↓  ↓
  ↑  ↓  ←  ↑  →  →  ↓
  ↑  ←  S← E  ←  ←  ←
`);
