import { colours } from '../../framework/parts';
import { type Sound, soundManager } from '../../framework/soundManager';
import {
  Component,
  drawing,
  Node,
  type NodeProps,
  Overlap,
  type Point,
  type Shape,
  sprite,
} from '../../stage';
import { Body, Collider, Hinge } from '../../stage/physics';
import { ropeShapes } from '../line';
import { Impact } from './impact';
import { DEADLY } from './tags';
import { plank, wooden } from './wood';

/** Holds something that turns, at its upper end; it is in nobody's way. */
const post = (height: number): Node =>
  drawing(
    { name: 'post' },
    { box: { x: -11, y: -height, width: 22, height }, corner: 8, fill: colours.lavender },
    { box: { x: -11, y: -height, width: 14, height }, corner: 7, fill: 0xdcc9ee },
  );

/** Degrees/s from which on something that turns is heard. */
const TURNS = 15;

/** Is heard whenever it begins to turn, after so many seconds of rest at least. */
class Turning extends Component<{ sound: Sound; rest: number }> {
  private restedFor = Infinity;

  override update(seconds: number): void {
    const { sound, rest } = this.given;
    const turns = Math.abs(this.node.need(Body).angularVelocity) > TURNS;
    if (turns && this.restedFor > rest) soundManager.playSound(sound);
    this.restedFor = turns ? 0 : this.restedFor + seconds;
  }
}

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
    .add(Hinge, { lower: -tilt - angle, upper: tilt - angle })
    .add(Turning, { sound: 'creak', rest: 0.5 });
  return new Node('rocker', props, post(stand), beam);
}

/** A spiked ball on a rope that hangs at (x, y); it begins at an angle. */
export function swing({
  rope,
  angle,
  size = 100,
  density = 1,
  ...props
}: NodeProps & { rope: number; angle: number; size?: number; density?: number }): Node {
  const at: Point = { x: 0, y: -rope };
  const line: Point[] = [{ x: 0, y: 0 }, at];
  const cord = drawing({}, ...ropeShapes(line));
  const shape = { circle: size * 0.5, at };
  const ball = new Node('swing', { angle }, cord, sprite('things/mine-red', { ...at, width: size }))
    .add(Body)
    .add(Collider, { shape, density, restitution: 0.7 })
    .add(Overlap, { shape, tag: DEADLY })
    .add(Impact, { sound: 'rockDrop', from: 60, sparks: true })
    .add(Hinge)
    .add(Turning, { sound: 'swing', rest: 0.15 });
  const beam = plank({ width: 120 }).append(drawing({}, hub));
  return new Node('swings', props, ball, beam);
}

/** A barrier of a spiked ball: it opens when something heavy lies in the basket at the other end. */
export function barrier(props: NodeProps & { y: number }): Node {
  const ball = { x: -185, y: -135 };
  const beam: Point[] = [
    [-190, -10],
    [128, -10],
    [152, 88],
    [132, 88],
    [112, 12],
    [60, 12],
    [44, 88],
    [24, 88],
    [38, 12],
    [-190, 12],
  ].map(([x, y]) => ({ x, y }));
  const cord = [{ x: ball.x, y: 0 }, ball];
  const spiked = sprite('things/mine-red', { ...ball, width: 104 });
  const arm = drawing(
    { name: 'barrier' },
    { line: cord, stroke: { color: colours.woodEdge, width: 12 } },
    { polygon: beam, fill: colours.wood, stroke: { color: colours.woodEdge, width: 5 } },
    hub,
  )
    .add(Body, { angularDamping: 1 })
    .add(Collider, { shape: { polygon: beam }, friction: 1 })
    .add(Collider, { shape: { circle: 46, at: ball }, density: 3, sensor: true })
    .add(Overlap, { shape: { circle: 46, at: ball }, tag: DEADLY })
    .add(Hinge, { lower: -30, upper: 0 })
    .add(Turning, { sound: 'creak', rest: 0.5 });
  arm.append(spiked);
  return new Node('gate', props, post(210), arm);
}
