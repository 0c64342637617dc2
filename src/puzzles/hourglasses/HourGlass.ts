import { soundManager } from '../../framework/soundManager';
import { waterIn } from '../../kit/liquid';
import {
  areaOf,
  Component,
  Drawing,
  drawing,
  Node,
  type NodeProps,
  type Point,
  type Shape,
} from '../../stage';

/** Seconds for a minute, for turning a glass over, and until it can be turned again. */
export const MINUTE = 3;
const TURN = 0.5;
const PAUSE = 0.5;

const SAND = { face: 0xffb84a, light: 0xffd98a };
const WOOD = { dark: 0xb9743f, face: 0xe3a868, light: 0xf6cf97 };
/** Of a bulb, not more than so much is ever full. */
const FULL = 0.74;

/** Sand runs from the upper bulb into the lower one; it bears no marks. */
export class HourGlass extends Component<{
  UseTime: number;
  /** The upper bulb and the lower one. */
  bulbs: readonly [Point[], Point[]];
  sand: Node;
}> {
  /** Minutes of sand in the upper bulb. */
  up = 0;
  isTurning = false;
  canTurn = true;
  /** Minutes that run out in a second, while it runs. */
  private speed = 0;
  private time = 0;
  private drawn = '';
  /** How much faster than usual it runs. */
  haste = 1;
  onEmpty: () => void = () => {};

  get isTrickling(): boolean {
    return this.speed > 0;
  }

  override onLoad(): void {
    this.show();
  }

  override update(seconds: number): void {
    this.time += seconds;
    if (this.isTrickling && !this.isTurning) {
      this.up = Math.max(0, this.up - this.speed * this.haste * seconds);
      // The tiny rest is what sums of steps leave over.
      if (this.up < 1e-6) this.empty();
    }
    this.show();
  }

  private empty(): void {
    this.up = 0;
    this.speed = 0;
    soundManager.playSound('ding');
    this.onEmpty();
  }

  /** Turns over, and then runs for so many minutes; without a number for as long as there is sand. */
  async turn(minutes?: number): Promise<void> {
    this.isTurning = true;
    this.canTurn = false;
    soundManager.playSound('swing');
    await this.node.tween().to(TURN, { angle: 180 }, 'quadInOut').end();
    this.node.angle = 0;
    this.up = this.given.UseTime - this.up;
    // Whoever is a moment late still gets whole minutes.
    const length = Math.max(0.1, minutes ?? this.up);
    this.up = Math.max(this.up, 0.01);
    this.speed = this.up / (length * MINUTE);
    this.isTurning = false;
    this.after(PAUSE, () => {
      this.canTurn = true;
    });
  }

  private show(): void {
    const { bulbs, sand, UseTime } = this.given;
    const { worldAngle } = this.node;
    const seen = `${this.up.toFixed(3)} ${worldAngle.toFixed(0)} ${this.isTrickling}`;
    if (seen === this.drawn) return;
    this.drawn = seen;
    const shapes = sand.need(Drawing).clear();
    const shares = [this.up / UseTime, 1 - this.up / UseTime];
    for (const [i, bulb] of bulbs.entries()) {
      const polygon = waterIn(bulb, areaOf(bulb) * FULL * shares[i], worldAngle);
      if (polygon.length > 2) shapes.draw({ polygon, fill: SAND.face });
    }
    if (this.isTrickling && !this.isTurning) shapes.draw(...this.stream());
  }

  private stream(): Shape[] {
    const [, lower] = this.given.bulbs;
    const bottom = Math.min(...lower.map(({ y }) => y)) + 10;
    const line = [
      { x: 0, y: 6 },
      { x: 0, y: bottom },
    ];
    const grain = 3 * Math.sin(this.time * 40);
    return [
      { line, stroke: { color: SAND.light, width: 6 } },
      { circle: { x: grain, y: bottom }, radius: 10, fill: SAND.light },
    ];
  }
}

/** As wide as it must be for its sand. */
export function hourGlass(
  UseTime: number,
  { height, ...place }: NodeProps & { height: number },
): Node {
  const width = height * 0.56;
  const [x, y] = [width / 2 - 16, height / 2 - 18];
  const half = (side: 1 | -1): Point[] => [
    { x: -x, y: side * y },
    { x: -x, y: side * y * 0.62 },
    { x: -x * 0.72, y: side * y * 0.34 },
    { x: -7, y: 0 },
    { x: 7, y: 0 },
    { x: x * 0.72, y: side * y * 0.34 },
    { x: x, y: side * y * 0.62 },
    { x: x, y: side * y },
  ];
  const bulbs: [Point[], Point[]] = [half(1), half(-1)];
  const glass = bulbs.map((polygon): Shape => ({ polygon, fill: 0xe8f5ff, alpha: 0.75 }));
  const rim = bulbs.map((line): Shape => ({ line, stroke: { color: 0xffffff, width: 9 } }));
  const edge = bulbs.map(
    (line): Shape => ({
      line,
      stroke: { color: 0x8f86c9, width: 17 },
      alpha: 0.5,
    }),
  );
  const cap = (at: number): Shape[] => {
    const box = { x: -width / 2, y: at - 13, width, height: 26 };
    return [
      { box: { ...box, y: box.y - 5 }, corner: 13, fill: WOOD.dark },
      { box, corner: 13, fill: WOOD.face },
      { box: { ...box, y: at + 4, height: 7 }, corner: 3, fill: WOOD.light },
    ];
  };
  const sand = drawing({ name: 'sand' });
  const parts = [
    drawing({}, ...edge, ...glass),
    sand,
    drawing({}, ...rim, ...cap(y + 5), ...cap(-y - 5)),
  ];
  return new Node(String(UseTime), { ...place, width, height }, ...parts).add(HourGlass, {
    UseTime,
    bulbs,
    sand,
  });
}
