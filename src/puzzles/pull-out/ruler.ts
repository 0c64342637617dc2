import { invite } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Impact } from '../../kit/bodies';
import { Component, drawing, Node, type Point, type Shape } from '../../stage';
import { Body, Collider, type DragListener, TouchDrag } from '../../stage/physics';
import { WEIGHT } from './drawing';
import { isOut } from './PullLevel';

export const RULER = { width: 216, height: 34 };
export const HOME: Point = { x: 240, y: -270 };
/** So high it floats over the thumb, and then it is as high as the wood. */
const LIFT = 100;

/** A ruler that stands until it is taken, and then lies in the air. */
export class Level_JOT_ChouJiChizi
  extends Component<{ shuSprite: Node; hengSprite: Node }>
  implements DragListener
{
  private isHeld = false;
  /** Seconds since the finger left it. */
  private freeFor = 0;

  private get rb(): Body {
    return this.node.need(Body);
  }

  override onLoad(): void {
    // Before the finger pulls it.
    const lift = () => {
      this.freeFor = 0;
    };
    this.node.onTouch({ start: () => this.StartPoint(), lift }, this);
    this.show(false);
  }

  private show(isLying: boolean): void {
    const { shuSprite, hengSprite } = this.given;
    shuSprite.active = !isLying;
    hengSprite.active = isLying;
    const { width, height } = RULER;
    const box = isLying ? { width, height } : { width: height, height: width };
    this.node.need(Collider).shape = { box };
  }

  /** Asks to be taken again. */
  invite(isOn: boolean): void {
    invite(this.given.shuSprite, isOn);
  }

  private StartPoint(): void {
    this.isHeld = true;
    this.invite(false);
    this.node.order = 20;
    this.node.y += LIFT;
    this.node.need(Collider).group = 'default';
    this.show(true);
    soundManager.playSound('swing');
  }

  onRelease(): void {
    this.isHeld = false;
    // It would hurl away a bottle above it.
    this.node.need(Collider).group = 'bat';
    this.show(false);
    this.rb.velocity = { x: 0, y: 0 };
  }

  /** It may also slide out much later. */
  override update(seconds: number): void {
    this.freeFor += seconds;
    if (this.isHeld || this.freeFor < 2 || !isOut(this.node)) return;
    this.node.position = HOME;
    this.rb.velocity = { x: 0, y: 0 };
  }
}

const marks = (): Shape[] =>
  Array.from({ length: 9 }, (_, i): Shape => {
    const x = -88 + 22 * i;
    const line = [
      { x, y: 13 },
      { x, y: i % 2 ? 3 : -4 },
    ];
    return { line, stroke: { color: 0xb3670f, width: 4 } };
  });

function plate(angle: number): Node {
  const { width, height } = RULER;
  const [x, y] = [-width / 2, -height / 2];
  return drawing(
    { angle },
    {
      box: { x: x - 4, y: y - 4, width: width + 8, height: height + 8 },
      corner: 12,
      fill: 0xffffff,
    },
    { box: { x, y, width, height }, corner: 9, fill: 0xe08a12 },
    { box: { x, y: y + 6, width, height: height - 6 }, corner: 9, fill: 0xffd04a },
    ...marks(),
  );
}

export function ruler(): Node {
  const [shuSprite, hengSprite] = [new Node('standing', {}, plate(90)), plate(0)];
  // Wider than it looks: a thumb takes it.
  return new Node('chizi', { ...HOME, width: 110, height: 236 }, shuSprite, hengSprite)
    .add(Body, { gravityScale: WEIGHT, fixedRotation: true, fast: true })
    .add(Collider, { density: 3, friction: 0.1 })
    .add(Level_JOT_ChouJiChizi, { shuSprite, hengSprite })
    .add(TouchDrag, { frequency: 14, strength: 80, linger: 0.3 })
    .add(Impact, { sound: 'knock', from: 200, sparks: true });
}
