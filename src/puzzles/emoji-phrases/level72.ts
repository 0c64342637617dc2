import { uiModule } from '../../framework/boxes';
import { soundManager } from '../../framework/soundManager';
import { LevelBase } from '../../shell/levels';
import { Button, distance, type Node, type Point } from '../../stage';

/** Design units a second, on the way to a gap and back. */
const SPEED = 1000;
const POP = 0.3;
const FADE = 0.3;
/** Wrong phrases are worth reading, too. */
const JOKE = 1.2;
/** In a gap, of the size in the row. */
const SMALL = 0.5;

/** A phrase with gaps: pictures fill them one after another, and are judged when no gap is left. */
export class level72 extends LevelBase<{
  /** Its children are the pictures. */
  emojiLayout: Node;
  /** The missing characters, in the order in which their gaps are filled; in the pictures' space. */
  allNeedFillFont: readonly Node[];
  /** The right picture for each gap, by its place in the row. */
  answer: readonly number[];
}> {
  /** The pictures that lie in the gaps, from the first gap on. */
  clickArr: number[] = [];
  private emojiInitPosition: Point[] = [];

  override onLoad(): void {
    this.emojiInitPosition = this.emojis.map((emoji) => emoji.position);
    for (const character of this.given.allNeedFillFont) character.opacity = 0;
  }

  private get emojis(): readonly Node[] {
    return this.given.emojiLayout.children;
  }

  private mayTap(emoji: Node, may: boolean): void {
    emoji.need(Button).interactable = may;
  }

  onEmoji(place: string): void {
    const { emojis, clickArr } = this;
    const { answer, allNeedFillFont: gaps } = this.given;
    const gap = gaps[clickArr.length];
    if (!gap || this.verdict) return;
    const emoji = emojis[Number(place)];
    clickArr.push(Number(place));
    this.mayTap(emoji, false);
    this.fly(emoji, gap);
    if (clickArr.length < gaps.length) return;
    if (answer.every((one, i) => one === clickArr[i])) this.conclude('won');
    for (const other of emojis) this.mayTap(other, false);
    this.after(distance(emoji.position, gap.position) / SPEED, this.judge);
  }

  private fly(emoji: Node, gap: Node): void {
    emoji.stopTweens();
    emoji
      .tween()
      .to(POP, { scaleX: 0, scaleY: 0 }, 'backIn')
      .set({ ...gap.position })
      .call(() => soundManager.playSound('swjzMode/kav1'))
      .to(POP, { scaleX: SMALL, scaleY: SMALL }, 'backOut');
  }

  private readonly judge = (): void => {
    if (this.won) this.reveal(this.given.allNeedFillFont);
    else this.sendBack();
  };

  /** The pictures give way to the characters for which they stood. */
  private async reveal(characters: readonly Node[]): Promise<void> {
    // The last picture may still be on its way.
    await this.wait(2 * POP);
    for (const place of this.clickArr) this.emojis[place].tween().to(FADE, { opacity: 0 });
    for (const character of characters) character.tween().to(FADE, { opacity: 255 });
    await this.wait(FADE);
    this.Win({ x: 0, y: 0 });
  }

  private async sendBack(): Promise<void> {
    this.clickArr = [];
    soundManager.playSound('error');
    for (const emoji of this.emojis) this.mayTap(emoji, false);
    await this.wait(JOKE);
    this.emojis.forEach((emoji, place) => {
      const home = this.emojiInitPosition[place];
      emoji.stopTweens();
      emoji
        .tween()
        .to(distance(emoji.position, home) / SPEED, { ...home, scaleX: 1, scaleY: 1 })
        .call(() => this.mayTap(emoji, true));
    });
  }

  onBtnReCall(): void {
    if (this.verdict) return;
    const place = this.clickArr.pop();
    if (place === undefined) {
      uiModule.showMessageBox('没有可以撤回的操作');
      return;
    }
    const emoji = this.emojis[place];
    emoji.stopTweens();
    Object.assign(emoji, { ...this.emojiInitPosition[place], scale: 1 });
    this.mayTap(emoji, true);
  }
}
