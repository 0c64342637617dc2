/*
 * Puts together the night scene and hands its nodes to the component that runs the crossing. Each
 * sheep gets its minutes, its two resting places and a click that carries its index. The places
 * beside the bridge, the spots in the grass and the resting places all come in pairs, the near
 * bank first, because the level picks from them by the side it is on.
 */
import { background, button, colours, pressable } from '../../framework/parts';
import { actor } from '../../kit/actors';
import { badge } from '../../kit/badge';
import { looks, meadow, readRiver } from '../../kit/meadow';
import { orderAt, Walker } from '../../kit/units';
import { task } from '../../shell/levels';
import { click, drawing, Node, type Point, type Prefab, sprite, text } from '../../stage';
import { BridgeSheep, KAV_SheepAndBridge } from './KAV_SheepAndBridge';

/** What the night leaves of all colours. */
const MOONLIGHT = 0x8f8bd6;

/**
 * The position in this list gives each sheep its name, its click id and its column, and the
 * solutions look names up in the same order.
 */
const MINUTES = [1, 3, 6, 8, 12];

/**
 * Left and right of the bridge at one height. The right one comes second, which makes it the torch
 * holder's.
 */
const pair = (y: number): [Point, Point] => [
  { x: -45, y },
  { x: 45, y },
];

const grass: [Point, Point] = [
  { x: 115, y: -190 },
  { x: 63, y: 176 },
];

/**
 * The inner circle lies over the outer one, so the light is stronger near the middle.
 */
const torch = (): Node =>
  drawing(
    { name: 'FalshLight', ...grass[0], order: 3 },
    { circle: { x: 10, y: 10 }, radius: 110, fill: 0xfff27a, alpha: 0.16 },
    { circle: { x: 10, y: 10 }, radius: 70, fill: 0xfff27a, alpha: 0.2 },
  ).append(sprite('things/flashlight', { width: 58 }));

/** Of all that walk. */
const IN_FRONT = 2000;

function sheep(UseTime: number, i: number): Node {
  // Five columns around the middle: -252, -126, 0, 126 and 252.
  const x = (i - 2) * 126;
  const places: [Point, Point] = [
    { x, y: -330 },
    { x, y: 158 },
  ];
  const look = {
    name: `sheep${i}`,
    ...places[0],
    order: orderAt(places[0].y),
    width: 110,
    height: 140,
    anchorY: 0.15,
  };
  // Shows the minutes on the sheep itself, so the player can work out the pairs.
  const number = Object.assign(badge(UseTime), { y: 4 });
  return pressable(
    { ...look, click: click(KAV_SheepAndBridge, 'OnClickSheep', String(i)) },
    actor('sheep', { height: 112 }),
    number,
  )
    .add(Walker)
    .add(BridgeSheep, { UseTime, places });
}

const night: Prefab = () => {
  const field = Object.assign(meadow(readRiver(3, 4, 3, '~ ~ ~ ~ = = ~ ~ ~ ~'), looks.meadow), {
    y: 10,
    color: MOONLIGHT,
  });
  const flock = MINUTES.map(sheep);
  const light = torch();
  // Starts at the angle that an arrival on the near bank gives it; on the far bank it turns to
  // -90.
  const arrow = sprite('things/arrow', { width: 64, y: -36, angle: 90 });
  const white = { color: colours.white, outline: { color: colours.violet, width: 9 } };
  // The level finds the number by its name, minutes, and first writes it during a crossing. Until
  // then the 30 typed here is seen, so it has to agree with the level's default.
  const TimeLabel = new Node(
    'TimeLabel',
    { y: 308, order: 4 },
    text('狼还有', { ...white, size: 38, x: -120 }),
    text('30', { ...white, name: 'minutes', size: 64, y: 4 }),
    text('分钟过来', { ...white, size: 38, x: 130 }),
  );
  // Hidden at the left until the level calls him.
  const Wolf = new Node(
    'Wolf',
    { x: -460, y: -250, order: IN_FRONT, active: false },
    actor('hungryWolf', { height: 150 }),
  );
  const go = button({
    name: 'btn_Yellow',
    colour: 'green',
    label: '过桥',
    sign: 'ui/sign-play',
    width: 260,
    height: 104,
    y: -450,
    click: click(KAV_SheepAndBridge, 'OnBtnMove'),
  });
  return new Node(
    'bridge',
    {},
    background('night'),
    field,
    arrow,
    ...flock,
    light,
    TimeLabel,
    Wolf,
    go,
    task('五只羊过桥，有快有慢。夜里要带手电，每次最多两只，时间按慢的算。30分钟后狼会来。'),
  ).add(KAV_SheepAndBridge, {
    sheep: flock,
    torch: light,
    grass,
    arrow,
    TimeLabel,
    Wolf,
    waiting: [pair(-205), pair(104)],
  });
};

export const prefabs: Record<string, Prefab> = { Level_KAV_SheepAndBridge: night };
