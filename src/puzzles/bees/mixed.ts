import { hive } from '../../kit/bees';
import { abyss, ground, pit, plank, rock } from '../../kit/bodies';
import { backdrop } from '../../kit/draw';
import { electricBoard, later, lava, spring } from '../../kit/hazards';
import type { Prefab } from '../../stage';
import { crate, riser, seat } from './places';
import { swarm } from './swarm';
import { carriers, hornets, storm, thieves, UP } from './temper';

/** Springs on which a house hops away: only the stones bear a foot. */
export const Level_JOT_DrawLineMF38: Prefab = () =>
  swarm(
    { who: 'pig', x: 375, y: 240, height: 170 },
    ground({ top: 240 }),
    ...[50, 245, 485, 680].map((x) =>
      spring({ x, y: 240, angle: -25, width: 90, tanli: 560, isForever: true, tanqiNum: 1 }),
    ),
    crate({ x: 155, y: 240, size: 64 }),
    crate({ x: 590, y: 240, size: 64 }),
    hive({ x: 130, y: 860 }),
    hive({ x: 620, y: 860 }),
  );

/** An island in the air: a line can go all around it. */
export const Level_JOT_DrawLineMF39: Prefab = () =>
  swarm(
    { who: 'pig', x: 375, y: 500, height: 150 },
    storm(),
    lava({ top: 190, bottom: -260 }),
    ground({ left: 270, right: 480, top: 500, bottom: 400 }),
    hive({ x: 110, y: 850, bees: carriers, attVelocity: UP }),
  );

/** Before the lava is up to his feet he needs a boat. */
export const Level_JOT_DrawLineMF40: Prefab = () =>
  swarm(
    { who: 'pig', x: 375, y: 430, height: 170, floats: true },
    lava({ top: 190, bottom: -560, rises: 200 }),
    ground({ left: 240, right: 510, top: 330 }),
    ground({ right: 60, top: 560 }),
    ground({ left: 690, top: 560 }),
    hive({ x: 620, y: 840 }),
  );

/** He will jump out of his well, and they push its lid aside. */
export const Level_JOT_DrawLineMF41: Prefab = () =>
  swarm(
    { who: 'pig', x: 375, y: 312, height: 150 },
    storm(),
    lava({ top: 190, bottom: -260 }),
    ground({ left: 200, right: 550, top: 240 }),
    ground({ left: 200, right: 300, top: 600 }),
    ground({ left: 450, right: 550, top: 600 }),
    spring({ x: 375, y: 240, tanli: 560 }),
    electricBoard({ x: 90, y: 420, width: 150 }),
    hive({ x: 620, y: 860, bees: carriers, attVelocity: { x: -1.2, y: 0.2 } }),
  );

/** Rocks will come down, and push aside whatever isn't steep. */
export const Level_JOT_DrawLineMF42: Prefab = () =>
  swarm(
    { who: 'pig', x: 375, y: 240 },
    ground({ top: 240 }),
    later(
      rock({ x: 290, y: 780, size: 130, density: 40 }),
      rock({ x: 420, y: 900, size: 150, density: 40 }),
    ),
    hive({ x: 110, y: 820 }),
    hive({ x: 640, y: 820 }),
  );

/** Ledges will be there to hold the roof that is carried off. */
export const Level_JOT_DrawLineMF43: Prefab = () =>
  swarm(
    { who: 'pig', x: 375, y: 240 },
    storm(),
    ground({ top: 240 }),
    ground({ left: -60, right: 60, top: 440 }),
    ground({ left: 690, top: 440 }),
    later(plank({ x: 120, y: 318, width: 190 }), plank({ x: 630, y: 318, width: 190 })),
    hive({ x: 375, y: 850, bees: carriers, attVelocity: UP }),
  );

/** A wall will rise between the two. */
export const Level_JOT_DrawLineMF44: Prefab = () =>
  swarm(
    { who: 'pig', x: 215, y: 240, height: 150, friend: { x: 535, y: 240 } },
    riser({ x: 375, y: 240, height: 320 }),
    ground({ top: 240 }),
    hive({ x: 110, y: 830 }),
    hive({ x: 640, y: 830 }),
  );

/** He turns somersaults, again and again, and throws off whatever he bumps into. */
export const Level_JOT_DrawLineMF45: Prefab = () =>
  swarm(
    { who: 'pig', x: 375, y: 312, height: 150, tumbles: true, lineMass: 2 },
    ground({ top: 240 }),
    spring({ x: 375, y: 240, tanli: 520, isForever: true, tanqiNum: 1 }),
    hive({ x: 80, y: 600 }),
    hive({ x: 670, y: 600 }),
  );

/** He jumps, and they carry off lids: the ledges in the well hold one from above. */
export const Level_JOT_DrawLineMF46: Prefab = () =>
  swarm(
    { who: 'pig', x: 375, y: 212, height: 130 },
    storm(),
    pit({ left: 230, right: 520, top: 560, floor: 140 }),
    ground({ right: 240, top: 560 }),
    ground({ left: 510, top: 560 }),
    plank({ x: 280, y: 500, width: 100 }),
    plank({ x: 470, y: 500, width: 100 }),
    spring({ x: 375, y: 140, tanli: 420, isForever: true, tanqiNum: 1 }),
    hive({ x: 130, y: 850, bees: carriers, attVelocity: UP }),
    hive({ x: 620, y: 850, bees: carriers, attVelocity: UP }),
  );

/** Two jump in turns. */
export const Level_JOT_DrawLineMF47: Prefab = () =>
  swarm(
    { who: 'pig', x: 200, y: 312, height: 140, friend: { x: 550, y: 312 } },
    ground({ top: 240 }),
    spring({ x: 200, y: 240, tanli: 330, isForever: true, tanqiNum: 1 }),
    spring({ x: 550, y: 240, tanli: 400, isForever: true, tanqiNum: 1 }),
    hive({ x: 110, y: 840 }),
    hive({ x: 640, y: 840 }),
  );

/** Hornets by night, and a rock that hangs low. */
export const Level_JOT_DrawLineMF48: Prefab = () =>
  swarm(
    { who: 'pig', x: 250, y: 240 },
    backdrop('night'),
    ground({ top: 240 }),
    ground({ left: 380, right: 640, top: 420, bottom: 320 }),
    ground({ left: -60, right: 90, top: 420, bottom: 310 }),
    hive({ x: 375, y: 860, bees: hornets, attVelocity: UP }),
  );

/** Two on one rock, to which a roof must hold on from below. */
export const Level_JOT_DrawLineMF49: Prefab = () =>
  swarm(
    { who: 'pig', x: 290, y: 420, height: 150, friend: { x: 460, y: 420 } },
    storm(),
    lava({ top: 200, bottom: -260 }),
    ground({ left: 330, right: 420, top: 400 }),
    ground({ left: 190, right: 560, top: 420, bottom: 340 }),
    hive({ x: 110, y: 850, bees: carriers, attVelocity: UP }),
    hive({ x: 640, y: 850, bees: carriers, attVelocity: UP }),
  );

/** Three hives around a seat in the sky. */
export const Level_JOT_DrawLineMF50: Prefab = () =>
  swarm(
    { who: 'pig', x: 375, y: 453 },
    storm(),
    abyss(),
    seat({ x: 375, y: 440, width: 250 }),
    hive({ x: 100, y: 820, bees: carriers, attVelocity: UP }),
    hive({ x: 590, y: 840 }),
    hive({ x: 690, y: 520 }),
  );

/** A house will stand here. They lift whatever is inside, but press a door shut. */
export const Level_JOT_DrawLineMF51: Prefab = () =>
  swarm(
    { who: 'pig', x: 490, y: 240, height: 150 },
    storm(),
    ground({ top: 240 }),
    later(
      plank({ x: 420, y: 593, width: 500 }),
      plank({ x: 640, y: 410, width: 30, height: 340 }),
      plank({ x: 300, y: 520, width: 30, height: 120 }),
      plank({ x: 300, y: 270, width: 30, height: 60 }),
    ),
    hive({ x: 75, y: 340, bees: carriers, attVelocity: { x: 0.9, y: 0.9 } }),
  );

/** The lava rises: one boat for two. */
export const Level_JOT_DrawLineMF52: Prefab = () =>
  swarm(
    { who: 'pig', x: 285, y: 430, height: 150, friend: { x: 465, y: 430 }, floats: true },
    lava({ top: 170, bottom: -560, rises: 220 }),
    ground({ left: 190, right: 560, top: 320 }),
    ground({ right: 40, top: 620 }),
    ground({ left: 710, top: 620 }),
    hive({ x: 110, y: 860 }),
    hive({ x: 640, y: 860 }),
  );

/** Three hives that carry off any roof, one hollow rock, and a single hole. */
export const Level_JOT_DrawLineMF53: Prefab = () =>
  swarm(
    { who: 'pig', x: 640, y: 700, height: 170 },
    storm(),
    pit({ left: 50, right: 700, top: 700, floor: 200 }),
    ground({ right: 60, top: 700 }),
    ground({ left: 690, top: 960 }),
    ground({ left: 50, right: 410, top: 700, bottom: 620 }),
    ground({ left: 560, right: 700, top: 700, bottom: 620 }),
    hive({ x: 150, y: 300, stands: true, bees: thieves, attVelocity: UP }),
    hive({ x: 375, y: 300, stands: true, bees: thieves, attVelocity: UP }),
    hive({ x: 600, y: 300, stands: true, bees: thieves, attVelocity: UP }),
  );

/** A house with corridors, through which these bees find their way. */
export const Level_JOT_DrawLineMFxl: Prefab = () =>
  swarm(
    { who: 'pig', x: 130, y: 240, height: 150, seconds: 8, clever: true },
    ground({ top: 240 }),
    ground({ right: 40, top: 760 }),
    ground({ left: 710, top: 760 }),
    ground({ left: 30, right: 560, top: 470, bottom: 420 }),
    ground({ left: 190, right: 720, top: 660, bottom: 610 }),
    hive({ x: 600, y: 850 }),
  );
