import { ProgressBar, progressBar } from '../../framework/parts';
import { fromEach, placeOf } from '../../kit/board';
import { directionPad, pageButtons, spaceAbovePad } from '../../shell/input';
import { click, Node, type Prefab, sprite } from '../../stage';
import { GARDEN, house } from './house';
import { readMaze } from './maze';
import { mazes } from './mazes';
import { zzsLevelBase } from './zzsLevelBase';
import { door } from './zzsMen';
import { chick } from './zzsPlayer';

/** What the clock takes of the space above the buttons. */
const CLOCK = 100;

function chickMaze(maze: string): Node {
  const plan = readMaze(maze);
  const { grid } = plan;
  const { y, height } = spaceAbovePad();
  const pitch = Math.min(
    ...[170, (720 - GARDEN) / grid.columns, (height - CLOCK - GARDEN - 20) / grid.rows],
  );
  const place = (cell: number) => placeOf(grid, cell, pitch);
  const doors = Object.entries(plan.hinges).map(
    ([cell, hinge]) =>
      [cell, door(hinge, plan.barred[Number(cell)], place(Number(cell)), pitch)] as const,
  );
  const player = Object.assign(chick(pitch), place(plan.start));
  const home = house(plan, pitch).append(...doors.flatMap(([, nodes]) => nodes), player);
  home.y = y - CLOCK / 2;

  // How long the chick can still wait.
  const bar = progressBar({ name: 'progressBar', x: 44, width: 480 });
  const clock = sprite('things/alarm-clock', { name: 'clock', x: -250, width: 88 });
  const timeLine = new Node('timeLine', { y: y + height / 2 - CLOCK / 2 }, bar, clock);
  const pad = directionPad((way) => ({
    name: pageButtons[way],
    click: click(zzsLevelBase, 'onClickBtn', way),
  }));
  return new Node('chickMaze', {}, home, timeLine, pad).add(zzsLevelBase, {
    ...{ maze, player, clock, pitch },
    doors: Object.fromEntries(doors.map(([cell, [, men]]) => [cell, men])),
    progress: bar.need(ProgressBar),
  });
}

export const prefabs: Record<string, Prefab> = fromEach(mazes, (maze) => () => chickMaze(maze));
