import { actor } from '../../kit/actors';
import { ground, Impact, pit, plank, sides } from '../../kit/bodies';
import { DrawMan, drawStage, hero } from '../../kit/draw';
import { Node, type NodeProps, type Prefab, sprite, stage } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { level_NE_Drawline21 } from './Drawline21';
import { level_NE_Drawline22 } from './Drawline22';

/** What every level here has. */
function scene(protectedMan: Node, ...things: Node[]) {
  const phyStage = drawStage(...sides(), ...things, protectedMan);
  return { level: new Node('blockade', {}, phyStage), given: { phyStage, protectedMan } };
}

const heap = (props: NodeProps): Node =>
  actor('poo', { height: 130, ...props })
    .add(Body, { fixedRotation: true })
    .add(Collider, { shape: { circle: 58, at: { x: 0, y: -7 } } })
    .add(DrawMan, { speed: 60, angleVel: 90 });

/** Round below and light on his feet, he runs over any line. */
const runner = (props: NodeProps): Node =>
  actor('dog', { height: 170, ...props })
    .add(Body, { fixedRotation: true })
    .add(Collider, {
      shape: { circle: 62, at: { x: 0, y: -17 } },
      density: 1.2,
      friction: 0.02,
    });

/** It ends behind the title for the eye only. */
function wall({ x, bottom, width }: { x: number; bottom: number; width: number }): Node[] {
  const height = 422 + stage.height / 2 - bottom;
  return [
    plank({ x, y: bottom + height / 2, width, height }),
    new Node('side', { x, y: bottom + 600, width, height: 1200 })
      .add(Body, { type: 'static' })
      .add(Collider),
  ];
}

export const prefabs: Record<string, Prefab> = {
  Level_NE_DrawLine4: () => {
    const node_dog = runner({ x: 90, y: 430 });
    const { level, given } = scene(
      heap({ x: 480, y: 220 }),
      ground({ right: 290, top: 430 }),
      pit({ left: 280, right: 570, top: 430, floor: 220 }),
      ground({ left: 560, top: 430 }),
      node_dog,
    );
    return level.add(level_NE_Drawline21, { ...given, node_dog, line: { density: 3 } });
  },

  Level_NE_DrawLine5: () => {
    const fire = sprite('things/fire', { x: -84, y: 44, height: 90, anchorY: 0.1, angle: 62 });
    fire.tween().to(0.2, { scaleY: 1.3 }).to(0.2, { scaleY: 0.9 }).forever();
    const cannon = sprite('things/cannon', { x: 655, y: 500, width: 190 }).append(fire);
    const node_ball = sprite('things/cannonball-red', { x: 575, y: 550, width: 70, active: false })
      .add(Body, { fast: true })
      .add(Collider, { shape: { circle: 34 }, density: 1.1, restitution: 0.3 })
      .add(Impact, { sound: 'rockDrop', sparks: true });
    const { level, given } = scene(
      hero('chick', { x: 140, y: 400, height: 200 }),
      ground({ top: 240 }),
      ground({ right: 290, top: 400 }),
      ground({ left: 430, top: 430 }),
      plank({ x: 460, y: 452, width: 44, height: 50 }),
      ...wall({ x: 460, bottom: 680, width: 44 }),
      cannon,
      node_ball,
    );
    return level.add(level_NE_Drawline22, { ...given, node_ball, cannon });
  },
};
