// Packs the assets: writes the site's files to .packed, and what the code has to know about them
// to src/generated/assets.ts.
import fs from 'node:fs';
import { forgetOldEntries, writeWhole } from './cache.js';
import { writeCredits } from './credits.js';
import { packFonts } from './fonts.js';
import { packPictures } from './pictures.js';
import { TABLE } from './places.js';
import { Site } from './site.js';
import { packSounds } from './sounds.js';
import { writeTable } from './table.js';
import { readUsage } from './usage.js';

const usage = readUsage();
const { pictures, sheets } = await packPictures(usage);
const { pieces, widths } = await packFonts(usage);
const sounds = packSounds();

const site = new Site();
const table = writeTable({
  atlases: toTable(sheets, (sheet) => [sheet.atlas, site.add(sheet)]),
  pictures: toTable(pictures, ({ name, width, height, slice, packed }) => [
    name,
    { width, height, slice, packed },
  ]),
  sounds: toTable(sounds, (sound) => [
    sound.sound,
    { url: site.add(sound), seconds: sound.seconds },
  ]),
  fonts: pieces.map((piece) => ({
    font: piece.font,
    url: site.add(piece),
    characters: piece.characters,
  })),
  widths,
});
site.addNamed('credits.txt', Buffer.from(writeCredits()));
site.write();
if (!fs.existsSync(TABLE) || fs.readFileSync(TABLE, 'utf8') !== table) writeWhole(TABLE, table);
forgetOldEntries();

function toTable(list, row) {
  return Object.fromEntries(list.map(row));
}
