import { cellWith, fitted, placeOf } from '../../kit/board';
import { type Ink, violetInk } from '../../kit/line';
import { MazePan } from '../../kit/pen';
import { drawing, Node, type PictureName, type Point, type Prefab } from '../../stage';
import { garden, type Material } from './garden';
import { Level_PIM_Maze } from './Level_PIM_Maze';
import { Level_PIM_Maze2, type Walker } from './Level_PIM_Maze2';
import { type Maze, pitchOf } from './maze';
import * as mazes from './mazes';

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

/** Somebody who wants something. */
type Wish = readonly [who: PictureName, what: PictureName];

const alone =
  (maze: Maze, material: Material, [who, what]: Wish, danger?: PictureName): Prefab =>
  () => {
    const given = {
      draw: drawing(),
      panNode: pen(maze, 'A', violetInk),
      target: standing(maze, 'a', what),
      ...(danger && { danager: standing(maze, '!', danger) }),
      man: standing(maze, 'A', who),
    };
    const mazePanel = garden(maze, material, Object.values(given));
    return new Node('maze', {}, mazePanel).add(Level_PIM_Maze, { mazePanel, ...given });
  };

/** A spot in the colour of the line that belongs here. */
const spot = (maze: Maze, sign: string, [color]: Ink): Node =>
  drawing(placeIn(maze, sign), {
    circle: { x: 0, y: 0 },
    radius: pitchOf(maze) * 0.38,
    fill: color,
    alpha: 0.25,
  });

const orangeInk: Ink = [0xff8a1f, 0xffd08a];

const together =
  (maze: Maze, material: Material, ...wishes: [Wish, Wish]): Prefab =>
  () => {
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
    const layers = ['draw', 'target', 'pen', 'node'] as const;
    const nodes = layers.flatMap((layer) => walkers.map((walker) => walker[layer]));
    const spots = ['Aa', 'Bb'].flatMap((signs, i) =>
      [...signs].map((sign) => spot(maze, sign, walkers[i].ink)),
    );
    const mazePanel = garden(maze, material, [...spots, ...nodes]);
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
const tiger: Wish = ['figures/head-tiger', 'things/ham'];
const man: Wish = ['figures/head-man', 'things/house'];
const king: Wish = ['figures/king', 'things/treasure'];

export const prefabs: Record<string, Prefab> = {
  Level_PIM_Maze: alone(mazes.house, 'wood', mouse),
  Level_PIM_Maze2: alone(mazes.tree, 'hedge', monkey, 'things/snake-red'),
  Level_PIM_Maze3: alone(mazes.gate, 'hedge', man, 'things/mine-red'),
  Level_PIM_Maze4: alone(mazes.rabbit, 'stone', rabbit),
  Level_PIM_Maze5: alone(mazes.castle, 'stone', king),
  Level_PIM_Maze6: together(mazes.kennel, 'wood', dog, cat),
  Level_PIM_Maze7: together(mazes.mouse, 'stone', cat, mouse),
  Level_PIM_Maze8: together(mazes.vase, 'china', rabbit, fox),
  Level_PIM_Maze9: together(mazes.mask, 'clay', sheep, wolf),
  Level_PIM_Maze10: together(mazes.lantern, 'clay', monkey, bear),
  Level_PIM_Maze11: together(mazes.towers, 'stone', pig, wolf),
  Level_PIM_Maze12: together(mazes.cat, 'clay', mouse, tiger),
};
