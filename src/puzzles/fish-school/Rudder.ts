import { GetAngle } from '../../framework/data_control';
import { colours } from '../../framework/parts';
import {
  Component,
  drawing,
  length,
  minus,
  Node,
  type Point,
  stage,
  times,
  turned,
} from '../../stage';

const REACH = 62;
/** Beyond that the ring comes along, so that turning back never takes a long way. */
const LEASH = 100;
const RADIUS = 92;
/** What comes so close to the ring from the side or from below cannot be seen. */
const HAND = 260;

/** Shows which way the finger points from where it came down, or from where the ring was drawn to. */
export class Rudder extends Component<{ ring: Node; knob: Node; glimmer: Node }> {
  /** From the ring to the finger; none before it moves. */
  way: Point | null = null;

  override onLoad(): void {
    const { ring, knob } = this.given;
    this.node.onTouch(
      {
        start: (touch) => {
          ring.position = touch.in(this.node);
          knob.position = { x: 0, y: 0 };
          ring.opacity = 255;
        },
        move: (touch) => {
          const at = touch.in(this.node);
          const way = minus(at, ring.position);
          const far = length(way) || 1;
          this.way = times(way, Math.min(1, LEASH / far));
          ring.position = minus(at, this.way);
          knob.position = times(way, Math.min(1, REACH / far));
        },
        lift: () => {
          ring.opacity = 0;
        },
      },
      this,
    );
  }

  /** Glimmers at the ring's edge where the closest of these places lies behind the hand. */
  warn(places: readonly Point[]): void {
    const { ring, glimmer } = this.given;
    const hidden = places
      .map((place) => minus(place, ring.position))
      .filter((way) => length(way) < HAND && way.y < RADIUS)
      .sort((a, b) => length(a) - length(b));
    glimmer.opacity = hidden.length > 0 ? 255 : 0;
    if (hidden.length > 0) glimmer.angle = -GetAngle(hidden[0]);
  }

  override onDisable(): void {
    this.way = null;
    this.given.ring.opacity = 0;
  }
}

export function rudder(): Node {
  const middle = { x: 0, y: 0 };
  const knob = drawing(
    { name: 'knob' },
    { circle: middle, radius: 34, fill: 0xffffff, alpha: 0.4 },
  );
  const ring = drawing(
    { name: 'ring', opacity: 0 },
    { circle: middle, radius: RADIUS, fill: 0xffffff, alpha: 0.08 },
    { circle: middle, radius: RADIUS, stroke: { color: 0xffffff, width: 6 }, alpha: 0.4 },
  );
  // An arc that is wide enough to be seen on both sides of the thumb.
  const arc = Array.from({ length: 25 }, (_, i) => turned({ x: 0, y: RADIUS + 12 }, 6 * (i - 12)));
  const glimmer = drawing(
    { name: 'glimmer', opacity: 0 },
    { line: arc, stroke: { color: colours.harm, width: 18 }, alpha: 0.85 },
  );
  ring.append(knob);
  ring.append(glimmer);
  const size = { width: stage.width, height: stage.height };
  return new Node('ndOperation', { ...size, active: false }, ring).add(Rudder, {
    ring,
    knob,
    glimmer,
  });
}
