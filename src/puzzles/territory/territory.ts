import { colours, ProgressBar, progressBar } from '../../framework/parts';
import { actor } from '../../kit/actors';
import { depthIn } from '../../kit/cut';
import { Guide } from '../../kit/guide';
import {
  type Component,
  drawing,
  Node,
  type PictureName,
  type Point,
  type Shape,
  sprite,
  stage,
  text,
} from '../../stage';
import type { Cast } from './casts';
import { Land } from './Land';
import type { Ground } from './lands';
import { Scenery } from './Scenery';
import type { Territory } from './TerritoryLevel';

/** What outlines are drawn for, and what the page and the owner need besides. */
const SPACE = { height: 770, outside: 590, middle: -106 };
const GOODS_GAP = 104;

/** Below the title. */
const header = () => stage.height / 2 - 226;

/**
 * The land's share that is left, with a mark where it is small enough, and words for when it only
 * seems to be there.
 */
function areaBar(): { bar: Node; nearly: Node } {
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
  const look = { size: 32, y: -52, outline: { color: colours.violet, width: 7 } };
  const label = text('目标', { ...look, color: colours.white, x: goal });
  const nearly = text('还差一点点！', { ...look, color: colours.white, x: goal + 150 });
  nearly.active = false;
  return { bar: bar.append(mark, label, nearly), nearly };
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

/** The country around the land, and the land itself as it is without thieves. */
function country({ outline }: Land, { meadow, free }: Cast): Node {
  const { height } = stage;
  const box = { x: -375, y: -height / 2, width: 750, height };
  const edge = { color: colours.white, width: 30 };
  return drawing(
    { name: 'country' },
    { box, fill: meadow },
    ...glades,
    { line: outline, closed: true, stroke: edge, alpha: 0.35 },
    { polygon: outline, fill: free },
  );
}

export type Kind = new (given: Territory) => Component<Territory>;

export function territory(Level: Kind, cast: Cast, ground: Ground): Node {
  const { goods: good, trodden = cast.trodden, way } = ground;
  const stretch = (stage.height - SPACE.outside) / SPACE.height;
  const place = ([x, y]: readonly [number, number]): Point => ({
    x,
    y: SPACE.middle + y * stretch,
  });
  const land = new Land(ground.outline.map(place));
  const owner = actor(cast.owner, { x: -270, y: header() - 150, height: 150, mood: 'sad' });
  const guard = (name: string) =>
    Object.assign(actor(cast.guard, { height: 104, order: 89 }), { name });
  const [police_1, police_2] = [guard('police_1'), guard('police_2')];
  const [earth, rails] = [drawing(), drawing()];
  const goods = goodsOn(land, good);
  const { bar, nearly } = areaBar();
  const level = new Node(
    'territory',
    {},
    country(land, cast),
    // Those on the new fence don't stick out over it.
    new Node('goods', {}, ...goods),
    earth,
    rails,
    owner,
    bar,
    police_1,
    police_2,
  ).add(Scenery, {
    land,
    earth,
    rails,
    goods,
    owner,
    guards: [police_1, police_2],
    trodden,
    kind: cast.kind,
    cages: cast.cages,
  });
  const given: Territory = {
    land,
    nearly,
    police_1,
    police_2,
    scenery: level.need(Scenery),
    areaProgressBar: bar.need(ProgressBar),
    thiefProto: () => actor(cast.thief, { height: 116 }),
    thiefCreatePoints: ground.thieves.map(place),
  };
  level.attach(new Level(given));
  return way ? level.add(Guide, { way: way.map(place) }) : level;
}
