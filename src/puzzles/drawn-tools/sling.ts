import { soundManager } from '../../framework/soundManager';
import {
  Component,
  Drawing,
  distance,
  dot,
  drawing,
  length,
  minus,
  Node,
  type Point,
  plus,
  type Shape,
  times,
} from '../../stage';
import { Body, Collider, physics } from '../../stage/physics';

/** Rubber gives way less and less, and never further than this (px). */
const MOST = 240;
/** It is slow: of its way to the finger the stone goes so much in each step. */
const FOLLOW = 0.3;
/** It creaks, and is felt, whenever it is so much longer. */
const NOTCH = 30;
/** A shorter pull is none. */
const LEAST = 25;
/** Impulse for each px of it. */
const POWER = 15;

/** The tips of the fork, seen from the stone at rest. */
const tips: readonly Point[] = [
  { x: 56, y: 18 },
  { x: -56, y: 18 },
];

const wood = (...line: Point[]): Shape[] => [
  { line, stroke: { color: 0x9a5a36, width: 42 } },
  { line, stroke: { color: 0xd08f52, width: 28 }, shift: { x: -2, y: 3 } },
];

/** Two rubber bands to where the stone is; the longer they are, the thinner. */
const bandsTo = (stone: Point): Shape[] =>
  tips.flatMap((tip) => {
    const line = [tip, stone];
    const width = Math.max(6, 19 - distance(tip, stone) / 22);
    return [
      { line, stroke: { color: 0xb8430a, width: width + 5 } },
      { line, stroke: { color: 0xff9424, width } },
    ];
  });

/** Dots on the first second of a flight. */
function flight(speed: Point): Shape[] {
  return Array.from({ length: 9 }, (_, i) => {
    const seconds = 0.11 * (i + 1);
    const circle = plus(times(speed, seconds), times(physics.gravity, seconds ** 2 / 2));
    return { circle, radius: 11 - i * 0.7, fill: 0xffffff, alpha: 0.95 - i * 0.08 };
  });
}

/** Throws a stone: pulled with a finger, it goes back with a jerk. */
export class Sling extends Component<{ bands: Node; aim: Node }> {
  private stone?: Node;
  /** Where it was when it was taken: in the sling, or wherever it had landed. */
  private from: Point = { x: 0, y: 0 };
  private pull?: Point;
  private notch = 0;
  /** Of the empty bands: where they swing to, and for how long already. */
  private swing: Point = { x: 0, y: 0 };
  private swungFor = Infinity;

  /** A stone is laid into it. */
  lay(stone: Node): void {
    this.stone = stone;
    stone.need(Collider).sensor = true;
    stone.tween().to(0.25, { ...this.node.position }, 'backOut');
  }

  grab(): void {
    const { stone } = this;
    if (!stone) return;
    const body = stone.need(Body);
    stone.stopTweens();
    // Drawn back it meets nothing.
    stone.need(Collider).sensor = true;
    body.gravityScale = 0;
    body.velocity = { x: 0, y: 0 };
    this.from = this.isLoaded ? this.node.position : stone.position;
    this.pull = { x: 0, y: 0 };
    this.notch = 0;
  }

  private get isLoaded(): boolean {
    return this.swungFor === Infinity;
  }

  /** By how much the finger has moved. */
  pullBy(way: Point): void {
    const far = length(way);
    this.pull = far > 0 ? times(way, (MOST * Math.tanh(far / MOST)) / far) : way;
  }

  private speedOf(stone: Node): Point {
    return times(minus(this.from, stone.position), POWER / stone.need(Body).mass);
  }

  /** False when it was hardly pulled: then it stays where it was. */
  letGo(): boolean {
    const { stone, pull } = this;
    this.pull = undefined;
    this.given.aim.need(Drawing).clear();
    if (!stone || !pull) return false;
    const isShot = distance(stone.position, this.from) > LEAST;
    if (!isShot && this.isLoaded) {
      stone.tween().to(0.2, { ...this.from }, 'backOut');
      return false;
    }
    const body = stone.need(Body);
    stone.need(Collider).sensor = false;
    body.gravityScale = 1;
    body.velocity = this.speedOf(stone);
    if (isShot) soundManager.playSound('boing');
    if (this.isLoaded) {
      this.swing = minus(this.from, stone.position);
      this.swungFor = 0;
    }
    return isShot;
  }

  override update(seconds: number): void {
    const { stone, pull } = this;
    if (stone && pull) {
      const goal = plus(this.from, pull);
      stone.position = plus(stone.position, times(minus(goal, stone.position), FOLLOW));
      this.creak(distance(stone.position, this.from));
      const { aim } = this.given;
      aim.position = minus(stone.position, this.node.position);
      aim
        .need(Drawing)
        .clear()
        .draw(...flight(this.speedOf(stone)));
    }
    this.given.bands
      .need(Drawing)
      .clear()
      .draw(...bandsTo(this.pocket(seconds)));
  }

  /** Where the bands meet, seen from the sling: at the stone until it has left them. */
  private pocket(seconds: number): Point {
    const { stone, swing } = this;
    const at = stone ? minus(stone.position, this.node.position) : { x: 0, y: 0 };
    if (this.isLoaded || (this.swungFor === 0 && dot(at, swing) < 0)) return at;
    this.swungFor += seconds;
    const { swungFor } = this;
    return times(swing, 0.35 * Math.exp(-5 * swungFor) * Math.cos(38 * swungFor));
  }

  private creak(far: number): void {
    const notch = Math.floor(far / NOTCH);
    if (notch > this.notch) {
      soundManager.playSound('lagong');
      soundManager.playVibrate();
    }
    this.notch = notch;
  }
}

/** A sling that stands on the ground; x and y are where the stone sits in it. */
export function sling({ x, y }: Point, foot: number): Node {
  const crotch = { x: 0, y: -96 };
  const sides = tips.map((tip) => ({ x: tip.x * 0.92, y: -50 }));
  const fork = drawing(
    {},
    ...wood({ x: 0, y: foot - y }, crotch),
    ...wood(tips[0], sides[0], crotch, sides[1], tips[1]),
  );
  const bands = drawing();
  const aim = drawing();
  return new Node('sling', { x, y }, fork, bands, aim).add(Sling, { bands, aim });
}
