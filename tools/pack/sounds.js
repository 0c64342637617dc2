import fs from 'node:fs';
import path from 'node:path';
import { secondsOf } from './mp3.js';
import { ASSETS, filesIn } from './places.js';

const FOLDER = path.join(ASSETS, 'sounds');

/** All sounds as they are: they are fetched one by one, when a scene or level wants them. */
export function packSounds() {
  const files = filesIn(FOLDER).filter((file) => file.endsWith('.mp3'));
  return files.map((file) => {
    const bytes = fs.readFileSync(path.join(FOLDER, file));
    const sound = file.slice(0, -'.mp3'.length);
    return { sound, name: `sounds/${file}`, bytes, seconds: secondsOf(bytes) };
  });
}
