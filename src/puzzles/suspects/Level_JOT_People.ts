import { soundManager } from '../../framework/soundManager';
import { hop } from '../../kit/hop';
import { remark } from '../../kit/remark';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import type { Node } from '../../stage';
import type { Case } from './cases';
import { Strip } from './Strip';

/** After so many mixtures somebody says what is wanted. */
const PUZZLED = 4;

/** Where the figure speaks: no hat is hidden. */
const OVERHEAD = { x: 190, y: 290 };

const excuses = ['不是我！', '冤枉啊！', '我在家睡觉呢！'];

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
  private accused = 0;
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
    if (one === this.given.case.okNum) this.arrest();
    else this.protest();
    return one === this.given.case.okNum;
  }

  private wonder(): void {
    if (++this.mixed % PUZZLED === 0) remark(this.given.figure, '这不是同一个人呀！', OVERHEAD);
  }

  /** Somebody is whole again, and it is the wrong one. */
  private protest(): void {
    const { figure, strips } = this.given;
    soundManager.playSound('sulk');
    for (const strip of strips) hop(strip, 1, 14);
    remark(figure, excuses[this.accused++ % excuses.length], OVERHEAD);
  }

  private async arrest(): Promise<void> {
    const { figure, shadow, strips } = this.given;
    this.conclude('won');
    soundManager.playSound('giggle');
    remark(figure, '被你认出来了！', OVERHEAD);
    for (const node of [...strips, shadow]) hop(node, 2, 24);
    await this.wait(0.8);
    this.Win();
  }
}
