import { soundManager } from '../../framework/soundManager';
import { hop } from '../../kit/hop';
import { Component, sprite } from '../../stage';
import { moveObj } from './moveObj';

/** A bee that passes for a pig, if nobody looks at its wings. */
export class Mask extends Component {
  private readonly mask = sprite('figures/head-pig', { x: -10, y: -8, height: 84, angle: -6 });
  isOn = true;

  override onLoad(): void {
    this.node.append(this.mask);
    this.node.need(moveObj).given.picture.x = 8;
  }

  /** Answers whether it was still on. */
  drop(): boolean {
    const { mask } = this;
    if (!this.isOn) return false;
    this.isOn = false;
    hop(this.node, 2, 24);
    soundManager.playSound('buzz');
    mask
      .tween()
      .by(0.5, { y: -90, x: -30, angle: 70 }, 'quadIn')
      .to(0.2, { opacity: 0 })
      .call(() => mask.destroy());
    return true;
  }
}
