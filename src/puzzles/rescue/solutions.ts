import type { Solution } from '../../shell/solution';
import type { Point } from '../../stage';

const stroke = (...points: [x: number, y: number][]): Solution => [
  { draw: points.map(([x, y]) => ({ x, y })) },
];

/** Half an ellipse that stands on its two feet. */
function arch({ x, y }: Point, halfWidth: number, height: number): Solution {
  const draw = Array.from({ length: 25 }, (_, i) => {
    const turn = (i / 24) * Math.PI;
    return { x: x - halfWidth * Math.cos(turn), y: y + height * Math.sin(turn) };
  });
  return [{ draw }];
}

export const solutions: Record<string, Solution> = {
  POTK_DU_1: stroke([190, 500], [560, 500]),
  POTK_DU_3: stroke([190, 850], [310, 850]),
  POTK_DU_12: stroke([510, 850], [590, 850]),
  POTK_DU_4: stroke([90, 660], [630, 660]),
  POTK_DU_9: stroke([170, 640], [580, 640]),
  POTK_DU_11: stroke([200, 560], [330, 620]),
  POTK_DU_7: stroke([10, 640], [740, 640]),
  POTK_DU_8: stroke([150, 560], [270, 620], [270, 450]),
  POTK_DU_2: stroke([300, 700], [30, 700], [30, 445], [540, 445]),
  POTK_DU_10: stroke([150, 450], [220, 515], [300, 545], [450, 545], [540, 515], [610, 450]),
  POTK_DU_5: stroke([170, 455], [260, 530], [340, 600], [390, 625], [440, 615], [580, 560]),
  POTK_DU_6: stroke([150, 510], [600, 510]),
  DrawLine_PIM_1: arch({ x: 375, y: 340 }, 130, 230),
  DrawLine_PIM_2: arch({ x: 375, y: 340 }, 130, 230),
  DrawLine_PIM_3: stroke([440, 310], [440, 620], [640, 620], [640, 310]),
  DrawLine_PIM_4: arch({ x: 600, y: 340 }, 110, 230),
  DrawLine_PIM_5: arch({ x: 520, y: 340 }, 130, 230),
  DrawLine_PIM_6: arch({ x: 375, y: 310 }, 125, 230),
  DrawLine_PIM_7: arch({ x: 375, y: 340 }, 180, 240),
  DrawLine_PIM_8: arch({ x: 375, y: 430 }, 90, 220),
  DrawLine_PIM_9: arch({ x: 420, y: 310 }, 130, 230),
  Level_PIM_DrawLine2: arch({ x: 375, y: 340 }, 170, 260),
  Level_PIM_DrawLine3: arch({ x: 150, y: 340 }, 130, 230),
};
