import { ellipse } from '../../kit/strokes';
import { type Point, plus, type Shape, turned } from '../../stage';
import { Alarm } from './Alarm';
import { Caterpillar } from './Caterpillar';
import { Mud } from './Mud';
import { Race, runners, TRACK } from './Race';
import type { Setting, Trick } from './Trick';

/** Where the middle of a twin is, seen from that of the wall; his size; degrees to the left. */
export interface Stand extends Point {
  size: number;
  angle: number;
}

/** How the five stand, and what is behind them. */
export interface Scene {
  stands: readonly Stand[];
  scenery?: readonly Shape[];
  /** There is room for a bubble between the two rows. */
  isApart?: boolean;
  trick?: new (setting: Setting) => Trick;
}

/** Before it they stand. */
export const WALL = { width: 726, height: 700 };

const SAND = 0xe9cd9a;
const LIGHT = 0xf8ebcf;
const WATER = 0xbfe3ee;
const LEAF = 0xcbe3a4;

const MIDDLE: Point = { x: 0, y: 0 };

const at = (...stands: [x: number, y: number, size: number, angle?: number][]): Stand[] =>
  stands.map(([x, y, size, angle = 0]) => ({ x, y, size, angle }));

/** Three above two, turned one after the other by these angles. */
function rows(angles: readonly number[], size = 1, pitch = 237, height = 175): Stand[] {
  const columns = [-1, 0, 1, -0.5, 0.5];
  return columns.map((column, i) => ({
    x: column * pitch,
    y: i < 3 ? height : -height,
    size,
    angle: angles[i % angles.length],
  }));
}

/** On a ring, each turned as his place on it asks for. */
const ring = (from: number, turn: (way: number) => number, far = 228): Stand[] =>
  [0, 72, 144, 216, 288].map((way) => ({
    ...turned({ x: 0, y: far }, way + from),
    size: 0.7,
    angle: turn(way + from),
  }));

const planet = (from: number): Scene => ({
  stands: ring(from, (way) => way),
  scenery: [
    { circle: MIDDLE, radius: 108, fill: SAND },
    { circle: { x: -30, y: 34 }, radius: 24, fill: LIGHT },
    { circle: { x: 42, y: -8 }, radius: 16, fill: LIGHT },
    { circle: { x: -24, y: -46 }, radius: 13, fill: LIGHT },
  ],
});

/** They all look into it. */
const pond = (from: number): Scene => ({
  stands: ring(from, (way) => way + 180),
  scenery: [
    { circle: MIDDLE, radius: 92, fill: SAND },
    { circle: { x: 0, y: -3 }, radius: 80, fill: WATER },
  ],
});

/** Large and upright, for those who hide something. */
const apart = (trick: Scene['trick'], scenery?: readonly Shape[]): Scene => ({
  stands: rows([0], 0.84, 241, 208),
  scenery,
  isApart: true,
  trick,
});

/** Its cabins always hang upright. */
function bigWheel(): Scene {
  const stands = ring(0, () => 0);
  const stroke = { color: SAND, width: 14 };
  const spokes = stands.map((end): Shape => ({ line: [MIDDLE, end], stroke }));
  return { stands, scenery: [{ circle: MIDDLE, radius: 228, stroke }, ...spokes] };
}

function beds(): Scene {
  const stands = at(
    [-168, 232, 0.93, 90],
    [-168, 0, 0.93, -90],
    [-168, -232, 0.93, 90],
    [168, 116, 0.93, -90],
    [168, -116, 0.93, 90],
  );
  const mattress = ({ x, y }: Point): Shape => ({
    box: { x: x - 166, y: y - 112, width: 332, height: 224 },
    corner: 36,
    fill: SAND,
  });
  return { stands, scenery: stands.map(mattress) };
}

/** Side by side on a plank that leads up or down. */
function slope(angle: number): Scene {
  const size = 0.67;
  const stands = [-2, -1, 0, 1, 2].map((i) => ({
    ...turned({ x: i * 237 * size, y: 0 }, angle),
    size,
    angle,
  }));
  return { stands, scenery: [plank(angle, -124)] };
}

const plank = (angle: number, y: number): Shape => ({
  line: [-400, 400].map((x) => turned({ x, y }, angle)),
  stroke: { color: SAND, width: 20 },
});

/** One is as heavy as the four others. */
function seesaw(): Scene {
  const angle = 14;
  const pivot = { x: 0, y: -190 };
  const onBoard = ({ x, y, size }: Stand): Stand => ({
    ...plus(turned({ x, y }, angle), pivot),
    size,
    angle,
  });
  const foot = [MIDDLE, { x: 90, y: -170 }, { x: -90, y: -170 }];
  return {
    stands: at(
      [-160, 176, 1.05],
      [86, 92, 0.55],
      [218, 92, 0.55],
      [86, 281, 0.55],
      [218, 281, 0.55],
    ).map(onBoard),
    scenery: [
      { polygon: foot, fill: SAND, shift: pivot },
      { ...plank(angle, -8), shift: pivot },
    ],
  };
}

function stairs(): Scene {
  const stands = at(
    [-290, -210, 0.61],
    [-145, -105, 0.61],
    [0, 0, 0.61],
    [145, 105, 0.61],
    [290, 210, 0.61],
  );
  const step = ({ x, y }: Point): Shape => {
    const top = y - 98;
    return { box: { x: x - 73, y: -350, width: 146, height: top + 350 }, fill: SAND };
  };
  return { stands, scenery: stands.map(step) };
}

function windows(): Scene {
  const stands = rows([0], 0.86, 241, 176);
  const pane = ({ x, y }: Point): Shape => ({
    box: { x: x - 112, y: y - 160, width: 224, height: 320 },
    corner: 20,
    fill: WATER,
    stroke: { color: LIGHT, width: 10 },
  });
  return { stands, scenery: stands.map(pane) };
}

function bouquet(): Scene {
  const stands = rows([22, 0, -22, 12, -12], 0.79, 231, 196);
  const stem = (end: Point): Shape => ({
    line: [{ x: 0, y: -350 }, end],
    stroke: { color: LEAF, width: 18 },
  });
  return { stands, scenery: stands.map(stem) };
}

/** One stands on the head of another. */
const towers: Scene = {
  stands: at(
    [-140, 232, 0.68],
    [-140, 0, 0.68, 180],
    [-140, -232, 0.68],
    [100, 174, 1.03, 180],
    [100, -174, 1.03],
  ),
};

/** By levels. */
export const scenes: readonly Scene[] = [
  // 王 玉: two do a handstand.
  { stands: rows([0, 0, 0, 180, 180]) },
  // 又 叉
  planet(0),
  // 干 千: a storm blows.
  { stands: rows([-25], 0.85, 216, 182) },
  // 免 兔: out of the corners.
  {
    stands: at(
      [-209, 196, 0.78, -135],
      [209, 196, 0.78, 135],
      [0, 0, 0.78],
      [-209, -196, 0.78, -45],
      [209, -196, 0.78, 45],
    ),
  },
  // 二 三 一: who lies there has upright strokes.
  beds(),
  // 天 夫
  apart(Caterpillar),
  // 住 往: into a whirl.
  {
    stands: at(
      [-179, 140, 1.08, 20],
      [142, 187, 0.89, -60],
      [217, -94, 0.73, -130],
      [28, -206, 0.62, 180],
      [-188, -153, 0.54, 80],
    ),
  },
  // 贝 见: they look in from all sides.
  {
    stands: at(
      [0, 232, 0.68, 180],
      [-246, 0, 0.68, -90],
      [0, 0, 0.68],
      [246, 0, 0.68, 90],
      [0, -232, 0.68],
    ),
  },
  // 辛 幸: down a slide.
  slope(-43),
  // 末 未 耒: each a quarter further than the one before.
  { stands: rows([0, 90, 180, -90, 0], 0.92, 256, 197) },
  // 闰 闺
  pond(0),
  // 睛 晴: they have rolled in the mud.
  apart(Mud, [
    { circle: { x: -170, y: 70 }, radius: 180, fill: SAND },
    { circle: { x: 160, y: 60 }, radius: 190, fill: SAND },
    { circle: { x: 0, y: -110 }, radius: 220, fill: SAND },
    { circle: { x: -60, y: 10 }, radius: 26, fill: LIGHT },
    { circle: { x: 20, y: -20 }, radius: 16, fill: LIGHT },
    { circle: { x: 250, y: 10 }, radius: 20, fill: LIGHT },
  ]),
  // 侯 候
  bouquet(),
  // 待 侍
  stairs(),
  // 子 孑 孓: all hang from bars.
  {
    stands: rows([180]),
    scenery: [342, -8].map((y) => ({
      line: [-363, 363].map((x) => ({ x, y })),
      stroke: { color: SAND, width: 16 },
    })),
  },
  // 舂 春: asleep.
  apart(Alarm),
  // 弛 驰: a race.
  {
    stands: runners(),
    scenery: [{ polygon: ellipse(MIDDLE, TRACK.x, TRACK.y), stroke: { color: SAND, width: 90 } }],
    trick: Race,
  },
  // 戍 戌
  seesaw(),
  // 茵 菌
  bigWheel(),
  // 已 己 巳: a giant and his dwarfs.
  {
    stands: at(
      [0, 0, 1.9],
      [-294, 200, 0.58],
      [294, 200, 0.58],
      [-294, -200, 0.58],
      [294, -200, 0.58],
    ),
  },
  // 垚 壵: head to head.
  { stands: rows([180, 180, 180, 0, 0]) },
  // 坏 环: a long way.
  {
    stands: at(
      [-200, -162, 1.1],
      [190, -140, 0.87],
      [-130, 146, 0.7],
      [130, 118, 0.58],
      [12, 270, 0.46],
    ),
    scenery: [
      {
        polygon: [
          { x: -20, y: 350 },
          { x: 30, y: 350 },
          { x: 330, y: -350 },
          { x: -330, y: -350 },
        ],
        fill: SAND,
      },
    ],
  },
  // 洒 酒: on a ship that rolls.
  { stands: rows([20, -20, 20, -20, 20], 0.74, 242, 207) },
  // 姬 姫: as on a die.
  {
    stands: at(
      [-242, 177, 1.02],
      [242, 177, 1.02],
      [0, 0, 1.02],
      [-242, -177, 1.02],
      [242, -177, 1.02],
    ),
  },
  // 杆 枉 秆: up a mountain.
  slope(43),
  // 采 釆
  pond(36),
  // 人 入: without any weight.
  { stands: rows([120, 45, -60, 160, -100], 0.64, 236, 225) },
  // 凉 谅
  planet(36),
  // 士 土: upside down, one looks like 干.
  { stands: rows([0, 180, 0, 180, 0]) },
  // 赢 羸 嬴: they only nod.
  { stands: rows([-10, 8, -6, 10, -8], 0.86, 241, 194) },
  // 币 帀: only upright one sees which stroke slopes.
  windows(),
  // 汆 氽: into the water, head first.
  {
    stands: rows([-145], 0.77, 219, 196),
    scenery: [{ box: { x: -363, y: -350, width: 726, height: 190 }, corner: 36, fill: WATER }],
  },
  // 茶 荼
  towers,
  // 妹 妺: the storm has turned.
  { stands: rows([25], 0.85, 216, 182) },
  // 冑 胄: each as he likes.
  {
    stands: at(
      [-210, 197, 0.78, 45],
      [157, 226, 0.78, -90],
      [0, 0, 0.78, 180],
      [-210, -226, 0.78, 90],
      [210, -177, 0.78, -30],
    ),
  },
];
