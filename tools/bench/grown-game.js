import { execFileSync } from 'node:child_process';
import fs from 'node:fs';
import path from 'node:path';
import { characterWidths } from '../pack/font-file.js';
import { ASSETS, filesIn, ROOT } from '../pack/places.js';
import { readUsage } from '../pack/usage.js';
import { makeUpLevels } from './made-up.js';

/** So large is the game meant to become. */
const LEVELS = 900;
const CHARACTERS = 3000;

const FOLDER = path.join(ROOT, '.cache/grown-game');
const COPIED = [
  'src',
  'tools',
  'index.html',
  'vite.config.js',
  'package.json',
  'package-lock.json',
];
const SHARED = ['art', 'assets', 'node_modules', 'CREDITS.md'];

/**
 * Builds a copy of the game in which made-up levels fill the lists up to their full size. Nothing
 * made up comes near the real download.
 *
 * @returns the folder of the built site, and where its levels stand
 */
export async function buildGrownGame() {
  copyGame();
  const puzzles = path.join(FOLDER, 'src/puzzles');
  const missing = LEVELS - listLevels(puzzles).length;
  const files = makeUpLevels(missing, await listCharacters(), listPictures());
  for (const [name, content] of Object.entries(files)) {
    const file = path.join(puzzles, name);
    fs.mkdirSync(path.dirname(file), { recursive: true });
    fs.writeFileSync(file, content);
  }
  const run = (...command) =>
    execFileSync(process.execPath, command, { cwd: FOLDER, stdio: 'inherit' });
  run('tools/pack/index.js');
  run('node_modules/vite/bin/vite.js', 'build', '--logLevel', 'warn');
  return { folder: path.join(FOLDER, 'dist'), levels: listLevels(puzzles) };
}

function copyGame() {
  fs.mkdirSync(FOLDER, { recursive: true });
  for (const name of [...COPIED, ...SHARED]) {
    const [from, to] = [ROOT, FOLDER].map((folder) => path.join(folder, name));
    fs.rmSync(to, { recursive: true, force: true });
    if (SHARED.includes(name)) fs.symlinkSync(from, to);
    else fs.cpSync(from, to, { recursive: true, preserveTimestamps: true });
  }
}

function listLevels(puzzles) {
  const files = filesIn(puzzles).filter((file) => file.endsWith('/levels.json'));
  const groups = files.flatMap((file) => JSON.parse(fs.readFileSync(path.join(puzzles, file))));
  return groups
    .filter(({ sample }) => !sample)
    .flatMap(({ list, levels }) =>
      Object.keys(levels)
        .filter((place) => !levels[place].sample)
        .map((place) => ({ list, place: Number(place) })),
    );
}

/** Those that the game has, then others. */
async function listCharacters() {
  const font = fs.readFileSync(path.join(ASSETS, 'fonts/text.woff2'));
  const known = [...readUsage().values()].flatMap(({ characters }) => [...characters]);
  const others = [...(await characterWidths(font)).keys()];
  const isChinese = (character) => /\p{Script=Han}/u.test(character);
  return [...new Set([...known, ...others])].filter(isChinese).slice(0, CHARACTERS);
}

const listPictures = () =>
  filesIn(path.join(ASSETS, 'pictures'))
    .filter((file) => /^(things|figures)\/.*\.png$/.test(file))
    .map((file) => file.slice(0, -'.png'.length));
