import { background, colours } from '../../framework/parts';
import { fromEach } from '../../kit/fromEach';
import { freeRoom } from '../../kit/room';
import { task } from '../../shell/levels';
import { click, Label, Node, ScrollView, sprite, text } from '../../stage';
import { type Guessing, guessings } from './feedback';
import { KAV_RandomPassWord } from './KAV_RandomPassWord';
import { openButton, padlock } from './padlock';

function guessing(one: Guessing): Node {
  const { bottom, top } = freeRoom();
  const { digits, last } = one;
  const lock = padlock({ wheels: digits, first: 1, last, y: bottom + 286 });
  const asked = text('提问次数:0', { size: 38, color: colours.ink, y: 3 });
  const floor = bottom + 520;
  const height = top - floor - 84;
  const lines = new Node('lines', { width: 700, anchorY: 1 });
  const place = { y: floor + height / 2, width: 700, height };
  const history = new Node('history', place, lines).add(ScrollView, { content: lines });
  return new Node(
    'guessing',
    {},
    background('wood'),
    task(`猜一猜${digits}位密码，每个数字都不同`),
    history,
    new Node('asked', { y: top - 40 }, sprite('ui/pill', { width: 300, height: 68 }), asked),
    lock,
    openButton({ y: bottom + 62 }, click(KAV_RandomPassWord, 'OnBtnSubmit')),
  ).add(KAV_RandomPassWord, { guessing: one, lock, history, lines, asked: asked.need(Label) });
}

export const prefabs = fromEach(guessings, (one: Guessing) => () => guessing(one));
