import { Guide } from '../../../kit/guide';
import type { Prefab } from '../../../stage';
import { arenaAt } from '../arena';
import { level_flyknife } from '../level_flyknife';
import { level_flyknife2 } from '../level_flyknife2';
import { apple, balancer, pig, strongman, tied, trapeze } from '../people';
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
      { at: [240, -60, 1.5], hintY: 250 },
      wood([190, -73], [RIGHT, -73]),
      wood([-290, FLOOR], [-290, -225]),
      wood([-70, FLOOR], [-70, -225]),
      wood([-303, -225], [-57, -225]),
      tied(strongman(-180, FLOOR, 1.4), 100),
      apple(-180, -157, 1.2),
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

  // Above one's own head, over the edge of his balcony.
  level_flyknife4: () =>
    arena(
      level_flyknife,
      { at: [-220, FLOOR, 1.4], hintY: 310 },
      wood([LEFT, -20], [-95, -20]),
      wood([-108, -20], [-108, 60]),
      steel([RIGHT, -260], [RIGHT, -40]),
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

  // Into the basket: the whole ceiling is a mirror, and its middle is too near.
  level_flyknife6: () =>
    arena(
      level_flyknife2,
      { at: [-230, FLOOR, 1.2] },
      steel([LEFT, TOP], [RIGHT, TOP]),
      wood([90, -103], [RIGHT, -103]),
      wood([103, -103], [103, 150]),
      balancer(213, -90, 1.1),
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

  // His back is bare, but the mirror ends too high for the short way.
  level_flyknife13: () =>
    arena(
      level_flyknife2,
      { at: [-250, 100, 1.2] },
      trapeze(-250, 100),
      wood([-20, FLOOR], [-20, -270]),
      wood([-33, -270], [90, -270]),
      steel([LEFT, TOP], [RIGHT, TOP]),
      steel([RIGHT, -170], [RIGHT, 160]),
      pig(70, FLOOR, 1.3),
    ),
};
