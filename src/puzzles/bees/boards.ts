import { hive } from '../../kit/bees';
import { abyss, ground, plank, seesaw } from '../../kit/bodies';
import { backdrop } from '../../kit/draw';
import { electricBoard, later, lava, spring } from '../../kit/hazards';
import type { Prefab } from '../../stage';
import { raft, seat, tunnel, water } from './places';
import { swarm } from './swarm';
import { carriers, hornets, storm, thieves, UP } from './temper';

/** Hornets carry a roof off, but not one that he stands in. */
export const Level_JOT_DrawLineMF22: Prefab = () =>
  swarm(
    { who: 'pig', x: 375, y: 340, height: 170, floats: true },
    backdrop('night'),
    lava({ top: 220, bottom: -260 }),
    ground({ left: 185, right: 565, top: 290 }),
    electricBoard({ x: 70, y: 620, width: 150, angle: 90 }),
    electricBoard({ x: 680, y: 620, width: 150, angle: 90 }),
    hive({ x: 375, y: 850, bees: hornets, attVelocity: UP }),
  );

/** The wind lifts them past his window to the board, unless they turn off. */
export const Level_JOT_DrawLineMF23: Prefab = () =>
  swarm(
    { who: 'pig', x: 470, y: 400, height: 170 },
    lava({ top: 230, bottom: -260 }),
    ground({ right: 60, top: 900 }),
    ground({ left: 340, top: 400 }),
    ground({ left: 530, top: 760 }),
    ground({ left: 340, top: 760, bottom: 640 }),
    tunnel({ x: 200, y: 640, way: 'up', width: 270, height: 260 }),
    electricBoard({ x: 200, y: 830, width: 260, angle: 180 }),
    hive({ x: 200, y: 330 }),
    hive({ x: 660, y: 880 }),
  );

/** They push lids aside: this one needs legs. */
export const Level_JOT_DrawLineMF24: Prefab = () =>
  swarm(
    { who: 'pig', x: 375, y: 250, height: 170 },
    storm(),
    lava({ top: 230, bottom: -260 }),
    ground({ left: 290, right: 460, top: 250 }),
    ground({ left: 230, right: 300, top: 520 }),
    ground({ left: 450, right: 520, top: 520 }),
    electricBoard({ x: 90, y: 380, width: 150 }),
    electricBoard({ x: 660, y: 380, width: 150 }),
    hive({ x: 110, y: 850, bees: carriers, attVelocity: { x: 1.2, y: 0.2 } }),
  );

/** The raft will drift off below the board, where only a low house passes. */
export const Level_JOT_DrawLineMF25: Prefab = () =>
  swarm(
    { who: 'pig', x: 160, y: 262, height: 130, seconds: 8 },
    lava({ top: 230, bottom: -260 }),
    raft({ x: 170, y: 262, width: 270, reach: 450, speed: 56 }),
    electricBoard({ x: 430, y: 483, width: 190 }),
    hive({ x: 110, y: 860, bees: thieves }),
    hive({ x: 640, y: 880, bees: thieves }),
  );

/** They push a hat off the seat, unless its legs reach below. */
export const Level_JOT_DrawLineMF26: Prefab = () =>
  swarm(
    { who: 'pig', x: 375, y: 423 },
    storm(),
    lava({ top: 230, bottom: -260 }),
    seat({ x: 375, y: 410, width: 320 }),
    electricBoard({ x: 90, y: 500, width: 200, angle: 90 }),
    hive({ x: 620, y: 830, bees: carriers, attVelocity: { x: -0.8, y: 0 } }),
  );

/** Two caves: a house between them, in which nobody is, has a wall for each. */
export const Level_JOT_DrawLineMF27: Prefab = () =>
  swarm(
    { who: 'pig', x: 100, y: 240, height: 150, friend: { x: 650, y: 240 } },
    backdrop('wood'),
    ground({ top: 240 }),
    ground({ right: 215, top: 860, bottom: 430 }),
    ground({ left: 535, top: 860, bottom: 430 }),
    hive({ x: 295, y: 740 }),
    hive({ x: 455, y: 740 }),
  );

/** A nest in the wind: they push its lid aside. */
export const Level_JOT_DrawLineMF28: Prefab = () =>
  swarm(
    { who: 'pig', x: 375, y: 390, height: 170 },
    storm(),
    abyss(),
    plank({ x: 375, y: 377, width: 290 }),
    plank({ x: 237, y: 480, width: 26, height: 230 }),
    plank({ x: 513, y: 480, width: 26, height: 230 }),
    hive({ x: 640, y: 800, bees: carriers, attVelocity: { x: -1.2, y: 0.2 } }),
  );

/** They push, and the seesaw tips: a roof had better stand on the ground. */
export const Level_JOT_DrawLineMF29: Prefab = () =>
  swarm(
    { who: 'dog', x: 375, y: 373 },
    storm(),
    ground({ top: 240 }),
    seesaw({ x: 375, y: 360, width: 460, tilt: 14, stand: 120 }),
    hive({ x: 120, y: 820, bees: carriers, attVelocity: { x: 0.8, y: 0 } }),
  );

/** A swinging board: keep below it. */
export const Level_JOT_DrawLineMF30: Prefab = () =>
  swarm(
    { who: 'pig', x: 375, y: 290, height: 170 },
    lava({ top: 220, bottom: -260 }),
    ground({ left: 170, right: 580, top: 290 }),
    electricBoard({ x: 375, y: 1560, rope: 990, angle: 19, width: 190 }),
    hive({ x: 62, y: 850 }),
    hive({ x: 690, y: 850 }),
  );

/** The raft drifts off, and they push. */
export const Level_JOT_DrawLineMF31: Prefab = () =>
  swarm(
    { who: 'dog', x: 290, y: 272 },
    backdrop('water'),
    water({ top: 240 }),
    raft({ x: 290, y: 272, width: 320, reach: 240, speed: 60 }),
    hive({ x: 620, y: 800, bees: carriers, attVelocity: { x: -0.8, y: 0 } }),
  );

/** A roof must hold on to the rock from below. */
export const Level_JOT_DrawLineMF32: Prefab = () =>
  swarm(
    { who: 'pig', x: 375, y: 420 },
    storm(),
    lava({ top: 200, bottom: -260 }),
    ground({ left: 330, right: 420, top: 400 }),
    ground({ left: 235, right: 515, top: 420, bottom: 340 }),
    hive({ x: 620, y: 850, bees: carriers, attVelocity: UP }),
  );

/** Hornets carry off whatever isn't hooked in. */
export const Level_JOT_DrawLineMF33: Prefab = () =>
  swarm(
    { who: 'pig', x: 375, y: 240 },
    backdrop('night'),
    ground({ top: 240 }),
    ground({ left: -60, right: 160, top: 400, bottom: 305 }),
    ground({ left: 590, right: 810, top: 400, bottom: 305 }),
    hive({ x: 375, y: 860, bees: hornets, attVelocity: UP }),
  );

/** He will fall through the gap: he needs a floor and a roof. */
export const Level_JOT_DrawLineMF34: Prefab = () =>
  swarm(
    { who: 'pig', x: 375, y: 430, floats: true },
    lava({ left: 240, right: 510, top: 180, bottom: -260 }),
    ground({ right: 250, top: 400 }),
    ground({ left: 500, top: 400 }),
    hive({ x: 130, y: 850 }),
  );

/** Two on two pillars. */
export const Level_JOT_DrawLineMF35: Prefab = () =>
  swarm(
    { who: 'pig', x: 230, y: 340, height: 150, friend: { x: 520, y: 340 } },
    lava({ top: 200, bottom: -260 }),
    ground({ left: 170, right: 290, top: 340 }),
    ground({ left: 460, right: 580, top: 340 }),
    hive({ x: 110, y: 830 }),
    hive({ x: 640, y: 830 }),
  );

/** Walls will rise close to him, a long one and a short one: a lid needs one leg. */
export const Level_JOT_DrawLineMF36: Prefab = () =>
  swarm(
    { who: 'pig', x: 375, y: 290, height: 170 },
    lava({ top: 210, bottom: -260 }),
    ground({ left: 180, right: 570, top: 290 }),
    later(
      plank({ x: 265, y: 410, width: 40, height: 240 }),
      plank({ x: 485, y: 340, width: 40, height: 100 }),
    ),
    hive({ x: 90, y: 660 }),
    hive({ x: 375, y: 870 }),
    hive({ x: 660, y: 620 }),
  );

/** He will be thrown to the right, and takes a small roof along: leave him room. */
export const Level_JOT_DrawLineMF37: Prefab = () =>
  swarm(
    { who: 'pig', x: 250, y: 316, height: 150, lineMass: 25 },
    ground({ top: 240 }),
    spring({ x: 235, y: 246, angle: -24, tanli: 620 }),
    hive({ x: 120, y: 820 }),
    hive({ x: 640, y: 820 }),
  );
