// Gets the assets ready for the game: writes src/generated/assets.ts and the folder .packed/.
import fs from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

const ROOT = fileURLToPath(new URL('../..', import.meta.url));
const PICTURES = path.join(ROOT, 'assets/pictures');
const PIXELS_PER_UNIT = { ui: 2, things: 2, figures: 3, modes: 3 };

const slices = JSON.parse(fs.readFileSync(path.join(PICTURES, 'ui/slices.json'), 'utf8'));
const rows = [];
for (const group of fs.readdirSync(PICTURES).sort()) {
  const scale = PIXELS_PER_UNIT[group];
  for (const file of fs.readdirSync(path.join(PICTURES, group)).sort()) {
    if (!file.endsWith('.png')) continue;
    const png = fs.readFileSync(path.join(PICTURES, group, file));
    const name = path.parse(file).name;
    const slice = group === 'ui' && slices[name] ? `, slice: [${slices[name].join(', ')}]` : '';
    const [width, height] = [png.readUInt32BE(16) / scale, png.readUInt32BE(20) / scale];
    rows.push(`  '${group}/${name}': { width: ${width}, height: ${height}${slice}, atlas: null },`);
  }
}

const text = `// Made by tools/pack; changes here are lost.

export interface PictureInfo {
  /** In design units. */
  width: number;
  height: number;
  /** Edges that keep their shape when the picture is stretched: top, right, bottom, left. */
  slice?: readonly [number, number, number, number];
  /** null: not packed; the dev server shows assets/pictures/<name>.png. */
  atlas: string | null;
}

export const pictures = {
${rows.join('\n')}
} satisfies Record<string, PictureInfo>;

export type PictureName = keyof typeof pictures;
`;
fs.mkdirSync(path.join(ROOT, 'src/generated'), { recursive: true });
fs.writeFileSync(path.join(ROOT, 'src/generated/assets.ts'), text);
