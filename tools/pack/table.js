/** The text of src/generated/assets.ts: what the code knows about the assets. */
export function writeTable({ pictures, atlases, sounds, effects, fonts, widths }) {
  // The rows are filled in as JSON, which is valid TypeScript too. `satisfies` checks the pictures
  // yet keeps their literal keys, so PictureName is a union of the real names and a misspelt one
  // fails to compile. Font pieces come as a list without names, so they don't go through rows().
  return `// Made by tools/pack from the folder assets; changes here are lost.

export interface PictureInfo {
  /** The natural size, in design units. */
  width: number;
  height: number;
  /** Edges that keep their shape when the picture is stretched: top, right, bottom, left. */
  slice?: readonly [number, number, number, number];
  /** Missing where the game doesn't name the picture. The dev server shows its file in the folder assets. */
  packed?: {
    atlas: AtlasName;
    /** Pixels for each design unit. */
    scale: number;
    /** In the atlas, in pixels: x, y, width, height, and the clear border cut off on the left and above. */
    frame: readonly [number, number, number, number, number, number];
  };
  /** Of a file that isn't the game's own. */
  address?: string;
}

/** The address of each atlas. */
export const atlases = {
${rows(atlases)}
};
export type AtlasName = keyof typeof atlases;

const pictureTable = {
${rows(pictures)}
} satisfies Record<string, PictureInfo>;

export type PictureName = keyof typeof pictureTable;
export const pictures: Record<PictureName, PictureInfo> = pictureTable;

export const sounds = {
${rows(sounds)}
};
export type SoundName = keyof typeof sounds;

/** The effects that each family of puzzles has besides the game's own. */
export const familyEffects: Record<string, readonly SoundName[]> = {
${rows(effects)}
};

export type FontName = 'text' | 'title' | 'thin';

export interface FontPiece {
  font: FontName;
  url: string;
  /** No two pieces of a font share a character. */
  characters: string;
}

export const fonts: readonly FontPiece[] = [
${fonts.map((piece) => `  ${JSON.stringify(piece)},`).join('\n')}
];

/** How wide characters are, in sizes: most of a font's are \`usual\`. */
export const widths: Record<FontName, { usual: number; others: Record<string, number> }> = {
${rows(widths)}
};
`;
}

/**
 * Names are quoted because they may contain slashes. JSON.stringify drops fields that are
 * undefined, so a picture without slice or packed simply lacks them, as the optional fields of
 * PictureInfo expect.
 */
const rows = (table) =>
  Object.entries(table)
    .map(([name, value]) => `  ${JSON.stringify(name)}: ${JSON.stringify(value, rounded)},`)
    .join('\n');

/**
 * JSON.stringify calls this for nested values as well, so numbers within frames and widths are
 * rounded too. Number() removes the zeros that toFixed adds: 1/3 becomes 0.33333, and 150 stays
 * 150.
 */
export const rounded = (_key, value) =>
  typeof value === 'number' ? Number(value.toFixed(5)) : value;
