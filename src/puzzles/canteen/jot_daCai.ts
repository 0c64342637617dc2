import { soundManager } from '../../framework/soundManager';
import type { Customer } from '../../kit/customer';
import { remark } from '../../kit/remark';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import { clamp, length, Node, type Point, plus, stage, type Touch } from '../../stage';
import type { Anger } from './Anger';
import { FLIGHT, type Helping, helpings, Tray } from './helpings';
import type { jot_daCaiPF } from './jot_daCaiPF';
import { type Lines, WISH } from './menus';
import { Slot } from './Slot';

interface Canteen {
  trays: Node;
  /** What flies off the ladle. */
  air: Node;
  /** Here a ladle that goes to and fro is shaken; beyond it food is served. */
  scaleArea: Node;
  plate: Node;
  ladle: Node;
  customer: Customer;
  anger: Anger;
  lines: Lines;
  /** Different dishes and soups that the customer wants. */
  hunCaiPassNum: number;
  tangCaiPassNum: number;
  /** Blink while there is nothing on the ladle, and while there is. */
  tipNode: Node;
  tipNode2: Node;
  /** Rates how much was saved before the level is won. */
  pingfenScript?: jot_daCaiPF;
}

/** Shorter moves in one step are a steady hand's. */
const STEADY = 3;
/** Seconds from one shake to the next. */
const SHAKE = 0.6;
const SMALL = 0.5;
const LARGE = 1.5;

/**
 * The player fills a ladle from a tray and carries it to the customer's plate. A hand that goes to
 * and fro on the way loses food.
 */
export class jot_daCai extends LevelBase<Canteen> {
  private tray: Tray | null = null;
  private helping: Helping | null = null;
  private target: Slot | null = null;
  /** The trays from which the customer has got something. */
  private readonly served = new Set<Tray>();
  private isBusy = false;
  private isShaken = false;
  /** Whether something of what is on the ladle was lost. */
  private hasSpilt = false;

  override Init(levelInfo: LevelInfo): Promise<void> {
    this.given.tipNode2.active = false;
    const start = (touch: Touch) => {
      const at = this.node.toWorld(touch.in(this.node));
      const tray = this.given.trays.children.find((node) => node.holds(at));
      if (this.isHearing && !this.tray && tray) this.scoop(tray.need(Tray));
    };
    const move = (touch: Touch) => {
      if (this.isHearing && this.helping) this.carry(touch.movedIn(this.node));
    };
    const lift = () => {
      if (this.isHearing) this.release();
    };
    this.node.onTouch({ start, move, lift }, this);
    return super.Init(levelInfo);
  }

  private get isHearing(): boolean {
    return !this.isBusy && !this.verdict;
  }

  private async scoop(tray: Tray): Promise<void> {
    const { air, customer, ladle, lines, scaleArea, tipNode, tipNode2 } = this.given;
    this.tray = tray;
    this.isBusy = true;
    this.hasSpilt = false;
    tipNode.active = false;
    customer.say(lines.normal);
    const { x, y } = tray.node.position;
    ladle.stopTweens();
    Object.assign(ladle, { angle: 100, scale: 1, opacity: 0 });
    ladle
      .tween()
      .to(0.6, { x, y: y + 70, opacity: 255 }, 'quadOut')
      .to(0.2, { y, angle: 0 }, 'quadIn')
      .wait(0.1)
      .to(0.3, scaleArea.position, 'backOut');
    await this.wait(0.8);
    const heap = new Node('helping');
    ladle.find('load')?.append(heap);
    this.helping = heap.attach(new helpings[tray.given.kind]({ tray, air }));
    soundManager.playSound(this.helping.isSoup ? 'splash' : 'plate');
    await this.wait(0.4);
    this.isBusy = false;
    tipNode2.active = true;
  }

  private carry(way: Point): void {
    const { ladle, scaleArea } = this.given;
    const { x, y } = plus(ladle.position, way);
    // It can't get lost beside the screen.
    const high = stage.height / 2 - 150;
    ladle.position = { x: clamp(x, -330, 330), y: clamp(y, -high, high) };
    if (!scaleArea.holds(this.node.toWorld(plus(ladle.position, way)))) {
      ladle.scale = SMALL;
      this.aim();
      return;
    }
    this.aimAt(null);
    this.target = null;
    if (length(way) >= STEADY) this.sway(way);
  }

  /** Towards the customer the ladle gets smaller, towards the player larger; sideways it is shaken. */
  private sway({ x, y }: Point): void {
    const { ladle } = this.given;
    // A hand that goes to and fro rises a little.
    const angle = (Math.atan2(y - 1, x) * 180) / Math.PI;
    const steep = Math.abs(angle);
    if (steep >= 20 && steep <= 160)
      ladle.scale = clamp(ladle.scale + (angle > 0 ? -0.02 : 0.02), SMALL, LARGE);
    else this.shake(x < 0);
  }

  private shake(toLeft: boolean): void {
    const { anger, customer, ladle, lines } = this.given;
    const { helping } = this;
    if (this.isShaken || !helping || helping.isEmpty) return;
    this.isShaken = true;
    this.hasSpilt = true;
    this.after(SHAKE, () => {
      this.isShaken = false;
    });
    soundManager.playSound('normalMode/check');
    soundManager.playVibrate();
    const tilt = toLeft ? 12 : -12;
    ladle
      .tween()
      .to(0.08, { angle: tilt })
      .to(0.1, { angle: -tilt / 2 })
      .to(0.1, { angle: 0 });
    const flies = helping.shake(toLeft ? 'left' : 'right');
    anger.grow();
    if (anger.value >= 1) this.fail(customer.given.who);
    else if (helping.isEmpty) this.spillAll(flies);
    else customer.say(anger.isAngry ? lines.angry : lines.normal);
  }

  /** Finds the place under the ladle; beside all of them the last one stays meant. */
  private aim(): void {
    const { ladle, plate } = this.given;
    const slots = plate.getAllBelow(Slot);
    const slot = slots.filter(({ node }) => node.holds(ladle.worldPosition)).at(-1);
    if (slot?.isAimedAt) return;
    this.aimAt(slot ?? null);
    if (slot) this.target = slot;
  }

  private aimAt(slot: Slot | null): void {
    for (const other of this.given.plate.getAllBelow(Slot)) other.stopAiming();
    slot?.aim(this.fits(slot));
  }

  private fits(slot: Slot): boolean {
    return slot.given.isBowl === this.helping?.isSoup;
  }

  private async release(): Promise<void> {
    const { customer, ladle, lines, tipNode2 } = this.given;
    const { helping, target, tray } = this;
    this.aimAt(null);
    if (!target || !tray || !helping || helping.isEmpty) return;
    if (!this.fits(target)) {
      soundManager.playSound('error');
      return;
    }
    this.isBusy = true;
    this.served.add(tray);
    if (this.isPlateFull) this.conclude('won');
    tipNode2.active = false;
    customer.say(lines.normal);
    const { x, y } = this.node.toLocal(target.node.worldPosition);
    ladle.stopTweens();
    ladle
      .tween()
      .to(0.1, { angle: 90 })
      .to(0.3, { x: x + 50, y: y + 60 });
    await this.wait(0.5);
    if (helping.isSoup) soundManager.playSound('splash');
    target.receive();
    await this.wait(helping.serve(target.node) + 0.05);
    this.count(tray);
  }

  /** With what the customer wants. */
  private get isPlateFull(): boolean {
    const { hunCaiPassNum, plate, tangCaiPassNum } = this.given;
    const soups = [...this.served].filter(({ given }) => given.kind === 't').length;
    const dishes = this.served.size - soups;
    const slots = plate.getAllBelow(Slot).length;
    return this.served.size >= slots && dishes >= hunCaiPassNum && soups >= tangCaiPassNum;
  }

  private count(tray: Tray): void {
    const { anger, customer, ladle, plate, tipNode } = this.given;
    tray.showServed();
    this.helping?.node.destroy();
    this.helping = null;
    this.tray = null;
    this.target = null;
    this.isBusy = false;
    ladle.tween().to(0.2, { x: 650, opacity: 0 });
    if (this.won) {
      this.succeed();
      return;
    }
    tipNode.active = true;
    anger.feel(this.hasSpilt ? 'sad' : 'happy', 1);
    // Something was served twice.
    if (plate.getAllBelow(Slot).every(({ isTaken }) => isTaken)) customer.say([WISH]);
  }

  /** Said while the last pieces still fly, or they seem to get lost on the way to the plate. */
  private async spillAll(flies: boolean): Promise<void> {
    this.conclude('lost');
    const { ladle, tipNode2 } = this.given;
    tipNode2.active = false;
    remark(ladle, '勺子都抖空了！');
    if (flies) await this.wait(FLIGHT);
    this.fail(ladle);
  }

  private async fail(culprit: Node): Promise<void> {
    this.conclude('lost');
    const { anger, customer, lines, tipNode2 } = this.given;
    tipNode2.active = false;
    customer.say(lines.lose);
    anger.feel('angry');
    soundManager.playSound('guestLess');
    await this.wait(1);
    this.Lose(culprit);
  }

  private async succeed(): Promise<void> {
    const { anger, customer, lines, pingfenScript } = this.given;
    customer.say(lines.win);
    customer.feel('happy');
    soundManager.playSound('guestYes');
    await this.wait(1);
    await pingfenScript?.init(anger.value);
    // Below what he has earned.
    const y = pingfenScript ? pingfenScript.node.y - pingfenScript.node.height / 2 - 90 : 0;
    this.Win(pingfenScript && { x: 0, y });
  }
}
