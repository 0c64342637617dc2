import { actor, type Who } from '../../kit/actors';
import { cellWith, fitted, PLAY_MIDDLE, placeOf } from '../../kit/board';
import { violetInk } from '../../kit/line';
import { MazePan } from '../../kit/pen';
import { drawing, Node, type PictureName, type Point, type Prefab, type Shape } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { Level_PIM_Maze } from './Level_PIM_Maze';
import { floorOf, type Maze, wallsOf } from './maze';
import { Walker } from './Walker';

const WALL = 22;
/** The line that the player draws stays this far from a wall. */
const MARGIN = 12;

/** What a maze is made of: its floor, and the walls' lower lip, face and light. */
const materials = {
  hedge: [0xfff0c9, 0x3f9a45, 0x6fca50, 0xb6ec7d],
} as const;
export type Material = keyof typeof materials;

export const pitchOf = ({ columns, rows }: Maze): number =>
  Math.floor(Math.min(110, 676 / columns, 860 / rows));

const strokes = (lines: Point[][], color: number, width: number, shift?: Point): Shape[] =>
  lines.map((line) => ({ line, stroke: { color, width }, shift }));

/** The maze itself, in the middle of the space for puzzles. */
export function garden(maze: Maze, material: Material, ...things: Node[]): Node {
  const pitch = pitchOf(maze);
  const [floor, lip, face, light] = materials[material];
  const walls = wallsOf(maze, pitch);
  const hedge = drawing(
    { name: 'walls' },
    ...strokes(walls, lip, WALL + 4, { x: 0, y: -5 }),
    ...strokes(walls, face, WALL),
    ...strokes(walls, light, 5, { x: -2, y: 5 }),
  ).add(Body, { type: 'static' });
  for (const line of walls) hedge.add(Collider, { shape: { line, width: WALL + 2 * MARGIN } });
  const ground = floorOf(maze, pitch).map(
    (polygon): Shape => ({ polygon, fill: floor, stroke: { color: floor, width: 2 } }),
  );
  return new Node(
    'mazePanel',
    { y: PLAY_MIDDLE, width: maze.columns * pitch + 60, height: maze.rows * pitch + 60 },
    drawing({ name: 'floor' }, ...ground),
    hedge,
    ...things,
  );
}

interface Journey {
  who: Who;
  goal: PictureName;
}

/** Somebody in the maze, with his pen and what he wants. */
function walker(maze: Maze, sign: string, { who, goal }: Journey, ink = violetInk) {
  const pitch = pitchOf(maze);
  const home = placeOf(maze, cellWith(maze, sign), pitch);
  const target = fitted(goal, pitch * 0.66, 'target');
  target.position = placeOf(maze, cellWith(maze, sign.toLowerCase()), pitch);
  const draw = drawing({ name: 'draw' });
  const pan = drawing(
    { name: 'pan', ...home },
    { circle: { x: 0, y: 0 }, radius: 17, fill: 0xffffff },
    { circle: { x: 0, y: 0 }, radius: 12, fill: ink[0] },
  ).add(MazePan);
  const man = actor(who, { height: 84 });
  man.position = home;
  man.add(Walker, { pan, draw, target, ink });
  return { man, all: [target, draw, pan, man] };
}

/** A maze for one, and perhaps with a danger in it. */
export const onePen =
  (
    maze: Maze,
    material: Material,
    { danger, ...journey }: Journey & { danger?: PictureName },
  ): Prefab =>
  () => {
    const { man, all } = walker(maze, 'A', journey);
    const danager = danger && fitted(danger, 76, 'danager');
    if (danager) {
      danager.position = placeOf(maze, cellWith(maze, '!'), pitchOf(maze));
      all.push(danager);
    }
    const mazePanel = garden(maze, material, ...all);
    return new Node('Level_PIM_Maze', {}, mazePanel).add(Level_PIM_Maze, {
      mazePanel,
      man,
      danager,
    });
  };
