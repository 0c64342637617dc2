import { Guide } from '../../../kit/guide';
import type { Prefab } from '../../../stage';
import { arena } from '../arena';
import { level_flyknife } from '../level_flyknife';
import { level_flyknife2 } from '../level_flyknife2';
import { apple, balancer, pig, strongman } from '../people';
import { steel, wood } from '../plates';
import { FLOOR, LEFT, RIGHT, TOP } from '../room';

/** What a knife can do. */
export const throws: Record<string, Prefab> = {
  // Nothing in between.
  level_flyknife1: () =>
    arena(
      level_flyknife,
      { at: [210, FLOOR] },
      wood([-200, FLOOR], [-200, -325]),
      wood([-250, -325], [-150, -325]),
      pig(-200, -312),
    ).add(Guide, {
      way: [
        { x: 210, y: -431 },
        { x: -170, y: -260 },
      ],
    }),

  // He hides in a box, his apple doesn't.
  level_flyknife2: () =>
    arena(
      level_flyknife,
      { at: [220, -330] },
      wood([130, -343], [RIGHT, -343]),
      wood([-290, FLOOR], [-290, -330]),
      wood([-110, FLOOR], [-110, -330]),
      wood([-303, -330], [-97, -330]),
      strongman(-200, FLOOR),
      apple(-200, -285),
    ),

  // Over the wall.
  level_flyknife3: () =>
    arena(
      level_flyknife,
      { at: [-230, FLOOR] },
      wood([0, FLOOR], [0, 60]),
      steel([-110, TOP], [110, TOP]),
      pig(230, FLOOR),
    ),

  // Above one's own head.
  level_flyknife4: () =>
    arena(
      level_flyknife,
      { at: [-220, FLOOR] },
      wood([LEFT, -60], [-120, -60]),
      steel([RIGHT, -330], [RIGHT, -80]),
      balancer(-220, -47),
    ),

  // Up the stairs, from side to side.
  level_flyknife5: () =>
    arena(
      level_flyknife,
      { at: [-210, FLOOR] },
      wood([LEFT, -230], [120, -230]),
      wood([200, 175], [RIGHT, 175]),
      steel([RIGHT, -340], [RIGHT, -100]),
      steel([LEFT, -90], [LEFT, 150]),
      pig(240, 188),
    ),

  // Round the corner.
  level_flyknife6: () =>
    arena(
      level_flyknife2,
      { at: [-230, FLOOR] },
      steel([-258, 282], [-202, 338]),
      wood([60, 220], [RIGHT, 220]),
      balancer(230, 233),
    ),

  // Up, across and down.
  level_flyknife9: () =>
    arena(
      level_flyknife2,
      { at: [-230, FLOOR] },
      steel([-310, 230], [-150, 390]),
      steel([310, 230], [150, 390]),
      wood([0, FLOOR], [0, 220]),
      balancer(230, FLOOR),
    ),

  // His back is bare.
  level_flyknife13: () =>
    arena(
      level_flyknife2,
      { at: [-230, FLOOR] },
      wood([-30, FLOOR], [-30, -340]),
      wood([-43, -340], [60, -340]),
      steel([60, TOP], [260, TOP]),
      steel([RIGHT, -20], [RIGHT, 200]),
      pig(60, FLOOR),
    ),
};
