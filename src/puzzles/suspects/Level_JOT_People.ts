import { soundManager } from '../../framework/soundManager';
import { hop } from '../../kit/hop';
import { remark } from '../../kit/remark';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import type { Node } from '../../stage';
import { type Case, words } from './cases';
import { Strip } from './Strip';

/** After so many mixtures somebody says what is wanted. */
const PUZZLED = 4;

/** Where the figure speaks: no hat is hidden. */
const OVERHEAD = { x: 0, y: 290 };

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
    const [one, ...others] = this.all.map((strip) => this.shownIn(strip));
    if (one === undefined) return false;
    if (others.some((other) => other !== one)) {
      this.wonder();
      return false;
    }
    const { people, okNum } = this.given.case;
    remark(this.given.figure, words[people[one]], OVERHEAD);
    if (one === okNum) this.arrest();
    else this.protest();
    return one === okNum;
  }

  private wonder(): void {
    if (++this.mixed % PUZZLED === 0) remark(this.given.figure, '这不是同一个人呀！', OVERHEAD);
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
