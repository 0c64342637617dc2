import { GetAngle } from '../../framework/data_control';
import { cornersOf, minus, type Point, plus, times, turned, unit } from '../../stage';
import { FishConfig } from './FishConfig';
import type { PlayerCircular } from './PlayerCircular';

/** In px. */
export interface Size {
  width: number;
  height: number;
}

let made = 0;

/** One fish, be it of the school or on its own. */
export class FishBase {
  readonly id = made++;
  /** The school that it belongs to; others are robots. */
  school: PlayerCircular | null = null;
  /** From the middle of its school, or of the pond. */
  place: Point = { x: 0, y: 0 };
  heading: Point = { x: 0, y: 0 };
  /** Where it looks: degrees, 0 is up. */
  angle = 0;
  private commands = 0;

  constructor(public level: number) {}

  /** In the pond. */
  get position(): Point {
    return this.school ? plus(this.school.place, this.place) : this.place;
  }

  get length(): number {
    return FishConfig[this.level].length;
  }

  /** It heeds only every second command, and a short one only a little. */
  command(way: Point): void {
    if (this.commands++ % 2 === 0)
      this.heading = unit(plus(times(this.heading, 0.99), times(way, 0.01)));
  }

  /** Turns by a share of what is missing to its heading. */
  turn(share: number): void {
    const rest = (-GetAngle(this.heading) - this.angle) % 360;
    const shorter = rest > 180 ? rest - 360 : rest < -180 ? rest + 360 : rest;
    this.angle += shorter * share;
  }

  /** A step on its own. Close to the edge it makes for the middle. */
  swim(pond: Size): void {
    this.turn(0.1);
    this.place = plus(this.place, times(this.heading, FishConfig[this.level].aiSpeed));
    const edge = { x: 0.4 * pond.width, y: 0.4 * pond.height };
    for (const axis of ['x', 'y'] as const) {
      if (Math.abs(this.place[axis]) <= edge[axis]) continue;
      const inwards = { x: 0, y: 0, [axis]: -10 * Math.sign(this.place[axis]) };
      this.heading = unit(plus(this.heading, inwards));
    }
  }

  /** Where in the pond its head is, which bites, or the rest of its body. */
  outline(part: 'head' | 'tail', radius = 0) {
    const { length: whole, width } = FishConfig[this.level];
    const box =
      part === 'head'
        ? { x: -0.3 * width, y: 0.25 * whole, width: 0.6 * width, height: 0.25 * whole }
        : { x: -0.5 * width, y: -0.5 * whole, width, height: 0.75 * whole };
    const { position } = this;
    const points = cornersOf(box).map((corner) => plus(position, turned(corner, this.angle)));
    return { points, radius };
  }

  /** The way to another fish. */
  wayTo(other: FishBase): Point {
    return minus(other.position, this.position);
  }
}
