import { Component } from '../../stage';

const WAGGLE = 'waggle';

/** Waggles an icon a little, so that it catches the eye. */
export class Ulme_SimpleAni_icon extends Component<{
  isAutoStart?: boolean;
  /** How often; without it for ever. */
  repeatCnt?: number;
}> {
  override start(): void {
    if (this.given.isAutoStart !== false) this.slightWaggle();
  }

  slightWaggle(): void {
    const { node, given } = this;
    node.stopTweens(WAGGLE);
    const tween = node.tween().tagged(WAGGLE);
    for (const angle of [5, -5, 5, -5]) tween.to(0.1, { angle });
    if (given.repeatCnt === undefined) tween.forever();
    else tween.repeat(Math.max(1, given.repeatCnt));
  }
}
