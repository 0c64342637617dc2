import { soundManager } from '../../framework/soundManager';
import { shake } from '../../kit/shake';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import { Label, type Node } from '../../stage';

/** Until the cross of a wrong code has faded. */
const LOCKED = 1.3;

/** A keypad, and a code to be found out. */
export class Level_PIM_8 extends LevelBase<{ correctAnswer: string; serectDisplay: Node }> {
  private savedAnswer = '';
  private isLocked = false;

  override Init(levelInfo: LevelInfo): Promise<void> {
    this.show();
    return super.Init(levelInfo);
  }

  private show(): void {
    const { correctAnswer, serectDisplay } = this.given;
    const { savedAnswer } = this;
    const width = 2 * correctAnswer.length - savedAnswer.length;
    serectDisplay.need(Label).text = savedAnswer.padEnd(width);
  }

  OnKeyDown(digit: string): void {
    if (this.hadEnd || this.isLocked) return;
    if (this.savedAnswer.length >= this.given.correctAnswer.length) return;
    this.savedAnswer += digit;
    this.show();
  }

  OnConfirmBtn(): void {
    if (this.hadEnd || this.isLocked) return;
    if (this.savedAnswer === this.given.correctAnswer) {
      this.Win();
      return;
    }
    this.isLocked = true;
    this.Shake();
    this.ShowWrong({ x: 0, y: 130 });
    this.after(LOCKED, this.OnResetBtn);
  }

  readonly OnResetBtn = (): void => {
    if (this.hadEnd) return;
    this.cancel(this.OnResetBtn);
    this.isLocked = false;
    this.savedAnswer = '';
    this.show();
  };

  Shake(): void {
    soundManager.playSound('error');
    shake(this.given.serectDisplay, 0.03);
  }
}
