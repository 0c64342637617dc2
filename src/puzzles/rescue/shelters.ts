import { countdown } from '../../framework/parts';
import { drawStage, Guide, ground, hero, hill, rock, spikes } from '../../kit/draw';
import { drawing, Node, type Point, type Prefab, stage } from '../../stage';
import { Level_PIM_DrawLine1 } from './Level_PIM_DrawLine1';
import { chute, plank, pusher, seesaw, sky, slab, swing } from './parts';

const SENSITIVE = { speed: 160, angleVel: 200 };

/** The little man stands somewhere, perhaps with a friend, and things will come down on them. */
function shelter({ friend, ...place }: Point & { friend?: Point }, ...things: Node[]): Node {
  const protectedMan = hero('man', { ...place, height: 150, ...SENSITIVE });
  const protectedMan2 = friend && hero('sheep', { ...friend, height: 140, ...SENSITIVE });
  const phyStage = drawStage(...things, protectedMan, ...(protectedMan2 ? [protectedMan2] : []));
  const draw = drawing({ name: 'Draw' });
  const timeLess = countdown({
    ...{ name: 'TimeLess', seconds: 4 },
    ...{ x: 375, y: 981 + stage.extraHeight / 2 },
  });
  const given = { phyStage, draw, protectedMan, protectedMan2, timeLess };
  return new Node('shelter', {}, phyStage, draw, timeLess).add(Level_PIM_DrawLine1, given);
}

/** Three rocks from above. */
export const Level_PIM_DrawLine2: Prefab = () =>
  shelter(
    { x: 375, y: 330 },
    ground({ top: 330 }),
    rock({ x: 200, y: 800, size: 120 }),
    rock({ x: 370, y: 720, size: 80 }),
    rock({ x: 560, y: 760, size: 100 }),
  ).add(Guide, {
    way: [
      { x: 220, y: 345 },
      { x: 250, y: 520 },
      { x: 320, y: 590 },
      { x: 430, y: 590 },
      { x: 500, y: 520 },
      { x: 530, y: 345 },
    ],
  });

/** A ball takes off from a ramp. */
export const Level_PIM_DrawLine3: Prefab = () =>
  shelter(
    { x: 150, y: 330 },
    ground({ top: 330 }),
    chute(...[780, 690, 615, 560, 525, 512, 520].map((y, i) => ({ x: 770 - 62 * i, y }))),
    rock({ x: 680, y: 860, size: 100, roll: true }),
  );

/** One boulder, right above. */
export const DrawLine_PIM_1: Prefab = () =>
  shelter({ x: 375, y: 330 }, ground({ top: 330 }), rock({ x: 375, y: 780, size: 190 }));

/** A spiked ball swings to and fro. */
export const DrawLine_PIM_2: Prefab = () =>
  shelter(
    { x: 375, y: 330 },
    ground({ top: 330 }),
    swing({ x: 375, y: 860, rope: 430, angle: 46 }),
  );

/** The rock will hit the seesaw's other end and hurl him into the spikes. */
export const DrawLine_PIM_3: Prefab = () =>
  shelter(
    { x: 240, y: 400 },
    ground({ top: 300 }),
    seesaw({ x: 375, y: 387, width: 440, tilt: 10, stand: 90 }),
    plank({ x: 240, y: 800, width: 200 }),
    spikes({ x: 240, y: 787, width: 180, angle: 180 }),
    rock({ x: 540, y: 880, size: 150, density: 3 }),
  );

/** Tall stones fall like dominoes. */
export const DrawLine_PIM_4: Prefab = () =>
  shelter(
    { x: 600, y: 330 },
    ground({ top: 330 }),
    slab({ x: 190, y: 330, height: 280, angle: -20 }),
    slab({ x: 310, y: 330, height: 300, angle: -8 }),
    slab({ x: 430, y: 330, height: 320, angle: -3 }),
  );

/** Somebody pushes rocks off the ledge. */
export const DrawLine_PIM_5: Prefab = () =>
  shelter(
    { x: 520, y: 330 },
    ground({ top: 330 }),
    plank({ x: 170, y: 700, width: 360 }),
    ...[130, 215, 300].map((x) => rock({ x, y: 755, size: 84 })),
    pusher({ x: 40, y: 760, reach: 230 }),
  );

/** Rocks slide down from both sides of the valley. */
export const DrawLine_PIM_6: Prefab = () =>
  shelter(
    { x: 375, y: 300 },
    hill([
      { x: -60, y: 620 },
      { x: 240, y: 300 },
      { x: 510, y: 300 },
      { x: 810, y: 620 },
    ]),
    rock({ x: 80, y: 640, size: 120, roll: true }),
    rock({ x: 670, y: 640, size: 120, roll: true }),
  );

/** Two friends in a hail of small stones, which finds every gap. */
export const DrawLine_PIM_7: Prefab = () =>
  shelter(
    { x: 300, y: 330, friend: { x: 450, y: 330 } },
    ground({ top: 330 }),
    ...Array.from({ length: 14 }, (_, i) =>
      rock({ x: 130 + 82 * (i % 7), y: 700 + 90 * Math.floor(i / 7) + 20 * (i % 2), size: 44 }),
    ),
  );

/** On a pillar there is hardly room for a roof's feet. */
export const DrawLine_PIM_8: Prefab = () =>
  shelter(
    { x: 375, y: 420 },
    sky(),
    ground({ left: 265, right: 485, top: 420 }),
    rock({ x: 330, y: 830, size: 90 }),
    rock({ x: 450, y: 760, size: 90 }),
  );

/** From above, from the slope, and on a rope. */
export const DrawLine_PIM_9: Prefab = () =>
  shelter(
    { x: 390, y: 300 },
    hill([
      { x: -60, y: 640 },
      { x: 240, y: 300 },
      { x: 810, y: 300 },
    ]),
    rock({ x: 80, y: 660, size: 130, roll: true }),
    rock({ x: 360, y: 820, size: 90 }),
    swing({ x: 500, y: 800, rope: 390, angle: 32 }),
  );
