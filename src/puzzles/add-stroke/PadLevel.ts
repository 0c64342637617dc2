import { uiModule } from '../../framework/boxes';
import { invite } from '../../framework/parts';
import { Guide } from '../../kit/guide';
import { SceneLevel } from '../../kit/SceneLevel';
import type { LevelInfo } from '../../shell/levels';
import { type Node, type Point, plus, times } from '../../stage';
import { nineSpace } from './nineSpace';
import { PAD } from './paper';
import type { Problem } from './problems';
import { isCharacter, type Written } from './reading';

/** On the pad's edge. */
const TICK = { x: 245, y: 330 };

/** A character to which the player adds a stroke. Wrong strokes only earn a cross. */
export abstract class PadLevel<Given extends object = object> extends SceneLevel<
  Given & { ziCom: Node; btOk: Node }
> {
  problem!: Problem;
  readonly answerEdIdList: string[] = [];
  protected m_currWriteOverZi: Written = null;

  /** An answer that has only to be confirmed. */
  get unconfirmed(): string[] {
    const written = this.m_currWriteOverZi;
    const isNew = isCharacter(written) && !this.answerEdIdList.includes(written);
    return isNew && this.problem.lines[written] ? [written] : [];
  }

  /** By their places in the list. */
  protected abstract readonly problems: readonly Problem[];

  override Init(info: LevelInfo): Promise<void> {
    const page = super.Init(info);
    this.problem = this.problems[info.place - 1];
    const { ziCom } = this.given;
    this.pad.setWriteOverFunction((written) => this.writeOver(written));
    this.onLevel();
    this.pad.askAgain();
    if (info.place === 1) ziCom.add(Guide, { way: this.firstWay() });
    return page;
  }

  /** A hand writes it for newcomers. */
  private firstWay(): Point[] {
    const [line] = Object.values(this.problem.lines);
    return line.map((point) => times(point, PAD));
  }

  protected get pad(): nineSpace {
    return this.given.ziCom.need(nineSpace);
  }

  /** Where the tick hides nothing of what the pad shows at the end. */
  protected get besideCharacter(): Point {
    return plus(this.given.ziCom, TICK);
  }

  protected onLevel(): void {
    this.pad.setTopic(this.problem, this.answerEdIdList);
    this.writeOver(null);
  }

  /** Only a new character is worth a press. */
  protected writeOver(written: Written): void {
    this.m_currWriteOverZi = written;
    invite(this.given.btOk, isCharacter(written));
  }

  onBtnOk(): void {
    this.pad.readStroke();
    const written = this.m_currWriteOverZi;
    if (isCharacter(written)) {
      this.accept(written);
      return;
    }
    if (this.pad.other) {
      this.say('这字也对！再找一个吧');
      return;
    }
    // Until now the pad has praised the kind of the stroke.
    this.pad.askAgain();
    if (written) this.say('书写不规范');
    this.refuse(written);
    this.ShowWrong(...this.pad.character);
  }

  /** On the lower edge of the pad, where hardly anybody writes. */
  protected say(words: string): void {
    uiModule.showMessageBox(words, undefined, this.given.ziCom.y - PAD / 2);
  }

  protected abstract accept(zi: string): void;

  /** The stroke makes nothing, or stands in the wrong place. */
  protected abstract refuse(written: Written): void;
}
