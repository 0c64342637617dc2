import type { Point } from '../../stage';

export type Direction = 'up' | 'right' | 'down' | 'left';

/** One step each way on a board whose rows count downwards. */
export const directions: Readonly<Record<Direction, Point>> = {
  up: { x: 0, y: -1 },
  right: { x: 1, y: 0 },
  down: { x: 0, y: 1 },
  left: { x: -1, y: 0 },
};

const letters: Partial<Record<string, Direction>> = { U: 'up', R: 'right', D: 'down', L: 'left' };

/** Reads a way that is written down with one letter for each step, such as "URRD". */
export const readWay = (way: string): Direction[] =>
  way.split('').map((letter) => {
    const direction = letters[letter];
    if (!direction) throw new Error(`${letter} is no direction`);
    return direction;
  });
