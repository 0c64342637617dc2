import { background, beckon, colours } from '../../framework/parts';
import { DEADLY, GOAL, ground } from '../../kit/draw';
import { GAME_EVENT } from '../../shell/levels';
import {
  type Box,
  Component,
  drawing,
  Node,
  type NodeProps,
  Overlap,
  type Point,
  type Shape,
  sprite,
  stage,
} from '../../stage';
import { Body, Collider, Hinge } from '../../stage/physics';
import { POTK_MoveTrap } from './POTK_MoveTrap';

/** Where the hero wants to go; x and y are the middle of its foot. */
export const house = (props: NodeProps): Node =>
  new Node('house', props, beckon(sprite('things/house', { height: 150, anchorY: 0, y: -6 }))).add(
    Overlap,
    { shape: { box: { width: 50, height: 130 }, at: { x: 0, y: 65 } }, tag: GOAL },
  );

/** Whoever leaves the screen to a side or falls deeper than its lower edge is lost. */
export function abyss(): Node {
  const side = (x: number, y: number, width: number, height: number) =>
    new Node('side', { x, y, width, height }).add(Overlap, { tag: DEADLY });
  return new Node(
    'abyss',
    {},
    side(-250, 667, 200, 4000),
    side(1000, 667, 200, 4000),
    side(375, -100, 3000, 200),
  );
}

/** A hole between two pieces of ground whose surface is at `top`. */
export function pit({
  left,
  right,
  top,
  floor,
}: {
  left: number;
  right: number;
  top: number;
  floor: number;
}): Node {
  // Lower than the grass, which would look like a way across.
  const box = { x: left, y: floor - 40, width: right - left, height: top - floor + 8 };
  const wall = drawing({}, { box, fill: 0x8e5644 });
  return new Node('pit', {}, wall, ground({ left, right, top: floor }));
}

const wooden = (box: Box): Shape[] => [
  { box, corner: 10, fill: 0x9a5a36 },
  { box: { ...box, y: box.y + 5, height: box.height - 5 }, corner: 9, fill: 0xd08f52 },
  {
    box: { x: box.x + 10, y: box.y + box.height - 8, width: box.width - 20, height: 4 },
    corner: 2,
    fill: 0xeebb80,
  },
];

/** A plank that lies fast. */
export function plank({
  width,
  height = 26,
  ...props
}: NodeProps & { width: number; height?: number }): Node {
  const box = { x: -width / 2, y: -height / 2, width, height };
  return drawing({ name: 'plank', ...props, width, height }, ...wooden(box))
    .add(Body, { type: 'static' })
    .add(Collider, { friction: 0.6 });
}

/** A wooden way for what rolls. */
export const chute = (...line: Point[]): Node =>
  drawing(
    { name: 'chute' },
    { line, stroke: { color: 0x9a5a36, width: 28 } },
    { line, stroke: { color: 0xd08f52, width: 18 }, shift: { x: 0, y: 3 } },
  )
    .add(Body, { type: 'static' })
    .add(Collider, { shape: { line, width: 28 }, friction: 0.6 });

/** Holds something that turns, at its upper end; it is in nobody's way. */
const post = (height: number): Node =>
  drawing(
    { name: 'post' },
    { box: { x: -11, y: -height, width: 22, height }, corner: 8, fill: 0xbfa9de },
    { box: { x: -11, y: -height, width: 14, height }, corner: 7, fill: 0xdcc9ee },
  );

const hub: Shape = { circle: { x: 0, y: 0 }, radius: 11, fill: 0xffffff };

/** A plank that rocks on a post, whose upper end is at (x, y); `angle` is how it begins. */
export function seesaw({
  width,
  tilt,
  stand,
  angle = 0,
  ...props
}: NodeProps & { width: number; tilt: number; stand: number }): Node {
  const box = { x: -width / 2, y: -13, width, height: 26 };
  const beam = drawing({ name: 'seesaw', angle, width, height: 26 }, ...wooden(box), hub)
    .add(Body, { angularDamping: 1 })
    .add(Collider, { friction: 0.6 })
    .add(Hinge, { lower: -tilt - angle, upper: tilt - angle });
  return new Node('rocker', props, post(stand), beam);
}

/** A spiked ball on a rope that hangs at (x, y); it begins at an angle. */
export function swing({
  rope,
  angle,
  size = 100,
  ...props
}: NodeProps & { rope: number; angle: number; size?: number }): Node {
  const at: Point = { x: 0, y: -rope };
  const line: Point[] = [{ x: 0, y: 0 }, at];
  const cord = drawing(
    {},
    { line, stroke: { color: 0xa5633a, width: 12 } },
    { line, stroke: { color: 0xe0a36c, width: 4, dash: [8, 14] } },
  );
  const shape = { circle: size * 0.46, at };
  const ball = new Node('swing', { angle }, cord, sprite('things/mine-red', { ...at, width: size }))
    .add(Body)
    .add(Collider, { shape })
    .add(Overlap, { shape, tag: DEADLY })
    .add(Hinge);
  const beam = drawing({}, ...wooden({ x: -60, y: -13, width: 120, height: 26 }), hub);
  return new Node('swings', props, ball, beam);
}

/** Dots that lead the eye from a button to what it moves. */
export const wire = (...line: Point[]): Node =>
  drawing({ name: 'wire' }, { line, stroke: { color: 0xff9424, width: 10, dash: [1, 20] } });

/** A barrier of a spiked ball: it opens when something heavy lies in the basket at the other end. */
export function barrier(props: NodeProps & { y: number }): Node {
  const ball = { x: -185, y: -150 };
  const beam: Point[] = [
    [-190, -10],
    [128, -10],
    [152, 88],
    [132, 88],
    [112, 12],
    [36, 12],
    [14, 88],
    [-6, 88],
    [14, 12],
    [-190, 12],
  ].map(([x, y]) => ({ x, y }));
  const cord = [{ x: ball.x, y: 0 }, ball];
  const spiked = sprite('things/mine-red', { ...ball, width: 104 });
  const arm = drawing(
    { name: 'barrier' },
    { line: cord, stroke: { color: 0x9a5a36, width: 12 } },
    { polygon: beam, fill: 0xd08f52, stroke: { color: 0x9a5a36, width: 5 } },
    hub,
  )
    .add(Body, { angularDamping: 1 })
    .add(Collider, { shape: { polygon: beam }, friction: 1 })
    .add(Overlap, { shape: { circle: 46, at: ball }, tag: DEADLY })
    .add(Hinge, { lower: -30, upper: 0 });
  arm.append(spiked);
  return new Node('gate', props, post(210), arm);
}

/** A saw that turns while the stage is alive, and flings away what lies on it. */
class Saw extends Component<{ speed: number }> {
  override onLoad(): void {
    const hinge = this.node.need(Hinge);
    const turn = (speed: number) => () => {
      hinge.motorSpeed = speed;
    };
    stage.bus.on(GAME_EVENT.DRAWLINE_GAME_RUN, turn(this.given.speed), this);
    stage.bus.on(GAME_EVENT.DRAWLINE_GAME_OVER, turn(0), this);
  }
}

/** It sits in a slot of the ground. */
export function saw({
  size,
  speed = -400,
  slot,
  ...props
}: NodeProps & { size: number; speed?: number; slot: Node }): Node {
  const shape = { circle: size * 0.48 };
  return sprite('things/gear-red', { name: 'saw', ...props, width: size })
    .add(Body)
    .add(Collider, { shape, density: 5, friction: 1 })
    .add(Overlap, { shape, tag: DEADLY })
    .add(Hinge, { to: slot, motorSpeed: 0 })
    .add(Saw, { speed });
}

/** A tall stone that falls as soon as it may; x and y are the middle of its foot. */
export function slab({
  width = 44,
  height = 260,
  x = 0,
  y = 0,
  ...props
}: NodeProps & { width?: number; height?: number }): Node {
  const box = { x: -width / 2, y: -height / 2, width, height };
  const inner = { x: box.x + 6, y: box.y + 6, width: width * 0.4, height: height - 12 };
  return drawing(
    { name: 'slab', ...props, x, y: y + height / 2, width, height },
    { box, corner: 10, fill: 0x776aa0, stroke: { color: colours.harm, width: 6 } },
    { box: inner, corner: 7, fill: 0x9185b8 },
  )
    .add(Body)
    .add(Collider, { friction: 0.5 });
}

/** Pushes what lies before it to the right, and comes back. */
export function pusher({ reach, ...props }: NodeProps & { reach: number }): Node {
  const box = { x: -30, y: -45, width: 60, height: 90 };
  return drawing({ name: 'pusher', ...props, width: 60, height: 90 }, ...wooden(box))
    .add(Body, { type: 'kinematic' })
    .add(Collider)
    .add(POTK_MoveTrap, { MoveType: 'RIGHT', canMoveRadio: reach, MoveSpeed: 150, StopTime: 5 });
}

/** Behind islands: there is nothing below them. */
export const sky = (): Node => new Node('sky', { x: 375, y: 607 }, background('sky'));
