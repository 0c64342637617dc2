import { colours, ProgressBar, progressBar } from '../../framework/parts';
import { actor, type Who } from '../../kit/actors';
import { fromEach } from '../../kit/board';
import { depthIn } from '../../kit/cut';
import { Guide } from '../../kit/guide';
import {
  type Component,
  drawing,
  Node,
  type PictureName,
  type Point,
  type Prefab,
  type Shape,
  sprite,
  stage,
  text,
} from '../../stage';
import type { FenceKind } from './fence';
import { cut, jot_cutPolygon } from './kinds';
import { Land } from './Land';
import { fields, type Ground, pastures, streets, treasures } from './lands';
import { Scenery } from './Scenery';
import type { Territory } from './TerritoryLevel';

/** Who plays, and how the ground looks. */
interface Cast {
  thief: Who;
  guard: Who;
  owner: Who;
  kind: FenceKind;
  meadow: number;
  free: number;
  trodden: number;
  cages: boolean;
}

const mice: Cast = {
  ...{ thief: 'mouse', guard: 'cat', owner: 'farmer', cages: true },
  ...{ kind: 'iron', meadow: 0xc8ec9a, free: 0x9fe069, trodden: 0xdcb07c },
};
const thieves: Cast = {
  ...{ thief: 'thief', guard: 'policeman', owner: 'king', cages: true },
  ...{ kind: 'tape', meadow: 0x5645a3, free: 0xffe9a8, trodden: 0x8676d6 },
};
const runaways: Cast = { ...thieves, owner: 'policeman', free: 0x9fe069, trodden: 0xa79ec9 };
const sheep: Cast = {
  ...{ thief: 'sheep', guard: 'dog', owner: 'farmer', cages: false },
  ...{ kind: 'wood', meadow: 0xb5e489, free: 0x8fd75c, trodden: 0xe3f3a6 },
};

/** What outlines are drawn for, and what the page and the owner need besides. */
const SPACE = { height: 770, outside: 590, middle: -106 };
const GOODS_GAP = 104;

const header = () => stage.height / 2 - 226;

/** The land's share that is left, with a mark where it is small enough. */
function areaBar(): Node {
  const width = 440;
  const goal = 0.3 * width - width / 2;
  const bar = progressBar({ name: 'areaProgressBar', width, x: 120, y: header() - 50, order: 2 });
  const line = [
    { x: goal, y: -28 },
    { x: goal, y: 28 },
  ];
  const mark = drawing(
    {},
    { line, stroke: { color: colours.white, width: 12 } },
    { line, stroke: { color: colours.green, width: 6 } },
  );
  const label = text('目标', {
    ...{ size: 32, color: colours.white, x: goal, y: -52 },
    outline: { color: colours.violet, width: 7 },
  });
  return bar.append(mark, label);
}

/** On free ground, in rows. */
function goodsOn({ outline }: Land, picture: PictureName): Node[] {
  const goods: Node[] = [];
  for (let row = -6; row <= 6; row++)
    for (let column = -4; column <= 4; column++) {
      const place = {
        x: GOODS_GAP * (column + (row % 2) / 2),
        y: SPACE.middle + GOODS_GAP * 0.86 * row,
      };
      if (depthIn(outline, place) > 34)
        goods.push(sprite(picture, { ...place, height: 66, active: false }));
    }
  return goods;
}

/** Large patches of light, so that the country around is not bare. */
const glades = [
  { x: -300, y: 420, radius: 260 },
  { x: 330, y: 120, radius: 220 },
  { x: -330, y: -260, radius: 200 },
  { x: 250, y: -560, radius: 280 },
].map(({ radius, ...circle }): Shape => ({ circle, radius, fill: colours.white, alpha: 0.07 }));

type Kind = new (given: Territory) => Component<Territory>;

function territory(
  Level: Kind,
  cast: Cast,
  { outline, thieves: places, goods: good, trodden = cast.trodden, way }: Ground,
): Node {
  const stretch = (stage.height - SPACE.outside) / SPACE.height;
  const place = ([x, y]: readonly [number, number]): Point => ({
    x,
    y: SPACE.middle + y * stretch,
  });
  const land = new Land(outline.map(place));
  const { height } = stage;
  const box = { x: -375, y: -height / 2, width: 750, height };
  const free: Shape = { polygon: land.outline, fill: cast.free };
  const goods = good ? goodsOn(land, good) : [];
  const ground = drawing();
  const rails = drawing();
  const owner = actor(cast.owner, { x: -270, y: header() - 150, height: 150, mood: 'sad' });
  const guards = [1, 2].map((end) =>
    Object.assign(actor(cast.guard, { height: 104, order: 89 }), { name: `police_${end}` }),
  );
  const [police_1, police_2] = guards;
  const level = new Node(
    'territory',
    {},
    drawing({ name: 'meadow' }, { box, fill: cast.meadow }, ...glades),
    drawing({}, { ...free, stroke: { color: 0xffffff, width: 30 }, alpha: 0.35 }, free),
    ground,
    new Node('goods', {}, ...goods),
    rails,
    owner,
    areaBar(),
    ...guards,
  ).add(Scenery, {
    ...{ land, ground, rails, goods, owner, guards: [police_1, police_2] },
    ...{ trodden, kind: cast.kind, cages: cast.cages },
  });
  const given: Territory = {
    ...{ land, police_1, police_2 },
    scenery: level.need(Scenery),
    areaProgressBar: level.getBelow(ProgressBar) as ProgressBar,
    thiefProto: () => actor(cast.thief, { height: 116 }),
    thiefCreatePoints: places.map(place),
  };
  level.attach(new Level(given));
  return way ? level.add(Guide, { way: way.map(place) }) : level;
}

const levels = (Level: Kind, cast: Cast, grounds: Record<string, Ground>) =>
  fromEach(
    grounds,
    (ground): Prefab =>
      () =>
        territory(Level, cast, ground),
  );

export const prefabs: Record<string, Prefab> = {
  ...levels(cut, mice, fields),
  ...levels(cut, thieves, treasures),
  ...levels(jot_cutPolygon, runaways, streets),
  ...levels(jot_cutPolygon, sheep, pastures),
};
