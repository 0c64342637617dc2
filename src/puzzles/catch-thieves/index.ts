/*
 * Builds the node tree of a level for each town. placesOf turns the spots into points, and the
 * same points set the streets, the stops and the police, so that they line up. The finished nodes
 * then go to KAV_CathTheilf together with the town. A level is built only when its prefab is
 * called.
 */
import { colours } from '../../framework/parts';
import { actor } from '../../kit/actors';
import { badge } from '../../kit/badge';
import { fromEach } from '../../kit/fromEach';
import { freeRoom } from '../../kit/room';
import { Walker } from '../../kit/units';
import { drawing, Node, type Point, type Prefab, type Shape, sprite } from '../../stage';
import type { Stop } from './beat';
import { heightOf, stopNode } from './CathTheifPoint';
import { KAV_CathTheilf } from './KAV_CathTheilf';
import { placesOf } from './layout';
import { towns } from './towns';

const MARGIN = 92;
const street = 0xaa9fce;

/** Streets from stop to stop, on a lawn. */
function streets(town: readonly Stop[], places: readonly Point[]): Node {
  // Looks at the largest x alone, so the places must lie evenly around 0. With 236 as the largest
  // it is 2 * 236 + 2 * 92 = 656.
  const width = 2 * Math.max(...places.map(({ x }) => x)) + 2 * MARGIN;
  const height = 2 * Math.max(...places.map(({ y }) => y)) + 2 * MARGIN;
  const box = { x: -width / 2, y: -height / 2, width, height };
  // Keeps a link only from the lower index to the higher one, so a street that both its stops list
  // is drawn once. One listed by the higher stop alone would not be drawn.
  const roads = town.flatMap(({ next }, from) =>
    next.filter((to) => to > from).map((to) => [places[from], places[to]]),
  );
  const squares = places.map(
    (circle): Shape => ({
      circle,
      radius: 50,
      fill: 0xfff8e6,
      stroke: { color: street, width: 9 },
    }),
  );
  // The wide bands all come before the dashes, so no street hides another's dashes where they
  // cross. The circles come last and cover the street ends.
  return new Node(
    'streets',
    { width, height },
    sprite('ui/board', { width: width + 32, height: height + 44, y: -6 }),
    drawing(
      {},
      { box, corner: 22, fill: 0xcdeeb0 },
      ...roads.map((line) => ({ line, stroke: { color: street, width: 40 } })),
      ...roads.map((line) => ({
        line,
        stroke: { color: colours.white, width: 4, dash: [12, 14] as const },
      })),
      ...squares,
    ),
  );
}

function level(town: readonly Stop[]): Node {
  const places = placesOf(town);
  const stops = town.map((stop, i) => stopNode(`stop ${i}`, stop, places[i]));
  // A town needs a police stop: without one this is -1, and reading its value fails.
  const start = town.findIndex(({ kind }) => kind === 'police');
  const { value } = town[start];
  const count = Object.assign(badge(value), { y: -46, order: 2 });
  const body = new Node('body', { y: -46 }, actor('policeman', { height: heightOf(value) }));
  const police = new Node('police', { ...places[start], order: 1500 }, body, count).add(Walker);
  // As many arrows as the stop with the most ways on has, so there are enough for any stop.
  const most = Math.max(...town.map(({ next }) => next.length));
  const arrows = new Node(
    'arrows',
    { order: 1400 },
    ...Array.from({ length: most }, () => sprite('things/arrow', { height: 40 })),
  );
  const ground = streets(town, places);
  const { width, height } = ground;
  const area = new Node('area', { y: freeRoom().middle, width, height }, ground, ...stops);
  area.append(arrows, police);
  return new Node('level', {}, area).add(KAV_CathTheilf, {
    town,
    area,
    stops,
    police,
    body,
    arrows,
  });
}

export const prefabs: Record<string, Prefab> = fromEach(towns, (town) => () => level(town));
