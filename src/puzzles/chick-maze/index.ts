import { ProgressBar, progressBar } from '../../framework/parts';
import { Board, board, fromEach, lively } from '../../kit/board';
import { directionPad, pageButtons, spaceAbovePad } from '../../shell/input';
import {
  between,
  click,
  drawing,
  minus,
  Node,
  type Prefab,
  plus,
  type Shape,
  sprite,
} from '../../stage';
import { type Maze, readMaze } from './maze';
import { mazes } from './mazes';
import { zzsLevelBase } from './zzsLevelBase';
import { door } from './zzsMen';
import { chick } from './zzsPlayer';

/** What the clock takes of the space above the buttons. */
const CLOCK = 110;

/** A wall between two cells. */
function wall(cells: Board, from: number, to: number): Shape[] {
  const [a, b] = [cells.placeOf(from), cells.placeOf(to)];
  const way = minus(b, a);
  const along = { x: way.y * 0.44, y: way.x * 0.44 };
  const middle = between(a, b, 0.5);
  const line = [minus(middle, along), plus(middle, along)];
  return [
    { line, stroke: { color: 0x5536b8, width: 24 }, shift: { x: 0, y: -4 } },
    { line, stroke: { color: 0x8f78d8, width: 20 } },
    { line, stroke: { color: 0xc3a8ff, width: 6 }, shift: { x: -2, y: 4 } },
  ];
}

const wallsOf = ({ walls }: Maze, cells: Board): Shape[] =>
  [...walls].flatMap((pair) => {
    const [from, to] = pair.split(':').map(Number);
    return from < to ? wall(cells, from, to) : [];
  });

/** White on a bright cell, so that it is found at once. */
function toilet(size: number): Node {
  const side = size * 1.24;
  const box = { x: -side / 2, y: -side / 2, width: side, height: side };
  const glow = drawing({}, { box, corner: side * 0.25, fill: 0xffe680 });
  return new Node('goal', {}, glow, lively('things/toilet')(size));
}

function chickMaze(maze: string): Node {
  const plan = readMaze(maze);
  const field = board(plan.grid, { things: { G: toilet }, tone: 'sky' });
  const cells = field.need(Board);
  const { pitch } = cells.given;
  const doors = Object.entries(plan.hinges).map(([cell, hinge]) => {
    const number = Number(cell);
    const nodes = door(hinge, plan.barred[number], cells.placeOf(number), pitch);
    field.append(...nodes);
    return [cell, nodes[1]] as const;
  });
  const player = Object.assign(chick(pitch), cells.placeOf(plan.start));
  field.append(drawing({}, ...wallsOf(plan, cells)), player);

  const { y, height } = spaceAbovePad();
  field.scale = Math.min(1.1, 702 / (field.width + 40), (height - CLOCK) / (field.height + 60));
  field.y = y - CLOCK / 2;
  // How long the chick can still wait.
  const bar = progressBar({ name: 'progressBar', x: 44, width: 480 });
  const clock = sprite('things/alarm-clock', { x: -250, width: 88 });
  const timeLine = new Node('timeLine', { y: y + height / 2 - CLOCK / 2 }, bar, clock);
  const pad = directionPad((way) => ({
    name: pageButtons[way],
    click: click(zzsLevelBase, 'onClickBtn', way),
  }));
  return new Node('chickMaze', {}, field, timeLine, pad).add(zzsLevelBase, {
    ...{ maze, player, board: field, doors: Object.fromEntries(doors) },
    progress: bar.need(ProgressBar),
  });
}

export const prefabs: Record<string, Prefab> = fromEach(mazes, (maze) => () => chickMaze(maze));
