import { colours, pressable } from '../../framework/parts';
import { Component, click, drawing, Node, type NodeProps, type Shape, text } from '../../stage';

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
  const band = (y: number, high: number, fill: number, alpha = 1): Shape => ({
    box: { x: -width / 2, y, width, height: high },
    corner: 18,
    fill,
    alpha,
  });
  const drum = new Node('drum', { width, height, clip: true }, number(first));
  const button = pressable(
    { name, ...place, width, height, click: click(Wheel, 'turn') },
    drawing({}, band(-height / 2 - 5, height + 10, 0x8a4a1c), band(-height / 2, height, 0xfffaf0)),
    drum,
    // The drum is round.
    drawing({}, band(height / 2 - 24, 24, 0x4b2e5a, 0.14), band(-height / 2, 24, 0x4b2e5a, 0.2)),
  );
  return button.add(Wheel, { drum, first, last });
}
