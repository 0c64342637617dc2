import { hive } from '../../kit/bees';
import { abyss, ground, hill, pit, plank, rock } from '../../kit/bodies';
import { sky } from '../../kit/draw';
import { gear, later, lava, passable, spring, volcano, whirlwind } from '../../kit/hazards';
import type { Prefab } from '../../stage';
import { crate, scissors, seat, stump, tunnel } from './places';
import { chase, swarm } from './swarm';
import { shy } from './temper';

/** On a slope one leg must be longer. */
export const Level_JOT_DrawLineMF9: Prefab = () =>
  swarm(
    { who: 'sheep', x: 330, y: 383, isDoubleDraw: true },
    hill([
      { x: -60, y: 520 },
      { x: 810, y: 215 },
    ]),
    stump({ x: 560, y: 300 }),
    hive({ x: 375, y: 800 }),
  );

/** This line is of rubber: only what is set down gently lies still. */
export const Level_JOT_DrawLineMF10: Prefab = () =>
  swarm(
    { who: 'sheep', x: 375, y: 230, lineRestitution: 0.9, isDoubleDraw: true },
    hill([
      { x: -60, y: 530 },
      { x: 70, y: 500 },
      { x: 215, y: 230 },
      { x: 535, y: 230 },
      { x: 680, y: 500 },
      { x: 810, y: 530 },
    ]),
    hive({ x: 375, y: 800 }),
    hive({ x: 600, y: 800 }),
  );

/** There is no ground, only a seat: a hat must sit on it. */
export const Level_JOT_DrawLineMF11: Prefab = () =>
  swarm(
    { who: 'sheep', x: 375, y: 393, isDoubleDraw: true },
    sky(),
    abyss(),
    seat({ x: 375, y: 380, width: 330 }),
    hive({ x: 110, y: 760 }),
  );

/** He kicks posts away, but no long line. */
export const Level_JOT_gazi: Prefab = () =>
  chase({ dog: { x: 610, y: 240 }, bully: { x: 240, y: 240 }, speed: 170 }, ground({ top: 240 }));

/** He will fall on the dog, unless he can walk on. */
export const Level_JOT_gazi2: Prefab = () =>
  chase(
    { dog: { x: 400, y: 230 }, bully: { x: 70, y: 430 }, speed: 200 },
    pit({ left: 180, right: 620, top: 430, floor: 230 }),
    ground({ right: 190, top: 430 }),
    ground({ left: 610, top: 430 }),
  );

/** A door that leans on the wheel is carried off; the beam that will be there holds it. */
export const Level_JOT_gazi3: Prefab = () =>
  chase(
    { dog: { x: 640, y: 240 }, bully: { x: 80, y: 240 }, speed: 140 },
    ground({ top: 240 }),
    gear({ x: 330, y: 590, size: 190, speed: 90 }),
    later(plank({ x: 620, y: 500, width: 270 })),
  );

/** As long as nothing cuts his rope, he can only stand there. */
export const Level_JOT_gaziTied: Prefab = () =>
  chase(
    { dog: { x: 610, y: 240 }, bully: { x: 270, y: 240 }, speed: 190, tied: true },
    ground({ top: 240 }),
    scissors({ x: 285, y: 880 }),
  );

/** Lava comes from below, and bees from above. */
export const Level_JOT_DrawLineMF12: Prefab = () =>
  swarm(
    { who: 'pig', x: 375, y: 593 },
    lava({ top: 215, bottom: -260 }),
    volcano({ x: 375, y: 205, height: 260 }),
    seat({ x: 375, y: 580, width: 96 }),
    hive({ x: 130, y: 880 }),
  );

/** There is no room on the pole: lock up the bees. */
export const Level_JOT_DrawLineMF13: Prefab = () =>
  swarm(
    { who: 'pig', x: 560, y: 560 },
    ground({ top: 240 }),
    ground({ left: 515, right: 605, top: 560 }),
    hive({ x: 135, y: 298, stands: true, bees: shy }),
    hive({ x: 265, y: 298, stands: true, bees: shy }),
  );

/** He and any roof will fly out through the hole, unless it is held down from below. */
export const Level_JOT_DrawLineMF14: Prefab = () =>
  swarm(
    { who: 'dog', x: 375, y: 240, height: 170 },
    ground({ top: 240 }),
    passable(whirlwind({ x: 375, y: 240, height: 500 })),
    ground({ right: 225, top: 600, bottom: 520 }),
    ground({ left: 525, top: 600, bottom: 520 }),
    hive({ x: 80, y: 658, stands: true }),
    hive({ x: 670, y: 658, stands: true }),
  );

/** The wheel will carry him off. */
export const Level_JOT_DrawLineMF15: Prefab = () =>
  swarm(
    { who: 'dog', x: 320, y: 268 },
    pit({ left: 190, right: 470, top: 240, floor: 20 }),
    gear({ x: 330, y: 148, size: 240, speed: -60 }),
    ground({ right: 200, top: 240 }),
    ground({ left: 460, top: 240 }),
    hive({ x: 130, y: 800 }),
  );

/** No foot on the springs, which are just where one would put it! */
export const Level_JOT_DrawLineMF16: Prefab = () =>
  swarm(
    { who: 'flower', x: 375, y: 240 },
    ground({ top: 240 }),
    spring({ x: 225, y: 240, angle: 20, tanli: 600 }),
    spring({ x: 525, y: 240, angle: 20, tanli: 600 }),
    hive({ x: 620, y: 800 }),
  );

/** He sits on the only spring that is loaded: the roof must stand on the others, and out of his way. */
export const Level_JOT_DrawLineMF0: Prefab = () => {
  const tanhuangNode = spring({ x: 375, y: 240, tanli: 330 });
  return swarm(
    { who: 'pig', x: 375, y: 310, height: 150, tanhuangNode },
    ground({ top: 240 }),
    ...[130, 230, 520, 620].map((x) => spring({ x, y: 240 })),
    tanhuangNode,
    hive({ x: 130, y: 850 }),
    hive({ x: 620, y: 850 }),
  );
};

/** One lid for two: it is not for them. */
export const Level_JOT_DrawLineMF17: Prefab = () =>
  swarm(
    { who: 'pig', x: 90, y: 480, height: 150, friend: { x: 660, y: 480 } },
    pit({ left: 195, right: 555, top: 480, floor: 230 }),
    ground({ right: 205, top: 480 }),
    ground({ left: 545, top: 480 }),
    hive({ x: 290, y: 288, stands: true, bees: shy }),
    hive({ x: 460, y: 288, stands: true, bees: shy }),
  );

/** A rock will roll down and push a house into the lava, unless it leans on the beam. */
export const Level_JOT_DrawLineMF18: Prefab = () =>
  swarm(
    { who: 'pig', x: 230, y: 480, height: 150 },
    lava({ left: 420, top: 190, bottom: -260 }),
    hill([
      { x: -60, y: 690 },
      { x: 80, y: 640 },
      { x: 460, y: 260 },
      { x: 480, y: 200 },
    ]),
    plank({ x: 440, y: 770, width: 36, height: 300 }),
    rock({ x: 60, y: 720, size: 130, density: 10, roll: true }),
    hive({ x: 300, y: 920 }),
  );

/** He will fall into the lava: a ring swims. */
export const Level_JOT_DrawLineMF19: Prefab = () =>
  swarm(
    { who: 'pig', x: 375, y: 480, floats: true },
    lava({ top: 230, bottom: -260 }),
    ground({ right: 90, top: 330 }),
    ground({ left: 660, top: 330 }),
    hive({ x: 620, y: 860 }),
  );

/** One line for two, on two floors. */
export const Level_JOT_DrawLineMF20: Prefab = () =>
  swarm(
    { who: 'pig', x: 215, y: 240, height: 150, friend: { x: 565, y: 450 } },
    ground({ top: 240 }),
    ground({ left: 430, top: 450 }),
    hive({ x: 120, y: 800 }),
    hive({ x: 630, y: 800 }),
  );

/** The wind carries bees to his lower window, and others know the upper one. */
export const Level_JOT_DrawLineMF21: Prefab = () =>
  swarm(
    { who: 'pig', x: 600, y: 240 },
    ground({ top: 240 }),
    ground({ left: 690, top: 640 }),
    ground({ left: 470, right: 520, top: 470, bottom: 390 }),
    ground({ left: 470, top: 640, bottom: 590 }),
    tunnel({ x: 250, y: 345, way: 'right', width: 380, height: 130 }),
    crate({ x: 90, y: 240, size: 60 }),
    hive({ x: 90, y: 355, stands: true }),
    hive({ x: 180, y: 700 }),
  );
