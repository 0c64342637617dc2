import { button, colours } from '../../framework/parts';
import { face } from '../../kit/face';
import { Opening } from '../../kit/remark';
import { freeRoom } from '../../kit/room';
import { click, drawing, Node, type Shape, sprite, stage, turned } from '../../stage';
import { Level_PIM_RotHouse } from './Level_PIM_RotHouse';

const START = 10;

/** A fairground wheel with lamps around it; a star says where up is. */
function wheel(radius: number): Node {
  const middle = { x: 0, y: 0 };
  const disc = (size: number, fill: number, y = 0): Shape => ({
    circle: { x: 0, y },
    radius: size,
    fill,
  });
  const ray = (i: number): Shape => ({
    polygon: [
      middle,
      ...[0, 6, 12, 18].map((turn) => turned({ x: 0, y: radius - 34 }, i * 36 + turn)),
    ],
    fill: 0xfff1d9,
  });
  const lamps = Array.from({ length: 20 }, (_, i) => turned({ x: 0, y: radius - 16 }, i * 18 + 9));
  return drawing(
    {},
    disc(radius, 0xb8430a, -12),
    disc(radius, 0xff9f4a),
    disc(radius - 34, 0xfffaf0),
    ...Array.from({ length: 10 }, (_, i) => ray(i)),
    ...lamps.map((at) => ({ circle: at, radius: 8, fill: 0xfff6c9 })),
  ).append(sprite('things/star', { height: 92, y: radius - 8 }));
}

/** Its arrows point along the rim. */
function handle(x: number): Node {
  const arrow = (way: number): Shape => ({
    polygon: [
      { x: -15, y: way * 14 },
      { x: 15, y: way * 14 },
      { x: 0, y: way * 31 },
    ],
    fill: colours.white,
  });
  return sprite('ui/round-violet', { name: 'handle', x, height: 108 }).append(
    drawing({ y: 5 }, arrow(1), arrow(-1)),
  );
}

export function pony(): Node {
  const { top, bottom, height } = freeRoom();
  const radius = Math.min(345, (height - 180) / 2);
  const spare = height - 2 * radius - 180;
  const y = top - radius - 30 - 0.3 * spare;
  const size = radius * 1.34;
  const shadow = sprite('tricks/pony', { y, height: size, color: colours.ink, opacity: 38 });
  const look = face({
    size: size * 0.19,
    snout: 0.66,
    look: 'dizzy',
    x: size * 0.206,
    y: size * 0.17,
  });
  const horse = sprite('tricks/pony', { name: 'horse', y, height: size, angle: START }).append(
    look,
  );
  const knob = handle(radius - 45);
  const crank = new Node('crank', { y }, knob);
  knob.active = false;
  const pause = button({
    name: 'pause',
    label: '暂停',
    size: 60,
    colour: 'orange',
    y: (bottom + y - radius - 12) / 2,
    width: 340,
    height: 130,
    click: click(Level_PIM_RotHouse, 'OnBtnPause'),
  });
  const { width, height: high } = stage;
  return new Node(
    'level',
    { width, height: high },
    new Node('wheel', { y }, wheel(radius)),
    shadow,
    horse,
    crank,
    pause,
  )
    .add(Level_PIM_RotHouse, {
      horse,
      face: look,
      button: pause,
      handle: knob,
      crank,
      btnLabel: pause.find('label') ?? pause,
    })
    .add(Opening, { words: '头好晕，让我站正！', place: { x: 0, y: y + 250 } });
}
