import type { Direction } from '../../stage';

const letters: Partial<Record<string, Direction>> = { U: 'up', R: 'right', D: 'down', L: 'left' };

/** Reads a way that is written down with one letter for each step, such as "URRD". */
export const readWay = (way: string): Direction[] =>
  way.split('').map((letter) => {
    const direction = letters[letter];
    if (!direction) throw new Error(`${letter} is no direction`);
    return direction;
  });
