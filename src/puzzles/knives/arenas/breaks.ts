import type { Prefab } from '../../../stage';
import { arenaAt } from '../arena';
import { level_flyknife3 } from '../level_flyknife3';
import { apple, balancer, crowned, pig, strongman, trapeze } from '../people';
import { brittle, splitter, steel, wood } from '../plates';
import { FLOOR, hours, LEFT, RIGHT, TOP } from '../room';

const arena = arenaAt(hours.night);

const hint = '方块会阻挡飞刀，击中后消失';

/** On a plate that lies on the floor. */
const RAISED = FLOOR + 17;

/** Blocks are in the way, but only once. */
export const breaks: Record<string, Prefab> = {
  // Knock, wait, come in.
  level_flyknife25: () =>
    arena(
      level_flyknife3,
      { at: [0, RAISED], protection: 1.2, hint, hintY: -200 },
      steel([-80, FLOOR], [80, FLOOR]),
      wood([LEFT, 0], [-62, 0]),
      brittle([-60, 0], [60, 0]),
      wood([62, 0], [RIGHT, 0]),
      trapeze(0, 170),
      pig(0, 170),
    ),

  // Through the same hole from the other side.
  level_flyknife26: () =>
    arena(
      level_flyknife3,
      { at: [-270, FLOOR], protection: 1, hint, hintY: -130 },
      wood([LEFT, 0], [-182, 0]),
      brittle([-180, 0], [70, 0]),
      wood([72, 0], [RIGHT, 0]),
      steel([150, FLOOR], [RIGHT, FLOOR]),
      steel([295, -476], [295, -330]),
      trapeze(-157, 190),
      balancer(-157, 190, 1.15),
    ),

  // To and fro over his own head, through three blocks and up to the pig.
  level_flyknife27: () =>
    arena(
      level_flyknife3,
      { at: [-200, FLOOR], protection: 0.4, hint, hintY: -60 },
      steel([LEFT, -340], [LEFT, TOP]),
      brittle([30, FLOOR], [30, TOP]),
      brittle([88, FLOOR], [88, TOP]),
      brittle([146, FLOOR], [146, TOP]),
      wood([190, 120], [RIGHT, 120]),
      crowned(pig(255, 133, 1.15)),
    ),

  // Two knives open the door for each other.
  level_flyknife28: () =>
    arena(
      level_flyknife3,
      { at: [0, FLOOR], protection: 1, hint: '击中黄色方块会使飞刀分裂', hintY: 340 },
      wood([-30, -270], [157, -270]),
      splitter([28, 194], [72, 126]),
      steel([-170, FLOOR], [-170, -50]),
      wood([-170, -48], [-170, 48]),
      brittle([-170, 50], [-170, 230]),
      wood([-170, 232], [-170, TOP]),
      wood([170, FLOOR], [170, 68]),
      brittle([170, 70], [170, 230]),
      wood([170, 232], [170, TOP]),
      trapeze(-250, 66),
      strongman(-250, 66, 1.25),
      trapeze(255, 108),
      apple(255, 150, 1.2),
    ),
};
