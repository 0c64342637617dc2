import { write } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { hush, remark } from '../../kit/remark';
import { type Button, distance, type Node, type PictureName, sprite } from '../../stage';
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
/** Seconds from one bite to the next, and how near food must be. */
const BITE = 0.3;
const NEAR = 10;

/** Every button drops its own thing, so many times. When all are in, nothing may stick out. */
export class level_fullBottle extends FillLevel<{
  things: Bottle['things'];
  numMaxArr: readonly number[];
  numMaxLbelArr: Node[];
}> {
  private readonly curNumArr = [...this.given.numMaxArr];
  private isLocked = false;
  private readonly kinds = new Map<Node, Bottle['things'][number]>();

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
    const kind = this.given.things[k];
    const { eats } = kind;
    const dropped = thing(kind, { x: x + side * ASIDE, y });
    dropped.angle = eats ? 0 : side * TURN;
    this.kinds.set(dropped, kind);
    this.drop(dropped);
    if (eats) this.every(BITE, () => this.bite(dropped, eats));
    this.isStuck = false;
    if (this.curNumArr.every((left) => left === 0)) void this.judge();
    else this.after(FALL, () => this.lookAtHeap());
  }

  /** He eats what he sits on, one by one; what lies on his head is out of his reach. */
  private bite(eater: Node, food: PictureName): void {
    const meals = this.things.filter((one) => this.kinds.get(one)?.picture === food);
    const meal = meals.find(
      (one) => one.y < eater.y && distance(one, eater) < (one.width + eater.width) / 2 + NEAR,
    );
    if (!meal) return;
    soundManager.playSound('newConenectLine/appleEat');
    const look = sprite(food, { width: meal.width });
    eater.append(look);
    look.worldPosition = meal.worldPosition;
    meal.destroy();
    look
      .tween()
      .to(0.2, { x: 0, y: -0.1 * eater.height, scaleX: 0.2, scaleY: 0.2 }, 'quadIn')
      .call(() => look.destroy());
    if (meals.length === 1) this.say(eater, '嗝！肚子也是容器！');
  }

  /** What sticks out already won't sink any more. */
  private lookAtHeap(): void {
    const { spilt } = this;
    this.isStuck = this.isCalm && spilt.length > 0;
    if (this.isStuck) this.complain(spilt[0]);
  }

  private complain(thing: Node): void {
    const says = this.kinds.get(thing)?.says;
    if (says) this.say(thing, says);
  }

  private say(thing: Node, words: string): void {
    hush(this.node);
    remark(thing, words, {}, 3);
  }

  private async judge(): Promise<void> {
    await this.calm(REST);
    const { spilt } = this;
    if (spilt.length === 0) return this.jumpOut();
    this.complain(spilt[0]);
    this.Lose(...spilt.slice(0, 3));
  }
}
