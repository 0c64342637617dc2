import { Component, type Node } from '../../stage';

/** Room for the price below something. */
export const TAG = 40;

/** Something with a price, in hundredths. */
export class Ware extends Component<{ cents: number; tag: Node }> {
  /** Its place among the goods of a shelf. */
  kind = 0;

  get cents(): number {
    return this.given.cents;
  }

  /** From its upper edge to the lower one of its price. */
  get height(): number {
    return this.node.height + (this.given.tag.active ? TAG : 0);
  }

  /** Whether its price can be read. */
  set tagged(tagged: boolean) {
    this.given.tag.active = tagged;
  }

  /** In a hand its price hangs above it, where no thumb covers it. */
  set isHeld(isHeld: boolean) {
    this.given.tag.y = ((isHeld ? 1 : -1) * (this.node.height + TAG)) / 2;
  }

  /** Whether it costs more than the customer has left; then its price fades. */
  set isDear(isDear: boolean) {
    const opacity = isDear ? 120 : 255;
    if (this.given.tag.opacity !== opacity) this.given.tag.tween().to(0.2, { opacity });
  }
}
