import { colours, popIn } from '../../framework/parts';
import { Component, Drawing, drawing, type Node, type Point, type Shape } from '../../stage';

const RADIUS = 27;

const dot = (fill: number, rim: number): Shape[] => [
  { circle: { x: 0, y: -5 }, radius: RADIUS, fill: rim },
  { circle: { x: 0, y: 0 }, radius: RADIUS, fill: 0xffffff, stroke: { color: rim, width: 4 } },
  { circle: { x: 0, y: 0 }, radius: RADIUS - 9, fill },
];

const asleep = dot(colours.orange, 0xdcc9ee);
const awake = dot(0x7a3ff2, 0xb894ff);

/** A point of a figure. A hidden one is only seen when a stroke reaches it. */
export class JOT_ConnectLineItem extends Component<{ hidden?: boolean }> {
  private isOn = false;

  override onLoad(): void {
    this.draw();
  }

  private draw(): void {
    const shapes = this.isOn ? awake : asleep;
    this.node.active = this.isOn || !this.given.hidden;
    this.node
      .need(Drawing)
      .clear()
      .draw(...shapes);
  }

  /** The stroke has reached it. */
  changColor(): void {
    if (this.isOn) return;
    this.isOn = true;
    this.draw();
    popIn(this.node);
  }

  defColor(): void {
    this.isOn = false;
    this.draw();
  }
}

export const point = (place: Point, hidden = false): Node =>
  drawing({ name: hidden ? 'pic_h' : 'pic', ...place }).add(JOT_ConnectLineItem, { hidden });
