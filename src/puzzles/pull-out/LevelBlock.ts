import { showNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { playNote } from '../../kit/lineNote';
import type { LevelInfo } from '../../shell/levels';
import { Label, length, type Node, type Overlap } from '../../stage';
import { Body } from '../../stage/physics';
import { COUNTED } from './Block';
import { TowerLevel } from './TowerLevel';

/** Px/s. */
const FALLING = 150;

/** Some blocks must get out, and whoever stands on the tower must not fall. */
export class LevelBlock extends TowerLevel<{ needNum: number; timeLess: Node; blockLess: Node }> {
  private lessTimeNum = 4;

  override Init(levelInfo: LevelInfo): Promise<void> {
    this.given.timeLess.active = false;
    this.showCount();
    return super.Init(levelInfo);
  }

  private showCount(): void {
    const { needNum, blockLess } = this.given;
    showNumber(blockLess.need(Label), `剩余${Math.max(0, needNum)}块`);
  }

  protected override onZone({ tag }: Overlap, isOut: boolean): void {
    if (tag !== COUNTED) return;
    this.given.needNum += isOut ? -1 : 1;
    this.showCount();
    this.given.timeLess.active = this.isCounting;
    if (isOut) playNote(6 - this.given.needNum);
  }

  private get isCounting(): boolean {
    return this.given.needNum <= 0;
  }

  protected override get isWaiting(): boolean {
    return !this.isCounting;
  }

  override update(seconds: number): void {
    super.update(seconds);
    if (this.hadEnd || !this.isCounting || this.fallen.size > 0) return;
    const before = Math.ceil(this.lessTimeNum);
    this.lessTimeNum -= seconds;
    const isOver = this.lessTimeNum < 1e-6;
    this.given.timeLess.need(Label).text = isOver ? '0' : this.lessTimeNum.toFixed(2);
    if (!isOver && Math.ceil(this.lessTimeNum) < before) this.tick();
    if (isOver) this.Win();
  }

  /** One more second. */
  private tick(): void {
    soundManager.playSound('dragBlock/tick');
    this.given.timeLess
      .tween()
      .to(0.08, { scaleX: 1.35, scaleY: 1.35 }, 'quadOut')
      .to(0.25, { scaleX: 1, scaleY: 1 }, 'quadIn');
  }

  override Win(): void {
    super.Win();
    // What has held so long holds for ever.
    for (const body of this.node.getAllBelow(Body))
      if (length(body.velocity) < FALLING) body.type = 'static';
    this.given.timeLess.tween().to(0.15, { opacity: 0 });
  }

  protected get dream() {
    return { who: this.guests[0].node, of: 'things/hand' } as const;
  }
}
