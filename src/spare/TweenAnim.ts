import { Component } from '../stage';

type Motion =
  /** Turns round and round. */
  | { actionType: 'rotate'; inverse?: boolean }
  /** Trembles from time to time. */
  | { actionType: 'shake' }
  /** Grows and shrinks. */
  | {
      actionType: 'scale';
      maxTime?: number;
      minTime?: number;
      maxScale?: number;
      minScale?: number;
    }
  /** Comes and goes. */
  | {
      actionType: 'alpha';
      maxTime?: number;
      minTime?: number;
      maxAlpha?: number;
      minAlpha?: number;
    };

/** Moves a decoration again and again. */
export class TweenAnim extends Component<Motion & { isAutoStart?: boolean }> {
  private isRun = false;
  private rest = { x: 0, y: 0, angle: 0 };

  override onLoad(): void {
    const { x, y, angle } = this.node;
    this.rest = { x, y, angle };
    if (this.given.isAutoStart !== false) this.onStart();
  }

  onStart(): void {
    if (this.isRun) return;
    this.isRun = true;
    this.node.stopTweens();
    this.runAction();
  }

  /** Stops and brings the node back to where it was. */
  onStop(): void {
    this.isRun = false;
    this.node.stopTweens();
    Object.assign(this.node, { ...this.rest, scale: 1, opacity: 255 });
  }

  private runAction(): void {
    const { node, given } = this;
    const tween = node.tween();
    switch (given.actionType) {
      case 'rotate':
        tween.by(0.1, { angle: given.inverse ? -10 : 10 });
        break;
      case 'shake':
        for (const angle of [-10, 20, -20, 20, -20, 10]) tween.by(0.1, { angle });
        tween.wait(0.5);
        break;
      case 'scale': {
        const { maxTime = 0.5, minTime = 0.5, maxScale = 1.1, minScale = 0.9 } = given;
        tween
          .to(maxTime, { scaleX: maxScale, scaleY: maxScale }, 'sineInOut')
          .to(minTime, { scaleX: minScale, scaleY: minScale }, 'sineInOut');
        break;
      }
      case 'alpha': {
        const { maxTime = 0.5, minTime = 0.5, maxAlpha = 255, minAlpha = 0 } = given;
        tween
          .to(maxTime, { opacity: maxAlpha }, 'sineInOut')
          .to(minTime, { opacity: minAlpha }, 'sineInOut');
      }
    }
    tween.forever();
  }
}
