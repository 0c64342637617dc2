import { fromEach } from '../../kit/fromEach';
import { findWin } from '../../kit/turns';
import { type Move, type Solution, startAgain } from '../../shell/solution';
import { type Node, turned } from '../../stage';
import { KAV_BallGo } from './KAV_BallGo';
import { ahead, type Ball, rulesOf, type Way, type Wheel, wheels } from './wheel';

/** Where the finger takes the wheel, and how fast it turns it, in degrees a second. */
const REACH = 290;
const SPEED = 150;
/** Degrees by which a phone is tilted further at a time. */
const LEAN = 60;

/** A finger goes round the hub, so that the ball gets so many degrees on. */
function turnBy(far: number, way: Way): Move {
  const sense = way === 'right' ? -1 : 1;
  const count = Math.ceil(far / 8);
  const draw = Array.from({ length: count + 1 }, (_, i) =>
    turned({ x: 0, y: REACH }, sense * ((i / count) * far - far / 2)),
  );
  return { draw, in: 'wheel', seconds: far / SPEED };
}

/** The phone is held so that the ball's lowest place is there. */
function tiltTo(at: number): Move {
  return { tilt: { ...turned({ x: 0, y: 9.8 }, at), z: 0 } };
}

/** To the next thing that helps, and a little beyond. */
function turnFrom(wheel: Wheel, ball: Ball): Move | undefined {
  const [way] = findWin(rulesOf(wheel), ball) ?? [];
  if (!way) return undefined;
  const [next, second] = ahead(wheel, ball, way);
  const falls = 'gap' in next.feature;
  const far = falls ? next.far + 3 : (next.far + (second?.far ?? next.far + 60)) / 2;
  // A ball takes the short way down.
  if (wheel.tilts) return tiltTo(ball.at + Math.min(far, LEAN) * (way === 'right' ? 1 : -1));
  return turnBy(far, way);
}

/** Waits until the ball rests, and goes on from wherever it is. */
function next(level: Node): Move | undefined {
  const game = level.getBelow(KAV_BallGo);
  if (!game || game.now.end) return { wait: 0 };
  return game.resting && turnFrom(game.given.wheel, game.resting);
}

export const solutions = fromEach(wheels, (wheel: Wheel): Solution => {
  const count = findWin(rulesOf(wheel))?.length ?? 0;
  return Array.from({ length: wheel.tilts ? 4 * count : count + 2 }, () => [
    { watch: next },
    { wait: 0.3 },
  ]).flat();
});

export function wayOn(level: Node): Solution {
  const game = level.getBelow(KAV_BallGo);
  const move = game && turnFrom(game.given.wheel, game.ball);
  return move ? [move] : startAgain;
}
