/*
 * Each drag begins where the piece is laid out and ends where its level accepts it, such as the
 * left eye's slot at -90, 180.
 */
import type { Move, Solution } from '../../shell/solution';

const carry = (x: number, y: number, toX: number, toY: number): Move => ({
  draw: [
    { x, y },
    { x: toX, y: toY },
  ],
});

export const solutions: Record<string, Solution> = {
  Level_KAV_Bear: [carry(-230, -400, 190, 20)],
  Level_KAV_Weight: [carry(-250, 60, -250, -300), carry(250, 60, 250, -300)],
  Level_REM_8: [
    carry(-230, -380, -90, 180),
    carry(230, -380, 90, 180),
    carry(0, -380, 0, 40),
    { wait: 0.5 },
    { tap: { x: 0, y: 250 } },
  ],
};
