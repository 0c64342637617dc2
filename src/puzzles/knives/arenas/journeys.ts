import type { Prefab } from '../../../stage';
import { arenaAt } from '../arena';
import { level_flyknife2 } from '../level_flyknife2';
import { level_flyknife3 } from '../level_flyknife3';
import { apple, pig, strongman, trapeze } from '../people';
import { speedBar, steel, wood } from '../plates';
import { FLOOR, hours, LEFT, RIGHT, TOP } from '../room';

const arena = arenaAt(hours.evening);

const SPEED_HINT = '击打红色区域会加速';

const pigInTheAir = (x: number, y: number) => [trapeze(x, y), pig(x, y)];

/** Long flights. */
export const journeys: Record<string, Prefab> = {
  // In the blue chimney knives grow tired.
  level_flyknife17: () =>
    arena(
      level_flyknife3,
      { at: [0, FLOOR], drag: 1.3, protection: 1, hint: SPEED_HINT, hintY: -250 },
      steel([240, -180], [240, 200]),
      steel([130, -180], [130, 200]),
      speedBar([-130, -180], [-130, 200]),
      speedBar([-240, -180], [-240, 200]),
      wood([-105, 190], [105, 190]),
      pig(-185, 205),
      pig(185, 205),
    ),

  // Two ways round, equally long.
  level_flyknife18: () =>
    arena(
      level_flyknife3,
      { at: [0, FLOOR], drag: 0.85, protection: 1, hint: SPEED_HINT, hintY: -60 },
      steel([-210, -471], [-290, -391]),
      steel([-305, 245], [-195, 355]),
      speedBar([210, -471], [290, -391]),
      speedBar([305, 245], [195, 355]),
      wood([-90, -320], [90, -320]),
      wood([-80, 225], [80, 225]),
      pig(0, 238),
    ),

  // Over the wall and under the curtain.
  level_flyknife19: () =>
    arena(
      level_flyknife2,
      { at: [-250, FLOOR] },
      wood([-79, FLOOR], [-79, 130]),
      wood([99, TOP], [99, -120]),
      steel([-170, TOP], [10, TOP]),
      steel([0, FLOOR], [200, FLOOR]),
      trapeze(240, 200),
      pig(240, 200, 1.25),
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
      steel([RIGHT, -115], [RIGHT, 75]),
      steel([LEFT, -115], [LEFT, 75]),
      steel([-60, TOP], [60, TOP]),
      ...pigInTheAir(170, -258),
      ...pigInTheAir(-170, -258),
      ...pigInTheAir(150, 124),
      ...pigInTheAir(-150, 124),
    ),

  // Too steep from where he stands: it takes a run-up.
  level_flyknife22: () =>
    arena(
      level_flyknife2,
      { at: [-60, FLOOR, 1.2] },
      wood([60, FLOOR], [60, -60]),
      wood([60, 80], [60, TOP]),
      steel([LEFT, -310], [LEFT, -160]),
      ...pigInTheAir(245, 90),
    ),

  // Down the chimney.
  level_flyknife23: () =>
    arena(
      level_flyknife2,
      { at: [-250, FLOOR] },
      steel([-100, TOP], [60, TOP]),
      steel([40, -270], [40, 20]),
      steel([180, -270], [180, 20]),
      wood([10, FLOOR], [10, -280]),
      wood([10, -280], [30, -280]),
      wood([190, -280], [RIGHT, -280]),
      strongman(110, FLOOR),
      apple(250, FLOOR + 32),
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
};
