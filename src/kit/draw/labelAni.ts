import { Component } from '../../stage';

/** A countdown that rocks like an alarm clock about to ring. */
export class labelAni extends Component {
  override onEnable(): void {
    const { node } = this;
    node.stopTweens('rock');
    node
      .tween()
      .tagged('rock')
      .to(0.2, { angle: 4 })
      .to(0.2, { angle: -4 })
      .to(0.3, { angle: 6 })
      .to(0.3, { angle: -6 })
      .forever();
  }
}
