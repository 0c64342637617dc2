import { invite } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { hush, remark } from '../../kit/remark';
import { LevelBase } from '../../shell/levels';
import {
  Button,
  Drawing,
  direction,
  distance,
  type Node,
  type PictureName,
  type Point,
  Sprite,
  type Touch,
} from '../../stage';
import { Scenery } from './Scenery';

/** Pictures that take the place of others. */
export enum Swap {
  ROB_FLY,
  PEOPLE_FLY,
  SMILE,
}

/** How the belt hangs when nobody holds it. */
const LOOSE = { angle: -20, height: 25 };
/** A belt that is barely pulled is so long. */
const LEAST = 15;
const STRAP = 0x7a5cd6;

/** Whoever brakes throws everybody out of the car who wears no belt. */
export class Level_DU_12 extends LevelBase<{
  safetyBelt: Node;
  safetyBeltBuckle: Node;
  /** What the belt must reach. */
  lock: Node;
  rob: Node;
  people: Node;
  car: Node;
  brake: Node;
  past: Node;
  sf: readonly PictureName[];
}> {
  private safetyBeltOn = false;
  private isCanSafetyBeltMove = true;
  protected override readonly glad = [this.given.people];

  private get box(): Node {
    return this.given.safetyBeltBuckle.child('box') ?? this.given.safetyBeltBuckle;
  }

  override onLoad(): void {
    const { people, rob } = this.given;
    const move = (touch: Touch) => this.safetyBeltMove(touch);
    this.box.onTouch({ move, lift: (touch) => this.safetyBeltEnd(touch) }, this);
    Object.assign(this.given.safetyBelt, LOOSE);
    this.after(0.6, () => this.say(people, '救命！'));
    this.after(1.8, () => {
      this.say(rob, '嘿嘿，坐稳了！');
      invite(this.box);
    });
  }

  private say(who: Node, words: string): void {
    hush(this.node);
    remark(who, words, {}, 1.5);
  }

  private safetyBeltMove(touch: Touch): void {
    if (!this.isCanSafetyBeltMove) return;
    invite(this.box, false);
    const { safetyBelt, safetyBeltBuckle } = this.given;
    const at = touch.in(this.node);
    safetyBelt.angle = direction(safetyBeltBuckle.position, at) + 90;
    safetyBelt.height = Math.max(LEAST, distance(at, touch.startIn(this.node)));
  }

  private safetyBeltEnd(touch: Touch): void {
    if (!this.isCanSafetyBeltMove) return;
    const { lock } = this.given;
    const at = touch.in(this.node);
    const isThere = Math.abs(at.x - lock.x) <= lock.width && Math.abs(at.y - lock.y) <= lock.width;
    if (isThere) this.buckle(lock.position);
    else this.springBack();
  }

  private buckle(place: Point): void {
    const { people, safetyBelt, safetyBeltBuckle } = this.given;
    const from = safetyBeltBuckle.position;
    this.isCanSafetyBeltMove = false;
    this.safetyBeltOn = true;
    this.OffTouchMove(this.box);
    safetyBelt.angle = direction(from, place) + 90;
    safetyBelt.height = distance(from, place);
    soundManager.playSound('luozi');
    this.say(people, '咔嗒！');
    invite(this.given.brake);
  }

  private springBack(): void {
    this.isCanSafetyBeltMove = false;
    const { safetyBelt } = this.given;
    safetyBelt.angle = LOOSE.angle;
    safetyBelt
      .tween()
      .to(0.3, { height: LOOSE.height }, 'backOut')
      .call(() => {
        this.isCanSafetyBeltMove = !this.safetyBeltOn;
      });
  }

  /** The belt is drawn as long as it is, with its tongue at the end. */
  override lateUpdate(): void {
    const { safetyBelt } = this.given;
    const end = { x: 0, y: -safetyBelt.height };
    const line = [{ x: 0, y: 0 }, end];
    safetyBelt
      .need(Drawing)
      .clear()
      .draw(
        { line, stroke: { color: 0x4a34a0, width: 38 } },
        { line, stroke: { color: STRAP, width: 30 } },
        { line, stroke: { color: 0xb9a4ff, width: 4, dash: [10, 12] } },
      );
    Object.assign(this.box, { worldPosition: safetyBelt.toWorld(end), angle: safetyBelt.angle });
  }

  async OnBtnBrake(): Promise<void> {
    const { brake, car, past, people, rob, sf } = this.given;
    this.conclude(this.safetyBeltOn ? 'won' : 'lost');
    this.OffTouchMove(this.box);
    brake.need(Button).interactable = false;
    invite(brake, false);
    // Nobody has anything more to say.
    this.cancelAll();
    hush(this.node);
    soundManager.playSound('shache');
    soundManager.playVibrate();
    for (const scenery of past.getAllBelow(Scenery)) scenery.pace = 0;
    // It dips its nose.
    car.tween().to(0.1, { angle: 4 }, 'quadOut').to(0.3, { angle: 0 }, 'backOut');
    this.throwOut(rob, sf[Swap.ROB_FLY], { x: -1000, y: 100 });
    if (this.won) {
      await this.wait(0.5);
      people.need(Sprite).picture = sf[Swap.SMILE];
      await this.wait(1);
      this.Win();
    } else {
      await this.throwOut(people, sf[Swap.PEOPLE_FLY], { x: -960, y: 100 });
      this.Lose(this.given.lock);
    }
  }

  private throwOut(who: Node, picture: PictureName, goal: Point): Promise<void> {
    who.need(Sprite).picture = picture;
    who.angle = 40;
    return who
      .tween()
      .to(0.5, { ...goal })
      .end();
  }
}
