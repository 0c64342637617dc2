import { invite } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { ziManager } from '../../kit/characters';
import { type LevelInfo, overPage } from '../../shell/levels';
import { Button, type Node } from '../../stage';
import { PadLevel } from './PadLevel';
import { manyCharacters } from './problems';
import { isCharacter, type Written } from './reading';
import { fillSlot, showSlots } from './slots';

/** Several new characters of the same one, each in a slot of its own. */
export class fightMode extends PadLevel<{ ndAnswerList: Node }> {
  protected override readonly problems = manyCharacters;

  override Init(info: LevelInfo): Promise<void> {
    const page = super.Init(info);
    const { ndAnswerList } = this.given;
    showSlots(ndAnswerList, this.problem.successCount);
    // The slots take the place of the title.
    if (ndAnswerList.parent) overPage(this.node).append(ndAnswerList.parent.detach());
    return page;
  }

  /** A character that hasn't been confirmed goes with the next stroke. */
  protected override writeOver(written: Written): void {
    const last = this.m_currWriteOverZi;
    const isLost = isCharacter(last) && !this.answerEdIdList.includes(last);
    if (isLost && isCharacter(written) && written !== last) this.say('写好一个，先点OK');
    super.writeOver(written);
  }

  protected override accept(zi: string): void {
    const { answerEdIdList, problem } = this;
    if (answerEdIdList.includes(zi)) {
      this.say('此答案已经答过');
      return;
    }
    if (answerEdIdList.length + 1 === problem.successCount) this.conclude('won');
    const ok = this.given.btOk.need(Button);
    ok.interactable = false;
    invite(ok.node, false);
    this.pad.showOver(zi, () => {
      this.pushAnswer(zi);
      ok.interactable = !this.verdict;
    });
  }

  private pushAnswer(zi: string): void {
    const { answerEdIdList, problem } = this;
    const info = ziManager.getZiDiInfo(zi);
    const slot = this.given.ndAnswerList.children[answerEdIdList.length];
    if (info) fillSlot(slot, info, this.pad.given.lbAnswer);
    soundManager.playSound('luozi');
    answerEdIdList.push(zi);
    this.pad.setAnswer(problem.id);
    if (this.won) {
      this.writeOver(null);
      this.Win(this.besideCharacter);
      return;
    }
    this.say(`还有${problem.successCount - answerEdIdList.length}个答案`);
    this.onLevel();
  }

  protected override refuse(): void {
    this.pad.clearGdi();
  }
}
