import { write } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { remark } from '../../kit/remark';
import {
  type Button,
  clamp,
  distance,
  type Node,
  type PictureName,
  sprite,
  type Touch,
} from '../../stage';
import { Body } from '../../stage/physics';
import type { Bottle } from './bottles';
import { FillLevel, THICK } from './FillLevel';
import { FALL, thing } from './things';

/** Seconds between two things, and before the heap is judged or looked at. */
const LOCK = 0.5;
const REST = 2.6;
const SINK = 1.8;
/** Things fall to the left and to the right by turns, so that none comes to rest on another's top. */
const ASIDE = 10;
const TURN = 4;
/** Whose finger goes farther wants to choose the place. */
const TAP = 20;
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
  /** Hangs over the container as long as the finger rests on its card. */
  private held?: { dropped: Node; card: Node };
  private readonly kinds = new Map<Node, Bottle['things'][number]>();

  override start(): void {
    super.start();
    for (const card of this.given.numMaxLbelArr)
      card.onTouch({ move: (touch) => this.aim(card, touch), lift: () => this.letGo(card) }, this);
  }

  /** Whoever drags a thing may choose where it falls, but not beside the container. */
  private aim(card: Node, touch: Touch): void {
    const { GameArea, plan } = this.given;
    if (this.held?.card !== card) return;
    if (distance(touch.startIn(this.node), touch.in(this.node)) < TAP) return;
    const { dropped } = this.held;
    const width = plan.wall[plan.wall.length - 1].x - plan.wall[0].x - 2 * THICK;
    const aside = Math.max(0, (width - dropped.width) / 2);
    const middle = this.mouth.x;
    dropped.x = clamp(touch.in(GameArea).x, middle - aside, middle + aside);
  }

  private letGo(card: Node): void {
    if (this.held?.card !== card) return;
    Object.assign(this.held.dropped.need(Body), { gravityScale: 1, velocity: FALL });
    this.held = undefined;
    if (this.curNumArr.every((left) => left === 0)) void this.judge();
    else this.after(SINK, () => this.lookAtHeap());
  }

  onClickBtn(index: string, button?: Button): void {
    const k = Number(index);
    soundManager.playSound('anNiu');
    if (this.isLocked || this.held || this.hadEnd || this.curNumArr[k] === 0) {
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
    const dropped = thing(kind, { x: x + side * ASIDE, y });
    dropped.angle = kind.eats ? 0 : side * TURN;
    Object.assign(dropped.need(Body), { gravityScale: 0, velocity: { x: 0, y: 0 } });
    this.held = { dropped, card: this.given.numMaxLbelArr[k] };
    this.kinds.set(dropped, kind);
    this.drop(dropped);
    const { eats } = kind;
    if (eats) this.every(BITE, () => this.bite(dropped, eats));
    this.isStuck = false;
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
    const { x, y } = this.node.toLocal(thing.worldPosition);
    remark(this.node, words, { x, y: y + thing.height / 2 + 80 }, 3);
  }

  private async judge(): Promise<void> {
    await this.calm(REST);
    const { spilt } = this;
    if (spilt.length === 0) return this.jumpOut();
    this.complain(spilt[0]);
    this.Lose(...spilt.slice(0, 3));
  }
}
