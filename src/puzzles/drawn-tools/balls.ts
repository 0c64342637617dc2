import { colours } from '../../framework/parts';
import { actor } from '../../kit/actors';
import { ground, hanging, Impact } from '../../kit/bodies';
import { solidActor } from '../../kit/draw';
import { Node, type NodeProps, type PictureName, type Prefab, sprite } from '../../stage';
import { Body, Collider, physics } from '../../stage/physics';
import { Level_JOT_Ball, Level_JOT_ChickenItem } from './Level_JOT_Ball';
import { Level_JOT_Ball2, Level_JOT_BallItem } from './Level_JOT_Ball2';
import { type Place, toolStage } from './toolStage';

type Sized = NodeProps & { size?: number };

const ball = (picture: PictureName, { size = 100, ...props }: Sized): Node =>
  hanging(
    new Node('ball', { ...props, width: size, height: size }),
    sprite(picture, { width: size, height: size }),
    colours.orange,
  )
    .add(Body, { angularDamping: 0.5 })
    .add(Collider, {
      shape: { circle: size * 0.48 },
      density: 0.5,
      restitution: 0.3,
      friction: 0.5,
    })
    .add(Impact, { sound: 'luozi', from: 80 });

/** Hangs on a balloon and so sinks slowly, at that many px/s. */
function late(node: Node, pace: number): Node {
  Object.assign(node.need(Body), { fixedRotation: true, linearDamping: -physics.gravity.y / pace });
  // The end of its string is hidden behind the node.
  const place = { x: 22, y: node.height / 2 + 40 };
  return node.append(sprite('things/balloon', { ...place, height: 110, order: -1 }));
}

const chick = (props: NodeProps): Node =>
  solidActor('chick', { height: 170, ...props }).add(Level_JOT_ChickenItem);

function carrying(place: Place, balls: Node[], flock: Node[], ...things: Node[]): Node {
  const yangNodes = new Node('yangNodes', {}, ...balls);
  const chicks = new Node('chicks', {}, ...flock);
  const { level, given } = toolStage(place, ...things, chicks, yangNodes);
  return level.add(Level_JOT_Ball, { ...given, yangNodes, chicks });
}

/** Light and tall on a narrow foot: a ball knocks it over. */
const pin = ({ height = 200, ...props }: NodeProps): Node => {
  const [foot, side, top] = [0.045 * height, 0.17 * height, 0.08 * height];
  const polygon = [
    { x: -foot, y: -height * 0.46 },
    { x: foot, y: -height * 0.46 },
    { x: side, y: -height * 0.2 },
    { x: side, y: top },
    { x: -side, y: top },
    { x: -side, y: -height * 0.2 },
  ];
  return actor('chick', { height, ...props })
    .add(Body, { angularDamping: 0.5 })
    .add(Collider, { shape: { polygon }, density: 0.15, friction: 0.6, group: 'pin' })
    .add(Impact, { sound: 'knock', from: 60 });
};

function batting(place: Place, balls: Node[], flock: Node[], ...things: Node[]): Node {
  const ballNodes = new Node('ballNodes', {}, ...balls.map((one) => one.add(Level_JOT_BallItem)));
  const chickenNodes = new Node('chickenNodes', {}, ...flock);
  const { level, given } = toolStage(place, ...things, chickenNodes, ballNodes);
  return level.add(Level_JOT_Ball2, { ...given, ballNodes, chickenNodes });
}

/** Hurts balls: a row of thorns. */
const thorns = (...places: [x: number, y: number][]): Node[] =>
  places.map(([x, y]) =>
    sprite('things/spikes-red', { name: 'wall', x, y, width: 120, height: 66 })
      .add(Body, { type: 'static' })
      .add(Collider, { shape: { box: { width: 110, height: 50 } } }),
  );

const way = (...places: [x: number, y: number][]) => places.map(([x, y]) => ({ x, y }));

/** So far a hand carries the tool. All levels show how: who goes on another day has forgotten. */
const up = way([375, 150], [375, 290]);

export const prefabs: Record<string, Prefab> = {
  /** A bowl is enough, if it is held and shifted a little for whoever comes late. */
  Level_JOT_Ball_1: () =>
    carrying(
      {
        x: 375,
        y: 590,
        width: 560,
        height: 280,
        sketch: way([280, 680], [300, 560], [450, 560], [470, 680]),
        lesson: up,
      },
      [
        ball('things/ball-orange', { x: 375, y: 800 }),
        late(ball('things/ball-blue', { x: 340, y: 888, size: 60 }), 55),
      ],
      [chick({ x: 170, y: 240 }), chick({ x: 375, y: 240 }), chick({ x: 580, y: 240 })],
      ground({ top: 240 }),
    ),

  /** Two balls, and somebody between them. */
  Level_JOT_Ball_2: () =>
    carrying(
      {
        x: 375,
        y: 680,
        width: 690,
        height: 260,
        lesson: up,
      },
      [
        ball('things/ball-blue', { x: 170, y: 880 }),
        late(ball('things/ball-red', { x: 580, y: 880 }), 55),
      ],
      [chick({ x: 375, y: 340 }), chick({ x: 170, y: 240 }), chick({ x: 580, y: 240 })],
      ground({ top: 240 }),
      ground({ left: 310, right: 440, top: 340 }),
    ),

  /** One after the other, and no bowl is wide enough for all places. */
  Level_JOT_Ball_3: () =>
    carrying(
      { x: 375, y: 560, width: 380, height: 340, lesson: way([375, 440], [150, 440]) },
      [
        ball('things/ball-green', { x: 375, y: 900 }),
        late(ball('things/ball-yellow', { x: 130, y: 940 }), 75),
        late(ball('things/ball-violet', { x: 620, y: 940 }), 56),
      ],
      [120, 290, 460, 630].map((x) => chick({ x, y: 230, height: 150 })),
      ground({ top: 230 }),
    ),

  /** Like bowling, across a pit. */
  Level_JOT_Ball2_1: () =>
    batting(
      {
        x: 120,
        y: 610,
        width: 200,
        height: 420,
        sketch: way([130, 700], [130, 450]),
        lesson: way([130, 570], [480, 570]),
      },
      [ball('things/basketball', { x: 290, y: 560, size: 120 })],
      [pin({ x: 480, y: 430 }), pin({ x: 565, y: 430 }), pin({ x: 650, y: 430 })],
      ground({ top: 210 }),
      ground({ left: 385, top: 430 }),
      ...thorns([60, 240], [180, 240], [300, 240]),
    ),

  /** To both sides: whoever draws around the ball has it in hand. */
  Level_JOT_Ball2_2: () =>
    batting(
      { x: 375, y: 640, width: 380, height: 380, lesson: way([375, 560], [560, 430]) },
      [ball('things/basketball', { x: 375, y: 640, size: 120 })],
      [
        pin({ x: 135, y: 300 }),
        pin({ x: 225, y: 300 }),
        pin({ x: 525, y: 300 }),
        pin({ x: 615, y: 300 }),
      ],
      ground({ top: 300 }),
      ...thorns([375, 330]),
    ),
};
