import type { Node } from '../../stage';
import { alphabet } from './alphabet';
import type { Board } from './boards';
import { letter } from './letter';

/** The letters of an entry as they begin to fall; "." is a blank. For tests, and whoever looks for boards. */
export function lineUp({ frame: [x, y], size }: Board, entry: string): Node[] {
  let used = 0;
  return [...entry].flatMap((char) => {
    const width = char === '.' ? size : alphabet[char].frameSize * size;
    used += width;
    if (char === '.') return [];
    return [Object.assign(letter(char, size), { x: x + used - width / 2, y })];
  });
}
