import { blink, colours } from '../../framework/parts';
import { Component, Drawing, type Node, type Shape } from '../../stage';

/** A place on the customer's plate: a compartment for a dish, or the bowl for the soup. */
export class Slot extends Component<{ isBowl: boolean; frame: Node; sign: Node; broth?: Node }> {
  get isAimedAt(): boolean {
    return this.given.frame.active;
  }

  get isTaken(): boolean {
    return !this.given.sign.active;
  }

  /** Shows whether what is on the ladle may go there. */
  aim(fits: boolean): void {
    const { frame } = this.given;
    frame.stopTweens();
    frame
      .need(Drawing)
      .clear()
      .draw(...this.border(fits));
    Object.assign(frame, { active: true, opacity: 255 });
    blink(frame, 120, 0.25);
  }

  stopAiming(): void {
    this.given.frame.active = false;
  }

  /** The sign that says what belongs there goes; a bowl fills with broth. */
  receive(): void {
    const { broth, sign } = this.given;
    sign.active = false;
    if (!broth) return;
    Object.assign(broth, { active: true, scale: 0.3 });
    broth.tween().to(0.3, { scaleX: 1, scaleY: 1 }, 'quadOut');
  }

  private border(fits: boolean): Shape[] {
    const { width, height } = this.node;
    const box = { x: -width / 2, y: -height / 2, width, height };
    const color = fits ? colours.white : 0xf0446a;
    const frame: Shape = { box, corner: 26, stroke: { color, width: 8 } };
    if (fits) return [frame];
    const cross = [-1, 1].map((side): Shape => {
      const line = [
        { x: -22, y: -22 * side },
        { x: 22, y: 22 * side },
      ];
      return { line, stroke: { color, width: 12 } };
    });
    return [frame, ...cross];
  }
}
