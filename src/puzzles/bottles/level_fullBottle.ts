import { write } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { remark } from '../../kit/remark';
import type { Button, Node } from '../../stage';
import type { Bottle } from './bottles';
import { FillLevel } from './FillLevel';
import { thing } from './things';

/** Seconds between two things, and before the heap is judged or looked at. */
const LOCK = 0.5;
const REST = 2.6;
const FALL = 1.8;
/** Things fall to the left and to the right by turns, so that none comes to rest on another's top. */
const ASIDE = 10;
const TURN = 4;

/** Every button drops its own thing, so many times. When all are in, nothing may stick out. */
export class level_fullBottle extends FillLevel<{
  things: Bottle['things'];
  numMaxArr: readonly number[];
  numMaxLbelArr: Node[];
}> {
  private readonly curNumArr = [...this.given.numMaxArr];
  private isLocked = false;

  onClickBtn(index: string, button?: Button): void {
    const k = Number(index);
    soundManager.playSound('anNiu');
    if (this.isLocked || this.hadEnd || this.curNumArr[k] === 0) {
      button?.refuse();
      return;
    }
    this.isLocked = true;
    this.after(LOCK, () => {
      this.isLocked = false;
    });
    this.curNumArr[k]--;
    this.chosen.push(index);
    write(this.given.numMaxLbelArr[k], 'left', `X${this.curNumArr[k]}`);
    this.given.numMaxLbelArr[k].opacity = this.curNumArr[k] > 0 ? 255 : 110;
    const { x, y } = this.mouth;
    const side = this.things.length % 2 === 0 ? -1 : 1;
    const dropped = thing(this.given.things[k], { x: x + side * ASIDE, y });
    dropped.angle = side * TURN;
    this.drop(dropped);
    this.isStuck = false;
    if (this.curNumArr.every((left) => left === 0)) void this.judge();
    else this.after(FALL, () => this.lookAtHeap());
  }

  /** What sticks out already won't sink any more. */
  private lookAtHeap(): void {
    const { spilt } = this;
    this.isStuck = this.isCalm && spilt.length > 0;
    if (this.isStuck) this.complain(spilt[0]);
  }

  private complain(thing: Node): void {
    const { says } = this.given.things[Number(this.chosen[this.things.indexOf(thing)])];
    const { x, y } = this.node.toLocal(thing.worldPosition);
    if (says) remark(this.node, says, { x, y: y + thing.height / 2 + 80 });
  }

  private async judge(): Promise<void> {
    await this.calm(REST);
    const { spilt } = this;
    if (spilt.length === 0) return this.jumpOut();
    this.complain(spilt[0]);
    this.Lose(...spilt.slice(0, 3));
  }
}
