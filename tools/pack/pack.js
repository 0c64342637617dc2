/*
 * Runs the whole packing: what the sources name decides which pictures go into atlases and which
 * characters into font pieces. The results become files of the site and rows of the tables, which
 * are then written for the code to import. Site only collects files until write() is called, so
 * everything must be added before that.
 */
import fs from 'node:fs';
import path from 'node:path';
import { forgetOldEntries, writeWhole } from './cache.js';
import { writeCredits } from './credits.js';
import { cutTables } from './cut.js';
import { missingSigns, packFonts } from './fonts.js';
import { packPictures } from './pictures.js';
import { CUTS, filesIn, PAGE_PICTURES, TABLE } from './places.js';
import { Site } from './site.js';
import { effectsByPart, packSounds } from './sounds.js';
import { writeTable } from './table.js';
import { readUsage } from './usage.js';

/** Whether all is well; else it says what the fonts lack. */
export async function pack() {
  const usage = readUsage();
  const { pictures, sheets } = await packPictures(usage);
  const { pieces, widths } = await packFonts(usage);

  const sounds = packSounds();

  const site = new Site();
  // Rows need the address that site.add returns, so building the tables also registers the files.
  // The rest patterns leave just name and bytes for it.
  const tables = {
    atlases: toTable(sheets, (sheet) => [sheet.atlas, site.add(sheet)]),
    pictures: toTable(pictures, ({ name, width, height, slice, packed }) => [
      name,
      { width, height, slice, packed },
    ]),
    sounds: toTable(sounds, ({ sound, seconds, kind, ...file }) => [
      sound,
      { url: site.add(file), seconds, kind },
    ]),
    effects: Object.fromEntries(effectsByPart(usage, sounds)),
    fonts: pieces.map(({ font, characters, ...file }) => ({
      font,
      url: site.add(file),
      characters,
    })),
    widths,
  };
  site.addNamed('credits.txt', writeCredits());
  // The page's own pictures: on tabs, home screens and in chats.
  for (const file of filesIn(PAGE_PICTURES))
    site.addNamed(file, fs.readFileSync(path.join(PAGE_PICTURES, file)));
  site.write();
  writeWhole(CUTS, JSON.stringify(cutTables(tables, usage)));
  // An unchanged table keeps its time, so that a dev server doesn't load the page again.
  const table = writeTable(tables);
  if (!fs.existsSync(TABLE) || fs.readFileSync(TABLE, 'utf8') !== table) writeWhole(TABLE, table);
  forgetOldEntries();
  const faults = missingSigns(usage, pieces);
  for (const fault of faults) console.error(fault);
  // The output is written even with faults. False keeps index.js from noting the state, so the
  // next run packs again and repeats the messages.
  return faults.length === 0;
}

const toTable = (list, row) => Object.fromEntries(list.map(row));
