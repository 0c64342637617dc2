/*
 * Lays out a course of three turning boards between two walls, with a hoop to reach and a cactus
 * to avoid. The physics bodies sit in a world node, the buttons beside it, and the level component
 * gets the boards, the buttons and the speed. Tags on the colliders tell the ball what it has
 * touched.
 */
import { colours } from '../../framework/parts';
import { Impact, wooden } from '../../kit/bodies';
import { drawing, Node, type Prefab, sprite } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { GOAL, HAZARD, KAV_BallMove, MoveBallNew } from './KAV_BallMove';

const SIZE = { width: 400, height: 24 };

/**
 * Kinematic, so the board follows the speed it is given and the ball's weight can't tip it.
 */
const board = (x: number, y: number): Node =>
  drawing(
    { name: 'board', x, y, ...SIZE },
    ...wooden({ x: -SIZE.width / 2, y: -SIZE.height / 2, ...SIZE }),
    { circle: { x: 0, y: 0 }, radius: 9, fill: colours.woodEdge },
  )
    .add(Body, { type: 'kinematic' })
    .add(Collider, { friction: 0.5 });

/** Turns the boards to its side. */
const turner = (name: string, x: number, sign: 'ui/sign-left' | 'ui/sign-right'): Node =>
  new Node(
    name,
    { x, y: -440, width: 170, height: 140 },
    sprite('ui/round-orange', { width: 130, height: 130 }),
    sprite(sign, { height: 70, y: 6 }),
  );

/** From board to board, to and fro, and into the basket. */
const course: Prefab = () => {
  // The circle of 28 is half the picture's width of 56, so the ball rolls on its visible edge.
  const ball = sprite('things/basketball', { name: 'ball', x: -150, y: 380, width: 56, height: 56 })
    .add(Body, { gravityScale: 3, angularDamping: 0.8 })
    .add(Collider, { shape: { circle: 28 }, friction: 0.5 })
    .add(Impact, { sound: 'knock', from: 90 })
    .add(MoveBallNew);
  // Left, right and left again, each lower than the one before, so the ball has to change
  // direction on its way down.
  const boards = [board(-140, 280), board(140, 90), board(-140, -100)];
  // Every child is turned as a board and must have a body, so nothing else belongs in here.
  const RotatePlatform = new Node('RotatePlatform', {}, ...boards);
  // Smaller than the picture and 30 below its middle: 120 wide against 156. Brushing the upper rim
  // doesn't count.
  const goal = sprite('things/hoop', { name: 'goal', x: 170, y: -250, width: 156, height: 143 })
    .add(Body, { type: 'static' })
    .add(Collider, { shape: { box: { width: 120, height: 30 }, at: { x: 0, y: -30 } }, tag: GOAL });
  const cactus = sprite('things/cactus-red', { name: 'cactus', x: -260, y: -300, height: 110 })
    .add(Body, { type: 'static' })
    .add(Collider, { tag: HAZARD });
  // The order matters, not the names: the first button turns by -45 and stands on the right, the
  // second by 45 on the left.
  const CtrBtn = new Node(
    'CtrBtn',
    {},
    turner('btn_Left', 120, 'ui/sign-right'),
    turner('btn_Right', -120, 'ui/sign-left'),
  );
  // The inner faces are at 385 - 30 = 355 on either side. Without friction the ball slides down a
  // wall and doesn't cling to it.
  const sides = [-1, 1].map((side) =>
    new Node('side', { x: side * 385, width: 60, height: 3000 })
      .add(Body, { type: 'static' })
      .add(Collider, { friction: 0, restitution: 0.3 }),
  );
  // Stays at the origin, so the ball's own height can be compared with the screen's lower edge.
  const world = new Node('world', {}, ...sides, goal, cactus, RotatePlatform, ball);
  return new Node('level', {}, world, CtrBtn).add(KAV_BallMove, {
    RotatePlatform,
    CtrBtn,
    RotateSpeed: 45,
  });
};

export const prefabs: Record<string, Prefab> = { Level_KAV_BallMove1: course };
