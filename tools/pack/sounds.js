import fs from 'node:fs';
import path from 'node:path';
import { isSpoken, secondsOf } from './mp3.js';
import { ASSETS, filesIn } from './places.js';

const FOLDER = path.join(ASSETS, 'sounds');
/** Seconds. What lasts longer is music. */
const LONGEST_EFFECT = 15;

/** All sounds as they are: they are fetched one by one, when a scene or level wants them. */
export function packSounds() {
  const files = filesIn(FOLDER).filter((file) => file.endsWith('.mp3'));
  return files.map((file) => {
    const bytes = fs.readFileSync(path.join(FOLDER, file));
    const sound = file.slice(0, -'.mp3'.length);
    const seconds = secondsOf(bytes);
    const kind = isSpoken(bytes) ? 'voice' : seconds > LONGEST_EFFECT ? 'music' : 'effect';
    return { sound, name: `sounds/${file}`, bytes, seconds, kind };
  });
}

/** The effects that each part of the game names with their folder: the others are fetched at the start. */
export function effectsByPart(usage, sounds) {
  const effects = new Set(sounds.filter(({ kind }) => kind === 'effect').map(({ sound }) => sound));
  return [...usage]
    .map(([part, named]) => [part, [...named.sounds].filter((name) => effects.has(name))])
    .filter(([, names]) => names.length > 0);
}
