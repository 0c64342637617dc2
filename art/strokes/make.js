import fs from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';
import { outlineOf, simplified } from './outline.js';

const require = createRequire(import.meta.url);
const FAMILIES = path.join(import.meta.dirname, '../../src/puzzles');

/** Where the data has the middle of a character's square; y points up there as in the game. */
const MIDDLE = { x: 512, y: 388 };
/** How far a line may be from the true one; a character is 1024 wide. */
const LEEWAY = 2;
/** The licence asks each changed file to say how and when it was changed. */
const NOTE =
  'Strokes of the Arphic fonts, by way of hanzi-writer-data 2.0.1. Changed in January 2027: corners in place of curves, fewer points, (0, 0) in the middle. Free under the Arphic Public License: art/strokes/ARPHICPL.TXT';

const [family, given = ''] = process.argv.slice(2);
if (!family || !fs.existsSync(path.join(FAMILIES, family))) {
  console.error('npm run make FAMILY CHARACTERS: the family is a folder in src/puzzles');
  process.exit(1);
}

const file = path.join(FAMILIES, family, 'strokes.json');
const known = fs.existsSync(file) ? JSON.parse(fs.readFileSync(file, 'utf8')) : {};
const characters = new Set([...Object.keys(known.characters ?? {}), ...given]);
const entries = [...characters].map((character) => [character, strokesOf(character)]);
const data = { note: NOTE, characters: Object.fromEntries(entries) };
fs.writeFileSync(file, `${JSON.stringify(data, null, 2)}\n`);
console.log(`${path.relative(process.cwd(), file)}: ${characters.size} characters`);

function strokesOf(character) {
  const { strokes, medians } = require(`hanzi-writer-data/${character}.json`);
  return strokes.map((outline, i) => ({
    outline: pointsAsText(simplified([...outlineOf(outline)], LEEWAY)),
    line: pointsAsText(medians[i].map(([x, y]) => ({ x, y }))),
  }));
}

function pointsAsText(points) {
  return points
    .map(({ x, y }) => `${Math.round(x - MIDDLE.x)},${Math.round(y - MIDDLE.y)}`)
    .join(' ');
}
