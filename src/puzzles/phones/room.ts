import { pressable } from '../../framework/parts';
import { freeRoom } from '../../kit/room';
import { click, drawing, Node, type Shape, sprite, stage } from '../../stage';
import { Level_REM_10 } from './Level_REM_10';

const box = (
  x: number,
  y: number,
  width: number,
  height: number,
  corner: number,
  fill: number,
): Shape => ({
  box: { x: x - width / 2, y: y - height / 2, width, height },
  corner,
  fill,
});

const WOOD = { dark: 0x9a5233, body: 0xd98a4f, light: 0xf0ab6d, hollow: 0x5c3350 };

/** A wall with stripes, and a floor. */
function walls(floor: number): Node {
  const { height } = stage;
  const stripes = Array.from({ length: 8 }, (_, i) =>
    box(i * 107 - 375, 0, 53, height, 0, 0xfff0cf),
  );
  return drawing(
    { name: 'walls' },
    box(0, 0, 760, height, 0, 0xffe9bd),
    ...stripes,
    box(0, floor - 500, 760, 1000, 0, 0xe8b98a),
    box(0, floor, 760, 26, 0, 0xfffdf6),
    { ...box(-150, floor - 130, 420, 120, 60, 0xc9b0ff), alpha: 0.8 },
  );
}

/** Its front slides down, and what is inside stays dark. */
function drawer(which: number, y: number): Node {
  const front = drawing(
    { name: 'chouti', y: 50 },
    box(0, -58, 262, 130, 20, WOOD.dark),
    box(0, -50, 262, 130, 20, WOOD.light),
    box(0, -50, 226, 94, 14, WOOD.body),
    box(0, -52, 74, 26, 13, 0xb8430a),
    box(0, -47, 74, 24, 12, 0xffd04a),
  );
  const hollow = drawing({}, box(0, 0, 270, 138, 20, WOOD.hollow));
  return pressable(
    {
      name: `drawer${which}`,
      ...{ x: 195, y, width: 280, height: 150 },
      click: click(Level_REM_10, 'DrawerAni', String(which)),
    },
    hollow,
    front,
  );
}

/** She stands there, calls, or is glad; her ear is where the handset goes. */
function girl(x: number, floor: number): Node {
  const height = 560;
  const look = (name: string, picture: 'girl-sad' | 'girl' | 'girl-happy', ...more: Node[]) =>
    new Node(
      name,
      { active: name === 'Men_Normal' },
      sprite(`tricks/${picture}`, { height }),
      ...more,
    );
  const atHerEar = sprite('tricks/handset', { x: 128, y: 50, height: 72, angle: -82 });
  return new Node(
    'MenNode',
    { x, y: floor + height / 2 - 50, width: 300, height: 500 },
    look('Men_Normal', 'girl-sad'),
    look('Men_Event', 'girl', atHerEar),
    look('Men_Glad', 'girl-happy'),
  );
}

export function lostPhone(): Node {
  const { bottom, height } = freeRoom();
  const floor = bottom + 0.06 * height;
  const top = -70;
  const cabinet = drawing(
    {},
    box(195, (top + floor) / 2 - 8, 330, top - floor, 26, WOOD.dark),
    box(195, (top + floor) / 2, 330, top - floor, 26, WOOD.body),
    box(195, top + 4, 360, 34, 16, WOOD.dark),
    box(195, top + 10, 360, 32, 16, WOOD.light),
  );
  const shelf = drawing(
    {},
    box(205, 212, 350, 30, 14, WOOD.dark),
    box(205, 218, 350, 28, 14, WOOD.light),
  );
  const onShelf = [
    sprite('things/picture', { x: -180, y: 330, height: 190 }),
    sprite('things/books', { x: 110, y: 282, height: 104 }),
    sprite('things/seedling', { x: 290, y: 288, height: 116 }),
  ];
  const things = [
    sprite('things/matchbox', { x: 100, y: -140, height: 70, active: false }),
    sprite('things/gem', { x: 205, y: -140, height: 80, active: false }),
    sprite('things/spoon', { x: 305, y: -140, height: 100, active: false }),
  ];
  const rows = [drawer(0, -175), drawer(1, -335)];
  const Telephone = sprite('tricks/desk-phone', { x: 195, y: top + 90, height: 140 });
  const PhoneRates = sprite('tricks/handset', {
    name: 'PhoneRates',
    x: 195,
    y: top + 156,
    height: 84,
  });
  const MenNode = girl(-165, floor);
  const pocket = { x: MenNode.x + 38, y: MenNode.y - 112 };
  const PhoneNode = new Node(
    'PhoneNode',
    { ...pocket, width: 130, height: 130 },
    sprite('things/phone', { height: 82, angle: 8 }),
  );
  const Pocket = sprite('tricks/pocket', { ...pocket, height: 88 });
  const MusicNode = sprite('tricks/notes', {
    ...{ x: pocket.x + 110, y: pocket.y + 70, height: 110, active: false },
  });
  return new Node(
    'level',
    {},
    ...[walls(floor), shelf, ...onShelf, ...things, cabinet, ...rows, Telephone],
    ...[MenNode, PhoneNode, Pocket, MusicNode, PhoneRates],
  ).add(Level_REM_10, {
    ...{ MenNode, PhoneNode, Telephone, PhoneRates, Pocket, MusicNode },
    drawers: [
      { drawer: rows[0], things: things.slice(0, 2) },
      { drawer: rows[1], things: things.slice(2) },
    ],
  });
}
