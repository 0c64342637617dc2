import { arch, stroke } from '../../kit/strokes';
import type { Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import { Body } from '../../stage/physics';

/** As soon as the spiked ball comes down it will be up again when the sheep gets there. */
const afterTheBall = (roof: Solution): Solution => [
  {
    watch: (level: Node) =>
      (level.find('trap')?.need(Body).velocity.y ?? 0) < 0 ? roof[0] : undefined,
  },
];

export const solutions: Record<string, Solution> = {
  POTK_DU_1: stroke([125, 580], [620, 580]),
  POTK_DU_3: stroke([50, 880], [170, 880]),
  POTK_DU_12: stroke([560, 720], [656, 720]),
  POTK_DU_4: stroke([90, 600], [630, 600]),
  POTK_DU_9: stroke([170, 530], [580, 530]),
  POTK_DU_11: stroke([200, 475], [330, 535]),
  POTK_DU_7: stroke([52, 535], [725, 535]),
  POTK_DU_8: stroke([315, 320], [315, 540]),
  POTK_DU_2: stroke([300, 625], [30, 625], [30, 370], [540, 370]),
  POTK_DU_10: stroke([150, 320], [220, 385], [300, 415], [450, 415], [540, 385], [610, 320]),
  POTK_DU_5: stroke([170, 395], [260, 470], [340, 540], [390, 565], [440, 555], [580, 500]),
  POTK_DU_6: stroke([100, 510], [650, 510]),
  POTK_DU_13: afterTheBall(stroke([70, 590], [450, 590])),
  DrawLine_PIM_1: arch({ x: 375, y: 250 }, 130, 230),
  DrawLine_PIM_2: stroke([600, 245], [600, 375], [715, 375], [715, 245]),
  DrawLine_PIM_3: stroke([555, 215], [555, 315]),
  DrawLine_PIM_4: stroke([318, 250], [235, 250], [235, 420]),
  DrawLine_PIM_5: arch({ x: 490, y: 330 }, 80, 230),
  DrawLine_PIM_6: stroke([215, 455], [585, 430], [585, 250]),
  DrawLine_PIM_7: stroke([140, 590], [375, 650], [610, 590], [375, 640], [375, 195]),
  DrawLine_PIM_8: stroke([290, 250], [300, 500], [450, 500], [460, 250]),
  DrawLine_PIM_9: arch({ x: 620, y: 215 }, 90, 150),
  Level_PIM_DrawLine2: arch({ x: 375, y: 250 }, 170, 260),
  Level_PIM_DrawLine3: stroke([530, 590], [530, 800]),
};
