import { pressable } from '../../framework/parts';
import { actor } from '../../kit/actors';
import { type Graph, readGraph } from '../../kit/board';
import { PLAY_MIDDLE } from '../../kit/room';
import { orderAt, Walker } from '../../kit/units';
import { click, drawing, Node, type Prefab, plus, times } from '../../stage';
import { rabbitMode } from './rabbitMode';

/** The stones stand twice as far apart as the points of other graphs. */
const SCALE = 1.8;

export const river: Graph = readGraph(
  `
  . C .
  B . D
  . . .
  A . E
  `,
  'ABCDEAD',
);

const stone = (point: number): Node =>
  pressable(
    {
      name: `point${point}`,
      width: 130,
      height: 110,
      click: click(rabbitMode, 'MoveToClickPoint', String(point)),
    },
    drawing(
      {},
      { circle: { x: 0, y: -8 }, radius: 48, fill: 0x776aa0 },
      { circle: { x: 0, y: 0 }, radius: 48, fill: 0xdcd2f2 },
      { circle: { x: -12, y: 12 }, radius: 20, fill: 0xffffff, alpha: 0.4 },
    ),
  );

function crossing({ places, edges }: Graph): Node {
  const graph = {
    edges,
    places: places.map((place) => plus(times(place, SCALE), { x: 0, y: -20 })),
  };
  const feet = graph.places.map(({ x, y }) => ({ x, y: y - 6 }));
  const box = { x: -340, y: -390, width: 680, height: 780 };
  const water = drawing(
    {},
    { box, corner: 40, fill: 0x7cd0f8, stroke: { color: 0xf2e2ae, width: 14 } },
  );
  const planks = drawing({ name: 'LineArea' });
  const stones = graph.places.map((place, i) => Object.assign(stone(i), place));
  const somebody = (who: 'sheep' | 'hungryWolf', x: number) => {
    const y = -370;
    return new Node(who, { x, y, order: orderAt(y) }, actor(who, { height: 120 })).add(Walker);
  };
  const turtle = somebody('sheep', 60);
  const rabbit = somebody('hungryWolf', -60);
  const field = new Node('AllPoint', { y: PLAY_MIDDLE }, water, planks, ...stones, rabbit, turtle);
  return new Node('crossing', {}, field).add(rabbitMode, { graph, planks, feet, turtle, rabbit });
}

export const prefabs: Record<string, Prefab> = { level_connect: () => crossing(river) };
