import { Component, Drawing, drawing, Node, type NodeProps, type Point } from '../../stage';

const BODY = 0x4db8f5;
const LIGHT = 0xc4ecff;
/** Seconds until it has got all the way down. */
const SPREAD = 0.6;

/** Water that falls out of a hole and never looks the same. */
export class Water extends Component<{ width: number; length: number }> {
  /** How far it has come, from 0 to 1. */
  progress = 0;
  private runs = false;
  /** Seconds since it began to run. */
  private running = 0;
  private time = 0;

  override update(seconds: number): void {
    this.time += seconds;
    if (this.runs) {
      this.running += seconds;
      this.progress = Math.min(1, this.running / SPREAD) ** 2;
    }
    const { length, width } = this.given;
    const far = this.progress * length;
    const shapes = this.node.need(Drawing).clear();
    if (far < 10) return;
    const edge = (side: number, share: number): Point[] =>
      Array.from({ length: 13 }, (_, i) => {
        const y = (far * i) / 12;
        // It leaves the hole thin and spreads.
        const half = share * width * (0.3 + 0.7 * Math.sqrt(i / 12));
        const wobble = 0.06 * width * Math.sin(y / 34 - this.time * 16 + side);
        return { x: side * half + wobble, y: -y };
      });
    shapes.draw(
      { polygon: [...edge(-1, 0.5), ...edge(1, 0.5).reverse()], fill: BODY, alpha: 0.9 },
      { line: edge(-1, 0.22), stroke: { color: LIGHT, width: width * 0.09 } },
      { line: edge(1, 0.3), stroke: { color: LIGHT, width: width * 0.05 }, alpha: 0.8 },
    );
  }

  /** Begins to run, or stops: then it fades. */
  run(on: boolean): void {
    const { node } = this;
    node.stopTweens();
    this.running = on ? this.running : 0;
    this.runs = on;
    if (on) node.opacity = 255;
    else
      node
        .tween()
        .to(0.5, { opacity: 0 })
        .call(() => {
          this.progress = 0;
        });
  }
}

export const water = (name: string, width: number, length: number, place: NodeProps): Node =>
  drawing({ ...place, name }).add(Water, { width, length });

/** What has run out already, with a duck on it. */
export class Flood extends Component<{ duck: Node }> {
  private time = 0;

  override update(seconds: number): void {
    this.time += seconds;
    const { duck } = this.given;
    duck.angle = 6 * Math.sin(this.time * 2);
    duck.y = 34 + 8 * Math.sin(this.time * 2.6);
  }
}

export const flood = (y: number, duck: Node): Node =>
  new Node(
    'flood',
    { y },
    duck,
    drawing(
      {},
      { box: { x: -900, y: -700, width: 1800, height: 700 }, fill: 0x6fcbf8, alpha: 0.85 },
      { box: { x: -900, y: -12, width: 1800, height: 12 }, fill: 0xd6f3ff },
    ),
  ).add(Flood, { duck });
