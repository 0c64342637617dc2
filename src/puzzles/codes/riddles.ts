import { background, colours } from '../../framework/parts';
import { block } from '../../kit/block';
import { freeRoom } from '../../kit/room';
import { task } from '../../shell/levels';
import { click, drawing, Node, placeInRow, type Shape, sprite, text, turned } from '../../stage';
import { Level_REM_BullsAndCows, type Riddle } from './Level_REM_BullsAndCows';
import { openButton, padlock } from './padlock';
import { WHEEL } from './Wheel';

const PITCH = WHEEL.width + 14;

/** The colour of what comes out. */
const SUM = colours.deepOrange;

/** What the lock lies under, its own height and the button's. */
const BUTTON = 136;
const LOCK = 420;

/** Each column stands above the wheel that wants its digit. */
function sum(height: number): Node {
  const rows = ['真气人', '真真人', '气人人'];
  const line = height / 3.5;
  const heightOf = (row: number) => (1.14 - row - (row === 2 ? 0.25 : 0)) * line;
  const signs = rows.flatMap((words, row) =>
    [...words].map((word, i) => {
      const color = row === 2 ? SUM : colours.ink;
      const sign = text(word, { size: Math.min(96, line * 0.8), color });
      return Object.assign(sign, { x: (i - 1) * PITCH, y: heightOf(row) });
    }),
  );
  const add = text('+', { size: 96, color: colours.ink, x: -2.1 * PITCH, y: heightOf(1) });
  const under = (heightOf(1) + heightOf(2)) / 2;
  const rule = {
    line: [
      { x: -2.3 * PITCH, y: under },
      { x: 1.7 * PITCH, y: under },
    ],
    stroke: { color: colours.ink, width: 9 },
  };
  const card = sprite('ui/card', { width: 690, height });
  return new Node('sum', {}, card, drawing({}, rule), add, ...signs);
}

/** On the lock: which character a wheel stands for. */
const tag = (sign: string, x: number): Node =>
  drawing(
    { x, y: 40 },
    {
      circle: { x: 0, y: 0 },
      radius: 24,
      fill: SUM,
      stroke: { color: colours.white, width: 4 },
    },
  ).append(text(sign, { size: 30, color: colours.white }));

/** A hand of the clock; hours and minutes as they run, clockwise from the top. */
const clockHand = (share: number, length: number, width: number): Shape => ({
  line: [{ x: 0, y: 0 }, turned({ x: 0, y: length }, -360 * share)],
  stroke: { color: colours.ink, width },
});

/** A quarter to eleven, seen from the other side. */
function mirror(height: number): Node {
  const gleam = (x: number, width: number): Shape => ({
    line: [
      { x: x - 70, y: -height * 0.3 },
      { x: x + 70, y: height * 0.3 },
    ],
    stroke: { color: 0xffffff, width },
    alpha: 0.5,
  });
  const clock = new Node(
    'clock',
    { scaleX: -1, y: 30 },
    sprite('tricks/wall-clock', { height: Math.min(270, height * 0.66) }),
    drawing({ y: 4 }, clockHand(10.75 / 12, 54, 15), clockHand(0.75, 82, 10), {
      circle: { x: 0, y: 0 },
      radius: 11,
      fill: 0xff7a1f,
    }),
  );
  const floor = -height / 2 + 30;
  const things = (y: number, scale: number) => {
    const row = [
      sprite('things/duck', { height: 92 }),
      new Node('gap', { width: 250 }),
      sprite('things/toothbrush', { height: 96 }),
    ];
    placeInRow(row, 20);
    return new Node('things', { y, scale }, ...row);
  };
  // What lies before the mirror can be seen in it, too.
  const reflected = things(floor + 62, 0.82);
  reflected.opacity = 150;
  const shelf = (y: number, fill: number) => block(0, floor - 31 + y, 640, 30, fill, 15);
  return new Node(
    'mirror',
    {},
    drawing(
      {},
      block(0, -10, 516, height - 4, 0x7f68b5, 90),
      block(0, 0, 516, height - 4, 0xc9b6ee, 90),
      block(0, 0, 480, height - 40, 0xd5f0fb, 90),
    ),
    drawing({}, gleam(-130, 34), gleam(-70, 14), gleam(150, 24)),
    clock,
    reflected,
    drawing({}, shelf(-10, 0xa3623f), shelf(0, 0xe6a765)),
    things(floor + 26, 1),
  );
}

const isTwin = (code: string): boolean => code[1] === code[2];

const riddles = {
  Level_REM_BullsAndCows: {
    title: '算一算，哪三个数字能开锁？',
    answer: '700',
    signs: '气人人',
    answerTo(code: string) {
      if (code === '370') return '算对啦！可我要的是“气人人”。';
      return isTwin(code) ? '这样加起来可不对！' : '两个“人”是同一个数字呀！';
    },
    picture: sum,
  },
  Level_REM_BullsAndCows1: {
    title: '现在几点几分？时间就是密码',
    answer: '1045',
    signs: '',
    answerTo: (code: string) =>
      code === '0115' || code === '1315' ? '你是在照镜子吗？' : '再看看钟吧！',
    picture: mirror,
  },
} satisfies Record<
  string,
  Riddle & { title: string; signs: string; picture: (height: number) => Node }
>;

function riddle({ title, picture, signs, ...rest }: (typeof riddles)[keyof typeof riddles]): Node {
  const { top, bottom } = freeRoom();
  const floor = bottom + BUTTON + LOCK;
  const height = Math.min(540, top - floor - 20);
  const shown = Object.assign(picture(height), { y: (top + floor) / 2 });
  const lock = padlock({ wheels: rest.answer.length, y: bottom + BUTTON + 150 });
  lock.append(...[...signs].map((sign, i) => tag(sign, (i - 1) * PITCH)));
  const open = openButton({ y: bottom + 62 }, click(Level_REM_BullsAndCows, 'onBtnComit'));
  return new Node('riddle', {}, background('wood'), task(title), shown, lock, open).add(
    Level_REM_BullsAndCows,
    { riddle: rest, lock },
  );
}

export const prefabs = {
  Level_REM_BullsAndCows: () => riddle(riddles.Level_REM_BullsAndCows),
  Level_REM_BullsAndCows1: () => riddle(riddles.Level_REM_BullsAndCows1),
};
