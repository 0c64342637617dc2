import { pointingHand, untilPlay } from '../../kit/guide';
import { Component, Drawing, type Node, type Point, type Shape } from '../../stage';

/** Seconds until a held dot comes loose. */
export const HOLD = 2.1;
/** Seconds between two lessons, and for how far the dot is then led aside. */
const PAUSE = 1.2;
const ASIDE = { seconds: 0.6, x: 60, y: 90 };

/** Around a dot: how much of the time has passed for which it must be held. */
export function drawHold(ring: Node, at: Point, share: number): void {
  const arc = { arc: { x: 0, y: 0 }, radius: 74 };
  const part = (to: number, color: number, width: number): Shape => ({
    ...arc,
    from: 90,
    to: 90 - to,
    stroke: { color, width },
  });
  ring.position = at;
  const shapes = share > 0 ? [part(359.9, 0xffffff, 22), part(359.9 * share, 0x2f9e44, 13)] : [];
  ring
    .need(Drawing)
    .clear()
    .draw(...shapes);
}

/** Until the player begins, a hand shows how long a dot must be held before it can be moved. */
export class HoldLesson extends Component<{
  at: Point;
  ring: Node;
  /** What the hand leads aside. */
  shadow: Node;
}> {
  private readonly hand = pointingHand({ order: 3000 });
  private time = -PAUSE;
  private isOver = false;

  override start(): void {
    this.node.append(this.hand);
    untilPlay(this, this.node, () => {
      if (this.isOver) return;
      this.isOver = true;
      this.hand.destroy();
      this.given.shadow.destroy();
      drawHold(this.given.ring, this.given.at, 0);
    });
  }

  override update(seconds: number): void {
    if (this.isOver) return;
    const { at, ring, shadow } = this.given;
    this.time += seconds;
    const aside = Math.max(0, (this.time - HOLD) / ASIDE.seconds);
    if (aside > 1.5) this.time = -PAUSE;
    this.hand.opacity = this.time < -PAUSE / 2 ? 0 : 255;
    const share = Math.min(1, aside);
    this.hand.position = { x: at.x + share * ASIDE.x, y: at.y + share * ASIDE.y };
    shadow.active = aside > 0;
    shadow.position = this.hand.position;
    drawHold(ring, at, this.time < 0 || aside > 0 ? 0 : this.time / HOLD);
  }
}
