import { soundManager } from '../../framework/soundManager';
import { type Direction, directions, type Node, type Point } from '../../stage';

const REACH = 14;

/** Who stands at `place` runs against what is in his way, and is back there at once. */
export function bump(figure: Node, place: Point, direction: Direction): void {
  const { x, y } = directions[direction];
  figure.stopTweens();
  figure
    .tween()
    .to(0.06, { x: place.x + x * REACH, y: place.y - y * REACH }, 'quadOut')
    .to(0.1, place, 'quadIn');
}

/** The same for a step that can never be made there: the phone shakes, too. */
export function refuse(figure: Node, place: Point, direction: Direction): void {
  soundManager.playVibrate();
  bump(figure, place, direction);
}
