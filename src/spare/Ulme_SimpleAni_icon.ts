import { Component, type Tween } from '../stage';

const MOTION = 'icon';

/** Waggles an icon a little, or lets it breathe, so that it catches the eye. */
export class Ulme_SimpleAni_icon extends Component<{
  aniType?: 'waggle' | 'scale';
  isAutoStart?: boolean;
  /** How often; without it for ever. */
  repeatCnt?: number;
  /** Of the breathing: the rest between two breaths, and how long each turn of one takes. */
  scaleDelay?: number;
  scaleSpeed?: number;
  /** By how much it grows and shrinks, as shares of its size. */
  xScaleMax?: number;
  xScaleMin?: number;
  yScaleMax?: number;
  yScaleMin?: number;
}> {
  override start(): void {
    if (this.given.isAutoStart !== false) this.playAni();
  }

  playAni(): void {
    if (this.given.aniType === 'scale') this.breathe();
    else this.slightWaggle();
  }

  slightWaggle(): void {
    const tween = this.begin();
    for (const angle of [5, -5, 5, -5]) tween.to(0.1, { angle });
    this.repeat(tween);
  }

  private breathe(): void {
    const { scaleDelay = 1, scaleSpeed = 0.3, ...most } = this.given;
    const { xScaleMax = 0.1, xScaleMin = 0.1, yScaleMax = 0.1, yScaleMin = 0.1 } = most;
    const tween = this.begin()
      .wait(scaleDelay)
      .to(scaleSpeed, { scaleX: 1 + xScaleMax, scaleY: 1 + yScaleMax }, 'sineInOut')
      .to(scaleSpeed, { scaleX: 1 - xScaleMin, scaleY: 1 - yScaleMin }, 'sineInOut')
      .to(scaleSpeed, { scaleX: 1, scaleY: 1 }, 'sineInOut');
    this.repeat(tween);
  }

  private begin() {
    this.node.stopTweens(MOTION);
    return this.node.tween().tagged(MOTION);
  }

  private repeat(tween: Tween<object>): void {
    const { repeatCnt } = this.given;
    if (repeatCnt === undefined) tween.forever();
    else tween.repeat(Math.max(1, repeatCnt));
  }
}
