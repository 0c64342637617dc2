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
}
