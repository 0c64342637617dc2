import { beckon, colours, pressable } from '../../framework/parts';
import { block } from '../../kit/block';
import { freeRoom } from '../../kit/room';
import { click, drawing, Node, type Point, type Shape, sprite, text } from '../../stage';
import { Level_DU_12 } from './Level_DU_12';
import { drivingPast } from './Scenery';

const seat = (x: number, y: number): Node =>
  drawing(
    { x, y },
    { box: { x: -95, y: -120, width: 190, height: 380 }, corner: 60, fill: 0x8a4a2c },
    { box: { x: -95, y: -110, width: 190, height: 380 }, corner: 60, fill: 0xd9733f },
    { box: { x: -70, y: -90, width: 140, height: 340 }, corner: 46, fill: 0xf0935a },
  );

const METAL = [0x9a8bc0, 0xf3edff] as const;

const plate = (y: number, width: number, height: number): Shape[] =>
  METAL.map((fill, i) => block(0, y + 5 * i - 5, width, height, fill, 12));

const slit = (y: number): Shape => block(0, y, 36, 12, METAL[0], 6);

/** Seen from the side. */
const windscreen = (x: number, y: number): Node =>
  drawing(
    { x, y },
    {
      line: [
        { x: -15, y: 0 },
        { x: 45, y: 190 },
      ],
      stroke: { color: 0xbfeaff, width: 22 },
      alpha: 0.9,
    },
  );

/** What is pushed into the lock. */
function buckle(place: Point): Node {
  const tongue = drawing(
    { name: 'box', width: 140, height: 140 },
    ...plate(-32, 62, 60),
    slit(-18),
    slit(-44),
  );
  return new Node(
    'safetyBeltBuckle',
    { ...place, width: 60, height: 60 },
    drawing({}, ...plate(8, 64, 34)),
    tongue,
  );
}

const lockAt = (x: number, y: number): Node =>
  drawing(
    { name: 'safetyBeltBuckle02', x, y, width: 76, height: 76 },
    { box: { x: -34, y: -40, width: 68, height: 74 }, corner: 16, fill: 0x9c1a44 },
    { box: { x: -34, y: -32, width: 68, height: 70 }, corner: 16, fill: 0xf0446a },
    { box: { x: -20, y: 14, width: 40, height: 10 }, corner: 5, fill: 0x7a1f45 },
  );

function brakePedal(x: number, y: number): Node {
  const label = text('刹车', {
    size: 46,
    color: colours.white,
    outline: { color: 0x9c1a44, width: 10 },
    y: -74,
  });
  return pressable(
    {
      name: 'brake',
      x,
      y,
      width: 200,
      height: 200,
      click: click(Level_DU_12, 'OnBtnBrake'),
    },
    sprite('tricks/pedal', { height: 190 }),
    label,
  );
}

/** A bad man drives a girl away: side view, with both looking at the player. */
export function belt(): Node {
  const { bottom, height } = freeRoom();
  // The upper edge of the car's side.
  const sill = bottom + 0.47 * height;
  const car = sprite('tricks/cabrio', { name: 'car', y: sill - 125 });
  const rob = sprite('tricks/thief', { name: 'rob', x: -115, y: sill + 138 });
  const people = sprite('tricks/girl-scared', {
    name: 'people',
    height: 366,
    x: 125,
    y: sill + 128,
  });
  const safetyBelt = drawing({ name: 'safetyBelt', x: 232, y: sill + 142, width: 30, anchorY: 1 });
  const safetyBeltBuckle = buckle(safetyBelt.position);
  const lock = lockAt(35, sill - 26);
  const brake = brakePedal(-250, bottom + 104);
  const past = drivingPast(sill - 300, 150, sill - 70);
  const riders = [
    seat(-95, sill + 10),
    seat(150, sill + 10),
    windscreen(-205, sill - 10),
    rob,
    people,
    car,
  ];
  return new Node(
    'level',
    {},
    past,
    ...riders,
    beckon(lock),
    safetyBelt,
    safetyBeltBuckle,
    brake,
  ).add(Level_DU_12, {
    safetyBelt,
    safetyBeltBuckle,
    lock,
    rob,
    people,
    car,
    brake,
    past,
    sf: ['tricks/thief-scared', 'tricks/girl-scared', 'tricks/girl-happy'],
  });
}
