import type { Ideas, Move } from '../../shell/solution';
import { patient } from './solutions';

const stroke = (...[x1, y1, x2, y2]: [number, number, number, number]): Move => ({
  draw: [
    { x: x1, y: y1 },
    { x: x2, y: y2 },
  ],
  seconds: 0.3,
});

export const ideas: Ideas = {
  level_cut_1: {
    'halves it twice without looking': [stroke(-320, -100, 320, -100), stroke(0, 270, 0, -470)],
    'waits for a large part': patient(3, 0.45),
  },
  level_cut_4: {
    'shuts the gap first': [stroke(-150, -106, 150, -106), ...patient(4)],
    'nibbles at it': patient(14, 0.08),
  },
  level_cut_6: {
    'halves it without looking': [stroke(-320, 0, 320, 0)],
    'nibbles at it': patient(14, 0.08),
    'waits for a large part': patient(4, 0.35),
  },
  level_cut_11: {
    'off with both arms': [stroke(-345, -50, 345, -50)],
    'waits for a large part': patient(4, 0.35),
  },
};
