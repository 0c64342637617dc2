import { soundManager } from '../../framework/soundManager';
import { Label, type Node, stage } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { FillLevel } from './FillLevel';
import { type Thing, thing } from './things';

const LOCK = 1;
/** More than these are never poured at once. */
const MOST = 40;
/** Seconds from one to the next: what is added can be counted, and what is far too much goes on for a while. */
const PACE = { added: 0.05, multiplied: 0.02, flood: 0.15 };
const REST = 2;

/** A few steps, each of which adds some or multiplies what there is. */
export class level_fullBottle2 extends FillLevel<{
  item: Thing;
  /** The heap must reach so high. */
  jigeNode: Node;
  syLabel: Node;
  syNum?: number;
}> {
  private steps = this.given.syNum ?? 3;
  private isLocked = false;

  override onLoad(): void {
    this.showSteps();
  }

  private showSteps(): void {
    const label = this.given.syLabel.get(Label);
    if (label) label.text = `剩余步数：${this.steps}`;
  }

  /** "+_3" or "x_2". */
  onClickBtn(what: string): void {
    if (this.isLocked || this.hadEnd || this.steps === 0) return;
    const [kind, number] = what.split('_');
    const there = this.things.length;
    if (kind === 'x' && there === 0) {
      this.shake();
      soundManager.playSound('cuo');
      return;
    }
    this.isLocked = true;
    this.after(LOCK, () => {
      this.isLocked = false;
    });
    this.steps--;
    this.chosen.push(what);
    this.showSteps();
    const isSum = kind === '+';
    const wanted = isSum ? Number(number) : there * (Number(number) - 1);
    const more = Math.min(MOST, wanted);
    const each = PACE[isSum ? 'added' : wanted > MOST ? 'flood' : 'multiplied'];
    for (let i = 0; i < more; i++) this.after(i * each, () => this.pour(isSum));
    if (this.steps === 0) void this.judge(more * each);
  }

  private pour(isSmoky: boolean): void {
    const { x, y } = this.mouth;
    const place = { x: x + (stage.random() - 0.5) * 80, y: y + stage.random() * 40 };
    const ball = thing(this.given.item, place);
    ball.need(Body).velocity = { x: 0, y: -600 };
    this.drop(ball, isSmoky);
  }

  private async judge(pouring: number): Promise<void> {
    await this.calm(pouring + REST);
    const { spilt, things } = this;
    const line = this.given.jigeNode.worldPosition.y;
    const isFull = things.some((one) => {
      const { y, height } = one.need(Collider).worldBox;
      return y + height > line;
    });
    if (spilt.length > 0) this.Lose(...spilt.slice(0, 3));
    else if (isFull) this.jumpOut();
    else this.Lose(this.given.jigeNode);
  }
}
