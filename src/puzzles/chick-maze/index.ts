import { ProgressBar, progressBar } from '../../framework/parts';
import { placeOf } from '../../kit/board';
import { fromEach } from '../../kit/fromEach';
import { letSleep } from '../../kit/nap';
import { directionPad, pageButtons, spaceAbovePad } from '../../shell/input';
import { click, type Direction, Node, type Prefab, sprite } from '../../stage';
import { GARDEN, house } from './house';
import { readMaze } from './maze';
import { mazes } from './mazes';
import { rehearsal } from './rehearsal';
import { zzsLevelBase } from './zzsLevelBase';
import { door } from './zzsMen';
import { chick } from './zzsPlayer';

/** What the clock takes of the space above the buttons. */
const CLOCK = 100;
/** Seconds that the chick sleeps at most while the doors are looked at. */
const NAP = 15;

/** Newcomers are shown a way that ends where it begins. */
function chickMaze(maze: string, shown?: readonly Direction[]): Node {
  const plan = readMaze(maze);
  const { grid } = plan;
  const { y, height } = spaceAbovePad();
  const pitch = Math.min(
    170,
    (720 - GARDEN) / grid.columns,
    (height - CLOCK - GARDEN - 20) / grid.rows,
  );
  const doors = Object.fromEntries(
    Object.keys(plan.hinges).map((cell) => [cell, door(plan, Number(cell), pitch)]),
  );
  const player = Object.assign(chick(pitch), placeOf(grid, plan.start, pitch));
  letSleep(player, NAP, { height: pitch * 0.36, x: pitch * 0.45, y: pitch * 0.6 });
  const home = house(plan, pitch).append(...Object.values(doors), player);
  if (shown) home.append(rehearsal({ maze: plan, way: shown, doors, pitch }));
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
    maze,
    player,
    doors,
    clock,
    pitch,
    progress: bar.need(ProgressBar),
  });
}

export const prefabs: Record<string, Prefab> = {
  ...fromEach(mazes, (maze) => () => chickMaze(maze)),
  Level_NES_4: () => chickMaze(mazes.Level_NES_4, ['left', 'right']),
};
