import { Component, type Node } from '../../stage';

/** Something with a price, in hundredths. */
export class Ware extends Component<{ cents: number; tag: Node }> {
  get cents(): number {
    return this.given.cents;
  }

  /** Whether its price can be read. */
  set tagged(tagged: boolean) {
    this.given.tag.active = tagged;
  }

  /** Whether it costs more than the customer has left; then its price fades. */
  set isDear(isDear: boolean) {
    const opacity = isDear ? 120 : 255;
    if (this.given.tag.opacity !== opacity) this.given.tag.tween().to(0.2, { opacity });
  }
}
