import { Guide } from '../../../kit/guide';
import type { Prefab } from '../../../stage';
import { arenaAt } from '../arena';
import { level_flyknife } from '../level_flyknife';
import { level_flyknife2 } from '../level_flyknife2';
import { apple, balancer, pig, strongman, trapeze } from '../people';
import { steel, wood } from '../plates';
import { FLOOR, hours, LEFT, RIGHT, TOP } from '../room';

const arena = arenaAt(hours.noon);

/** What a knife can do. */
export const throws: Record<string, Prefab> = {
  // Nothing in between.
  level_flyknife1: () =>
    arena(
      level_flyknife,
      { at: [195, FLOOR, 1.6], hintY: 120 },
      wood([-235, FLOOR], [-235, -380]),
      wood([-287, -380], [-183, -380]),
      pig(-235, -367, 1.15),
    ).add(Guide, {
      way: [
        { x: 195, y: -394 },
        { x: -130, y: -320 },
      ],
    }),

  // He hides in a box, his apple doesn't.
  level_flyknife2: () =>
    arena(
      level_flyknife,
      { at: [205, -60, 1.5], hintY: 250 },
      wood([135, -73], [RIGHT, -73]),
      wood([-290, FLOOR], [-290, -280]),
      wood([-70, FLOOR], [-70, -280]),
      wood([-303, -280], [-57, -280]),
      strongman(-180, FLOOR, 1.5),
      apple(-180, -228, 1.2),
    ),

  // Over the wall.
  level_flyknife3: () =>
    arena(
      level_flyknife,
      { at: [-215, FLOOR, 1.4], hintY: 230 },
      wood([0, FLOOR], [0, 60]),
      steel([-110, TOP], [110, TOP]),
      pig(215, FLOOR, 1.4),
    ),

  // Above one's own head.
  level_flyknife4: () =>
    arena(
      level_flyknife,
      { at: [-220, FLOOR, 1.4], hintY: 310 },
      wood([LEFT, -20], [-95, -20]),
      steel([RIGHT, -200], [RIGHT, -40]),
      balancer(-220, -7, 1.2),
    ),

  // Up the stairs, from side to side.
  level_flyknife5: () =>
    arena(
      level_flyknife,
      { at: [-210, FLOOR, 1.25], hintY: -40 },
      wood([LEFT, -230], [110, -230]),
      wood([165, 152], [RIGHT, 152]),
      steel([RIGHT, -320], [RIGHT, -84]),
      steel([LEFT, -90], [LEFT, 150]),
      pig(230, 165, 1.5),
    ),

  // The whole ceiling is a mirror, and its middle is too near.
  level_flyknife6: () =>
    arena(
      level_flyknife2,
      { at: [-230, FLOOR, 1.2] },
      steel([LEFT, TOP], [RIGHT, TOP]),
      wood([40, 7], [RIGHT, 7]),
      balancer(200, 20, 1.1),
    ),

  // Up, across and down.
  level_flyknife9: () =>
    arena(
      level_flyknife2,
      { at: [-150, FLOOR, 1.2] },
      steel([-316, 212], [-116, 412]),
      steel([316, 212], [116, 412]),
      wood([0, FLOOR], [0, 220]),
      balancer(150, FLOOR, 1.1),
    ),

  // He looks away, and his back is bare.
  level_flyknife13: () =>
    arena(
      level_flyknife2,
      { at: [-250, 150, 1.2] },
      trapeze(-250, 150),
      wood([-20, FLOOR], [-20, -340]),
      wood([-33, -340], [90, -340]),
      steel([RIGHT, FLOOR], [RIGHT, 160]),
      pig(60, FLOOR, 1.1),
    ),
};
