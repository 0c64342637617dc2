import { colours, pressable } from '../../framework/parts';
import { block } from '../../kit/block';
import { LevelBase } from '../../shell/levels';
import { Component, click, drawing, Node, type NodeProps, text } from '../../stage';

export const WHEEL = { width: 112, height: 136 };
const TURN = 0.14;
/** So far above and below it a thumb still means the wheel. */
const BESIDE = 34;

/** So far a finger pulls the wheel from digit to digit. */
const NOTCH = 60;

/** A digit of a lock. Each tap turns it on, and a finger pulls it both ways; it goes round. */
export class Wheel extends Component<{ drum: Node; first: number; last: number }> {
  digit = this.given.first;
  /** Where the finger was when the wheel turned last. */
  private from = 0;
  private isPulled = false;

  override onLoad(): void {
    this.node.onTouch(
      {
        start: (touch) => {
          this.from = touch.in(this.node).y;
          this.isPulled = false;
        },
        move: (touch) => this.pull(touch.in(this.node).y),
      },
      this,
    );
  }

  private pull(y: number): void {
    const way = y - this.from;
    if (Math.abs(way) < NOTCH) return;
    this.from = y;
    this.isPulled = true;
    this.roll(Math.sign(way));
  }

  /** A tap. */
  turn(): void {
    if (!this.isPulled) this.roll(1);
  }

  private roll(by: number): void {
    if (this.node.getAbove(LevelBase)?.verdict) return;
    const { first, last } = this.given;
    const count = last - first + 1;
    this.show(first + ((this.digit - first + by + count) % count), by);
  }

  /** The digit comes from below, or else from above. */
  show(digit: number, by = 1): void {
    this.digit = digit;
    const { drum } = this.given;
    for (const old of drum.children) {
      old.stopTweens();
      old
        .tween()
        .to(TURN, { y: by * WHEEL.height }, 'quadOut')
        .call(() => old.destroy());
    }
    const next = number(digit);
    next.y = -by * WHEEL.height;
    drum.append(next);
    next.tween().to(TURN, { y: 0 }, 'quadOut');
  }
}

const number = (digit: number): Node => text(String(digit), { size: 88, color: colours.ink });

export function wheel(name: string, place: NodeProps, first = 0, last = 9): Node {
  const { width, height } = WHEEL;
  const shade = (y: number, alpha: number) => ({
    ...block(0, y, width, 24, colours.ink, 18),
    alpha,
  });
  const drum = new Node('drum', { width, height, clip: true }, number(first));
  const button = pressable(
    { name, ...place, width, height: height + 2 * BESIDE, click: click(Wheel, 'turn') },
    drawing(
      {},
      block(0, 0, width, height + 10, 0x8a4a1c, 18),
      block(0, 0, width, height, 0xfffaf0, 18),
    ),
    drum,
    // The drum is round.
    drawing({}, shade(height / 2 - 12, 0.14), shade(12 - height / 2, 0.2)),
  );
  return button.add(Wheel, { drum, first, last });
}
