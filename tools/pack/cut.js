import fs from 'node:fs';
import { CUTS } from './places.js';
import { rounded, writeTable } from './table.js';

/** The parts of the game of which any level may show something. */
const SHARED = ['loading', 'hall', 'shell', 'extras', 'kit'];

/**
 * Cuts the tables of the assets. `first` is what the game knows from the start, `levels` comes with
 * the first level, and `families` has what single families of puzzles name besides.
 */
export function cutTables({ atlases, pictures, sounds, effects, fonts, widths }, usage) {
  const shared = SHARED.flatMap((part) => usage.get(part) ?? []);
  const isSharedPicture = anyOf(shared.flatMap((part) => [...part.pictures]));
  const sharedSounds = new Set(shared.flatMap((part) => [...part.sounds]));
  const isSharedSound = (name) => name.startsWith('gameBundle/') || sharedSounds.has(name);

  const withSheets = (shown) => {
    const sheets = new Set(Object.values(shown).map(({ packed }) => packed?.atlas));
    return { pictures: shown, atlases: only(atlases, (atlas) => sheets.has(atlas)) };
  };
  const tablesOf = ([family, named]) => {
    const isShown = anyOf([...named.pictures]);
    const isHeard = (name) => named.soundFolders.has(name.split('/')[0]);
    return [
      family,
      {
        ...withSheets(only(pictures, (name) => isShown(name) && !isSharedPicture(name))),
        sounds: only(sounds, (name) => isHeard(name) && !isSharedSound(name)),
        familyEffects: only(effects, (name) => name === family),
      },
    ];
  };
  return {
    first: {
      ...withSheets(only(pictures, isSharedPicture)),
      sounds: only(sounds, isSharedSound),
      effects: {},
      fonts: fonts.filter((piece) => !isForLevels(piece)),
      widths,
    },
    levels: { fonts: fonts.filter(isForLevels) },
    families: Object.fromEntries(
      [...usage].filter(([part]) => !SHARED.includes(part)).map(tablesOf),
    ),
  };
}

const isForLevels = ({ url }) => url.includes('-levels-');

function anyOf(patterns) {
  const names = new RegExp(`^(${patterns.join('|').replaceAll('*', '.*')})$`);
  return (name) => names.test(name);
}

const only = (table, isWanted) =>
  Object.fromEntries(Object.entries(table).filter(([name]) => isWanted(name)));

/** Code that adds rows to the tables. */
function adding({ fonts = [], ...tables }) {
  const code = (value) => JSON.stringify(value, rounded);
  return [
    `import * as assets from '/src/generated/assets.ts';`,
    ...Object.entries(tables).map(
      ([name, rows]) => `Object.assign(assets.${name}, ${code(rows)});`,
    ),
    `assets.fonts.push(...${code(fonts)});`,
  ].join('\n');
}

const CUT = 'assets-of:';

/**
 * Players fetch the tables as they are cut: each family of puzzles begins with its own. Authors and
 * tests have them whole, so that any picture can be tried at once.
 */
export function cutAssets() {
  let cuts;
  return {
    name: 'cut-assets',
    apply: 'build',
    buildStart() {
      cuts = JSON.parse(fs.readFileSync(CUTS, 'utf8'));
    },
    resolveId: (id) => (id.startsWith(CUT) ? `\0${id}` : undefined),
    load(id) {
      if (id.endsWith('/src/generated/assets.ts')) return writeTable(cuts.first);
      const [, part] = id.split(`\0${CUT}`);
      if (part) return adding(part === 'levels' ? cuts.levels : cuts.families[part]);
    },
    transform(code, id) {
      const [, family] = /\/puzzles\/([^/]+)\/index\.ts$/.exec(id) ?? [];
      if (family) return `import '${CUT}levels';\nimport '${CUT}${family}';\n${code}`;
    },
  };
}
