import { cellWith, fitted, fromEach, placeOf } from '../../kit/board';
import { type Ink, violetInk } from '../../kit/line';
import { MazePan } from '../../kit/pen';
import { drawing, Node, type PictureName, type Point, type Prefab } from '../../stage';
import { garden } from './garden';
import { type Garden, gardens } from './gardens';
import { Level_PIM_Maze } from './Level_PIM_Maze';
import { Level_PIM_Maze2, type Walker } from './Level_PIM_Maze2';
import { type Maze, pitchOf } from './maze';

const placeIn = (maze: Maze, sign: string): Point =>
  placeOf(maze, cellWith(maze, sign), pitchOf(maze));

const standing = (maze: Maze, sign: string, picture: PictureName): Node =>
  Object.assign(fitted(picture, pitchOf(maze) * 0.68), placeIn(maze, sign));

const pen = (maze: Maze, sign: string, [color]: Ink): Node =>
  drawing(
    { name: 'panNode', ...placeIn(maze, sign) },
    { circle: { x: 0, y: 0 }, radius: 22, fill: 0xffffff },
    { circle: { x: 0, y: 0 }, radius: 16, fill: color },
  ).add(MazePan);

function alone({ maze, material, wishes: [[who, what]], danger }: Garden): Node {
  const given = {
    draw: drawing(),
    panNode: pen(maze, 'A', violetInk),
    target: standing(maze, 'a', what),
    ...(danger && { danager: standing(maze, '!', danger) }),
    man: standing(maze, 'A', who),
  };
  const mazePanel = garden(maze, material, Object.values(given));
  return new Node('maze', {}, mazePanel).add(Level_PIM_Maze, { mazePanel, ...given });
}

/** A spot in the colour of the line that belongs here. */
const spot = (maze: Maze, sign: string, [color]: Ink): Node =>
  drawing(placeIn(maze, sign), {
    circle: { x: 0, y: 0 },
    radius: pitchOf(maze) * 0.38,
    fill: color,
    alpha: 0.25,
  });

const orangeInk: Ink = [0xff8a1f, 0xffd08a];

function together({ maze, material, wishes }: Garden): Node {
  const walkers = wishes.map(([who, what], i): Walker => {
    const ink = [violetInk, orangeInk][i];
    return {
      draw: drawing(),
      ink,
      target: standing(maze, 'ab'[i], what),
      pen: pen(maze, 'AB'[i], ink),
      node: standing(maze, 'AB'[i], who),
    };
  });
  const layers = ['draw', 'pen', 'target', 'node'] as const;
  const nodes = layers.flatMap((layer) => walkers.map((walker) => walker[layer]));
  const spots = ['Aa', 'Bb'].flatMap((signs, i) =>
    [...signs].map((sign) => spot(maze, sign, walkers[i].ink)),
  );
  const mazePanel = garden(maze, material, [...spots, ...nodes]);
  return new Node('maze', {}, mazePanel).add(Level_PIM_Maze2, { mazePanel, walkers });
}

export const prefabs = fromEach(
  gardens,
  (entry): Prefab =>
    () =>
      entry.wishes.length > 1 ? together(entry) : alone(entry),
);
