import fs from 'node:fs';
import path from 'node:path';
import { hash, writeWhole } from './cache.js';
import { filesIn, SITE } from './places.js';

/** The files that the site gets besides its code. */
export class Site {
  #files = new Map();
  #changing = new Set();

  /** Names a file by its content, so that browsers may keep it for ever, and returns its address. */
  add({ name, bytes }) {
    const { dir, name: base, ext } = path.posix.parse(name);
    const url = `${dir}/${base}-${hash(bytes).slice(0, 6)}${ext}`;
    this.#files.set(url, bytes);
    return url;
  }

  /** Adds a file that people look for by its name. */
  addNamed(name, bytes) {
    this.#files.set(name, bytes);
    this.#changing.add(name);
  }

  /** Writes what is new and removes what is no longer needed. */
  write() {
    const present = fs.existsSync(SITE) ? filesIn(SITE) : [];
    for (const url of present.filter((url) => !this.#files.has(url))) {
      fs.rmSync(path.join(SITE, url), { force: true });
    }
    for (const [url, bytes] of this.#files) {
      const file = path.join(SITE, url);
      if (!fs.existsSync(file) || this.#changing.has(url)) writeWhole(file, bytes);
    }
  }
}
