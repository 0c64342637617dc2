import { soundManager } from '../../framework/soundManager';
import type { LevelBase } from '../../shell/levels';
import { distance, type Node, type Point } from '../../stage';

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
