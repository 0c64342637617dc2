import { pressable } from '../../framework/parts';
import { block } from '../../kit/block';
import { freeRoom } from '../../kit/room';
import { click, drawing, Node, sprite, stage } from '../../stage';
import { Level_REM_10 } from './Level_REM_10';

const WOOD = { dark: 0x9a5233, body: 0xd98a4f, light: 0xf0ab6d, hollow: 0x5c3350 };

/** A wall with stripes, and a floor. */
function walls(floor: number): Node {
  const { height } = stage;
  const stripes = Array.from({ length: 8 }, (_, i) =>
    block(i * 107 - 375, 0, 53, height, 0xfff0cf),
  );
  return drawing(
    { name: 'walls' },
    block(0, 0, 760, height, 0xffe9bd),
    ...stripes,
    block(0, floor - 500, 760, 1000, 0xe8b98a),
    block(0, floor, 760, 26, 0xfffdf6),
    { ...block(-150, floor - 130, 420, 120, 0xc9b0ff, 60), alpha: 0.8 },
  );
}

/** Its front slides down, and what is inside stays dark. */
function drawer(which: number, y: number): Node {
  const front = drawing(
    { name: 'chouti', y: 50 },
    block(0, -58, 262, 130, WOOD.dark, 20),
    block(0, -50, 262, 130, WOOD.light, 20),
    block(0, -50, 226, 94, WOOD.body, 14),
    block(0, -52, 74, 26, 0xb8430a, 13),
    block(0, -47, 74, 24, 0xffd04a, 12),
  );
  const hollow = drawing({}, block(0, 0, 270, 138, WOOD.hollow, 20));
  return pressable(
    {
      name: `drawer${which}`,
      x: 195,
      y,
      width: 280,
      height: 150,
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
    block(195, (top + floor) / 2 - 8, 330, top - floor, WOOD.dark, 26),
    block(195, (top + floor) / 2, 330, top - floor, WOOD.body, 26),
    block(195, top + 4, 360, 34, WOOD.dark, 16),
    block(195, top + 10, 360, 32, WOOD.light, 16),
  );
  const shelf = drawing(
    {},
    block(205, 212, 350, 30, WOOD.dark, 14),
    block(205, 218, 350, 28, WOOD.light, 14),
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
    x: pocket.x + 110,
    y: pocket.y + 70,
    height: 110,
    active: false,
  });
  return new Node(
    'level',
    {},
    walls(floor),
    shelf,
    ...onShelf,
    ...things,
    cabinet,
    ...rows,
    Telephone,
    MenNode,
    PhoneNode,
    Pocket,
    MusicNode,
    PhoneRates,
  ).add(Level_REM_10, {
    MenNode,
    PhoneNode,
    Telephone,
    PhoneRates,
    Pocket,
    MusicNode,
    drawers: [
      { drawer: rows[0], things: things.slice(0, 2) },
      { drawer: rows[1], things: things.slice(2) },
    ],
  });
}
