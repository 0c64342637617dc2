import { colours, pressable } from '../../framework/parts';
import { block } from '../../kit/block';
import { Component, click, drawing, Node, type NodeProps, text } from '../../stage';

export const WHEEL = { width: 112, height: 136 };
const TURN = 0.14;

/** A digit of a lock. Each tap turns it on; after the last digit comes the first one again. */
export class Wheel extends Component<{ drum: Node; first: number; last: number }> {
  digit = this.given.first;
  isLocked = false;

  turn(): void {
    if (this.isLocked) return;
    const { drum, first, last } = this.given;
    this.digit = this.digit === last ? first : this.digit + 1;
    for (const old of drum.children) {
      old.stopTweens();
      old
        .tween()
        .to(TURN, { y: WHEEL.height }, 'quadOut')
        .call(() => old.destroy());
    }
    const next = number(this.digit);
    next.y = -WHEEL.height;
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
    { name, ...place, width, height, click: click(Wheel, 'turn') },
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
