import { beckon, button, colours, pressable } from '../../framework/parts';
import { actor, type Who } from '../../kit/actors';
import { fitted } from '../../kit/fitted';
import { fromEach } from '../../kit/fromEach';
import { orderAt, Walker } from '../../kit/units';
import {
  between,
  click,
  direction,
  distance,
  drawing,
  Node,
  type Point,
  type Prefab,
  type Shape,
  sprite,
} from '../../stage';
import { Level_REM_9 } from './Level_REM_9';
import { placeAt, roadsFrom } from './rules';
import { type Chase, placeOf, towns } from './towns';

const FRAME = 16;
/** Around the outermost crossroads. */
const MARGIN = 66;

const street = (line: Point[], color: number): Shape[] => [
  { line, stroke: { color, width: 46 } },
  { line, stroke: { color: 0xffffff, width: 4, dash: [14, 14] }, alpha: 0.8 },
];

/** The ground with its roads, and what stands between them. */
function townNode(chase: Chase): Node {
  const { columns, rows, pitch, ground, road, things } = chase;
  const places = Array.from({ length: columns * rows }, (_, place) => place);
  const width = (columns - 1) * pitch.x + 2 * MARGIN;
  const height = (rows - 1) * pitch.y + 2 * MARGIN;
  const fixed = chase.hasLooseRoad ? { ...chase, diagonals: [] } : chase;
  const streets = places.flatMap((from) =>
    [...roadsFrom(fixed, from).values()]
      .filter((to) => to > from)
      .flatMap((to) => street([placeOf(chase, from), placeOf(chase, to)], road)),
  );
  const crossroads = places.map(
    (place): Shape => ({
      circle: placeOf(chase, place),
      radius: 38,
      fill: 0xfff8e6,
      stroke: { color: road, width: 10 },
    }),
  );
  const box = { x: -width / 2, y: -height / 2, width, height };
  // Corners through which no road can lead.
  const yards = places
    .filter((place) => placeAt(chase, place, 'downRight') >= 0)
    .filter(
      (place) =>
        !chase.diagonals.some(
          (pair) => pair.includes(place) && pair.includes(placeAt(chase, place, 'downRight')),
        ),
    )
    .map((place, i) => {
      const middle = between(
        placeOf(chase, place),
        placeOf(chase, placeAt(chase, place, 'downRight')),
        0.5,
      );
      const { x, y } = middle;
      return Object.assign(fitted(things[i % things.length], 62), {
        x: x - pitch.x * 0.2,
        y: y + pitch.y * 0.18,
      });
    });
  const size = { width: width + 2 * FRAME, height: height + 2 * FRAME };
  return new Node(
    'GameArea',
    size,
    sprite('ui/board', { ...size, height: size.height + 12, y: -6 }),
    drawing({}, { box, corner: 22, fill: ground }, ...streets, ...crossroads),
    ...yards,
  );
}

/** The road that the player lays from corner to corner. */
function looseRoad(chase: Chase): Node {
  const [from, to] = chase.diagonals[0].map((place) => placeOf(chase, place));
  const length = distance(from, to) - 84;
  const line = [
    { x: -length / 2, y: 0 },
    { x: length / 2, y: 0 },
  ];
  const angle = direction(to, from);
  const look = { ...between(from, to, 0.5), angle, width: length, height: 84, order: 1 };
  return drawing(
    { name: 'Road', ...look },
    { line, stroke: { color: 0xffffff, width: 62 } },
    { line, stroke: { color: colours.orange, width: 48 } },
    { line, stroke: { color: 0xffffff, width: 5, dash: [14, 14] } },
  );
}

const runner = (who: Who, place: Point): Node =>
  new Node(who, { ...place, order: orderAt(place.y) }, actor(who, { height: 128, y: -22 })).add(
    Walker,
  );

function chaseLevel(chase: Chase): Node {
  const GameArea = townNode(chase);
  GameArea.y = 34;
  const hints = drawing({ name: 'hints', order: 2 });
  const road = chase.hasLooseRoad ? beckon(looseRoad(chase)) : new Node('Road', { active: false });
  const places = Array.from({ length: chase.columns * chase.rows }, (_, place) =>
    pressable({
      name: `place ${place}`,
      ...placeOf(chase, place),
      width: 120,
      height: 120,
      order: 2,
      click: click(Level_REM_9, 'RoadClick', String(place)),
    }),
  );
  const hunter = runner(chase.hunter, placeOf(chase, chase.from.hunter));
  const prey = runner(chase.prey, placeOf(chase, chase.from.prey));
  const GouNode = sprite('things/cage', { name: 'cage', height: 150, order: 2000, active: false });
  GameArea.append(road, hints, ...places, hunter, prey, GouNode);
  const btnStart = beckon(
    button({
      name: 'Bt_Start',
      colour: 'green',
      label: '开始游戏',
      width: 300,
      y: GameArea.y - GameArea.height / 2 - 78,
      click: click(Level_REM_9, 'onBtnStartClick'),
    }),
  );
  const level = new Node('level', {}, GameArea, btnStart);
  return level.add(Level_REM_9, {
    chase,
    hunter,
    prey,
    hints,
    GouNode,
    btnStart,
    looseRoad: road,
  });
}

export const prefabs: Record<string, Prefab> = fromEach<Chase, Prefab>(
  towns,
  (chase) => () => chaseLevel(chase),
);
