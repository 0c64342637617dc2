import { hive } from '../../kit/bees';
import { ground, pit, plank } from '../../kit/bodies';
import { Guide } from '../../kit/guide';
import { bomb, gear, later, lava } from '../../kit/hazards';
import { type Prefab, sprite } from '../../stage';
import { crate, mushroom } from './places';
import { swarm } from './swarm';

/** In the open. */
export const Level_JOT_DrawLineMF1: Prefab = () =>
  swarm(
    { who: 'chick', x: 330, y: 240, height: 230, isDoubleDraw: true },
    ground({ top: 240 }),
    hive({ x: 610, y: 800 }),
  ).add(Guide, {
    way: [
      { x: 190, y: 255 },
      { x: 215, y: 400 },
      { x: 330, y: 470 },
      { x: 445, y: 400 },
      { x: 470, y: 255 },
    ],
  });

/** An islet in lava, just large enough. */
export const Level_JOT_DrawLineMF2: Prefab = () =>
  swarm(
    { who: 'chick', x: 375, y: 300, height: 220, isDoubleDraw: true },
    lava({ top: 230, bottom: -260 }),
    ground({ left: 215, right: 535, top: 300 }),
    hive({ x: 130, y: 800 }),
  );

/** A lid on the trench would do, if he kept no bees in his crate. */
export const Level_JOT_DrawLineMF3: Prefab = () =>
  swarm(
    { who: 'beekeeper', x: 290, y: 200, isDoubleDraw: true },
    pit({ left: 130, right: 620, top: 480, floor: 200 }),
    ground({ right: 140, top: 480 }),
    ground({ left: 610, top: 480 }),
    hive({ x: 190, y: 690 }),
    hive({ x: 560, y: 690 }),
    hive({
      x: 450,
      y: 255,
      stands: true,
      picture: sprite('things/crate', { height: 110 }),
      excuse: '忘了说，\n箱子里也养着蜂！',
    }),
  );

/** The wheel will roll a bomb onto his head, from where a roof sends it on to the hive. */
export const Level_JOT_DrawLineMF4: Prefab = () =>
  swarm(
    { who: 'beekeeper', x: 450, y: 240, isDoubleDraw: true },
    ground({ top: 240 }),
    gear({ x: 230, y: 640, size: 190, speed: -70 }),
    bomb({ x: 240, y: 776 }),
    hive({ x: 690, y: 298, stands: true }),
  );

/** Between the wheel, which walks off with whatever stands on it, and a crate that will be there. */
export const Level_JOT_DrawLineMF5: Prefab = () =>
  swarm(
    { who: 'beekeeper', x: 385, y: 240, isDoubleDraw: true },
    pit({ left: 480, right: 740, top: 240, floor: 40 }),
    gear({ x: 610, y: 170, size: 230, speed: -70 }),
    ground({ right: 490, top: 240 }),
    ground({ left: 730, top: 240 }),
    later(crate({ x: 225, y: 240, size: 130 })),
    hive({ x: 560, y: 800 }),
  );

/** On a pillar in lava; ledges will carry the feet of a tall roof. */
export const Level_JOT_DrawLineMF6: Prefab = () =>
  swarm(
    { who: 'chick', x: 375, y: 430, height: 220 },
    lava({ top: 200, bottom: -260 }),
    ground({ left: 315, right: 435, top: 430 }),
    later(plank({ x: 215, y: 300, width: 150 }), plank({ x: 535, y: 300, width: 150 })),
    hive({ x: 375, y: 860 }),
  );

/** A burrow needs a door. */
export const Level_JOT_DrawLineMF7: Prefab = () =>
  swarm(
    { who: 'chick', x: 540, y: 240, height: 230, isDoubleDraw: true },
    ground({ top: 240 }),
    ground({ left: 670, top: 640 }),
    ground({ left: 340, top: 640, bottom: 500 }),
    hive({ x: 130, y: 760 }),
  );

/** Half a house is there already. */
export const Level_JOT_DrawLineMF8: Prefab = () =>
  swarm(
    { who: 'chick', x: 420, y: 240, height: 180, isDoubleDraw: true },
    ground({ top: 240 }),
    mushroom({ x: 340, y: 240, height: 260 }),
    hive({ x: 110, y: 780 }),
    hive({ x: 640, y: 780 }),
  );
