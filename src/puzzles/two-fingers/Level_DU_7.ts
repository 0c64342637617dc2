import { invite, ProgressBar, wag } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { remark } from '../../kit/remark';
import { type Gesture, LevelBase, TOUCH_TYPE } from '../../shell/levels';
import { clamp, Label, type Node, plus, type Touch } from '../../stage';

/** Fingers that spread by more than this bend nothing. */
const MOST = 50;

/** A spoon bends by will alone, for whoever squeezes it with two fingers. */
export class Level_DU_7 extends LevelBase<{
  spoon: Node;
  zigzagSpoon: Node;
  /** Fingers are heard around the spoon, too. */
  around: Node;
  /** How strong the will is: one finger brings it to the half. */
  power: Node;
  percent: Node;
  boy: Node;
  waves: Node;
}> {
  private isBent = false;
  private tries = 0;
  /** From 0 to 1, and where it is going. */
  private will = 0;
  private wanted = 0;
  protected override readonly glad = [this.given.boy];

  override onLoad(): void {
    const { around, zigzagSpoon } = this.given;
    this.RegisterTouchMove(around, this.touchEvent, undefined, { fingers: 2 });
    const start = ({ all }: Touch) => this.shiver(all.length);
    const lift = ({ all }: Touch) => this.tire(all.length - 1);
    around.onTouch({ start, lift }, this);
    this.RegisterTouchMove(zigzagSpoon, this.carry);
    zigzagSpoon.onTouch({ lift: () => this.OnBtnWin() }, this);
  }

  /** One finger has half the strength, and two have nearly all of it: now they only have to squeeze. */
  private shiver(fingers: number): void {
    if (this.isBent) return;
    const { boy, spoon } = this.given;
    soundManager.playSound('step');
    spoon.stopTweens();
    wag(spoon, 1.5, 6, 0.03);
    boy.need(Actor).mood = 'scared';
    this.wanted = fingers === 1 ? 0.5 : 0.9;
    this.cancelAll();
    const lack = ++this.tries > 2 ? '一根手指不够！' : '还差一半！';
    this.after(0.6, () => this.say(fingers === 1 ? lack : '两指捏一捏！'));
  }

  /** Soon after the last finger has let go. */
  private tire(left: number): void {
    if (this.isBent) return;
    if (left > 0) {
      this.wanted = 0.5;
      return;
    }
    this.after(0.7, () => {
      this.given.boy.need(Actor).mood = 'calm';
      this.wanted = 0;
    });
  }

  private say(words: string): void {
    remark(this.given.boy, words, {}, 1.2);
  }

  override update(seconds: number): void {
    if (this.will === this.wanted) return;
    const { percent, power, waves } = this.given;
    const most = 1.5 * seconds;
    this.will += clamp(this.wanted - this.will, -most, most);
    waves.opacity = 255 * this.will;
    power.need(ProgressBar).share = this.will;
    percent.need(Label).text = `念力 ${Math.round(100 * this.will)}%`;
  }

  private readonly touchEvent: Gesture = (kind, ratio) => {
    if (kind !== TOUCH_TYPE.DOUBLE_ZOOM || ratio.x > MOST || this.isBent) return;
    const { boy, spoon, zigzagSpoon } = this.given;
    this.isBent = true;
    this.cancelAll();
    this.wanted = 1;
    soundManager.playSound('boing');
    spoon.active = false;
    zigzagSpoon.active = true;
    zigzagSpoon.angle = -12;
    zigzagSpoon
      .tween()
      .to(0.6, { angle: 0 }, 'elasticOut')
      .call(() => {
        invite(zigzagSpoon);
        this.say('弯啦！快拿走！');
      });
    boy.need(Actor).mood = 'happy';
  };

  private readonly carry: Gesture = (kind, _offset, delta, node) => {
    if (kind === TOUCH_TYPE.SINGLE) node.position = plus(node.position, delta);
  };

  /** The bent spoon is the prize, for a tap or carried away. */
  OnBtnWin(): void {
    if (!this.isBent || this.hadEnd) return;
    const { boy, zigzagSpoon } = this.given;
    invite(zigzagSpoon, false);
    boy.need(Actor).hop();
    this.Win();
  }
}
