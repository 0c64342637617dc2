import type { Prefab } from '../../../stage';
import { arenaAt } from '../arena';
import { level_flyknife } from '../level_flyknife';
import { level_flyknife2 } from '../level_flyknife2';
import { balancer, pig, trapeze, wheel } from '../people';
import { steel, wood } from '../plates';
import { portals } from '../portals';
import { FLOOR, hours, LEFT, RIGHT, TOP } from '../room';

const arena = arenaAt(hours.afternoon);

/** For several at once, and through places where nobody would go. */
export const tricks: Record<string, Prefab> = {
  // Through the window and back from behind.
  level_flyknife14: () =>
    arena(
      level_flyknife2,
      { at: [-230, FLOOR, 1.2] },
      wood([40, FLOOR], [40, -250]),
      wood([40, -110], [40, TOP]),
      wood([40, 168], [140, 168]),
      steel([RIGHT, -60], [RIGHT, 170]),
      pig(118, 181, 1.15),
    ),

  // A chimney leads every knife to its top.
  level_flyknife15: () =>
    arena(
      level_flyknife2,
      { at: [-220, FLOOR, 1.2] },
      steel([28, -80], [28, 190]),
      steel([132, -80], [132, 190]),
      wood([-90, 180], [3, 180]),
      wood([157, 180], [RIGHT, 180]),
      pig(80, 195, 1.25),
    ),

  // Around three corners.
  level_flyknife16: () =>
    arena(
      level_flyknife2,
      { at: [-230, FLOOR] },
      steel([130, -481], [290, -321]),
      steel([120, 80], [280, -80]),
      steel([-140, 80], [20, -80]),
      wood([LEFT, 90], [-135, 90]),
      pig(-60, 270, 1.1),
      trapeze(-60, 270),
    ),

  // Three in one flight.
  level_flyknife10: () =>
    arena(
      level_flyknife2,
      { at: [-230, FLOOR], kills: 3, hintY: -60 },
      steel([RIGHT, -115], [RIGHT, 160]),
      ...[
        [10, -270],
        [110, 10],
        [-130, 179],
      ].flatMap(([x, y]) => [trapeze(x, y), pig(x, y)]),
    ),

  // Four on the way up.
  level_flyknife7: () =>
    arena(
      level_flyknife2,
      { at: [0, FLOOR], kills: 4, hintY: 350 },
      steel([LEFT, -370], [LEFT, -60]),
      steel([RIGHT, -90], [RIGHT, 100]),
      ...[
        [-190, -380],
        [0, -200],
        [150, -20],
        [-100, 140],
      ].flatMap(([x, y]) => [trapeze(x, y), pig(x, y)]),
    ),

  // Under the curtain, at a man who turns.
  level_flyknife8: () => {
    const turning = wheel(190, 60);
    return arena(
      level_flyknife2,
      { at: [-230, 60], wheel: turning },
      trapeze(-230, 60),
      wood([0, TOP], [0, -180]),
      steel([-45, FLOOR], [RIGHT, FLOOR]),
      turning,
    );
  },

  // His room has no door.
  level_flyknife11: () =>
    arena(
      level_flyknife,
      { at: [-230, FLOOR], hint: '飞刀可通过传送门', hintY: -110 },
      wood([0, FLOOR], [0, TOP]),
      wood([LEFT, 40], [-190, 40]),
      ...portals([-130, 330], [120, -380]),
      balancer(220, 140),
      trapeze(220, 140),
    ),

  // In at a slant, out at a slant.
  level_flyknife12: () =>
    arena(
      level_flyknife2,
      { at: [-230, FLOOR] },
      wood([LEFT, -60], [RIGHT, -60]),
      steel([-230, -90], [50, -90]),
      wood([80, -60], [80, -200]),
      ...portals([170, -400], [-230, 330]),
      pig(-18, -47),
    ),
};
