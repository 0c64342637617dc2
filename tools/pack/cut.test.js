/*
 * Checks how cutTables shares the asset tables out between the start and the puzzle families. One
 * made-up usage map and one small set of tables are cut once, and all the expectations read that
 * result. Only the keys of pictures, atlases and sounds are compared, so the rows can stay
 * minimal.
 */
import { expect, test } from 'vitest';
import { cutTables } from './cut.js';

const part = ({ pictures = [], sounds = [], soundFolders = [] }) => ({
  pictures: new Set(pictures),
  sounds: new Set(sounds),
  soundFolders: new Set(soundFolders),
});

const table = (names, row) => Object.fromEntries(names.map((name) => [name, row(name)]));

test('players know at first what any level may show, and get the rest with the puzzles that name it', () => {
  const usage = new Map([
    ['loading', part({ pictures: ['ui/logo'] })],
    ['kit', part({ pictures: ['figures/*-sad'], sounds: ['river/splash'] })],
    ['boats', part({ pictures: ['things/boat', 'figures/*'], soundFolders: ['river'] })],
    ['mazes', part({ pictures: ['things/hedge'] })],
  ]);
  const pictures = ['ui/logo', 'figures/ox', 'figures/ox-sad', 'things/boat', 'things/hedge'];
  // The parts reach river/horn only through the folder river, while nothing names street/horn,
  // which must turn up in none of the lists compared below.
  const sounds = ['gameBundle/win', 'river/splash', 'river/horn', 'street/horn'];
  const { first, levels, families } = cutTables(
    {
      pictures: table(pictures, (name) => ({ packed: { atlas: name.split('/')[0] } })),
      atlases: { ui: 'ui.webp', figures: 'figures.webp', things: 'things.webp' },
      sounds: table(sounds, (name) => ({ url: name })),
      effects: { boats: ['river/horn'] },
      fonts: [{ url: 'fonts/text-first-1.woff2' }, { url: 'fonts/text-levels-1-2.woff2' }],
      widths: {},
    },
    usage,
  );
  const namesIn = (tables) =>
    [tables.pictures, tables.atlases, tables.sounds].map((rows) => Object.keys(rows));
  expect(namesIn(first)).toEqual([
    ['ui/logo', 'figures/ox-sad'],
    ['ui', 'figures'],
    ['gameBundle/win', 'river/splash'],
  ]);
  expect(namesIn(families.boats)).toEqual([
    ['figures/ox', 'things/boat'],
    ['figures', 'things'],
    ['river/horn'],
  ]);
  expect(namesIn(families.mazes)).toEqual([['things/hedge'], ['things'], []]);
  expect(families.boats.familyEffects).toEqual({ boats: ['river/horn'] });
  expect([first.fonts, levels.fonts].map((pieces) => pieces.map(({ url }) => url))).toEqual([
    ['fonts/text-first-1.woff2'],
    ['fonts/text-levels-1-2.woff2'],
  ]);
});
