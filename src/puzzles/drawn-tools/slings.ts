import { actor } from '../../kit/actors';
import { ground, hill, Impact, plank } from '../../kit/bodies';
import { ellipse } from '../../kit/strokes';
import { drawing, Node, type NodeProps, type Point, type Prefab, sprite } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { Level_JOT_BallSheep } from './Level_JOT_BallSheep';
import { sling } from './sling';
import { toolStage } from './toolStage';

/** Round as it is, a sheep rolls when something hits it, and gets up again. */
const sheep = ({ damping = 1.5, ...props }: NodeProps & { damping?: number }): Node =>
  actor('sheep', { height: 150, ...props })
    .add(Body, { linearDamping: 0.3, angularDamping: damping })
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

interface Shot {
  /** Where the stone sits in the sling, and the ground below it. */
  rest: Point;
  foot: number;
  flock: Node[];
  winNode: Node;
  around: Node[];
  /** A hand shows a newcomer what to do. */
  isFirst?: boolean;
}

function slingStage({ rest, foot, flock, winNode, around, isFirst }: Shot): Node {
  const yangNodes = new Node('yangNodes', {}, ...flock);
  const fork = sling(rest, foot);
  const lesson = isFirst ? [rest, { x: rest.x - 130, y: rest.y }] : undefined;
  const sketch = isFirst ? ellipse(rest, 60) : undefined;
  const place = { ...rest, width: 300, height: 330, sketch, lesson };
  const { level, given } = toolStage(place, ...around, winNode, yangNodes, fork);
  return level.add(Level_JOT_BallSheep, { ...given, yangNodes, winNode, sling: fork });
}

export const prefabs: Record<string, Prefab> = {
  /** A push is enough. */
  Level_JOT_BallSheep_1: () =>
    slingStage({
      rest: { x: 200, y: 570 },
      foot: 430,
      isFirst: true,
      flock: [sheep({ x: 430, y: 430 })],
      winNode: pen({ left: 510, right: 750, floor: 230 }),
      around: [ground({ right: 500, top: 430 }), ground({ left: 490, top: 230 })],
    }),

  /** Off a bridge that ends in the air. */
  Level_JOT_BallSheep_2: () =>
    slingStage({
      rest: { x: 170, y: 630 },
      foot: 490,
      flock: [sheep({ x: 345, y: 490 }), sheep({ x: 455, y: 490 })],
      winNode: pen({ left: 300, right: 750, floor: 230, height: 210 }),
      around: [
        ground({ right: 290, top: 490 }),
        ground({ left: 280, top: 230 }),
        plank({ x: 390, y: 477, width: 230 }),
      ],
    }),

  /** Behind the pen: whoever is pushed up the hill rolls back down. */
  Level_JOT_BallSheep_3: () =>
    slingStage({
      rest: { x: 170, y: 570 },
      foot: 430,
      flock: [sheep({ x: 570, y: 430, damping: 0.5 })],
      winNode: pen({ left: 300, right: 510, floor: 230 }),
      around: [
        ground({ right: 300, top: 430 }),
        ground({ left: 290, right: 520, top: 230 }),
        hill([
          { x: 510, y: 414 },
          { x: 544, y: 430 },
          { x: 592, y: 430 },
          { x: 660, y: 495 },
          { x: 820, y: 740 },
        ]),
      ],
    }),
};
