import { button, crossMark } from '../../framework/parts';
import { block } from '../../kit/block';
import { click, drawing, Node, sprite, stage } from '../../stage';
import { Level_PIM_Road } from './Level_PIM_Road';
import { Level_REM_12 } from './Level_REM_12';

export function turnSignal(): Node {
  const bulb = (x: number) =>
    drawing({ x, y: 50 }, { circle: { x: 0, y: 0 }, radius: 15, fill: 0xffd04a });
  const [LeftRotationBulb, RotationBulb] = [bulb(-34), bulb(34)];
  // It drives to the right, so that home lies at its own right hand.
  const body = sprite('things/car-top-blue', { height: 180 });
  const MyCar = new Node(
    'MyCar',
    { x: -270, y: 250 },
    new Node('turned', { angle: -90 }, body, LeftRotationBulb, RotationBulb),
  );
  const OtherCar = sprite('things/car-top-red', { x: -113, y: 620, height: 180, angle: 180 });
  const PengSprite = sprite('things/explosion', { x: -113, y: 20, height: 220, active: false });
  const XNode = Object.assign(crossMark(), { x: 160, y: 60, active: false });
  const street = { color: 0xa99bc4, width: 230 };
  const way = [
    { x: -420, y: 250 },
    { x: -220, y: 240 },
    { x: -60, y: -60 },
    { x: 430, y: -300 },
  ];
  const above = [
    { x: -113, y: 700 },
    { x: -113, y: 60 },
  ];
  const road = drawing(
    {},
    block(0, 0, 760, stage.height, 0xa4e06d, 12),
    { line: way, stroke: street },
    { line: above, stroke: street },
  );
  const control = (
    label: string,
    x: number,
    method: 'LeftBulbClick' | 'goHomeClick' | 'BulbClick',
  ) =>
    button({
      name: method,
      label,
      colour: method === 'goHomeClick' ? 'green' : 'violet',
      x,
      y: 230 - stage.height / 2,
      click: click(Level_REM_12, method),
    });
  return new Node(
    'level',
    {},
    road,
    sprite('tricks/house', { x: 260, y: 70, height: 220 }),
    OtherCar,
    MyCar,
    PengSprite,
    XNode,
    control('左转', -238, 'LeftBulbClick'),
    control('回家', 0, 'goHomeClick'),
    control('右转', 238, 'BulbClick'),
  ).add(Level_REM_12, { MyCar, OtherCar, RotationBulb, LeftRotationBulb, XNode, PengSprite });
}

export function brokenRoad(): Node {
  const piece = (x: number, width: number) => [
    block(x, -8, width, 130, 0x7a6a9e),
    block(x, 0, width, 130, 0xa99bc4),
  ];
  const ends = drawing({ y: 200 }, ...piece(-300, 260), ...piece(300, 260));
  const road = drawing({ name: 'road', y: -160, width: 340, height: 190 }, ...piece(0, 340));
  const car = sprite('things/car', { x: -280, y: 262, height: 130, scaleX: -1 });
  return new Node('level', {}, ends, road, car).add(Level_PIM_Road, { road, car });
}
