import { background, colours, pressable } from '../../framework/parts';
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

const SIZE = { width: 520, height: 900 };
/** From the phone's middle. */
const SENSOR = { x: 25, y: -338 };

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

function key(digit: string): Node {
  const disc = drawing({}, { circle: { x: 0, y: 0 }, radius: 47, fill: 0xffffff, alpha: 0.22 });
  return pressable(
    { name: digit, width: 124, height: 106, click: click(Level_REM_5, 'BoardClick', digit) },
    disc,
    text(digit, { size: 52, color: colours.white }),
  );
}

export function lockedPhone(): Node {
  const { middle } = freeRoom();
  const keys = [...'123456789'].map(key);
  const keypad = new Node('BoardDlg', { y: 58 }, ...keys);
  placeInGrid(keys, 3, 136, 112);
  const zero = key('0');
  zero.y = -166;
  const lb_PassWord = drawing({ name: 'lb_PassWord', y: 296 });
  const print = (name: string, color: number) =>
    sprite('tricks/fingerprint', { name, ...SENSOR, height: 104, color });
  const light = print('light', 0xffe14a);
  light.need(Sprite).given.fill = { kind: 'bottom', share: 0 };
  const FingeTrigger = new Node('FingeTrigger', { ...SENSOR, width: 96, height: 96 });
  const ring = drawing(SENSOR, { circle: { x: 0, y: 0 }, radius: 68, fill: 0x4a3590 });
  const Normal = new Node(
    'Normal',
    {},
    text('输入密码', { size: 42, color: colours.white, y: 364 }),
    lb_PassWord,
    keypad,
    zero,
    ring,
    print('print', 0xa99bd8),
    light,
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
    { x: -50, y: middle, ...SIZE },
    drawing({}, plate(0, 0x4b3170, 70, -10), plate(0, 0x9a7df0, 70), plate(20, 0x5f48b4, 52)),
    deskTop,
    Normal,
    FingeTrigger,
  );
  // Its tip is a little to the right of the sensor.
  const HeadNodeTrigger = new Node('HeadNodeTrigger', { x: -52, width: 50, height: 80 });
  const Player = new Node(
    'Player',
    { x: 108, y: middle + SENSOR.y, width: 560, height: 190, anchorX: 0.2 },
    sprite('tricks/thumb', { x: 166 }),
    HeadNodeTrigger,
  );
  return new Node('level', {}, background('paper'), PhoneNode, Player).add(Level_REM_5, {
    Player,
    HeadNodeTrigger,
    FingeTrigger,
    light,
    PhoneNode,
    deskTop,
    lb_PassWord,
  });
}
