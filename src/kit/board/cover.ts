import { soundManager } from '../../framework/soundManager';
import { DragBase } from '../../shell/components';
import type { LevelBase } from '../../shell/levels';
import { boxAround, Component, distance, type Node, type Point } from '../../stage';
import { fitted } from '../fitted';
import { PLAY_MIDDLE } from '../room';
import { pitchOf } from './Board';
import { type Grid, placeOf } from './grid';

/** A cover that is pushed farther than this is gone. */
const AWAY = 80;

/** Takes a cover off the board, if it has been dragged far enough from its home. */
export function takeOff(level: LevelBase, cover: Node, home: Point): boolean {
  if (distance(cover.position, home) <= AWAY) return false;
  level.OffTouchMove(cover);
  soundManager.playSound('kaigai');
  cover
    .tween()
    .to(0.3, { scaleX: 0, scaleY: 0, angle: 180 }, 'backIn')
    .call(() => cover.destroy());
  return true;
}

/** Shuts these cells until it is taken off. */
export class Cover extends Component<{ cells: readonly number[] }> {}

/** Hangs over cells that lie side by side, if there are any. */
export function cloudOver(grid: Grid, cells: readonly number[]): Node | undefined {
  if (cells.length === 0) return undefined;
  const pitch = pitchOf(grid);
  const box = boxAround(cells.map((cell) => placeOf(grid, cell, pitch)));
  const picture = fitted('things/cloud', box.width + 2 * pitch, 'hideNode');
  const middle = { x: box.x + box.width / 2, y: PLAY_MIDDLE + box.y + box.height / 2 };
  return Object.assign(picture, middle).add(DragBase).add(Cover, { cells });
}
