import fs from 'node:fs';
import path from 'node:path';
import { ASSETS, ROOT } from './places.js';

/** What the site has to say about other people's work: the credits, then the licences in full. */
export function writeCredits() {
  const fonts = path.join(ASSETS, 'fonts');
  const texts = [
    ['', path.join(ROOT, 'CREDITS.md')],
    ...licencesIn(fonts),
    ...licencesIn(path.join(ROOT, 'art/strokes')),
    ...libraries().flatMap((library) => licencesIn(path.join(ROOT, library))),
  ];
  return texts.map(([title, file]) => `${title}${fs.readFileSync(file, 'utf8')}`).join('\n\n');
}

function licencesIn(folder) {
  const files = fs.readdirSync(folder).filter((file) => /^(OFL|ARPHICPL|licen[cs]e)/i.test(file));
  return files.map((file) => [
    `---- ${path.relative(ROOT, folder).replace('node_modules/', '')}: ${file}\n\n`,
    path.join(folder, file),
  ]);
}

/** Packages that are not only for building and testing. */
function libraries() {
  const { packages } = JSON.parse(fs.readFileSync(path.join(ROOT, 'package-lock.json'), 'utf8'));
  return Object.keys(packages).filter((name) => name !== '' && !packages[name].dev);
}
