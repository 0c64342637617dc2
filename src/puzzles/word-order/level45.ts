import { soundManager } from '../../framework/soundManager';
import { LevelBase } from '../../shell/levels';
import { Label, type Node, type Playing, stage } from '../../stage';

const NEXT = 0.5;

/** Minutes and seconds, never below none. */
export function clockTime(seconds: number): string {
  const left = Math.max(0, Math.round(seconds));
  return [Math.floor(left / 60), left % 60].map((part) => String(part).padStart(2, '0')).join(':');
}

/** A pad of questions against the clock: the right answer tears a sheet off, a wrong one ends all. */
export class level45 extends LevelBase<{
  timeCountLabel: Node;
  /** Seconds for all questions. */
  timeCount: number;
  /** The topmost first. */
  quests: readonly Node[];
  /** The number of the right answer to each question. */
  rightAnswer: readonly number[];
  /** What is left of the sheets that are gone. */
  CanJiao: Node;
}> {
  private left = this.given.timeCount;
  private quest = 0;
  private mayAnswer = true;
  private music: Playing | null = null;

  override onLoad(): void {
    this.music = soundManager.playSound('swjzMode/music');
    this.updateLabelStr();
  }

  override onDestroy(): void {
    this.hush();
  }

  private hush(): void {
    this.music?.stop();
    this.music = null;
  }

  override update(seconds: number): void {
    if (this.hadEnd) return;
    if (this.left <= 0) this.finish(false);
    else this.left -= seconds;
    this.updateLabelStr();
  }

  private updateLabelStr(): void {
    const label = this.given.timeCountLabel.need(Label);
    const time = clockTime(this.left);
    if (label.text !== time) label.text = time;
  }

  private finish(isWon: boolean): void {
    this.hush();
    soundManager.playSound(isWon ? 'swjzMode/win' : 'swjzMode/lose');
    if (isWon) this.Win({ x: 0, y: 0 });
    else this.Lose(this.left > 0 ? this.given.quests[this.quest] : this.given.timeCountLabel);
  }

  clickAnswer(answer: string): void {
    if (this.hadEnd || !this.mayAnswer) return;
    const { quests, rightAnswer } = this.given;
    if (Number(answer) !== rightAnswer[this.quest]) {
      this.finish(false);
      return;
    }
    this.mayAnswer = false;
    this.after(NEXT, () => {
      this.mayAnswer = true;
    });
    this.hideAnswer(quests[this.quest]);
    this.quest++;
    if (this.quest === quests.length) this.finish(true);
    else this.showAnswer(quests[this.quest]);
  }

  private hideAnswer(sheet: Node): void {
    this.given.CanJiao.active = true;
    soundManager.playSound('swjzMode/sizhi');
    sheet
      .tween()
      .to(0.3, { angle: 33, y: 370 })
      .to(0.5, { x: stage.width / 2 + 200, opacity: 0 });
  }

  private showAnswer(sheet: Node): void {
    sheet.tween().to(NEXT, { opacity: 255 });
  }
}
