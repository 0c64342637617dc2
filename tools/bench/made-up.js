/** Levels made up for the measurement alone: they load like real ones and show as much. */

const FAMILIES = 24;
/** Beyond the real levels' places. */
const FIRST_PLACE = 301;

const nameOf = (family, i) => `MadeUp_${family}_${i}`;

/** One of them, for an address. */
export const MADE_UP_LEVEL = nameOf(0, 0);

const PICTURES_OF_FAMILY = 24;
const PICTURES_OF_LEVEL = 8;

/** In the game's texts the r-th most frequent character stands in some 700 / r families. */
const SPREAD = 700;

const FAMILY = `
import { LevelBase, MainRoot } from '../../shell/levels';
import { Node, sprite, stage, text } from '../../stage';

class MadeUp extends LevelBase {}

const level = (words, ...pictures) => () => {
  const things = pictures.map((picture, i) =>
    sprite(picture, { x: 200 * (i % 3) - 200, y: 200 * Math.floor(i / 3) - 250, width: 150 }),
  );
  return new Node('level', {}, ...things, text(words, { size: 60, y: 350 })).add(MadeUp);
};

// With these the measurement goes from level to level.
globalThis.openLevel = (mode, place) => MainRoot.LevelSystem.LoadLevel(mode, place);
globalThis.endLevel = (end) => stage.canvas.getAllBelow(LevelBase)[0]?.[end]({ x: 0, y: 0 });
`;

/**
 * Answers the files of made-up families by their paths below src/puzzles.
 *
 * @param {number} count of levels
 * @param {string[]} characters for their texts, the most frequent ones first
 * @param {string[]} pictures that they show
 */
export function makeUpLevels(count, characters, pictures) {
  const files = {};
  for (let family = 0; family < FAMILIES; family++) {
    // Also a game that is full needs one: it brings the way into the others.
    const size = Math.max(1, Math.floor((count + family) / FAMILIES));
    const folder = `made-up-${family}`;
    const { levels, prefabs } = makeUpFamily(family, size, characters, pictures);
    const group = { list: family, mode: 0, bundle: 'gameBundle', levels };
    files[`${folder}/levels.json`] = JSON.stringify([group]);
    files[`${folder}/index.ts`] =
      `${FAMILY}\nexport const prefabs = {\n${prefabs.join('\n')}\n};\n`;
    files[`${folder}/solutions.ts`] = 'export const solutions = {};\n';
  }
  return files;
}

function makeUpFamily(family, size, characters, pictures) {
  const { shared, own } = pickCharacters(family, characters);
  const first = Math.floor((family * pictures.length) / FAMILIES);
  const [common, rare] = [takeFrom(shared), takeFrom(own)];
  const say = (count) => common(count).join('');
  const show = takeFrom([...pictures, ...pictures].slice(first, first + PICTURES_OF_FAMILY));

  const levels = {};
  const prefabs = [];
  for (let i = 0; i < size; i++) {
    const prefab = nameOf(family, i);
    const texts = { title: say(5), tips: say(8), winText: say(5), loseText: say(5) };
    levels[FIRST_PLACE + i] = { prefab, ...texts };
    const board = [rare(own.length / size).join(''), ...show(PICTURES_OF_LEVEL)];
    prefabs.push(`  ${prefab}: level(${board.map((part) => `'${part}'`).join(', ')}),`);
  }
  return { levels, prefabs };
}

/** The characters of a family: those that others use, too, and its own. */
function pickCharacters(family, characters) {
  const picked = { shared: [], own: [] };
  for (const [i, character] of characters.entries()) {
    const users = Math.max(1, Math.min(FAMILIES, Math.floor(SPREAD / (i + 1))));
    const isUser = (family + 7 * i) % FAMILIES < users;
    if (isUser) picked[users > 1 ? 'shared' : 'own'].push(character);
  }
  return picked;
}

/** Gives the next ones of a list at each call, and after the last the first again. */
function takeFrom(list) {
  let next = 0;
  return (count) => Array.from({ length: Math.ceil(count) }, () => list[next++ % list.length]);
}
