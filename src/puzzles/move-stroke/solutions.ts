import type { Solution } from '../../shell/solution';
import { type Puzzle, puzzles, type Way } from './characters';
import { wayOf } from './hand';

export const carry = (puzzle: Puzzle, way: Way): Solution => [
  { draw: wayOf(puzzle, way) },
  { press: 'ok' },
];

export const solutions: Record<string, Solution> = Object.fromEntries(
  puzzles.map((puzzle, i) => [`${i + 1}`, carry(puzzle, puzzle.ways[0])]),
);
