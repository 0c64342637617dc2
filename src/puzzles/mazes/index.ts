/*
 * Turns each garden entry into a prefab that builds its maze on demand. An entry with one wish
 * goes through alone and is run by Level_PIM_Maze; one with more goes through together and is run
 * by Level_PIM_Maze2. Both make pictures, pens and empty drawings for the lines, stack them in the
 * panel from garden, and hand the same nodes to the level component, so what it changes is what
 * the panel shows.
 */
import { cellWith, lively, placeOf } from '../../kit/board';
import { fromEach } from '../../kit/fromEach';
import { Guide } from '../../kit/guide';
import { type Ink, violetInk } from '../../kit/line';
import { MazePan } from '../../kit/pen';
import { vainLines } from '../../kit/vain';
import { drawing, Node, type PictureName, type Point, type Prefab } from '../../stage';
import { dangers } from './dangers';
import { Fuse, Stroll } from './errands';
import { Food } from './Food';
import { garden } from './garden';
import { type Garden, gardens } from './gardens';
import { Level_PIM_Maze, THERE } from './Level_PIM_Maze';
import { Level_PIM_Maze2, type Walker } from './Level_PIM_Maze2';
import { type Maze, pitchOf } from './maze';
import { placesOf } from './solve';

/**
 * Uses the same pitch as placesOf, so a picture stands exactly where a line through its cell
 * passes.
 */
const placeIn = (maze: Maze, sign: string): Point =>
  placeOf(maze, cellWith(maze, sign), pitchOf(maze));

/** Whole figures are narrow. */
const sizeOf = (maze: Maze, picture: PictureName): number =>
  pitchOf(maze) * (picture === 'figures/king' ? 0.92 : 0.74);

/**
 * Without a size of its own the picture follows the pitch: at 128 it gets 0.74 * 128 = 94.72, a
 * king 117.76.
 */
const standing = (
  maze: Maze,
  sign: string,
  picture: PictureName,
  size = sizeOf(maze, picture),
): Node => Object.assign(lively(picture, 1)(size), placeIn(maze, sign));

const inedible: readonly PictureName[] = ['things/house', 'things/treasure'];

const goal = (maze: Maze, sign: string, what: PictureName, size?: number): Node => {
  const node = standing(maze, sign, what, size);
  // Only what is not on the list above gets the Food component.
  return inedible.includes(what) ? node : node.add(Food);
};

const pen = (maze: Maze, sign: string, [color]: Ink): Node =>
  drawing(
    { name: 'panNode', ...placeIn(maze, sign) },
    { circle: { x: 0, y: 0 }, radius: 22, fill: 0xffffff },
    { circle: { x: 0, y: 0 }, radius: 16, fill: color },
  ).add(MazePan);

/** What is served on it lies all within reach: whose line touches the plate has arrived. */
const plate = (maze: Maze): Node =>
  drawing(
    placeIn(maze, 'a'),
    { circle: { x: 0, y: 0 }, radius: THERE, fill: violetInk[0], alpha: 0.5 },
    { circle: { x: 0, y: 0 }, radius: THERE - 5, fill: 0xffffff },
  );

/** The whole picture of a goal counts. */
const NEAR = 68;

const greenInk: Ink = [0x2fa37c, 0x9fe8cc];

/** A danger, and what belongs to the line that it wants itself: a mine's leads to a light. */
function dangerIn({ maze, danger, light }: Garden): Node[] {
  // An empty list leaves danager undefined in alone, which then adds no such key.
  if (!danger) return [];
  const node = standing(maze, '!', danger).add(dangers[danger]);
  const tip = Object.assign(pen(maze, '!', greenInk), { active: false });
  const own = { draw: drawing(), pen: tip, ink: greenInk };
  // The danger itself must come first: alone takes the first node as danager and lays the rest
  // beneath the walker's things.
  if (!light) return [node.add(Stroll, own), own.draw, tip];
  const goal = standing(maze, 'i', light);
  return [node.add(Fuse, { ...own, goal }), own.draw, tip, goal];
}

function alone(entry: Garden): Node {
  const { maze, material, guide, taunt } = entry;
  const [[who, what]] = entry.wishes;
  const [danager, ...around] = dangerIn(entry);
  // Object.values keeps the order of these keys, so it is also the order in which garden gets the
  // nodes: line, pen, target, danger, walker. The target is 1.5 * THERE in size, less than the
  // plate's width of 2 * THERE, so a rim stays visible.
  const given = {
    draw: drawing(),
    panNode: pen(maze, 'A', violetInk),
    target: goal(maze, 'a', what, 1.5 * THERE),
    ...(danager && { danager }),
    man: standing(maze, 'A', who),
  };
  const vain = vainLines();
  const mazePanel = garden(maze, material, [plate(maze), vain, ...around, ...Object.values(given)]);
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
  // At a pitch of 128 the floor is 102 wide, which leaves 13 free on each side of the cell.
  const size = pitchOf(maze) - 26;
  const box = { x: -size / 2, y: -size / 2, width: size, height: size };
  return drawing(placeIn(maze, sign), { box, corner: 18, fill: color, alpha: 0.38 });
};

const orangeInk: Ink = [0xff8a1f, 0xffd08a];

function together({ maze, material, wishes }: Garden): Node {
  const walkers = wishes.map(([who, what], i): Walker => {
    // The index ties everything together: walker 0 is violet and goes from A to a, walker 1 is
    // orange and goes from B to b. There is no ink or sign for a third wish.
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
  // Goes layer by layer, not walker by walker: both lines, then both pens, both targets and both
  // figures. So neither walker's line comes after the other's figure.
  const nodes = layers.flatMap((layer) => walkers.map((walker) => walker[layer]));
  const spots = ['Aa', 'Bb'].flatMap((signs, i) =>
    [...signs].map((sign) => spot(maze, sign, walkers[i].ink)),
  );
  const mazePanel = garden(maze, material, [...spots, ...nodes]);
  return new Node('maze', {}, mazePanel).add(Level_PIM_Maze2, {
    mazePanel,
    walkers,
    dis: NEAR,
  });
}

/**
 * The inner function puts off the building, so each call makes new nodes.
 */
export const prefabs = fromEach(
  gardens,
  (entry): Prefab =>
    () =>
      entry.wishes.length > 1 ? together(entry) : alone(entry),
);
