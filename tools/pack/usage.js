import fs from 'node:fs';
import path from 'node:path';
import { ASSETS, filesIn, SOURCES } from './places.js';

const NOT_SHIPPED = /^(generated|dev|testing)\/|\.test\.|solution|ideas\.ts/;
// 'figures/sheep', and `figures/${animal}-happy` for all that fit
const FOLDERS = fs.readdirSync(path.join(ASSETS, 'pictures')).join('|');
// What only statistics and hosts are told.
const UNSEEN = /\b(statistics|explain): '.*?'/g;
const PICTURE = new RegExp(`\\b(?:${FOLDERS})/(?:[\\w-]|\\$\\{[^}]*\\})+`, 'g');
// 'pushBoxMode/stuck', and other names of that form
const SOUND = /'(\w+\/[\w/]+)'/g;
// Also that of the bundle whose levels they are.
const SOUND_FOLDERS = fs.readdirSync(path.join(ASSETS, 'sounds')).join('|');
const SOUND_FOLDER = new RegExp(`\\b(?:${SOUND_FOLDERS})\\b`, 'g');

const COMMENTS = /^\s*\/\*[\s\S]*?\*\/|(?:^|\s)\/\/.*$/gm;

/**
 * What each part of the game names: the pictures, with * for what is only known in play, what may be
 * sounds, and the characters of its texts, each with a file that has it. Parts are `loading`, `hall`,
 * `shell`, `extras`, `kit` and the puzzle families.
 */
export function readUsage() {
  const usage = new Map();
  const files = filesIn(SOURCES).filter((file) => /\.(ts|json)$/.test(file));
  for (const file of files.filter((file) => !NOT_SHIPPED.test(file))) {
    const part = partOf(file);
    if (!usage.has(part))
      usage.set(part, {
        pictures: new Set(),
        sounds: new Set(),
        soundFolders: new Set(),
        characters: new Map(),
      });
    const { pictures, sounds, soundFolders, characters } = usage.get(part);
    const source = fs.readFileSync(path.join(SOURCES, file), 'utf8');
    const text = source.replace(COMMENTS, '').replace(UNSEEN, '');
    for (const [name] of text.matchAll(PICTURE)) pictures.add(name.replace(/\$\{[^}]*\}/g, '*'));
    for (const [, name] of text.matchAll(SOUND)) sounds.add(name);
    for (const [folder] of text.matchAll(SOUND_FOLDER)) soundFolders.add(folder);
    for (const [character] of text.matchAll(/[^\p{ASCII}\s]/gu)) characters.set(character, file);
  }
  return usage;
}

function partOf(file) {
  const [folder, name] = file.split('/');
  if (folder === 'puzzles') return name;
  if (/^(shell\/loading\/|framework\/hosts\/settings)/.test(file)) return 'loading';
  if (/^(shell\/(hall\/|pages\/mode)|framework\/modes)/i.test(file)) return 'hall';
  // Few players come there, so nobody fetches its pictures and characters with others.
  if (/^(spare\/|shell\/extras\/|framework\/(hosts\/|logScreen))/.test(file)) return 'extras';
  return folder === 'kit' ? 'kit' : 'shell';
}
