import { soundManager } from '../../framework/soundManager';
import { hurrySign, offerHurry } from '../../kit/hurry';
import { Component } from '../../stage';

const QUICK = 3;
/** After so many seconds of watching a sign tells that a tap helps. */
const SEEN = 1.2;

/** Who has drawn can only watch, unless he taps: then those who walk hurry. */
export class Haste extends Component {
  /** By how much they are quicker. */
  factor = 1;
  private readonly sign = hurrySign();
  private isWalk = false;

  override onLoad(): void {
    const { node, sign } = this;
    sign.y = 14 - node.height / 2;
    node.append(sign);
  }

  setOff(): void {
    this.isWalk = true;
    this.after(SEEN, () => {
      if (this.isWalk && this.factor === 1) offerHurry(this.sign);
    });
  }

  tap(): void {
    if (!this.isWalk || this.factor > 1) return;
    this.factor = QUICK;
    soundManager.playSound('glide');
    offerHurry(this.sign, false);
  }

  arrive(): void {
    this.isWalk = false;
    this.factor = 1;
    this.cancelAll();
    offerHurry(this.sign, false);
  }
}
