import { actor } from '../../kit/actors';
import { ground, hill, Impact, plank, sides } from '../../kit/bodies';
import { drawStage, timer } from '../../kit/draw';
import { drawing, Node, type NodeProps, type Point, type Prefab, sprite } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { Level_JOT_BallSheep } from './Level_JOT_BallSheep';
import { paper } from './paper';
import { sling } from './sling';

/** Round as it is, a sheep rolls when something hits it, and gets up again. */
const sheep = (props: NodeProps): Node =>
  actor('sheep', { height: 150, ...props })
    .add(Body, { linearDamping: 0.3, angularDamping: 1.5 })
    .add(Collider, { shape: { circle: 54, at: { x: 0, y: -15 } }, density: 0.35, friction: 0.6 })
    .add(Impact, { sound: 'bleat', from: 160 });

/** Between two sides and on the ground. */
function pen({
  left,
  right,
  floor,
  height = 260,
}: {
  left: number;
  right: number;
  floor: number;
  height?: number;
}): Node {
  const width = right - left;
  const count = Math.round(width / 120);
  const boards = Array.from({ length: count }, (_, i) =>
    sprite('things/fence', {
      x: (width * (i + 0.5)) / count - width / 2,
      y: -height / 2 + 40,
      width: width / count + 4,
    }),
  );
  const place = { x: (left + right) / 2, y: floor + height / 2 };
  const box = { x: -width / 2, y: -height / 2, width, height };
  return drawing(
    { name: 'winNode', ...place, width, height },
    { box, corner: 30, fill: 0xfff6c9, alpha: 0.6 },
  ).append(...boards);
}

function slingStage(
  rest: Point,
  foot: number,
  flock: Node[],
  winNode: Node,
  ...things: Node[]
): Node {
  const yangNodes = new Node('yangNodes', {}, ...flock);
  const draw = drawing({ name: 'Draw' });
  const drawArea = paper({ ...rest, width: 330, height: 330 });
  const fork = sling(rest, foot);
  const phyStage = drawStage(sides()[1], ...things, winNode, yangNodes, drawArea, fork, draw);
  const timeLess = timer();
  const given = { phyStage, draw, drawArea, timeLess, yangNodes, winNode, sling: fork };
  return new Node('slingStage', {}, phyStage, timeLess).add(Level_JOT_BallSheep, given);
}

export const prefabs: Record<string, Prefab> = {
  /** A push is enough. */
  Level_JOT_BallSheep_1: () =>
    slingStage(
      { x: 200, y: 570 },
      430,
      [sheep({ x: 430, y: 430 })],
      pen({ left: 510, right: 750, floor: 230 }),
      ground({ right: 500, top: 430 }),
      ground({ left: 490, top: 230 }),
    ),

  /** Off a bridge that ends in the air. */
  Level_JOT_BallSheep_2: () =>
    slingStage(
      { x: 170, y: 630 },
      490,
      [sheep({ x: 345, y: 490 }), sheep({ x: 455, y: 490 })],
      pen({ left: 300, right: 750, floor: 230, height: 210 }),
      ground({ right: 290, top: 490 }),
      ground({ left: 280, top: 230 }),
      plank({ x: 390, y: 477, width: 230 }),
    ),

  /** Behind the pen: whoever is pushed up the hill rolls back down. */
  Level_JOT_BallSheep_3: () =>
    slingStage(
      { x: 170, y: 570 },
      430,
      [sheep({ x: 570, y: 430 })],
      pen({ left: 300, right: 510, floor: 230 }),
      ground({ right: 300, top: 430 }),
      ground({ left: 290, right: 520, top: 230 }),
      hill([
        { x: 510, y: 430 },
        { x: 600, y: 430 },
        { x: 680, y: 500 },
        { x: 820, y: 700 },
      ]),
    ),
};
