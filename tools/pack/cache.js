import { createHash } from 'node:crypto';
import fs from 'node:fs';
import path from 'node:path';
import { CACHE, DRAFTS } from './places.js';

const KEPT_DAYS = 14;

export function hash(...contents) {
  const sum = createHash('sha256');
  for (const content of contents) sum.update(content).update('\0');
  return sum.digest('hex').slice(0, 16);
}

/**
 * Gives what `make` made before from the same inputs. `make` returns { bytes, info }: the content
 * of a file and what the game has to know about it. `maker` is the module whose changes count.
 */
export async function cached(maker, inputs, make) {
  const entry = path.join(CACHE, hash(fs.readFileSync(maker), ...inputs));
  if (fs.existsSync(`${entry}.json`)) {
    return {
      bytes: fs.readFileSync(`${entry}.bin`),
      info: JSON.parse(fs.readFileSync(`${entry}.json`, 'utf8')),
    };
  }
  const made = await make();
  writeWhole(`${entry}.bin`, made.bytes);
  writeWhole(`${entry}.json`, JSON.stringify(made.info));
  return made;
}

/** Never leaves half a file: tests and a dev server may pack at the same time. */
export function writeWhole(file, content) {
  const draft = path.join(DRAFTS, `${process.pid}-${path.basename(file)}`);
  for (const folder of [DRAFTS, path.dirname(file)]) fs.mkdirSync(folder, { recursive: true });
  fs.writeFileSync(draft, content);
  fs.renameSync(draft, file);
}

export function forgetOldEntries() {
  const oldest = Date.now() - KEPT_DAYS * 24 * 3600 * 1000;
  for (const file of fs.readdirSync(CACHE)) {
    const entry = path.join(CACHE, file);
    const { mtimeMs } = fs.statSync(entry, { throwIfNoEntry: false }) ?? {};
    if (mtimeMs < oldest) fs.rmSync(entry, { force: true });
  }
}
