import { button, colours, roundButton } from '../../framework/parts';
import { face } from '../../kit/face';
import { freeRoom } from '../../kit/room';
import { click, drawing, Node, type Point, type Shape, sprite, text, turned } from '../../stage';
import { Level_PIM_10 } from './Level_PIM_10';

const ANSWER = 7;
/** The dial's middle, from that of the picture. */
const DIAL = -30;

const bar = (from: Point, to: Point, width: number, color: number): Shape => ({
  line: [from, to],
  stroke: { color, width },
});

/** Hands and numbers; the hour hand lies on the ground. */
function dial() {
  const numbers = Array.from({ length: 12 }, (_, i) => {
    const at = turned({ x: 0, y: 154 }, -30 * (i + 1));
    return text(String(i + 1), { ...at, size: 40, color: colours.violet });
  });
  const look = face({ size: 84, look: 'asleep', y: -58 });
  const minute = drawing({}, bar({ x: 0, y: 0 }, { x: 0, y: 122 }, 15, colours.ink));
  const broken = drawing(
    { name: 'broken', x: 172, y: -262, angle: 14, width: 150, height: 90 },
    bar({ x: -44, y: 0 }, { x: 30, y: 0 }, 22, colours.ink),
    {
      polygon: [
        { x: 26, y: -26 },
        { x: 26, y: 26 },
        { x: 62, y: 0 },
      ],
      fill: colours.ink,
    },
  );
  const stab = drawing(
    { name: 'stab', angle: -62 },
    bar({ x: 0, y: -24 }, { x: 0, y: 132 }, 24, 0x7f5cec),
    bar({ x: 0, y: -24 }, { x: 0, y: 132 }, 16, colours.white),
    { circle: { x: 0, y: 120 }, radius: 30, fill: 0x7f5cec },
    { circle: { x: 0, y: 120 }, radius: 25, fill: colours.white },
  ).append(sprite('things/bell', { y: 120, width: 34 }));
  const cap = drawing({}, { circle: { x: 0, y: 0 }, radius: 19, fill: colours.orange });
  return { parts: [...numbers, look, broken, minute, stab, cap], stab, look, broken };
}

export function alarmClock(): Node {
  const { top, bottom, height } = freeRoom();
  const size = Math.min(700, height - 300);
  const { parts, stab, look, broken } = dial();
  const clock = new Node(
    'clock',
    { y: top - size / 2, width: 520, height: 600, scale: size / 600 },
    sprite('tricks/big-alarm-clock', { y: -DIAL }),
    ...parts,
  );
  // Its middle is the dial's.
  clock.y += (DIAL * size) / 600;
  clock.height = 600;
  const y = bottom + 210;
  const change = (data: '0' | '1') =>
    roundButton({
      name: data === '0' ? 'less' : 'more',
      colour: 'violet',
      sign: data === '0' ? 'ui/sign-left' : 'ui/sign-right',
      width: 104,
      x: data === '0' ? -190 : 190,
      y,
      click: click(Level_PIM_10, 'OnAnswerChangeBtn', data),
    });
  const timeShow = text('12', { size: 92, color: colours.ink, x: -28, y });
  const confirm = button({
    name: 'confirm',
    colour: 'green',
    label: '确定',
    size: 54,
    width: 330,
    height: 122,
    y: bottom + 74,
    click: click(Level_PIM_10, 'OnConfirmBtn'),
  });
  const plate = sprite('ui/card', { width: 250, height: 116, y });
  const unit = text('点', { size: 48, color: colours.ink, x: 62, y: y - 8 });
  return new Node('level', {}, clock, plate, timeShow, unit, change('0'), change('1'), confirm).add(
    Level_PIM_10,
    { clock, face: look, stab, broken, timeShow, confirm, answer: ANSWER },
  );
}
