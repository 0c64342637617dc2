import { background } from '../../framework/parts';
import { face } from '../../kit/face';
import { fitted } from '../../kit/fitted';
import { fromEach } from '../../kit/fromEach';
import { Guide } from '../../kit/guide';
import { pasture } from '../../kit/pasture';
import { freeRoom } from '../../kit/room';
import { drawing, Node, type PictureName, type Point, type Prefab, sprite } from '../../stage';
import { signOf, slot } from './FruitPlace_BottomItem';
import { Level_FruitPlace } from './Level_FruitPlace';
import { NOBODY } from './shunting';
import { type Yard, yards } from './yards';

interface Look {
  picture: PictureName;
  /** Where fruits have their faces. */
  face?: Point;
}

const looks: Readonly<Record<string, Look>> = {
  a: { picture: 'things/apple', face: { x: 0, y: -8 } },
  m: { picture: 'things/mango', face: { x: 4, y: -10 } },
  g: { picture: 'things/grapes', face: { x: 10, y: -2 } },
  F: { picture: 'figures/head-farmer' },
  C: { picture: 'figures/head-cow' },
  H: { picture: 'things/hen' },
};

const SIZE = 96;

function mover(kind: string, place: Point): Node {
  const look = looks[kind];
  const picture = new Node('picture', {}, fitted(look.picture, SIZE));
  if (look.face) picture.append(face({ size: 30, ...look.face }));
  return new Node(kind, { ...place, width: SIZE, height: SIZE }, picture);
}

/** The tracks between the places. */
function lanes({ places, tracks }: Yard): Node {
  const along = (color: number, width: number, y = 0) =>
    tracks.map((track) => ({
      line: track.map((place) => places[place]),
      shift: { x: 0, y },
      stroke: { color, width },
    }));
  return drawing(
    { name: 'tracks' },
    ...along(0xb98550, 56, -9),
    ...along(0xffffff, 56),
    ...along(0xf0d6ac, 42),
  );
}

function yardLevel(yard: Yard, shown?: readonly number[]): Node {
  const { places, start, goal, look, scenery = [] } = yard;
  const signs = places.map((place, i) =>
    goal[i] === NOBODY ? undefined : signOf(looks[goal[i]].picture, place),
  );
  const slots = places.map((place, i) =>
    Object.assign(slot(`gz_${i + 1}`, goal[i], signs[i]), place),
  );
  const movers = places.flatMap((place, i) =>
    start[i] === NOBODY ? [] : [mover(start[i], place)],
  );
  const BottomNode = new Node('BottomNode', {}, ...slots);
  const FruitNode = new Node('FruitNode', {}, ...movers);
  const advice = drawing({ name: 'advice' });
  const { middle, height } = freeRoom();
  const ys = places.map(({ y }) => y);
  const field = new Node(
    'field',
    { width: 750, height, y: middle - (Math.max(...ys) + Math.min(...ys)) / 2 },
    ...scenery.map(([picture, x, y, height]) => sprite(picture, { x, y, height })),
    lanes(yard),
    BottomNode,
    advice,
    FruitNode,
    ...signs.filter((sign) => sign !== undefined),
  );
  if (shown) field.add(Guide, { way: shown.map((place) => places[place]) });
  const ground = look === 'table' ? background('wood') : pasture();
  return new Node('yard', {}, ground, field).add(Level_FruitPlace, {
    yard,
    field,
    BottomNode,
    FruitNode,
    advice,
  });
}

/** On the first yard of a mode a hand shows that somebody can be led along. */
const lessons = new Map<Yard, readonly number[]>([
  [yards.Level_REM_FruitPlace, [2, 1, 0, 10]],
  [yards.Level_REM_FruitPlace_New2, [1, 2, 3, 4, 9]],
]);

export const prefabs: Record<string, Prefab> = fromEach(
  yards,
  (yard) => () => yardLevel(yard, lessons.get(yard)),
);
