import { ground, pit, plank } from '../../kit/bodies';
import { drawStage } from '../../kit/draw';
import { Node, type Prefab, sprite } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { Level_JOT_DrawLine1, Level_JOT_DrawLineBall } from './Level_JOT_DrawLine1';

/** The basketball rolls off its shelf, and must not fall among the cacti. */
const bridge: Prefab = () => {
  const basketball = sprite('things/basketball', { name: 'carrier', x: 120, y: 760, width: 90 })
    .add(Body)
    .add(Collider, { shape: { circle: 44 }, density: 0.5 })
    .add(Level_JOT_DrawLineBall);
  const ball = sprite('things/ball-yellow', { name: 'ball', x: 660, y: 404, width: 90 })
    .add(Body, { type: 'static' })
    .add(Collider, { shape: { circle: 44 } });
  const cacti = [300, 400, 500].map((x) =>
    sprite('things/cactus-red', { name: 'wall', x, y: 250, height: 140 })
      .add(Body, { type: 'static' })
      .add(Collider, { shape: { box: { width: 70, height: 120 } } }),
  );
  const phyStage = drawStage(
    pit({ left: 220, right: 580, top: 360, floor: 180 }),
    ground({ right: 230, top: 360 }),
    ground({ left: 570, top: 360 }),
    plank({ x: 110, y: 700, width: 240, angle: -4 }),
    ...cacti,
    ball,
    basketball,
  );
  return new Node('thick', {}, phyStage).add(Level_JOT_DrawLine1, { phyStage });
};

export const prefabs: Record<string, Prefab> = { Level_JOT_DrawLine1: bridge };
