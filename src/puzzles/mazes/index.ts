import { fitted, PLAY_MIDDLE } from '../../kit/board';
import { MazePan } from '../../kit/board/MazePan';
import { type Ink, violetInk } from '../../kit/line';
import {
  distance,
  drawing,
  Node,
  type PictureName,
  type Point,
  type Prefab,
  sprite,
} from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { Level_PIM_Maze } from './Level_PIM_Maze';
import { Level_PIM_Maze2, type Walker } from './Level_PIM_Maze2';
import { type Maze, PITCH, placeIn } from './maze';
import * as mazes from './mazes';

const THICK = 18;
const FRAME = 20;

/** A hedge between cells, solid for pens. */
function hedge([from, to]: readonly [Point, Point]): Node {
  const long = distance(from, to) + THICK;
  const isUpright = from.x === to.x;
  const size = { width: isUpright ? THICK : long, height: isUpright ? long : THICK };
  const middle = { x: (from.x + to.x) / 2, y: (from.y + to.y) / 2 };
  return new Node('wall', { ...middle, ...size }).add(Body, { type: 'static' }).add(Collider);
}

/** All hedges look like one: first their shade, then their leaves, then the light on them. */
const hedgeShapes = ({ walls }: Maze) =>
  [
    { color: 0xc9a964, width: THICK + 4, y: -9 },
    { color: 0x2f8a45, width: THICK + 4, y: -4 },
    { color: 0x4fb052, width: THICK + 4, y: 0 },
    { color: 0x7fd06a, width: 6, y: 4 },
  ].flatMap(({ color, width, y }) =>
    walls.map((line) => ({ line, stroke: { color, width }, shift: { x: 0, y } })),
  );

function panel(maze: Maze, ...inside: Node[]): Node {
  const size = { width: maze.columns * PITCH, height: maze.rows * PITCH };
  const frame = sprite('ui/board', {
    width: size.width + 2 * FRAME,
    height: size.height + 2 * FRAME + 16,
    y: -8,
  });
  const floor = drawing(
    {},
    { box: { x: -size.width / 2, y: -size.height / 2, ...size }, corner: 12, fill: 0xfff1c9 },
  );
  const hedges = drawing({}, ...hedgeShapes(maze));
  const walls = maze.walls.map(hedge);
  return new Node(
    'mazePanel',
    { y: PLAY_MIDDLE, ...size },
    frame,
    floor,
    hedges,
    ...walls,
    ...inside,
  );
}

const standing = (maze: Maze, sign: string, picture: PictureName): Node =>
  Object.assign(fitted(picture, 72), placeIn(maze, sign));

const pen = (maze: Maze, sign: string, [color]: Ink): Node =>
  drawing(
    { name: 'panNode', ...placeIn(maze, sign) },
    { circle: { x: 0, y: 0 }, radius: 22, fill: 0xffffff },
    { circle: { x: 0, y: 0 }, radius: 16, fill: color },
  ).add(MazePan);

/** Somebody who wants something. */
type Wish = readonly [who: PictureName, what: PictureName];

const alone =
  (maze: Maze, [who, what]: Wish, danger?: PictureName): Prefab =>
  () => {
    const given = {
      draw: drawing(),
      panNode: pen(maze, 'a', violetInk),
      target: standing(maze, 'A', what),
      ...(danger && { danager: standing(maze, '!', danger) }),
      man: standing(maze, 'a', who),
    };
    const mazePanel = panel(maze, ...Object.values(given));
    return new Node('maze', {}, mazePanel).add(Level_PIM_Maze, { mazePanel, ...given });
  };

const orangeInk: Ink = [0xff8a1f, 0xffd08a];

const together =
  (maze: Maze, ...wishes: [Wish, Wish]): Prefab =>
  () => {
    const walkers = wishes.map(([who, what], i): Walker => {
      const ink = [violetInk, orangeInk][i];
      return {
        draw: drawing(),
        ink,
        target: standing(maze, 'AB'[i], what),
        pen: pen(maze, 'ab'[i], ink),
        node: standing(maze, 'ab'[i], who),
      };
    });
    const layers = ['draw', 'target', 'pen', 'node'] as const;
    const nodes = layers.flatMap((layer) => walkers.map((walker) => walker[layer]));
    const mazePanel = panel(maze, ...nodes);
    return new Node('maze', {}, mazePanel).add(Level_PIM_Maze2, { mazePanel, walkers });
  };

const cat: Wish = ['figures/head-cat', 'things/fish'];
const dog: Wish = ['figures/head-dog', 'things/ham'];
const mouse: Wish = ['figures/head-mouse', 'things/cheese'];
const rabbit: Wish = ['figures/head-rabbit', 'things/carrot'];
const fox: Wish = ['figures/head-fox', 'things/grapes'];
const sheep: Wish = ['figures/head-sheep', 'things/cabbage'];
const wolf: Wish = ['figures/head-wolf', 'things/steak'];
const monkey: Wish = ['figures/head-monkey', 'things/banana'];
const bear: Wish = ['figures/head-bear', 'things/honey'];
const pig: Wish = ['figures/head-pig', 'things/watermelon'];
const tiger: Wish = ['figures/head-tiger', 'things/cake'];
const man: Wish = ['figures/head-man', 'things/house'];

export const prefabs: Record<string, Prefab> = {
  Level_PIM_Maze: alone(mazes.garden, mouse),
  Level_PIM_Maze2: alone(mazes.watched, sheep, 'figures/head-wolf-red'),
  Level_PIM_Maze3: alone(mazes.avenue, man, 'things/mine-red'),
  Level_PIM_Maze4: alone(mazes.cellar, rabbit),
  Level_PIM_Maze5: alone(mazes.palace, monkey),
  Level_PIM_Maze6: together(mazes.corners, dog, cat),
  Level_PIM_Maze7: together(mazes.hall, cat, mouse),
  Level_PIM_Maze8: together(mazes.vase, rabbit, fox),
  Level_PIM_Maze9: together(mazes.mask, sheep, wolf),
  Level_PIM_Maze10: together(mazes.lantern, monkey, bear),
  Level_PIM_Maze11: together(mazes.towers, pig, wolf),
  Level_PIM_Maze12: together(mazes.face, mouse, tiger),
};
