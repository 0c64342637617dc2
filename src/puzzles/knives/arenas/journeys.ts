import type { Prefab } from '../../../stage';
import { arenaAt } from '../arena';
import { level_flyknife2 } from '../level_flyknife2';
import { level_flyknife3 } from '../level_flyknife3';
import { balancer, pig, trapeze } from '../people';
import { speedBar, steel, wood } from '../plates';
import { portals } from '../portals';
import { FLOOR, hours, LEFT, RIGHT, TOP } from '../room';

const arena = arenaAt(hours.evening);

const SPEED_HINT = '击打红色区域会加速';

const pigInTheAir = (x: number, y: number) => [trapeze(x, y), pig(x, y)];

/** Long flights. */
export const journeys: Record<string, Prefab> = {
  // From wall to wall, faster and faster, and flat enough to come in over the plank.
  level_flyknife17: () =>
    arena(
      level_flyknife3,
      { at: [0, FLOOR], protection: 1, hint: SPEED_HINT, hintY: -60 },
      speedBar([LEFT, -300], [LEFT, TOP]),
      speedBar([RIGHT, -300], [RIGHT, TOP]),
      wood([-170, 80], [RIGHT, 80]),
      trapeze(0, 150),
      pig(0, 150, 1.15),
    ),

  // What flies into a corner comes back, a little beside where it came from.
  level_flyknife18: () =>
    arena(
      level_flyknife3,
      { at: [-230, FLOOR], protection: 1, hint: SPEED_HINT, hintY: -300 },
      speedBar([RIGHT, -140], [RIGHT, TOP]),
      speedBar([0, TOP], [RIGHT, TOP]),
      wood([LEFT, -133], [-130, -133]),
      pig(-230, -120),
    ),

  // Over the wall and under the curtain.
  level_flyknife19: () =>
    arena(
      level_flyknife2,
      { at: [-250, FLOOR] },
      wood([-79, FLOOR], [-79, 90]),
      wood([78, TOP], [78, -50]),
      steel([-150, TOP], [78, TOP]),
      steel([0, FLOOR], [200, FLOOR]),
      trapeze(240, 200),
      pig(235, 200, 1.45),
    ),

  // Five mirrors, and one is right.
  level_flyknife20: () =>
    arena(
      level_flyknife2,
      { at: [0, FLOOR] },
      steel([-300, 335], [-214, 367]),
      steel([-185, 341], [-78, 370]),
      steel([-46, 359], [46, 359]),
      steel([96, 374], [162, 337]),
      steel([188, 365], [279, 353]),
      wood([LEFT, -53], [-150, -53]),
      pig(-255, -40),
    ),

  // There and back, past all of them.
  level_flyknife21: () =>
    arena(
      level_flyknife2,
      { at: [0, FLOOR], kills: 4 },
      steel([RIGHT, -300], [RIGHT, 75]),
      steel([LEFT, -300], [LEFT, 75]),
      steel([-60, TOP], [60, TOP]),
      ...pigInTheAir(194, -278),
      ...pigInTheAir(-194, -278),
      ...pigInTheAir(150, 124),
      ...pigInTheAir(-150, 124),
    ),

  // A bell is open below, and the way there leads through the corner.
  level_flyknife22: () =>
    arena(
      level_flyknife2,
      { at: [-240, 60] },
      trapeze(-240, 60),
      steel([40, FLOOR], [RIGHT, FLOOR]),
      steel([RIGHT, -470], [RIGHT, 20]),
      wood([-38, 150], [-38, 340]),
      wood([158, 190], [158, 340]),
      wood([-51, 340], [171, 340]),
      trapeze(60, 170),
      pig(60, 170, 1.2),
    ),

  // Down the chimney.
  level_flyknife23: () =>
    arena(
      level_flyknife2,
      { at: [-250, FLOOR] },
      steel([-100, TOP], [RIGHT, TOP]),
      steel([25, -270], [25, 20]),
      steel([195, -270], [195, 20]),
      wood([10, FLOOR], [10, -280]),
      wood([205, -280], [RIGHT, -280]),
      balancer(110, FLOOR),
    ),

  // A bowling alley.
  level_flyknife24: () =>
    arena(
      level_flyknife2,
      { at: [-250, -255], kills: 4 },
      wood([LEFT, -268], [-190, -268]),
      steel([-200, 370], [RIGHT, 370]),
      steel([-120, 190], [RIGHT, 190]),
      pig(-50, 207),
      pig(60, 207),
      pig(170, 207),
      pig(270, 207),
    ),

  // One downstairs, and one upstairs, where only the portal leads.
  'level_flyknife--': () =>
    arena(
      level_flyknife2,
      { at: [0, FLOOR], kills: 2, hintY: 330 },
      wood([LEFT, 60], [RIGHT, 60]),
      steel([-190, TOP], [0, TOP]),
      ...portals([215, -40], [-200, 190]),
      ...pigInTheAir(108, -275),
      pig(30, 74),
    ),
};
