import fs from 'node:fs';
import path from 'node:path';
import { LISTS } from './places.js';

export const listNames = () => fs.readdirSync(LISTS).map((file) => path.parse(file).name);

/**
 * Reads `lists/<name>.txt`: one picture a line, written as `file name | source | size | rim`.
 * A # with nothing or a space behind it starts a comment.
 *
 * @returns {{ file: string, source: string, size: string, rim: string }[]}
 */
export function readList(name) {
  const rows = new Map();
  const lines = fs.readFileSync(path.join(LISTS, `${name}.txt`), 'utf8').split('\n');
  for (const [index, line] of lines.entries()) {
    const content = line.replace(/(^|\s)#( .*)?$/, '').trim();
    if (content === '') continue;
    const cells = content.split('|').map((cell) => cell.trim());
    const [file, source, size, rim] = cells;
    const complain = (problem) => {
      throw new Error(`lists/${name}.txt, line ${index + 1}: ${problem}`);
    };
    if (cells.length !== 4) complain('a picture needs "file name | source | size | rim"');
    if (rows.has(file)) complain(`there is a picture "${file}" already`);
    rows.set(file, { file, source, size, rim });
  }
  return [...rows.values()];
}
