import {
  abyss,
  barrier,
  fan,
  ground,
  hill,
  house,
  patrol,
  pit,
  plank,
  pressureButton,
  rock,
  saw,
  seesaw,
  spikes,
  swing,
  wire,
} from '../../kit/bodies';
import { drawManMoveCtr, drawStage, hero, sky } from '../../kit/draw';
import { Guide } from '../../kit/guide';
import { Node, Overlap, type Prefab } from '../../stage';
import { Body } from '../../stage/physics';
import { withBalloon } from './balloon';
import { falseFriend } from './falseFriend';
import { POTK_DU } from './POTK_DU';

const HEAVY = { density: 70 };
/** Nothing that meets such a line can push it aside. */
const IMMOVABLE = { density: 99999999 };

type Rules = Omit<POTK_DU['given'], 'phyStage' | 'draw' | 'protectedMan'>;

interface Sheep {
  x: number;
  y: number;
  /** What hits it faster hurts; where no speed is given, bumps don't. */
  speed?: number;
  /** The same for what turns counter-clockwise, in degrees/s. */
  angleVel?: number;
  /** Px/s on even ground. */
  pace?: number;
  /** How hard he pushes on: the more, the steeper the ways that he climbs. */
  speedX?: number;
}

/** The sheep begins at the left and walks to the right. */
function walk(
  { x, y, speed, angleVel = 400, pace = 130, speedX = 60 }: Sheep,
  rules: Rules,
  ...things: Node[]
): Node {
  const limits = { speed, angleVel };
  const protectedMan = hero('sheep', { x, y, order: 1, height: 155, ...limits });
  protectedMan.need(Body).contacts = speed !== undefined;
  protectedMan.add(drawManMoveCtr, { speedX, pace });
  if (rules.weightless) withBalloon(protectedMan);
  const phyStage = drawStage(abyss(), ...things, protectedMan);
  return new Node('walk', {}, phyStage).add(POTK_DU, { ...rules, phyStage, protectedMan });
}

/** A bridge over the spikes. */
export const POTK_DU_1: Prefab = () =>
  walk(
    { x: 60, y: 560, pace: 190, speedX: 55 },
    { line: IMMOVABLE },
    pit({ left: 165, right: 580, top: 560, floor: 170 }),
    spikes({ x: 372, y: 166, width: 390, height: 130 }),
    ground({ right: 175, top: 560 }),
    ground({ left: 570, top: 560 }),
    house({ x: 662, y: 560 }),
  ).add(Guide, {
    way: [
      { x: 120, y: 585 },
      { x: 620, y: 585 },
    ],
  });

/** The line falls on a button, which turns the spikes over. */
export const POTK_DU_3: Prefab = () => {
  const ndTrap = plank({ x: 470, y: 337, width: 166 });
  ndTrap.append(spikes({ width: 150, height: 110, y: 10 }));
  return walk(
    { x: 80, y: 350, speed: 255, pace: 100 },
    { line: IMMOVABLE, ndTrap, turnSeconds: 1.5 },
    wire({ x: 110, y: 800 }, { x: 470, y: 800 }, { x: 470, y: 430 }),
    pit({ left: 375, right: 565, top: 350, floor: 180 }),
    ground({ right: 385, top: 350 }),
    ground({ left: 555, top: 350 }),
    house({ x: 665, y: 350 }),
    ndTrap,
    pressureButton({ x: 110, y: 800 }),
    plank({ x: 110, y: 787, width: 150 }),
  );
};

/** A weight in the basket opens the barrier. */
export const POTK_DU_12: Prefab = () =>
  walk(
    { x: 65, y: 330, speed: 255, pace: 115 },
    { line: HEAVY },
    ground({ top: 330 }),
    house({ x: 665, y: 330 }),
    barrier({ x: 520, y: 542 }),
  );

/** The line is a track on which the wind drives the rock against the button. */
export const POTK_DU_4: Prefab = () => {
  const ndTrap = plank({ x: 490, y: 327, width: 146 });
  ndTrap.append(spikes({ width: 130, height: 110, y: 10 }));
  return walk(
    { x: 90, y: 340, speed: 255, pace: 74, speedX: 75 },
    { line: IMMOVABLE, ndTrap },
    wire({ x: 728, y: 560 }, { x: 728, y: 500 }, { x: 490, y: 500 }, { x: 490, y: 420 }),
    fan({ x: 30, y: 640, angle: -90, width: 130, reach: 680, force: 420 }),
    pit({ left: 405, right: 575, top: 340, floor: 180 }),
    ground({ right: 415, top: 340 }),
    ground({ left: 565, top: 340 }),
    house({ x: 665, y: 340 }),
    ndTrap,
    plank({ x: 85, y: 567, width: 180 }),
    plank({ x: 595, y: 567, width: 100 }),
    plank({ x: 744, y: 650, width: 24, height: 190 }),
    pressureButton({ x: 733, y: 630, angle: 90 }),
    rock({ x: 150, y: 840, size: 100 }).add(Overlap),
  );
};

/** Here lines stay in the air: a lid keeps the sheep from being blown into the spikes. */
export const POTK_DU_9: Prefab = () =>
  walk(
    { x: 80, y: 310, speedX: 120 },
    { line: { type: 'static' } },
    fan({ x: 260, y: 310, width: 150, reach: 330, force: 480 }),
    fan({ x: 490, y: 310, width: 150, reach: 330, force: 480 }),
    ground({ top: 310 }),
    house({ x: 665, y: 310 }),
    plank({ x: 375, y: 680, width: 460 }),
    spikes({ x: 375, y: 667, width: 440, angle: 180 }),
  );

/** A weight keeps the seesaw up until the sheep is across. */
export const POTK_DU_11: Prefab = () =>
  walk(
    { x: 70, y: 355 },
    { line: HEAVY },
    pit({ left: 205, right: 565, top: 355, floor: 175 }),
    spikes({ x: 385, y: 171, width: 280 }),
    ground({ right: 215, top: 355 }),
    spikes({ x: 557, y: 365, width: 90, height: 40, angle: 90 }),
    ground({ left: 555, top: 455 }),
    house({ x: 668, y: 455 }),
    plank({ x: 385, y: 640, width: 450 }),
    seesaw({ x: 378, y: 395, width: 300, tilt: 16, angle: 16, stand: 222 }),
  );

/** A roof on both shelves keeps the swinging ball away. */
export const POTK_DU_7: Prefab = () =>
  walk(
    { x: 90, y: 310, speed: 600 },
    {},
    ground({ top: 310 }),
    house({ x: 665, y: 310 }),
    plank({ x: 30, y: 505, width: 170 }),
    plank({ x: 770, y: 505, width: 190 }),
    swing({ x: 290, y: 850, rope: 450, angle: 71, density: 5 }),
  );

/** A boulder rolls after two, of whom one is no sheep: it had better hit him. */
export const POTK_DU_8: Prefab = () =>
  walk(
    { x: 390, y: 310, speed: 255, pace: 70 },
    { line: IMMOVABLE },
    hill([
      { x: -60, y: 610 },
      { x: 180, y: 310 },
      { x: 810, y: 310 },
    ]),
    house({ x: 668, y: 310 }),
    falseFriend({ x: 240, y: 310 }),
    rock({ x: 78, y: 560, size: 150, density: 4, roll: true }),
  );

/** Lines hang in the air: one must be roof and bridge at once. */
export const POTK_DU_2: Prefab = () =>
  walk(
    { x: 110, y: 365, speed: 255 },
    { line: { type: 'kinematic' } },
    pit({ left: 282, right: 518, top: 365, floor: 175 }),
    spikes({ x: 400, y: 171, width: 210 }),
    ground({ right: 292, top: 365 }),
    ground({ left: 508, top: 365 }),
    house({ x: 660, y: 365 }),
    rock({ x: 220, y: 785, size: 120 }),
  );

/** The saws fling away what touches them: only a vault leads across, and not a high one. */
export const POTK_DU_10: Prefab = () => {
  const slot = ground({ top: 310 });
  return walk(
    { x: 68, y: 310, speed: 255, speedX: 105 },
    { line: IMMOVABLE },
    saw({ x: 275, y: 310, size: 150, slot }),
    saw({ x: 465, y: 310, size: 150, slot }),
    slot,
    plank({ x: 370, y: 645, width: 400 }),
    spikes({ x: 370, y: 633, width: 380, angle: 180 }),
    house({ x: 668, y: 310 }),
  );
};

/** A straight bridge leads the rock to the sheep; it must roll away to the other side. */
export const POTK_DU_5: Prefab = () =>
  walk(
    { x: 70, y: 380, speed: 110, pace: 140, speedX: 105 },
    {},
    sky(),
    ground({ right: 210, top: 380, bottom: 200 }),
    ground({ left: 540, right: 770, top: 480, bottom: 280 }),
    house({ x: 668, y: 480 }),
    rock({ x: 455, y: 840, size: 110, density: 2, roll: true }),
  );

/** Nothing falls but lines: one of them bars the way of the rising traps. */
export const POTK_DU_6: Prefab = () =>
  walk(
    // Where it bears more, one scribble in eight wins.
    { x: 70, y: 640, speed: 160, angleVel: 200 },
    { weightless: true },
    sky(),
    ground({ right: 130, top: 630, bottom: 530 }),
    ground({ right: 165, top: 480, bottom: 390 }),
    ground({ left: 600, top: 630, bottom: 530 }),
    ground({ left: 585, top: 480, bottom: 390 }),
    house({ x: 668, y: 630 }),
    ground({ left: 180, right: 570, top: 975, bottom: 905 }),
    patrol({ x: 255, y: 290, reach: 400, speed: 230 }),
    patrol({ x: 375, y: 290, reach: 400, speed: 160 }),
    patrol({ x: 495, y: 290, reach: 400, speed: 118 }),
  );

/** The spiked ball never rests: a roof keeps the rock off, but it must be finished in time. */
export const POTK_DU_13: Prefab = () =>
  walk(
    { x: 80, y: 310, speed: 255 },
    {},
    ground({ top: 310 }),
    house({ x: 665, y: 310 }),
    plank({ x: 110, y: 560, width: 160 }),
    plank({ x: 430, y: 560, width: 80 }),
    rock({ x: 270, y: 900, size: 100 }),
    patrol({ x: 535, y: 360, reach: 420, speed: 420, StopTime: 1.6, restless: true }),
  );
