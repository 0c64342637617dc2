import { uiModule } from '../../framework/boxes';
import { randomSortArray } from '../../framework/data_control';
import { colours, popIn, showNumber } from '../../framework/parts';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import { type Label, Node, ScrollView, sprite, text } from '../../stage';
import { feedback, type Guessing } from './feedback';
import { Padlock } from './padlock';

const LINE = 82;

/** A code of different digits is guessed; each wrong guess tells something about it. */
export class KAV_RandomPassWord extends LevelBase<{
  guessing: Guessing;
  lock: Node;
  asked: Label;
  history: Node;
  lines: Node;
}> {
  protected override readonly glad = [this.given.lock];
  AnswerPassWord = '';
  private UseTime = 0;

  override Init(info: LevelInfo): Promise<void> {
    const { digits, last } = this.given.guessing;
    const all = Array.from({ length: last }, (_, i) => i + 1);
    this.AnswerPassWord = randomSortArray(all).slice(0, digits).join('');
    return super.Init(info);
  }

  OnBtnSubmit(): void {
    if (this.hadEnd) return;
    const lock = this.given.lock.need(Padlock);
    const { code } = lock;
    if (new Set(code).size < code.length) uiModule.showMessageBox('不能输入数字重复的密码');
    else if (code === this.AnswerPassWord) this.succeed(lock);
    else {
      this.UseTime++;
      showNumber(this.given.asked, `提问次数:${this.UseTime}`);
      lock.refuse();
      this.note(code);
    }
  }

  private succeed(lock: Padlock): void {
    const { enough } = this.given.guessing;
    const remark = this.UseTime < enough ? '' : `，最多只需要${enough}次`;
    this.levelInfo = { ...this.levelInfo, winText: `你用了${this.UseTime}次${remark}` };
    lock.open();
    this.Win();
  }

  private note(code: string): void {
    const { guessing, history, lines } = this.given;
    const words = feedback(code, this.AnswerPassWord, guessing);
    const line = new Node(
      'line',
      { y: -(this.UseTime - 0.5) * LINE },
      sprite('ui/card', { width: 680, height: LINE - 8 }),
      text(code, { size: 46, color: 0xd4560f, x: -270, y: 4 }),
      text(words, { size: 28, color: colours.ink, x: 50, y: 4 }),
    );
    lines.append(line);
    lines.height = this.UseTime * LINE;
    popIn(line, 0.2);
    const view = history.need(ScrollView);
    view.scrollTo(view.longest, 0.1);
  }

  /** Who buys a tip is told the code. */
  override OnTips(): void {
    this.levelInfo = { ...this.levelInfo, tips: `密码：${this.AnswerPassWord}` };
    super.OnTips();
  }
}
