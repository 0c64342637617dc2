import fs from 'node:fs';
import path from 'node:path';
import { secondsOf } from './mp3.js';
import { ASSETS } from './places.js';

const FOLDER = path.join(ASSETS, 'sounds');

/** All sounds as they are: they are fetched one by one, when a scene or level wants them. */
export function packSounds() {
  const names = fs
    .readdirSync(FOLDER, { recursive: true })
    .filter((file) => file.endsWith('.mp3'))
    .map((file) => file.split(path.sep).join('/').slice(0, -'.mp3'.length));
  return names.sort().map((sound) => {
    const bytes = fs.readFileSync(path.join(FOLDER, `${sound}.mp3`));
    return { sound, name: `sounds/${sound}.mp3`, bytes, seconds: secondsOf(bytes) };
  });
}
