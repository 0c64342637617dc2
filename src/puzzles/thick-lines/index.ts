import { ground, pit, plank } from '../../kit/bodies';
import { drawStage } from '../../kit/draw';
import { gear } from '../../kit/hazards';
import { Node, type Point, type Prefab, sprite } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { Level_JOT_DrawLine1, Level_JOT_DrawLineBall } from './Level_JOT_DrawLine1';

/** What must not be touched. */
const cactus = (x: number): Node =>
  sprite('things/cactus-red', { name: 'wall', x, y: 250, height: 140 })
    .add(Body, { type: 'static' })
    .add(Collider, { shape: { box: { width: 70, height: 120 } } });

/** Lines lead the basketball to the yellow ball. */
function meet(basketball: Point, ball: Point, ...things: Node[]): Node {
  const phyStage = drawStage(
    ...things,
    sprite('things/ball-yellow', { name: 'ball', ...ball, width: 90 })
      .add(Body, { type: 'static' })
      .add(Collider, { shape: { circle: 44 } }),
    sprite('things/basketball', { name: 'carrier', ...basketball, width: 90 })
      .add(Body)
      .add(Collider, { shape: { circle: 44 }, density: 0.5 })
      .add(Level_JOT_DrawLineBall, {
        boomEffect: () => sprite('things/smoke', { width: 180, order: 9 }),
      }),
  );
  return new Node('thick', {}, phyStage).add(Level_JOT_DrawLine1, { phyStage });
}

/** It rolls off its shelf, and must not fall among the cacti. */
const bridge: Prefab = () =>
  meet(
    { x: 120, y: 760 },
    { x: 660, y: 404 },
    pit({ left: 220, right: 580, top: 360, floor: 180 }),
    ground({ right: 230, top: 360 }),
    ground({ left: 570, top: 360 }),
    plank({ x: 110, y: 700, width: 240, angle: -4 }),
    ...[300, 400, 500].map(cactus),
  );

/** It falls on a cogwheel, which throws it to the left: there the way has a gap. */
const cogwheel: Prefab = () =>
  meet(
    { x: 500, y: 640 },
    { x: 80, y: 404 },
    pit({ left: 170, right: 700, top: 360, floor: 180 }),
    ground({ right: 180, top: 360 }),
    ground({ left: 690, top: 360 }),
    plank({ x: 340, y: 347, width: 50 }),
    gear({ x: 500, y: 320, size: 230, speed: 150 }),
    ...[230, 310].map(cactus),
  );

export const prefabs: Record<string, Prefab> = {
  Level_JOT_DrawLine1: bridge,
  Level_JOT_DrawLine6: cogwheel,
};
