import { soundManager } from '../../framework/soundManager';
import { Component } from '../../stage';

const BITES = 3;

/** Whoever reached it holds it up and eats it. */
export class Food extends Component {
  eat(): void {
    const { node } = this;
    node.order = 10;
    node.tween().by(0.15, { y: 78 }, 'backOut');
    for (let bite = 1; bite <= BITES; bite++)
      this.after(0.1 + 0.28 * bite, () => {
        soundManager.playSound('PlayerEat');
        node.scale = 1 - bite / BITES;
      });
  }
}
