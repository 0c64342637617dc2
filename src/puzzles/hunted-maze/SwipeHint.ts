import { untilPlay } from '../../kit/guide';
import { Component, type Node, type Point, plus } from '../../stage';

/** Px for a finger, and where it begins, seen from the sheep. */
const FLICK = 130;
const BELOW: Point = { x: 0, y: -50 };

/** Until the player begins, a hand flicks below the sheep, whose ghost then slides to the hedge. */
export class SwipeHint extends Component<{ hand: Node; ghost: Node; from: Point; to: Point }> {
  override start(): void {
    const { hand, ghost, from, to } = this.given;
    const start = plus(from, BELOW);
    const way = { x: Math.sign(to.x - from.x), y: Math.sign(to.y - from.y) };
    const end = plus(start, { x: way.x * FLICK, y: way.y * FLICK });
    hand
      .tween()
      .set({ ...start, opacity: 0 })
      .to(0.25, { opacity: 255 })
      .wait(0.15)
      .to(0.2, { ...end }, 'quadOut')
      .to(0.3, { opacity: 0 })
      .wait(1.1)
      .forever();
    ghost
      .tween()
      .set({ ...from, opacity: 0 })
      .wait(0.45)
      .set({ opacity: 150 })
      .to(0.5, { ...to }, 'quadOut')
      .wait(0.45)
      .to(0.3, { opacity: 0 })
      .wait(0.3)
      .forever();
    untilPlay(this, this.node.parent, () => this.node.destroy());
  }
}
