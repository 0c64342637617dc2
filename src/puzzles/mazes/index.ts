import { colours } from '../../framework/parts';
import { cellWith, lively, placeOf } from '../../kit/board';
import { fromEach } from '../../kit/fromEach';
import { Guide } from '../../kit/guide';
import { type Ink, violetInk } from '../../kit/line';
import { MazePan } from '../../kit/pen';
import { vainLines } from '../../kit/vain';
import { drawing, Node, type PictureName, type Point, type Prefab } from '../../stage';
import { dangers, Roller } from './dangers';
import { Food } from './Food';
import { garden } from './garden';
import { type Garden, gardens } from './gardens';
import { Level_PIM_Maze, TOO_NEAR } from './Level_PIM_Maze';
import { Level_PIM_Maze2, type Walker } from './Level_PIM_Maze2';
import { type Maze, pitchOf } from './maze';
import { placesOf } from './solve';

const placeIn = (maze: Maze, sign: string): Point =>
  placeOf(maze, cellWith(maze, sign), pitchOf(maze));

const standing = (maze: Maze, sign: string, picture: PictureName): Node => {
  // Whole figures are narrow.
  const share = picture === 'figures/king' ? 0.92 : 0.74;
  return Object.assign(lively(picture, share)(pitchOf(maze)), placeIn(maze, sign));
};

const inedible: readonly PictureName[] = ['things/house', 'things/treasure'];

const goal = (maze: Maze, sign: string, what: PictureName): Node => {
  const node = standing(maze, sign, what);
  return inedible.includes(what) ? node : node.add(Food);
};

const pen = (maze: Maze, sign: string, [color]: Ink): Node =>
  drawing(
    { name: 'panNode', ...placeIn(maze, sign) },
    { circle: { x: 0, y: 0 }, radius: 22, fill: 0xffffff },
    { circle: { x: 0, y: 0 }, radius: 16, fill: color },
  ).add(MazePan);

/** The whole picture of a goal counts. */
const NEAR = 68;

/** As near as a danger lets somebody come. */
const reach = (): Node => {
  const circle = { circle: { x: 0, y: 0 }, radius: TOO_NEAR };
  return drawing(
    { name: 'reach', order: -1 },
    { ...circle, fill: colours.harm, alpha: 0.2 },
    { ...circle, stroke: { color: colours.harm, width: 4, dash: [10, 9] }, alpha: 0.7 },
  );
};

function dangerIn({ maze, danger, rolls }: Garden): Node | undefined {
  if (!danger) return undefined;
  const node = standing(maze, '!', danger).append(reach()).add(dangers[danger]);
  return rolls ? node.add(Roller, { far: rolls * pitchOf(maze) }) : node;
}

function alone(entry: Garden): Node {
  const { maze, material, guide, taunt } = entry;
  const [[who, what]] = entry.wishes;
  const danager = dangerIn(entry);
  const given = {
    draw: drawing(),
    panNode: pen(maze, 'A', violetInk),
    target: goal(maze, 'a', what),
    ...(danager && { danager }),
    man: standing(maze, 'A', who),
  };
  const vain = vainLines();
  const mazePanel = garden(maze, material, [vain, ...Object.values(given)]);
  if (guide) mazePanel.add(Guide, { way: placesOf(maze, guide) });
  return new Node('maze', {}, mazePanel).add(Level_PIM_Maze, {
    mazePanel,
    vain,
    taunt,
    ...given,
  });
}

/** The floor has the colour of the line that belongs here. */
const spot = (maze: Maze, sign: string, [color]: Ink): Node => {
  const size = pitchOf(maze) - 26;
  const box = { x: -size / 2, y: -size / 2, width: size, height: size };
  return drawing(placeIn(maze, sign), { box, corner: 18, fill: color, alpha: 0.38 });
};

const orangeInk: Ink = [0xff8a1f, 0xffd08a];

function together({ maze, material, wishes }: Garden): Node {
  const walkers = wishes.map(([who, what], i): Walker => {
    const ink = [violetInk, orangeInk][i];
    return {
      draw: drawing(),
      ink,
      target: goal(maze, 'ab'[i], what),
      pen: pen(maze, 'AB'[i], ink),
      node: standing(maze, 'AB'[i], who),
    };
  });
  const layers = ['draw', 'pen', 'target', 'node'] as const;
  const nodes = layers.flatMap((layer) => walkers.map((walker) => walker[layer]));
  const spots = ['Aa', 'Bb'].flatMap((signs, i) =>
    [...signs].map((sign) => spot(maze, sign, walkers[i].ink)),
  );
  const mazePanel = garden(maze, material, [...spots, vainLines(), ...nodes]);
  return new Node('maze', {}, mazePanel).add(Level_PIM_Maze2, {
    mazePanel,
    walkers,
    dis: NEAR,
  });
}

export const prefabs = fromEach(
  gardens,
  (entry): Prefab =>
    () =>
      entry.wishes.length > 1 ? together(entry) : alone(entry),
);
