/*
 * Decides whether packing can be skipped, by comparing a hash of paths and change times with the
 * one noted after the last success.
 */
import fs from 'node:fs';
import path from 'node:path';
import { hash, writeWhole } from './cache.js';
import { CACHE, CUTS, filesIn, ROOT, SITE, TABLE } from './places.js';

const INPUTS = ['assets', 'src', 'tools/pack', 'CREDITS.md', 'package-lock.json'];
const NOTE = path.join(CACHE, 'state');

/** Names the state of everything that packing depends on, by the times of the last changes. */
export function readState() {
  const changes = INPUTS.flatMap((input) => {
    const place = path.join(ROOT, input);
    // Joining '' to the path gives the file itself. TABLE and CUTS are skipped below because
    // packing writes them, which would change the state.
    const files = fs.statSync(place).isFile() ? [''] : filesIn(place);
    return files
      .map((file) => path.join(place, file))
      .filter((file) => file !== TABLE && file !== CUTS)
      .map((file) => `${file} ${fs.statSync(file, { throwIfNoEntry: false })?.mtimeMs}`);
  });
  return hash(changes.join('\n'));
}

export const isPacked = (state) =>
  [NOTE, SITE, TABLE, CUTS].every(fs.existsSync) && fs.readFileSync(NOTE, 'utf8') === state;

export const notePacked = (state) => writeWhole(NOTE, state);
