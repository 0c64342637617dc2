import { invite } from '../../framework/parts';
import { actor } from '../../kit/actors';
import { Blocker, drawing, Node, type Prefab, type Shape, sprite, stage } from '../../stage';
import { Level_KAV_1 } from './Level_KAV_1';
import { flood, water } from './Water';

/** The pipe's middle; the cellar goes on beyond the left edge. */
const PIPE = 85;
const LEFT = -720;
const HOLE = { x: -110, y: PIPE };
const FLOOD = -345;

const box = (
  left: number,
  bottom: number,
  width: number,
  height: number,
  fill: number,
  corner = 0,
): Shape => ({
  box: { x: left, y: bottom, width, height },
  corner,
  fill,
});

/** Lying metal, thicker where two pieces meet. */
function pipe(left: number, right: number, thick = 150): Node {
  const [width, low] = [right - left, PIPE - thick / 2];
  return drawing(
    {},
    box(left, low - 12, width, thick, 0x5d519c, 14),
    box(left, low, width, thick, 0x9a8fd6, 14),
    box(left, low + 0.34 * thick, width, 0.6 * thick, 0xb9b0ea, 14),
    box(left, low + 0.68 * thick, width, 0.16 * thick, 0xeeeaff, 10),
  );
}

const joint = (x: number): Node => pipe(x - 27, x + 27, 196);

/** Tiles on the wall. */
function cellar(): Node {
  const high = stage.height / 2 + 20;
  const lines: Shape[] = [];
  for (let x = LEFT; x <= 400; x += 112) lines.push(box(x, -high, 7, 2 * high, 0xc3e4f2));
  for (let y = -high; y <= high; y += 112) lines.push(box(LEFT, y, 1140, 7, 0xc3e4f2));
  return drawing({}, box(LEFT, -high, 1140, 2 * high, 0xdcf2fb), ...lines);
}

/** On which the things to mend it with lie. */
const bench = (): Node =>
  drawing(
    {},
    box(165, -430, 26, 210, 0x9a5233, 8),
    box(330, -430, 26, 210, 0x9a5233, 8),
    box(145, -240, 240, 34, 0x9a5233, 14),
    box(145, -232, 240, 30, 0xe09a5c, 14),
  );

/** Points to where the pipe comes from, once that is to be found. */
function wayBack(): Node {
  const arrow = new Node(
    'arrow',
    { x: -335, y: PIPE + 20, opacity: 0 },
    sprite('things/arrow', { height: 100, angle: -90 }),
  );
  invite(arrow);
  return arrow;
}

const corkInHole = (): Node =>
  new Node(
    'CorkRepair',
    { x: HOLE.x - 41, y: HOLE.y, width: 210, height: 150, opacity: 0, clip: true },
    sprite('tricks/cork', { x: 41, height: 92, angle: 65, scale: 0.45 }),
  );

function leakingPipe(): Node {
  const height = FLOOD - HOLE.y;
  const Bigflow = water('Bigflow', 150, -height + 10, HOLE);
  const Smallflow = water('Smallflow', 46, -height + 10, { x: HOLE.x + 40, y: HOLE.y - 30 });
  const hole = sprite('tricks/crack', { name: 'hole', ...HOLE, height: 84 });
  const HoleBlock = new Node('HoleBlock', { ...HOLE, width: 150, height: 150 });
  const CorkRepair = corkInHole();
  const TapeRepair = sprite('tricks/tape-strip', {
    ...HOLE,
    name: 'TapeRepair',
    height: 170,
    opacity: 0,
  });
  const WaterPipe1 = new Node(
    'WaterPipe1',
    {},
    pipe(-345, 420),
    joint(-330),
    joint(170),
    hole,
    Bigflow,
    Smallflow,
    CorkRepair,
    TapeRepair,
    HoleBlock,
  );
  const Valve = sprite('tricks/valve', { name: 'Valve', x: -512, y: PIPE + 20, height: 250 });
  const grip = new Node('grip', { x: -455, y: PIPE, width: 370, height: 420 });
  const arrow = wayBack();
  const WaterPipe2 = new Node('WaterPipe2', {}, pipe(LEFT, -360), joint(-690), Valve);
  const worker = actor('worker', { x: 70, y: -470, height: 270 });
  const Cork = sprite('tricks/cork', { name: 'Cork', x: 205, y: -158, height: 104 });
  const Tape = sprite('tricks/tape', { name: 'Tape', x: 305, y: -158, height: 104 });
  const duck = sprite('things/duck', { x: -260, y: 30, height: 96 });
  const { width, height: high } = stage;
  const GameLayer = new Node(
    'GameLayer',
    { width: 3 * width, height: high },
    cellar(),
    WaterPipe1,
    // The cork that the water blows out falls behind it.
    WaterPipe2,
    arrow,
    grip,
    bench(),
    worker,
    flood(FLOOD, duck),
    Cork,
    Tape,
  );
  const Mask = new Node('Mask', { width, height: high, active: false }).add(Blocker);
  const Right = sprite('things/thumb-up', {
    name: 'Right',
    x: -330,
    y: -170,
    height: 150,
    active: false,
  });
  GameLayer.append(Right);
  return new Node('level', {}, GameLayer, Mask).add(Level_KAV_1, {
    GameLayer,
    Bigflow,
    Smallflow,
    HoleBlock,
    Cork,
    Tape,
    Valve,
    grip,
    arrow,
    hole,
    CorkRepair,
    TapeRepair,
    Mask,
    Right,
    worker,
  });
}

export const prefabs: Record<string, Prefab> = { Level_KAV_1: leakingPipe };
