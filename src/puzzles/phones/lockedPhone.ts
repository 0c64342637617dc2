import { background, colours, pressable } from '../../framework/parts';
import { snore } from '../../kit/nap';
import { freeRoom } from '../../kit/room';
import {
  click,
  drawing,
  Node,
  type PictureName,
  placeInGrid,
  type Shape,
  Sprite,
  sprite,
  text,
} from '../../stage';
import { Level_REM_5 } from './Level_REM_5';

const SIZE = { width: 500, height: 880 };
/** Between keys. */
const STEP = { x: 148, y: 134 };
/** Among the keys, in the phone's space. */
const ZERO = { x: 0, y: -262 };
const SENSOR = { x: STEP.x, y: ZERO.y };

const plate = (inset: number, fill: number, corner: number, y = 0): Shape => ({
  box: {
    x: inset - SIZE.width / 2,
    y: y + inset - SIZE.height / 2,
    width: SIZE.width - 2 * inset,
    height: SIZE.height - 2 * inset,
  },
  corner,
  fill,
});

const apps: PictureName[] = [
  'things/camera',
  'things/letter',
  'things/map',
  'things/alarm-clock',
  'things/picture',
  'things/headphones',
  'things/gift',
  'things/sun',
  'things/piano',
];

const disc = (): Node =>
  drawing({}, { circle: { x: 0, y: 0 }, radius: 54, fill: 0xffffff, alpha: 0.22 });

function key(digit: string): Node {
  const look = { name: digit, width: 136, height: 124 };
  return pressable(
    { ...look, click: click(Level_REM_5, 'BoardClick', digit) },
    disc(),
    text(digit, { size: 58, color: colours.white }),
  );
}

/** They come round the phone's left edge: its owner holds it, though he is asleep. */
const fingers = (): Node[] =>
  [-10, -106, -202, -296].map((y, i) => {
    const from = { x: -SIZE.width / 2 - 90, y };
    const tip = { x: -SIZE.width / 2 + [-12, -4, -6, -18][i], y: y - 6 };
    const finger = (color: number, width: number) => ({
      line: [from, tip],
      stroke: { color, width },
    });
    return drawing({}, { ...finger(0xcf7a66, 84), shift: { x: 0, y: -6 } }, finger(0xffc8a0, 84), {
      ...finger(0xffe2c8, 30),
      shift: { x: 0, y: 16 },
    });
  });

export function lockedPhone(): Node {
  const { middle } = freeRoom();
  const keys = [...'123456789'].map(key);
  const keypad = new Node('BoardDlg', { y: ZERO.y + 2 * STEP.y }, ...keys);
  placeInGrid(keys, 3, STEP.x, STEP.y);
  const zero = Object.assign(key('0'), ZERO);
  const lb_PassWord = drawing({ name: 'lb_PassWord', y: 272 });
  const print = (name: string, color: number) =>
    sprite('tricks/fingerprint', { name, height: 84, color });
  const light = print('light', 0xffe14a);
  light.need(Sprite).given.fill = { kind: 'bottom', share: 0 };
  const FingeTrigger = new Node('FingeTrigger', { ...SENSOR, width: 96, height: 96 });
  // It wakes up when a code was wrong: until then nothing tells what the thumb is good for.
  const sensor = new Node(
    'sensor',
    { ...SENSOR, active: false },
    disc(),
    print('print', colours.white),
    light,
  );
  const Normal = new Node(
    'Normal',
    {},
    text('输入密码', { size: 42, color: colours.white, y: 346 }),
    lb_PassWord,
    keypad,
    zero,
    sensor,
  );
  const icons = apps.map((picture) => {
    const icon = sprite(picture);
    icon.scale = 108 / Math.max(icon.width, icon.height);
    return icon;
  });
  placeInGrid(icons, 3, 142, 150);
  const deskTop = new Node('deskTop', { y: 150, active: false }, ...icons);
  const PhoneNode = new Node(
    'PhoneNode',
    { x: -40, y: middle, ...SIZE },
    drawing({}, plate(0, 0x4b3170, 70, -10), plate(0, 0x9a7df0, 70), plate(20, 0x5f48b4, 52)),
    deskTop,
    Normal,
    FingeTrigger,
    ...fingers(),
  );
  // It only seems to hold the phone: its tip is a little to the right of the sensor.
  const HeadNodeTrigger = new Node('HeadNodeTrigger', { x: 91, width: 50, height: 80 });
  const Player = new Node(
    'Player',
    { x: 108, y: middle + SENSOR.y, width: 480, height: 190, anchorX: -0.08 },
    sprite('tricks/thumb', { x: 300, y: -58, angle: -14 }),
    HeadNodeTrigger,
  );
  const asleep = snore({ x: 292, y: middle + SENSOR.y + 170, height: 90 });
  return new Node('level', {}, background('paper'), PhoneNode, Player, asleep).add(Level_REM_5, {
    Player,
    HeadNodeTrigger,
    FingeTrigger,
    sensor,
    light,
    PhoneNode,
    deskTop,
    lb_PassWord,
  });
}
