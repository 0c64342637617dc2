import { ProgressBar, progressBar } from '../../framework/parts';
import { placeOf } from '../../kit/board';
import { fromEach } from '../../kit/fromEach';
import { letSleep } from '../../kit/nap';
import { directionPad, pageButtons, spaceAbovePad } from '../../shell/input';
import { click, Node, type Prefab, sprite } from '../../stage';
import { GARDEN, house } from './house';
import { readMaze } from './maze';
import { mazes } from './mazes';
import { mouse } from './mouse';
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
    170,
    (720 - GARDEN) / grid.columns,
    (height - CLOCK - GARDEN - 20) / grid.rows,
  );
  const doors = Object.fromEntries(
    Object.keys(plan.hinges).map((cell) => [cell, door(plan, Number(cell), pitch)]),
  );
  const player = Object.assign(chick(pitch), placeOf(grid, plan.start, pitch));
  // Until the first press, or until half of the time is over.
  letSleep(player, { height: pitch * 0.28, x: pitch * 0.27, y: pitch * 0.3 });
  const visitor = mouse({ maze: plan, doors, pitch, sleeper: player });
  const home = house(plan, pitch).append(...Object.values(doors), player, visitor);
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

export const prefabs: Record<string, Prefab> = fromEach(mazes, (maze) => () => chickMaze(maze));
