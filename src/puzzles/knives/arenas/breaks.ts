import type { Prefab } from '../../../stage';
import { arena } from '../arena';
import { level_flyknife3 } from '../level_flyknife3';
import { apple, balancer, pig, strongman, trapeze } from '../people';
import { brittle, splitter, steel, wood } from '../plates';
import { FLOOR, LEFT, RIGHT, TOP } from '../room';

const hint = '方块会阻挡飞刀，击中后消失';

/** On a plate that lies on the floor. */
const RAISED = FLOOR + 17;

/** Blocks are in the way, but only once. */
export const breaks: Record<string, Prefab> = {
  // Knock, wait, come in.
  level_flyknife25: () =>
    arena(
      level_flyknife3,
      { at: [0, RAISED], protection: 1.2, hint },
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
      { at: [-270, FLOOR], protection: 1, hint },
      wood([LEFT, 0], [-72, 0]),
      brittle([-70, 0], [70, 0]),
      wood([72, 0], [RIGHT, 0]),
      steel([150, FLOOR], [RIGHT, FLOOR]),
      steel([295, -476], [295, -330]),
      trapeze(-157, 190),
      balancer(-157, 190),
    ),

  // Three blocks to the pig, one to the apple.
  level_flyknife27: () =>
    arena(
      level_flyknife3,
      { at: [-80, RAISED], protection: 0.8, hint },
      steel([-150, FLOOR], [-10, FLOOR]),
      steel([LEFT, -470], [LEFT, -330]),
      wood([LEFT, -180], [-152, -180]),
      brittle([-150, -180], [-10, -180]),
      wood([-8, -180], [RIGHT, -180]),
      brittle([50, FLOOR], [50, -195]),
      brittle([110, FLOOR], [110, -195]),
      brittle([170, FLOOR], [170, -195]),
      pig(262, FLOOR),
      trapeze(-80, 120),
      apple(-80, 152),
    ),

  // Two knives open the door for each other.
  level_flyknife28: () =>
    arena(
      level_flyknife3,
      { at: [0, FLOOR], protection: 1, hint: '击中黄色方块会使飞刀分裂' },
      wood([-157, -270], [-24, -270]),
      wood([24, -270], [157, -270]),
      splitter([-60, -140], [20, -60]),
      ...[-170, 170].flatMap((x) => [
        wood([x, FLOOR], [x, -209]),
        brittle([x, -207], [x, -67]),
        wood([x, -65], [x, TOP]),
      ]),
      trapeze(255, -199),
      strongman(255, -199),
      trapeze(-255, -169),
      apple(-255, -137),
    ),
};
