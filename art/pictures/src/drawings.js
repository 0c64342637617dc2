import fs from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';
import { DRAWINGS, STYLE_PARTS } from './places.js';

const require = createRequire(import.meta.url);

/** The project's own drawings: `matchstick` is drawings/matchstick.svg. */
export const ownDrawing = (name) => readSvg(DRAWINGS, name);
export const hasOwnDrawing = (name) => fs.existsSync(path.join(DRAWINGS, `${name}.svg`));

/** The parts of the game's style, which are kept there and not here. */
export const stylePart = (name) => readSvg(STYLE_PARTS, name);
export const stylePartNames = () =>
  fs
    .readdirSync(STYLE_PARTS)
    .filter((file) => file.endsWith('.svg'))
    .map((file) => path.parse(file).name);

/** A picture of the set, in colour. */
export const setPicture = (name) => fromIconPackage('fluent-emoji', name);

/** A sign in one colour, from the same makers. */
export const sign = (name) => fromIconPackage('fluent', `${name}-24-filled`);

function readSvg(folder, name) {
  const file = path.join(folder, `${name}.svg`);
  if (!fs.existsSync(file))
    throw new Error(`There is no drawing "${name}" in ${path.basename(folder)}`);
  return fs.readFileSync(file, 'utf8');
}

function fromIconPackage(set, name) {
  const { icons, aliases = {}, width = 16, height = 16 } = require(
    `@iconify-json/${set}/icons.json`,
  );
  const icon = icons[name] ?? icons[aliases[name]?.parent];
  if (!icon) throw new Error(`The set ${set} has no picture "${name}"`);
  const size = `${icon.width ?? width} ${icon.height ?? height}`;
  return `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" viewBox="0 0 ${size}">${icon.body}</svg>`;
}
