import { Haste, hurryAtFoot } from '../../kit/hurry';
import { PLAY_MIDDLE } from '../../kit/room';
import { drawing, Node, type Point, type Shape } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { floorOf, type Maze, pitchOf, wallsOf } from './maze';

const WALL = 22;
/** Pens keep this far from a wall, so that their line doesn't cover it. */
const MARGIN = 12;

/** What a maze is made of: its floor, and the lower lip, the face and the light of its walls. */
const materials = {
  hedge: [0xfff0c9, 0x3f9a45, 0x6fca50, 0xb6ec7d],
  wood: [0xfff0d6, 0x9a5f34, 0xcb8d54, 0xebbe8d],
  stone: [0xf6f1fd, 0x8f80b5, 0xb9abd9, 0xe0d6f4],
  clay: [0xfff1de, 0xc66a1c, 0xf59f45, 0xffd190],
  china: [0xf0f9ff, 0x3f86c9, 0x6db6ee, 0xb8e2ff],
} as const;
export type Material = keyof typeof materials;

const strokes = (lines: Point[][], color: number, width: number, shift?: Point): Shape[] =>
  lines.map((line) => ({ line, stroke: { color, width }, shift }));

/** The maze itself, in the middle of the space for puzzles, with what stands in it. */
export function garden(maze: Maze, material: Material, things: readonly Node[]): Node {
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
  const size = { width: maze.columns * pitch + 60, height: maze.rows * pitch + 60 };
  const sign = hurryAtFoot(-52 - size.height / 2);
  return new Node(
    'mazePanel',
    { y: PLAY_MIDDLE, ...size },
    drawing({ name: 'floor' }, ...ground),
    hedge,
    ...things,
    sign,
  ).add(Haste, { sign });
}
