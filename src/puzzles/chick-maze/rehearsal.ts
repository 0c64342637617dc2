import { placeOf } from '../../kit/board';
import { Component, type Direction, type Node } from '../../stage';
import { cellBeside, type Maze, passDoors } from './maze';
import { zzsMen } from './zzsMen';
import { chick, zzsPlayer } from './zzsPlayer';

const STEP = 0.45;

interface Show {
  maze: Maze;
  /** Ends where it begins, and leaves all doors as they were. */
  way: readonly Direction[];
  doors: Readonly<Record<number, Node>>;
  pitch: number;
}

/** Shows newcomers what doors do: a pale twin of the chick walks, until it is stopped. */
export class Rehearsal extends Component<Show> {
  override async start(): Promise<void> {
    for (;;) await this.walk();
  }

  private async walk(): Promise<void> {
    const { node } = this;
    const { maze, way, pitch } = this.given;
    const trial = { ...maze, barred: { ...maze.barred } };
    let cell = maze.start;
    await node.tween().wait(0.8).to(0.2, { opacity: 175 }).end();
    for (const direction of way) {
      const next = cellBeside(maze, cell, direction);
      passDoors(trial, cell, next, direction);
      cell = next;
      this.showDoors(trial);
      node.need(zzsPlayer).turn(direction);
      node.need(zzsPlayer).leave(direction, placeOf(maze.grid, cell, pitch), STEP);
      await this.wait(STEP + 0.8);
    }
    await node.tween().to(0.2, { opacity: 0 }).end();
  }

  private showDoors({ barred }: Maze): void {
    for (const [cell, men] of Object.entries(this.given.doors))
      men.need(zzsMen).show(barred[Number(cell)]);
  }

  stop(): void {
    this.showDoors(this.given.maze);
    this.node.destroy();
  }
}

export function rehearsal(show: Show): Node {
  const { maze, pitch } = show;
  const look = { name: 'rehearsal', opacity: 0, ...placeOf(maze.grid, maze.start, pitch) };
  return Object.assign(chick(pitch), look).add(Rehearsal, show);
}
