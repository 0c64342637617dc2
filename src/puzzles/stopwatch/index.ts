import { beckon, button, colours } from '../../framework/parts';
import { face } from '../../kit/face';
import { freeRoom } from '../../kit/room';
import { task } from '../../shell/levels';
import { click, drawing, Node, type Prefab, sprite, text } from '../../stage';
import { Level_PIM_TimeOut } from './Level_PIM_TimeOut';

const DIGITS = 0xfff27a;

/** The title leaves a gap for a word that comes off. */
const BEFORE = '把秒表停在';
const GAP = ' '.repeat(11);
const TITLE = `${BEFORE}${GAP}就赢啦！`;

/** The word in its gap, on the title's card. */
function looseWord(): { words: Node; targetTimeShow: Node } {
  const [whole, before, gap] = [TITLE, BEFORE, GAP].map((part) => text(part, { size: 38 }).width);
  const x = before + gap / 2 - whole / 2;
  const label = text('09:83', {
    size: 40,
    color: colours.violet,
    outline: { color: colours.white, width: 10 },
  });
  const targetTimeShow = new Node('targetTimeShow', { x, width: 170, height: 108 }, label);
  const line = [x - 50, x + 50].map((end) => ({ x: end, y: -20 }));
  const dots = { line, stroke: { color: colours.lavender, width: 5, dash: [1, 12] as const } };
  return { words: new Node('words', { y: 5 }, drawing({}, dots), targetTimeShow), targetTimeShow };
}

function stopwatch(): Node {
  const { top, bottom, height } = freeRoom();
  const size = Math.min(810, height - 180);
  const unit = size / 504;
  const timeShow = text('00:00', {
    name: 'timeShow',
    size: 76 * unit,
    color: DIGITS,
    y: -103 * unit,
  });
  const look = face({ size: 104 * unit, y: 38 * unit });
  const watch = new Node(
    'watch',
    { y: top - size / 2, width: 420 * unit, height: size },
    sprite('tricks/stopwatch', { height: size }),
    look,
    timeShow,
  );
  const start = button({
    name: 'start',
    label: '开始',
    size: 60,
    colour: 'orange',
    y: (bottom + top - size) / 2,
    width: 340,
    height: 130,
    click: click(Level_PIM_TimeOut, 'OnBtnPause'),
  });
  const { words, targetTimeShow } = looseWord();
  return new Node('level', {}, task(TITLE), watch, beckon(new Node('stand', {}, start)), words).add(
    Level_PIM_TimeOut,
    {
      timeShow,
      targetTimeShow,
      targetTime: 9.83,
      words,
      watch,
      face: look,
      button: start,
      btnLabel: start.find('label') ?? start,
    },
  );
}

export const prefabs: Record<string, Prefab> = { Level_PIM_TimeOut: stopwatch };
