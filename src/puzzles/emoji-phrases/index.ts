/*
 * Builds levels in which pictures fill the gaps of a phrase. Each riddle is plain data; riddle
 * lays out its characters above and its pictures below, and gives level72 the gaps with the
 * matching picture numbers. Clicks on pictures and on the undo button go to level72 as well.
 */
import { colours, pressable, roundButton } from '../../framework/parts';
import { fitted } from '../../kit/fitted';
import {
  click,
  drawing,
  Node,
  type PictureName,
  type Prefab,
  placeInGrid,
  sprite,
  text,
} from '../../stage';
import { level72 } from './level72';

interface Riddle {
  /** Lines of the phrase. */
  lines: readonly string[];
  /** The pictures that stand for its missing characters, in their order. */
  missing: Readonly<Record<string, PictureName>>;
  /** All pictures to choose from. Wrong ones are to read funny, too. */
  choice: readonly PictureName[];
}

/**
 * The order of the keys in missing is the order in which gaps and answers are listed, so it should
 * follow the phrase. Each missing picture must also be in choice, or its index would be -1.
 */
const riddles: Record<string, Riddle> = {
  Level_72: {
    lines: ['狗嘴里吐', '不出象牙'],
    missing: { 狗: 'things/dog-face', 象: 'things/elephant', 牙: 'things/tooth' },
    choice: [
      'things/tooth',
      'things/frog',
      'things/dog-face',
      'things/ham',
      'things/elephant',
      'things/shoe',
    ],
  },
  // It sounds like a pig and a hen.
  Level_73: {
    lines: ['诸事大吉'],
    missing: { 诸: 'things/pig-face', 吉: 'things/hen' },
    choice: [
      'things/duck',
      'things/pig-face',
      'things/cow-face',
      'things/crab',
      'things/poo',
      'things/hen',
    ],
  },
  Level_74: {
    lines: ['鲜花插', '在牛粪上'],
    missing: { 花: 'things/flower', 牛: 'things/cow-face', 粪: 'things/poo' },
    choice: [
      'things/cow-face',
      'things/ice-cream',
      'things/pig-face',
      'things/flower',
      'things/cake',
      'things/poo',
    ],
  },
};

/**
 * Four characters stand at -210, -70, 70 and 210. Two lines lie 70 above and below PHRASE_Y, a
 * single one right on it.
 */
const CELL = 140;
const PHRASE_Y = 262;
const CHOICE_Y = -215;
const TRAY = 212;

/** A character on its card, or a gap with the character still to come. */
function character(sign: string, isMissing: boolean): [card: Node, sign: Node] {
  // Leaves 10 between cards. A gap is one flat face, while a given character has a darker one 7
  // lower as its edge.
  const size = CELL - 10;
  const box = { x: -size / 2, y: -size / 2, width: size, height: size };
  const faces = isMissing
    ? [{ box, corner: 26, fill: 0xd8c9ef }]
    : [
        { box: { ...box, y: box.y - 7 }, corner: 26, fill: 0xd5c3ee },
        { box, corner: 26, fill: 0xfffdf7 },
      ];
  const label = text(sign, {
    name: sign,
    size: 74,
    color: isMissing ? colours.violet : colours.ink,
  });
  return [drawing({}, ...faces), label];
}

function riddle({ lines, missing, choice }: Riddle): Node {
  const level = new Node('level');
  // Found by character, so a repeated one keeps just its last node. A missing character should
  // therefore occur once in its phrase.
  const signs = new Map<string, Node>();
  lines.forEach((line, row) => {
    [...line].forEach((sign, column) => {
      const place = {
        x: (column - (line.length - 1) / 2) * CELL,
        y: PHRASE_Y + ((lines.length - 1) / 2 - row) * CELL,
      };
      const nodes = character(sign, sign in missing);
      for (const node of nodes) node.position = place;
      signs.set(sign, nodes[1]);
      level.append(...nodes);
    });
  });

  // The trays are nodes of their own, so they stay when a picture flies off.
  const trays = choice.map(() => sprite('ui/card', { width: TRAY - 16, height: TRAY - 16 }));
  const emojis = choice.map((picture, i) =>
    pressable(
      { name: `emoji${i}`, width: 190, height: 190, click: click(level72, 'onEmoji', String(i)) },
      fitted(picture, 156),
    ),
  );
  // Both lists go through the same grid of three columns and the same shift, so each picture lies
  // on its tray.
  for (const nodes of [trays, emojis]) {
    placeInGrid(nodes, 3, TRAY);
    for (const node of nodes) node.y += CHOICE_Y;
  }
  // The pictures fly through the space in which the characters stand.
  const emojiLayout = new Node('emojiLayout', {}, ...emojis);
  const chehui = roundButton({
    name: 'chehui',
    colour: 'white',
    sign: 'ui/sign-undo',
    x: 290,
    y: 52,
    click: click(level72, 'onBtnReCall'),
  });
  // For Level_72 the gaps are 狗, 象, 牙 and the answer is 2, 4, 0, the places of their pictures in
  // choice.
  const gaps = Object.keys(missing);
  return level.append(...trays, emojiLayout, chehui).add(level72, {
    emojiLayout,
    allNeedFillFont: gaps.map((sign) => signs.get(sign) as Node),
    answer: gaps.map((sign) => choice.indexOf(missing[sign])),
  });
}

/**
 * Each entry is a function, so a level's nodes are built when it is called and not on loading.
 */
export const prefabs: Record<string, Prefab> = Object.fromEntries(
  Object.entries(riddles).map(([name, one]) => [name, () => riddle(one)]),
);
