import type { Move, Solution } from '../../shell/solution';
import type { Node } from '../../stage';

const TILT = 13;
const CLOSE = 2;
/** Between the middle board and the others. */
const [UPPER, LOWER] = [215, 15];

/** The boards lean to the right, for the middle one to the left, and then to the right again. */
function steer(level: Node): Move {
  const [ball, board] = [level.find('ball'), level.find('board')];
  if (!ball || !board) return { wait: 0.05 };
  const goal = ball.y > UPPER || ball.y < LOWER ? -TILT : TILT;
  const off = board.angle - goal;
  if (Math.abs(off) < CLOSE) return { wait: 0.05 };
  const middle = { x: 0, y: 0 };
  return { in: off > 0 ? 'btn_Left' : 'btn_Right', draw: [middle, middle], seconds: 0.05 };
}

export const solutions: Record<string, Solution> = {
  Level_KAV_BallMove1: Array.from({ length: 320 }, () => ({ watch: steer })),
};
