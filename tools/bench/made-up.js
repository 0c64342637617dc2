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
    const size = Math.floor((count + family) / FAMILIES);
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
  const usersOf = (rank) => Math.min(FAMILIES, Math.floor(SPREAD / (rank + 1)));
  const isUser = (rank) => (family + 7 * rank) % FAMILIES < Math.max(1, usersOf(rank));
  const ranks = [...characters.keys()].filter(isUser);
  const nextOf = (list) => {
    let at = 0;
    return (count) => Array.from({ length: count }, () => list[at++ % list.length]);
  };
  const common = nextOf(ranks.filter((rank) => usersOf(rank) > 1).map((rank) => characters[rank]));
  const own = ranks.filter((rank) => usersOf(rank) < 2).map((rank) => characters[rank]);
  const rare = nextOf(own);
  const first = Math.floor((family * pictures.length) / FAMILIES);
  const shown = nextOf([...pictures, ...pictures].slice(first, first + PICTURES_OF_FAMILY));

  const levels = {};
  const prefabs = [];
  for (let i = 0; i < size; i++) {
    const prefab = nameOf(family, i);
    const say = (count) => common(count).join('');
    const texts = { title: say(5), tips: say(8), winText: say(5), loseText: say(5) };
    levels[FIRST_PLACE + i] = { prefab, ...texts };
    const board = [rare(Math.ceil(own.length / size)).join(''), ...shown(PICTURES_OF_LEVEL)];
    prefabs.push(`  ${prefab}: level(${board.map((part) => `'${part}'`).join(', ')}),`);
  }
  return { levels, prefabs };
}
