import { DEADLY, drawStage, Guide, ground, hero, hill, rock, spikes } from '../../kit/draw';
import { drawing, Node, Overlap, type Prefab, sprite } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { drawManMoveCtr } from './drawManMoveCtr';
import { fan } from './fanCollider';
import { pressureButton } from './POTK_ButtonCtr';
import { POTK_DU } from './POTK_DU';
import { POTK_MoveTrap } from './POTK_MoveTrap';
import { abyss, barrier, house, plank, saw, seesaw, sky, swing, wire } from './parts';

const HEAVY = { density: 70 };

type Rules = Omit<POTK_DU['given'], 'phyStage' | 'draw' | 'protectedMan'>;

interface Sheep {
  x: number;
  y: number;
  /** What hits it faster hurts; where no speed is given, bumps don't. */
  speed?: number;
  /** How hard it tries to get on. */
  push?: number;
}

/** The sheep begins at the left and walks to the right. */
function walk({ x, y, speed, push = 52 }: Sheep, rules: Rules, ...things: Node[]): Node {
  const protectedMan = hero('sheep', { x, y, height: 140, speed, angleVel: 200 });
  protectedMan.need(Body).contacts = speed !== undefined;
  protectedMan.add(drawManMoveCtr, { speedX: push });
  if (rules.weightless)
    protectedMan.append(sprite('things/balloon', { x: 62, y: 78, height: 130, order: -1 }));
  const phyStage = drawStage(abyss(), ...things, protectedMan);
  const draw = drawing({ name: 'Draw' });
  return new Node('walk', {}, phyStage, draw).add(POTK_DU, {
    ...rules,
    phyStage,
    draw,
    protectedMan,
  });
}

/** A bridge over the spikes. */
export const POTK_DU_1: Prefab = () =>
  walk(
    { x: 110, y: 480 },
    { line: HEAVY },
    ground({ left: 258, right: 492, top: 290 }),
    spikes({ x: 375, y: 286, width: 210 }),
    ground({ right: 268, top: 480 }),
    ground({ left: 482, top: 480 }),
    house({ x: 645, y: 480 }),
  ).add(Guide, {
    way: [
      { x: 210, y: 505 },
      { x: 540, y: 505 },
    ],
  });

/** The line falls on a button, which turns the spikes over. */
export const POTK_DU_3: Prefab = () => {
  const ndTrap = plank({ x: 470, y: 467, width: 166 });
  ndTrap.append(spikes({ width: 150, y: 10 }));
  return walk(
    { x: 80, y: 480, speed: 160, push: 36 },
    { line: HEAVY, ndTrap, turnSeconds: 1.5 },
    wire({ x: 250, y: 770 }, { x: 470, y: 770 }, { x: 470, y: 560 }),
    ground({ left: 375, right: 565, top: 300 }),
    ground({ right: 385, top: 480 }),
    ground({ left: 555, top: 480 }),
    house({ x: 665, y: 480 }),
    ndTrap,
    pressureButton({ x: 250, y: 770 }),
    plank({ x: 250, y: 757, width: 170 }),
  );
};

/** A weight in the basket opens the barrier. */
export const POTK_DU_12: Prefab = () =>
  walk(
    { x: 65, y: 480, speed: 160, push: 32 },
    { line: HEAVY },
    ground({ top: 480 }),
    house({ x: 665, y: 480 }),
    barrier({ x: 480, y: 692 }),
  );

/** The line is a track on which the wind drives the rock against the button. */
export const POTK_DU_4: Prefab = () => {
  const ndTrap = plank({ x: 490, y: 387, width: 146 });
  ndTrap.append(spikes({ width: 130, y: 10 }));
  return walk(
    { x: 90, y: 400, speed: 160, push: 34 },
    { line: HEAVY, ndTrap },
    wire({ x: 730, y: 690 }, { x: 730, y: 560 }, { x: 490, y: 560 }, { x: 490, y: 480 }),
    fan({ x: 30, y: 700, angle: -90, width: 130, reach: 680, force: 330 }),
    ground({ left: 405, right: 575, top: 240 }),
    ground({ right: 415, top: 400 }),
    ground({ left: 565, top: 400 }),
    house({ x: 665, y: 400 }),
    ndTrap,
    plank({ x: 85, y: 627, width: 180 }),
    plank({ x: 590, y: 627, width: 110 }),
    pressureButton({ x: 750, y: 690, angle: 90 }),
    rock({ x: 150, y: 900, size: 100 }).add(Overlap),
  );
};

/** Here lines stay in the air: a lid keeps the sheep from being blown into the spikes. */
export const POTK_DU_9: Prefab = () =>
  walk(
    { x: 80, y: 420 },
    { line: { type: 'static' } },
    fan({ x: 260, y: 420, width: 150, reach: 330, force: 480 }),
    fan({ x: 490, y: 420, width: 150, reach: 330, force: 480 }),
    ground({ top: 420 }),
    house({ x: 665, y: 420 }),
    plank({ x: 375, y: 790, width: 460 }),
    spikes({ x: 375, y: 777, width: 440, angle: 180 }),
  );

/** A weight keeps the seesaw up until the sheep is across. */
export const POTK_DU_11: Prefab = () =>
  walk(
    { x: 70, y: 440 },
    { line: HEAVY },
    ground({ left: 205, right: 565, top: 260 }),
    spikes({ x: 385, y: 256, width: 280 }),
    ground({ right: 215, top: 440 }),
    spikes({ x: 557, y: 450, width: 90, height: 40, angle: 90 }),
    ground({ left: 555, top: 540 }),
    house({ x: 675, y: 540 }),
    seesaw({ x: 385, y: 480, width: 330, tilt: 16, angle: 16, stand: 222 }),
  );

/** A roof on both shelves keeps the swinging ball away. */
export const POTK_DU_7: Prefab = () =>
  walk(
    { x: 90, y: 420, speed: 160 },
    {},
    ground({ top: 420 }),
    house({ x: 665, y: 420 }),
    plank({ x: 30, y: 600, width: 150 }),
    plank({ x: 745, y: 600, width: 130 }),
    swing({ x: 320, y: 1010, rope: 470, angle: 40 }),
  );

/** A boulder rolls after the sheep. */
export const POTK_DU_8: Prefab = () =>
  walk(
    { x: 310, y: 440, speed: 160, push: 27 },
    { line: HEAVY },
    hill([
      { x: -60, y: 800 },
      { x: 230, y: 440 },
      { x: 810, y: 440 },
    ]),
    house({ x: 665, y: 440 }),
    rock({ x: 90, y: 760, size: 150, roll: true }),
  );

/** Lines hang in the air: one must be roof and bridge at once. */
export const POTK_DU_2: Prefab = () =>
  walk(
    { x: 110, y: 440, speed: 160 },
    { line: { type: 'kinematic' } },
    ground({ left: 282, right: 518, top: 250 }),
    spikes({ x: 400, y: 246, width: 210 }),
    ground({ right: 292, top: 440 }),
    ground({ left: 508, top: 440 }),
    house({ x: 660, y: 440 }),
    rock({ x: 220, y: 860, size: 120 }),
  );

/** The saws fling away what touches them: only a vault leads across. */
export const POTK_DU_10: Prefab = () => {
  const slot = ground({ top: 440 });
  return walk(
    { x: 60, y: 440, speed: 160 },
    { line: HEAVY },
    saw({ x: 290, y: 440, size: 120, slot }),
    saw({ x: 460, y: 440, size: 120, slot }),
    slot,
    house({ x: 685, y: 440 }),
  );
};

/** A straight bridge leads the rock to the sheep; it must roll away to the other side. */
export const POTK_DU_5: Prefab = () =>
  walk(
    { x: 70, y: 440, speed: 110, push: 56 },
    {},
    sky(),
    ground({ right: 210, top: 440, bottom: 260 }),
    ground({ left: 540, right: 770, top: 540, bottom: 340 }),
    house({ x: 680, y: 540 }),
    rock({ x: 455, y: 900, size: 110, density: 2, roll: true }),
  );

const risingTrap = (x: number, MoveSpeed: number): Node => {
  const shape = { circle: 45 };
  const trap = new Node('trap', { x, y: 290 })
    .add(Body)
    .add(Collider, { shape, density: 0.3 })
    .add(Overlap, { shape, tag: DEADLY })
    .add(POTK_MoveTrap, { MoveType: 'UP', canMoveRadio: 400, MoveSpeed });
  return trap.append(sprite('things/mine-red', { width: 100 }));
};

/** Nothing falls but lines: one of them bars the way of the rising traps. */
export const POTK_DU_6: Prefab = () =>
  walk(
    { x: 70, y: 640, speed: 160 },
    { weightless: true },
    sky(),
    ground({ right: 220, top: 480, bottom: 390 }),
    ground({ right: 130, top: 630, bottom: 570 }),
    ground({ left: 530, top: 480, bottom: 390 }),
    ground({ left: 600, top: 630, bottom: 570 }),
    house({ x: 675, y: 630 }),
    risingTrap(300, 150),
    risingTrap(450, 110),
  );
