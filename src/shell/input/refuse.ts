import { soundManager } from '../../framework/soundManager';
import { type Direction, directions, type Node, type Point } from '../../stage';

const REACH = 14;

/** Answers a step that can't be made: who stands at `place` runs against what is in the way. */
export function refuse(figure: Node, place: Point, direction: Direction): void {
  soundManager.playVibrate();
  const { x, y } = directions[direction];
  figure.stopTweens();
  figure
    .tween()
    .to(0.06, { x: place.x + x * REACH, y: place.y - y * REACH }, 'quadOut')
    .to(0.1, place, 'quadIn');
}
