import { colours } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import {
  Component,
  distance,
  dot,
  drawing,
  length,
  Node,
  type Point,
  plus,
  type Shape,
  type Touch,
  times,
  turned,
} from '../../stage';
import { Body, Collider } from '../../stage/physics';

/** Px from which on a pin is half out, and seconds from one tug to the next. */
const HALF = 12;
const TUG = 1.1;

/** A pin: it slides along its own axis only, and is out when it has slid far enough. */
export class fishChaTouch extends Component<{ picture: Node; hideDis?: number }> {
  isOut = false;
  wasMoved = false;
  private curPos: Point = { x: 0, y: 0 };

  override start(): void {
    this.curPos = this.node.position;
    this.node.onTouch({ start: this.onGrab, move: this.onTouchMove, lift: this.onLetGo }, this);
  }

  private readonly onGrab = () => {
    if (this.isOut) return;
    this.cancel(this.tug);
    soundManager.playSound('glide');
    this.given.picture.tween().to(0.08, { scaleY: 1.15 });
  };

  private readonly onLetGo = () => {
    this.given.picture.tween().to(0.12, { scaleY: 1 });
    if (this.isOut) return;
    if (this.pulled > HALF) this.every(TUG, this.tug);
    // Who only taps it sees which way it wants to go.
    else this.tug();
  };

  /** Left half out, it wants to be pulled on. */
  private readonly tug = () => {
    const { picture } = this.given;
    for (let i = 0; i < 3; i++)
      picture
        .tween()
        .wait(0.16 * i)
        .to(0.08, { x: 13 }, 'quadOut')
        .to(0.08, { x: 0 }, 'quadIn');
  };

  private get pulled(): number {
    return distance(this.node.position, this.curPos);
  }

  private readonly onTouchMove = (touch: Touch) => {
    const { node } = this;
    if (this.isOut || !node.parent) return;
    const moved = touch.movedIn(node.parent);
    const axis = turned({ x: 1, y: 0 }, node.angle);
    // Straight across its axis counts as forwards.
    const way = dot(moved, axis) > -1e-6 ? length(moved) : -length(moved);
    node.position = plus(node.position, times(axis, way));
    this.wasMoved = true;
    if (this.pulled > (this.given.hideDis ?? 140)) this.comeOut();
  };

  private comeOut(): void {
    const { node } = this;
    this.isOut = true;
    this.cancel(this.tug);
    soundManager.playSound('luozi');
    node.need(Collider).enabled = false;
    node
      .tween()
      .to(1, { opacity: 0 })
      .call(() => {
        node.active = false;
      });
  }
}

const RING = 24;
const THICK = 18;
/** How far pins must be pulled. There is less room beside a contraption than above it. */
const ABOVE = 115;
const BESIDE = 60;

const ring = (color: number, width: number): Shape => ({
  arc: { x: 0, y: 0 },
  radius: RING - 6,
  from: 0,
  to: 360,
  stroke: { color, width },
});

/**
 * A pin whose tip is at (x, y). `angle` is the way in which it is pulled out, by the ring at its other
 * end, which is the node's own place.
 */
export function pin({
  x,
  y,
  length,
  name = 'pin',
  angle = 0,
  hideDis = Math.abs(Math.cos((angle * Math.PI) / 180)) > 0.5 ? BESIDE : ABOVE,
  tag,
}: Point & {
  length: number;
  name?: string;
  angle?: number;
  hideDis?: number;
  tag?: number;
}): Node {
  const rod = { x: -length, y: -THICK / 2, width: length - RING + 8, height: THICK };
  const picture = drawing(
    { name: 'picture' },
    {
      box: { x: rod.x - 4, y: rod.y - 4, width: rod.width + 4, height: THICK + 8 },
      corner: 13,
      fill: 0xffffff,
    },
    ring(0xffffff, 22),
    { box: rod, corner: 9, fill: 0xd4560f },
    { box: { ...rod, y: rod.y + 4, height: THICK - 4 }, corner: 7, fill: colours.orange },
    ring(colours.orange, 14),
    { box: { x: rod.x + 10, y: 2, width: rod.width - 24, height: 4 }, corner: 2, fill: 0xffe08a },
  );
  const touched = {
    width: length + 2 * RING,
    height: 88,
    anchorX: (length + RING / 2) / (length + 2 * RING),
  };
  const place = plus({ x, y }, turned({ x: length, y: 0 }, angle));
  const shape = {
    box: { width: rod.width, height: THICK },
    at: { x: rod.x + rod.width / 2, y: 0 },
  };
  return new Node(name, { ...place, ...touched, angle }, picture)
    .add(Body, { type: 'static' })
    .add(Collider, { shape, friction: 0, tag })
    .add(fishChaTouch, { picture, hideDis });
}
