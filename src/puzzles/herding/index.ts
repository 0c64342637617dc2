import { colours } from '../../framework/parts';
import { actor } from '../../kit/actors';
import { fitted } from '../../kit/board';
import { gazer } from '../../kit/gaze';
import { Guide } from '../../kit/guide';
import { badge } from '../../kit/join';
import { freeRoom } from '../../kit/room';
import { orderAt, Walker } from '../../kit/units';
import { task } from '../../shell/levels';
import {
  drawing,
  Node,
  type Point,
  type Prefab,
  plus,
  type Shape,
  sprite,
  text,
} from '../../stage';
import * as cattle from './cattle';
import { type Field, fields } from './fields';
import type { HerdingLevel } from './HerdingLevel';
import { hasYard, placesOf } from './layout';

const MARGIN = 84;
/** Colours and shapes by which the tips name the herders. */
const marks = ['b', 'c', 'e'];

/** The land, its paths, and the points: in a light tone and a darker one. */
const grounds = {
  meadow: [0xbdea84, 0xf3dcae, 0xd9b27a],
  barn: [0xf6dfbb, 0xfff1d9, 0xd29a5c],
  street: [0xdcd6ed, 0xffffff, 0xaa9fce],
} as const;

function ground({ land, ground: kind }: Field, places: readonly Point[]): Node {
  const [lawn, light, dark] = grounds[kind];
  const width = 2 * Math.max(...places.map(({ x }) => x)) + 2 * MARGIN;
  const height = 2 * Math.max(...places.map(({ y }) => y)) + 2 * MARGIN;
  const paths = land.next.flatMap((others, from) =>
    others.filter((to) => to > from).map((to) => [places[from], places[to]]),
  );
  const pathsOf = (color: number, wide: number): Shape[] =>
    paths.map((line) => ({ line, stroke: { color, width: wide } }));
  return new Node(
    'ground',
    { width, height },
    sprite('ui/board', { width: width + 32, height: height + 44, y: -6 }),
    drawing(
      {},
      { box: { x: -width / 2, y: -height / 2, width, height }, corner: 22, fill: lawn },
      ...pathsOf(dark, 30),
      ...pathsOf(light, 18),
      ...places.map((circle) => ({
        ...{ circle, radius: 44, fill: light },
        stroke: { color: dark, width: 8 },
      })),
    ),
  );
}

/** Shines on a point where somebody can go. */
function lightOn(place: Point): Node {
  const circle = { x: 0, y: 0 };
  const light = drawing(
    { name: 'light', ...place, order: 1, active: false },
    { circle, radius: 40, fill: 0xffe27a, stroke: { color: 0xff9424, width: 8 } },
  );
  light.tween().to(0.5, { scaleX: 1.2, scaleY: 1.2 }).to(0.5, { scaleX: 1, scaleY: 1 }).forever();
  return light;
}

/** For exits that look like any other point. */
function exitSign(): Node {
  const box = { x: -42, y: -20, width: 84, height: 40 };
  const edge = { color: colours.white, width: 5 };
  return drawing({ name: 'exit' }, { box, corner: 14, fill: colours.green, stroke: edge }).append(
    text('出口', { size: 28, color: colours.white, y: 1 }),
  );
}

/** Below the land, for whoever is led away. */
function yard(places: readonly Point[]): Node {
  const y = Math.min(...places.map((place) => place.y)) - MARGIN - 92;
  const fences = [-105, 0, 105].map((x) => sprite('things/fence', { x, y: -34, width: 108 }));
  const box = { x: -165, y: -44, width: 330, height: 104 };
  const soil = { box, corner: 30, fill: 0xf3dcae, stroke: { color: 0xd9b27a, width: 8 } };
  return new Node('pen', { y, order: 2 }, drawing({}, soil), ...fences);
}

const classes: Readonly<Record<string, new (given: HerdingLevel['given']) => HerdingLevel>> = {
  Level_KAV_FamerAndCattle: cattle.KAV_FamerAndCattle,
  Level_KAV_FamerAndCattle1: cattle.KAV_FamerAndCattle,
  Level_KAV_FamerAndCattle3: cattle.KAV_CAT_MOUSE,
  level_3: cattle.level_3,
  level_6: cattle.level_6,
  level_7: cattle.level_7,
  level_4_notuse: cattle.level_4_NOTUSE,
};

function level(name: string, field: Field): Node {
  const { land, herder, animal, exit, pen: penPicture } = field;
  const places = placesOf(field);
  const isAside = hasYard(field);
  const put = (node: Node, point: number) =>
    Object.assign(node, { ...places[point], order: orderAt(places[point].y) });
  const lights = places.map(lightOn);
  const exits = land.exits.map((point) => {
    if (isAside) return new Node('nowhere');
    return Object.assign(exit ? fitted(exit, 78) : exitSign(), {
      ...plus(places[point], { x: 0, y: exit ? 0 : -60 }),
      order: 3,
    });
  });
  const pen = isAside ? yard(places) : new Node('pen');
  if (penPicture && !isAside) put(pen.append(fitted(penPicture, 120)), land.pens[0]);
  const herders = land.herders.map((point, i) => {
    const figure = actor(herder, { y: -40, height: 118 });
    const sign = badge(marks[i], { x: 34, y: -30, scale: 0.8 });
    return put(new Node(`herder ${i}`, {}, figure, sign).add(Walker), point);
  });
  const animals = land.animals.map((point) => put(gazer(animal, { height: 92 }), point));
  const board = new Node(
    'board',
    { y: freeRoom().middle - (isAside ? -30 : 22) },
    ground(field, places),
    ...lights,
  );
  const advice = drawing({ name: 'advice', order: 2 });
  board.append(advice, ...exits, pen, ...animals, ...herders);
  Object.assign(board, { width: 700, height: 860 });
  // On the first land a hand shows how somebody is led.
  if (field === fields.Level_KAV_FamerAndCattle3)
    board.add(Guide, { way: ['H', 'E'].map((letter) => places['ABCDEFGHIJK'.indexOf(letter)]) });
  const root = new Node('level', {}, board, task(field.task));
  root.attach(new classes[name]({ field, board, places, lights, advice, herders, animals, pen }));
  return root;
}

export const prefabs: Record<string, Prefab> = Object.fromEntries(
  Object.entries(fields).map(([name, field]) => [name, () => level(name, field)]),
);
