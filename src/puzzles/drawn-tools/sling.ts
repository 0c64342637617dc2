import { colours } from '../../framework/parts';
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
const POWER = 32;

/** The tips of the fork, seen from the stone at rest. */
const tips: readonly Point[] = [
  { x: 56, y: 18 },
  { x: -56, y: 18 },
];

const wood = (...line: Point[]): Shape[] => [
  { line, stroke: { color: colours.woodEdge, width: 42 } },
  { line, stroke: { color: colours.wood, width: 28 }, shift: { x: -2, y: 3 } },
];

/** Two rubber bands to where the stone is; the longer they are, the thinner. */
const bandsTo = (stone: Point): Shape[] =>
  tips.flatMap((tip) => {
    const line = [tip, stone];
    const width = Math.max(6, 19 - distance(tip, stone) / 22);
    return [
      { line, stroke: { color: 0xb8430a, width: width + 5 } },
      { line, stroke: { color: colours.orange, width } },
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
  /** From where it was let go to where it had been taken: so far the bands push it. */
  private jerk?: Point;
  /** Where the empty bands swing to, and for how long already. */
  private swing?: Point;
  private swungFor = 0;

  /** A stone is laid into it. */
  lay(stone: Node): void {
    this.stone = stone;
    stone.need(Collider).sensor = true;
    stone.tween().to(0.25, { ...this.node.position }, 'backOut');
  }

  grab(): void {
    const { stone } = this;
    if (!stone || this.jerk) return;
    const body = stone.need(Body);
    stone.stopTweens();
    // Drawn back it meets nothing.
    stone.need(Collider).sensor = true;
    body.gravityScale = 0;
    body.velocity = { x: 0, y: 0 };
    this.from = this.swing ? stone.position : this.node.position;
    this.pull = { x: 0, y: 0 };
    this.notch = 0;
  }

  /** By how much the finger has moved. */
  pullBy(way: Point): void {
    const far = length(way);
    if (this.pull && far > 0) this.pull = times(way, (MOST * Math.tanh(far / MOST)) / far);
  }

  private speedOf(stone: Node): Point {
    return times(minus(this.from, stone.position), POWER / stone.need(Body).mass);
  }

  /** It goes back to where it was taken. */
  putBack(): void {
    this.pullBy({ x: 0, y: 0 });
    if (this.stone && this.pull) this.stone.position = this.from;
    this.letGo();
  }

  /** False when it was hardly pulled: then nothing flies. */
  letGo(): boolean {
    const { stone, pull } = this;
    this.pull = undefined;
    this.given.aim.need(Drawing).clear();
    if (!stone || !pull) return false;
    const isShot = distance(stone.position, this.from) > LEAST;
    if (isShot) {
      this.jerk = minus(this.from, stone.position);
      stone.need(Body).velocity = this.speedOf(stone);
      soundManager.playSound('boing');
    } else if (this.swing) this.free(stone);
    else stone.tween().to(0.2, { ...this.from }, 'backOut');
    return isShot;
  }

  private free(stone: Node): void {
    stone.need(Collider).sensor = false;
    stone.need(Body).gravityScale = 1;
    this.swing ??= this.jerk;
    this.jerk = undefined;
  }

  override update(seconds: number): void {
    const { stone, pull, from, jerk } = this;
    if (stone && pull) {
      const goal = plus(from, pull);
      stone.position = plus(stone.position, times(minus(goal, stone.position), FOLLOW));
      this.creak(distance(stone.position, from));
      this.takeAim(stone);
    }
    if (stone && jerk && dot(minus(stone.position, from), jerk) >= 0) this.free(stone);
    const bands = this.given.bands.need(Drawing).clear();
    bands.draw(...bandsTo(this.pocket(seconds)));
  }

  private takeAim(stone: Node): void {
    const { aim } = this.given;
    aim.position = minus(this.from, this.node.position);
    const dots = flight(this.speedOf(stone));
    aim
      .need(Drawing)
      .clear()
      .draw(...dots);
  }

  /** Where the bands meet, seen from the sling: at the stone until it has left them. */
  private pocket(seconds: number): Point {
    const { stone, swing } = this;
    if (!swing) return stone ? minus(stone.position, this.node.position) : { x: 0, y: 0 };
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
