/*
 * Reads the PNG files, has planAtlases assign them to atlases, and draws one sheet for each atlas.
 * The picture objects are shared by all steps: packPictures sets their atlas and scale, and pack
 * adds the frame once the sheet is there. They are complete only when all sheets are done.
 */
import fs from 'node:fs';
import path from 'node:path';
import { drawnScale, planAtlases } from './atlases.js';
import { cached } from './cache.js';
import { ASSETS, filesIn } from './places.js';

const FOLDER = path.join(ASSETS, 'pictures');
const QUALITY = 75;

/**
 * Packs the pictures that the game names.
 *
 * @returns all pictures, with their place in an atlas if they are packed, and the atlases' sheets
 */
export async function packPictures(usage) {
  const pictures = readPictures();
  const plan = planAtlases([...pictures.keys()], usage);
  const atlases = new Map();
  for (const [name, { atlas, scale }] of plan) {
    const picture = pictures.get(name);
    picture.packed = { atlas, scale };
    atlases.set(atlas, [...(atlases.get(atlas) ?? []), picture]);
  }
  const sheets = await Promise.all([...atlases].map(([atlas, members]) => pack(atlas, members)));
  return { pictures: [...pictures.values()], sheets };
}

function readPictures() {
  const slices = JSON.parse(fs.readFileSync(path.join(FOLDER, 'ui/slices.json'), 'utf8'));
  const pictures = new Map();
  // Pictures below site/ are left out here; pack.js copies them under their own names.
  const files = filesIn(FOLDER).filter((file) => /^(?!site\/).*\.png$/.test(file));
  for (const file of files) {
    const name = file.slice(0, -'.png'.length);
    const png = fs.readFileSync(path.join(FOLDER, file));
    const slice = slices[name.replace(/^ui\//, '')];
    // A PNG has its width at byte 16 and its height at byte 20. With a drawn scale of 2, 300
    // pixels give 150 units.
    const [width, height] = [16, 20].map((at) => png.readUInt32BE(at) / drawnScale(name));
    pictures.set(name, { name, png, width, height, slice });
  }
  return pictures;
}

async function pack(atlas, members) {
  const pictures = members.map(({ name, png, width, height, slice, packed: { scale } }) => ({
    name,
    png,
    size: [Math.round(width * scale), Math.round(height * scale)],
    whole: Boolean(slice),
  }));
  // Names, sizes and `whole` shape the sheet as much as the images do, so they count as inputs
  // too; the image bytes are passed separately.
  const looks = JSON.stringify(pictures.map(({ png, ...look }) => look));
  const { bytes, info } = await cached(
    new URL('sheet.js', import.meta.url),
    [looks, `${QUALITY}`, ...pictures.map(({ png }) => png)],
    async () => {
      const { drawSheet } = await import('./sheet.js');
      return drawSheet(pictures, QUALITY);
    },
  );
  for (const { name, packed } of members) packed.frame = info[name];
  return { atlas, name: `pictures/${atlas}.webp`, bytes };
}
