import { button, colours, pressable, roundButton } from '../../framework/parts';
import { click, drawing, Node, type Prefab, placeInGrid, sprite, text } from '../../stage';
import { level34 } from './level34';
import { level45 } from './level45';

const TILE = 130;
const WORD_SCALE = 0.52;

/** The characters in disorder, and all sentences that they make. */
function sentence(signs: string, ...right: readonly string[]): Node {
  const rightWords = right.map((words) =>
    [...words].map((sign) => signs.indexOf(sign) + 1).join(''),
  );
  const tiles = [...signs].map((sign, i) =>
    pressable(
      {
        name: `timu1_${i + 1}`,
        width: TILE,
        height: TILE,
        click: click(level34, 'clickWord', String(i + 1)),
      },
      sprite('ui/card', { width: TILE, height: TILE }),
      text(sign, { size: 76, color: colours.ink, y: 4 }),
    ),
  );
  placeInGrid(tiles, 3, TILE + 20);
  const answerNode = new Node('answerNode', { y: 290, width: 660, height: 100 });
  const line = { box: { x: -330, y: 232, width: 660, height: 8 }, corner: 4, fill: 0xd8c9ef };
  const shuangxin = roundButton({
    name: 'shuangxin',
    colour: 'white',
    sign: 'ui/sign-again',
    signColour: colours.green,
    x: 290,
    y: 130,
    click: click(level34, 'clickRefresh'),
  });
  const rows = new Node('tiles', { y: -190 }, ...tiles);
  return new Node('level', {}, drawing({}, line), answerNode, rows, shuangxin).add(level34, {
    tiles,
    answerNode,
    rightWords,
    wordScale: WORD_SCALE,
  });
}

const quiz: readonly [question: string, answers: readonly string[], right: number][] = [
  ['什么东西越洗越脏？', ['水', '袜子', '苹果'], 1],
  ['什么门永远关不上？', ['校门', '球门', '冰箱门'], 2],
  ['谁的路最窄？', ['蚂蚁', '蜗牛', '冤家'], 3],
  ['什么布剪不断？', ['花布', '瀑布', '抹布'], 2],
  ['什么蛋不能吃？', ['零蛋', '咸蛋', '鸭蛋'], 1],
];

const PAD = { width: 620, height: 460 };
const PAD_Y = 60;

function sheet([question, answers]: (typeof quiz)[number], i: number): Node {
  const options = answers.map((answer, k) => `${k + 1}  ${answer}`).join('\n');
  return new Node(
    `quest${i}`,
    { ...PAD, y: PAD_Y, order: -i, opacity: i === 0 ? 255 : 0 },
    sprite('ui/card', PAD),
    text(question, { size: 50, color: colours.ink, wrap: 560, y: 130 }),
    text(options, { size: 46, color: colours.violet, align: 'left', leading: 1.5, y: -50 }),
  );
}

/** What stays of a torn sheet below the pad's upper edge. */
function scrap(): Node {
  const top = PAD_Y + PAD.height / 2;
  const torn = Array.from({ length: 12 }, (_, i) => ({
    x: -290 + i * 52,
    y: top - (i % 2 ? 26 : 8),
  }));
  const edge = [{ x: -290, y: top + 14 }, ...torn, { x: 282, y: top + 14 }];
  return drawing({ active: false, order: 1 }, { polygon: edge, fill: 0xefe3cf });
}

function questions(): Node {
  const quests = quiz.map(sheet);
  const timeCountLabel = text('', { size: 60, color: colours.ink, y: 370 });
  const CanJiao = scrap();
  const buttons = [1, 2, 3].map((answer) =>
    button({
      name: `answer${answer}`,
      colour: 'violet',
      label: String(answer),
      size: 60,
      width: 190,
      height: 126,
      x: (answer - 2) * 215,
      y: -300,
      click: click(level45, 'clickAnswer', String(answer)),
    }),
  );
  return new Node('level', {}, timeCountLabel, ...quests, CanJiao, ...buttons).add(level45, {
    timeCountLabel,
    timeCount: 60,
    quests,
    CanJiao,
    rightAnswer: quiz.map(([, , right]) => right),
  });
}

export const prefabs: Record<string, Prefab> = {
  // The old joke about who likes it hot.
  Level_1: () =>
    sentence(
      '辣四孩我不川怕小们',
      '我们四川小孩不怕辣',
      '我们四川小孩辣不怕',
      '我们四川小孩怕不辣',
    ),
  Level_2: () => sentence('火请了我锅他一吃顿', '他请我吃了一顿火锅', '我请他吃了一顿火锅'),
  Level_3: () => sentence('高龟子比一乌头兔', '兔子比乌龟高一头', '乌龟比兔子高一头'),
  Level_45: questions,
};
