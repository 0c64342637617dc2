import { Component, drawing, length, minus, Node, type Point, stage, times } from '../../stage';

const REACH = 62;

/** Shows where the finger came down and which way it points from there. */
export class Rudder extends Component<{ ring: Node; knob: Node }> {
  /** From where the finger came down to where it is; none before it moves. */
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
          this.way = minus(touch.at, touch.start);
          knob.position = times(this.way, Math.min(1, REACH / (length(this.way) || 1)));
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
