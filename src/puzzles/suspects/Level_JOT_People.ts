import { soundManager } from '../../framework/soundManager';
import { hop } from '../../kit/hop';
import { remark } from '../../kit/remark';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import type { Node } from '../../stage';
import { type Case, words } from './cases';
import { Strip } from './Strip';

/** After so many mixtures somebody says what is wanted. */
const PUZZLED = 4;

/** What the suspect says to a hat, a face or clothes of whoever looks most like him. */
const STRANGE = ['这不是我的帽子！', '这不是我的脸！', '这不是我的衣服！'];

/** A figure in three strips has to fit a shadow. */
export class Level_JOT_People extends LevelBase<{
  case: Case;
  /** From hat to shoes. */
  strips: readonly Node[];
  shadow: Node;
  /** Says whose strips show. */
  figure: Node;
}> {
  private readonly all = this.given.strips.map((node) => node.need(Strip));
  private mixed = 0;

  override Init(info: LevelInfo): Promise<void> {
    for (const strip of this.all) strip.onTurned = () => this.checkResult();
    return super.Init(info);
  }

  /** The number of whoever a strip shows. */
  private shownIn(strip: Strip): number | undefined {
    return strip.current === undefined ? undefined : Number(strip.given.slices[strip.current].name);
  }

  checkResult(): boolean {
    if (this.verdict) return false;
    const shown = this.all.map((strip) => this.shownIn(strip));
    const [one] = shown;
    if (one === undefined) return false;
    if (shown.some((other) => other !== one)) {
      this.wonder(shown);
      return false;
    }
    const { people, okNum } = this.given.case;
    remark(this.given.figure, words[people[one]]);
    if (one === okNum) this.arrest();
    else this.protest();
    return one === okNum;
  }

  private wonder(shown: readonly (number | undefined)[]): void {
    const { okNum, double } = this.given.case;
    const isAlmost = shown.filter((who) => who === okNum).length === shown.length - 1;
    const isPuzzled = ++this.mixed % PUZZLED === 0;
    const words = isAlmost && STRANGE[shown.indexOf(double)];
    if (words || isPuzzled) remark(this.given.figure, words || '这不是同一个人呀！');
  }

  /** Somebody is whole again, and it is the wrong one. */
  private protest(): void {
    this.mixed = 0;
    soundManager.playSound('sulk');
    for (const strip of this.given.strips) hop(strip, 1, 14);
  }

  private async arrest(): Promise<void> {
    const { shadow, strips } = this.given;
    this.conclude('won');
    soundManager.playSound('giggle');
    for (const node of [...strips, shadow]) hop(node, 2, 24);
    await this.wait(0.8);
    this.Win();
  }
}
