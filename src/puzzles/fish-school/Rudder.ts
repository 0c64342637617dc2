import { Component, drawing, length, minus, Node, type Point, stage, times } from '../../stage';

const REACH = 62;
/** Beyond that the ring comes along, so that turning back never takes a long way. */
const LEASH = 100;

/** Shows which way the finger points from where it came down, or from where the ring was drawn to. */
export class Rudder extends Component<{ ring: Node; knob: Node }> {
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

  override onDisable(): void {
    this.way = null;
    this.given.ring.opacity = 0;
  }
}

export function rudder(): Node {
  const middle = { x: 0, y: 0 };
  const knob = drawing(
    { name: 'knob' },
    { circle: middle, radius: 34, fill: 0xffffff, alpha: 0.75 },
  );
  const ring = drawing(
    { name: 'ring', opacity: 0 },
    { circle: middle, radius: 92, fill: 0xffffff, alpha: 0.22 },
    { circle: middle, radius: 92, stroke: { color: 0xffffff, width: 6 }, alpha: 0.6 },
  );
  ring.append(knob);
  const size = { width: stage.width, height: stage.height };
  return new Node('ndOperation', { ...size, active: false }, ring).add(Rudder, { ring, knob });
}
