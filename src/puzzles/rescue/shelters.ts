import {
  abyss,
  chute,
  ground,
  hill,
  plank,
  pusher,
  rock,
  seesaw,
  slab,
  spikes,
  swing,
} from '../../kit/bodies';
import { drawStage, hero, sky } from '../../kit/draw';
import { Opening } from '../../kit/remark';
import { Node, type Point, type Prefab } from '../../stage';
import { grownUp } from './grownUp';
import { Knock } from './knock';
import { Level_PIM_DrawLine1, type Words } from './Level_PIM_DrawLine1';

interface Sheltered extends Point, Words {
  height?: number;
  /** What hits him faster hurts, in px/s; a roof that comes down from a hand's breadth doesn't. */
  speed?: number;
  /** The same for what turns counter-clockwise, in degrees/s. */
  angleVel?: number;
  friend?: Point;
  /** What he says at the beginning. */
  opening?: string;
}

/** The little man stands somewhere, perhaps with a friend, and things will come down on them. */
function shelter(
  { friend, lament, wish, relief, opening, speed = 255, angleVel = 400, ...man }: Sheltered,
  ...things: Node[]
): Node {
  const limits = { speed, angleVel };
  const protectedMan = hero('man', { height: 160, ...limits, ...man });
  const protectedMan2 = friend && hero('sheep', { height: 150, ...limits, ...friend });
  if (opening) protectedMan.add(Opening, { words: opening });
  protectedMan2?.add(Opening, { words: '也要保护我！' });
  const phyStage = drawStage(
    abyss(),
    ...things,
    protectedMan,
    ...(protectedMan2 ? [protectedMan2] : []),
  );
  const given = { phyStage, protectedMan, protectedMan2, lament, wish, relief };
  return new Node('shelter', {}, phyStage).add(Level_PIM_DrawLine1, given);
}

/** Rocks from above. A line falls, too, unless it has legs. */
export const Level_PIM_DrawLine2: Prefab = () =>
  shelter(
    { x: 375, y: 240, speed: 60, angleVel: 60, opening: '画条线，帮帮我！' },
    ground({ top: 240 }),
    rock({ x: 370, y: 650, size: 80, density: 3 }).add(Knock, { answer: '谁呀？' }),
    rock({ x: 230, y: 760, size: 110, density: 3 }),
    rock({ x: 400, y: 980, size: 130, density: 3 }).add(Knock, { answer: '没人在家！' }),
  );

/** Boulders take off from a ramp, and sweep any roof over the edge with him. Its gate can be closed. */
export const Level_PIM_DrawLine3: Prefab = () =>
  shelter(
    { x: 145, y: 240, lament: '石头太重，挡不住！', relief: '咦，石头呢？' },
    ground({ left: 70, top: 240 }),
    chute(
      { x: 748, y: 765 },
      ...[715, 645, 600, 575, 570, 576, 588].map((y, i) => ({ x: 723 - 47 * i, y })),
    ),
    plank({ x: 445, y: 770, width: 30, height: 120 }),
    rock({ x: 691, y: 850, size: 110, density: 40, roll: true }),
    rock({ x: 691, y: 1000, size: 110, density: 40, roll: true }),
  );

/** One boulder, right above. */
export const DrawLine_PIM_1: Prefab = () =>
  shelter(
    { x: 375, y: 240 },
    ground({ top: 240 }),
    rock({ x: 375, y: 690, size: 190, density: 4 }),
    rock({ x: 360, y: 950, size: 150, density: 4 }),
  );

/** A heavy ball takes any roof over the edge, with him below it. It can be held where it hangs. */
export const DrawLine_PIM_2: Prefab = () =>
  shelter(
    { x: 375, y: 240, lament: '铁球太重，挡不住！', relief: '咦，球怎么不动了？' },
    ground({ left: 290, top: 240 }),
    swing({ x: 375, y: 770, rope: 450, angle: 42, density: 60 }),
  );

/** The rock will hit the seesaw's upper end and hurl him into the spikes: something must prop it. */
export const DrawLine_PIM_3: Prefab = () =>
  shelter(
    { x: 240, y: 289, speed: 120 },
    ground({ top: 210 }),
    seesaw({ x: 375, y: 300, width: 440, tilt: 10, angle: 10, stand: 90 }),
    plank({ x: 240, y: 685, width: 200 }),
    spikes({ x: 240, y: 672, width: 180, angle: 180 }),
    rock({ x: 525, y: 790, size: 150, density: 5 }),
  );

/** Dominoes push him over the edge, with any roof that he has: the first one must not fall. */
export const DrawLine_PIM_4: Prefab = () =>
  shelter(
    { x: 660, y: 240 },
    sky(),
    ground({ right: 705, top: 240 }),
    plank({ x: 345, y: 268, width: 44, height: 76 }),
    slab({ x: 150, y: 240, width: 56, height: 330, angle: -20, density: 40 }),
    slab({ x: 440, y: 240, height: 340, angle: -2, density: 40 }),
  );

/** Somebody pushes rocks off the ledge, above narrow stairs. */
export const DrawLine_PIM_5: Prefab = () =>
  shelter(
    { x: 490, y: 320 },
    ground({ top: 200 }),
    ground({ right: 595, top: 320 }),
    ground({ right: 385, top: 430 }),
    plank({ x: 130, y: 720, width: 320 }),
    ...[110, 180, 250].map((x) => rock({ x, y: 768, size: 70, density: 12 })),
    pusher({ x: 35, y: 780, reach: 230 }),
  );

/** Boulders roll over his hole, and take any lid along that has no heel. */
export const DrawLine_PIM_6: Prefab = () =>
  shelter(
    { x: 435, y: 210 },
    hill([
      { x: -60, y: 750 },
      { x: 235, y: 430 },
      { x: 245, y: 210 },
      { x: 595, y: 210 },
      { x: 605, y: 410 },
      { x: 810, y: 290 },
    ]),
    rock({ x: 40, y: 760, size: 130, density: 24, roll: true }),
    rock({ x: 170, y: 640, size: 130, density: 24, roll: true }),
    rock({ x: 130, y: 880, size: 130, density: 24, roll: true }),
  );

/** Two friends, no room for a roof's feet, and a hole just right for an umbrella. */
export const DrawLine_PIM_7: Prefab = () =>
  shelter(
    {
      x: 262,
      y: 330,
      friend: { x: 488, y: 330 },
      wish: '要是有把伞就好了！',
      speed: 60,
      angleVel: 60,
    },
    sky(),
    ground({ left: 235, right: 345, top: 330 }),
    ground({ left: 335, right: 415, top: 180 }),
    ground({ left: 405, right: 515, top: 330 }),
    ...Array.from({ length: 16 }, (_, i) =>
      rock({ x: 60 + 90 * (i % 8), y: 790 + 80 * Math.floor(i / 8) + 20 * (i % 2), size: 44 }),
    ),
  );

/** On a pillar there is hardly room for a roof's feet. */
export const DrawLine_PIM_8: Prefab = () =>
  shelter(
    { x: 375, y: 330 },
    sky(),
    ground({ left: 305, right: 445, top: 330 }),
    rock({ x: 320, y: 720, size: 90 }),
    rock({ x: 440, y: 900, size: 110 }),
  );

/** What falls bounces off the big one: it is the little one who needs help. */
export const DrawLine_PIM_9: Prefab = () =>
  shelter(
    { x: 555, y: 210, height: 90, speed: 180, wish: '我才是小人！' },
    hill([
      { x: -60, y: 290 },
      { x: 420, y: 290 },
      { x: 480, y: 210 },
      { x: 610, y: 210 },
      { x: 810, y: 490 },
    ]),
    grownUp({ x: 220, y: 290 }),
    rock({ x: 190, y: 790, size: 150, density: 4, roll: true }),
    rock({ x: 200, y: 960, size: 130, density: 4, roll: true }),
    rock({ x: 688, y: 410, size: 80, density: 8, roll: true }),
  );
