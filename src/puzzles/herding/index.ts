import { actor } from '../../kit/actors';
import { fitted } from '../../kit/fitted';
import { gazer } from '../../kit/gaze';
import { Guide } from '../../kit/guide';
import { kindBadge } from '../../kit/join';
import { freeRoom } from '../../kit/room';
import { orderAt, Walker } from '../../kit/units';
import { task } from '../../shell/levels';
import { drawing, Node, type Prefab } from '../../stage';
import * as cattle from './cattle';
import { type Field, fields } from './fields';
import type { HerdingLevel } from './HerdingLevel';
import { hasYard, placesOf } from './layout';
import { exitAt, ground, lightOn, yard } from './scenery';

/** Colours and shapes by which the tips name the herders. */
const marks = ['b', 'c', 'e'];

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
  const { land, herder, animal, pen: house } = field;
  const places = placesOf(field);
  const put = (node: Node, point: number) =>
    Object.assign(node, { ...places[point], order: orderAt(places[point].y) });
  const isAside = hasYard(field);
  const pen = isAside ? yard(places) : new Node('pen');
  if (house && !isAside) put(pen.append(fitted(house, 120)), land.pens[0]);
  const lights = places.map((place, i) => lightOn(place, land.pens.includes(i)));
  const advice = drawing({ name: 'advice', order: 2 });
  const herders = land.herders.map((point, i) => {
    const sign = kindBadge(marks[i], { x: 34, y: -30, scale: 0.8 });
    const figure = actor(herder, { y: -40, height: 118 });
    return put(new Node(`herder ${i}`, {}, figure, sign).add(Walker), point);
  });
  const animals = land.animals.map((point) => put(gazer(animal, { height: 92 }), point));

  const size = { width: 700, height: 860, y: freeRoom().middle + (isAside ? 30 : -22) };
  const board = new Node('board', size, ground(field, places), ...lights, advice, pen);
  if (!isAside) board.append(...land.exits.map((point) => exitAt(places[point], field)));
  board.append(...animals, ...herders);
  // A hand shows a newcomer how somebody is led.
  if (field.isFirst) {
    const [from] = land.herders;
    board.add(Guide, { way: [from, land.next[from][0]].map((point) => places[point]) });
  }
  const root = new Node('level', {}, board, task(field.task));
  root.attach(new classes[name]({ field, board, places, lights, advice, herders, animals, pen }));
  return root;
}

export const prefabs: Record<string, Prefab> = Object.fromEntries(
  Object.entries(fields).map(([name, field]) => [name, () => level(name, field)]),
);
