import { write } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Balance } from '../../kit/balance';
import { glide } from '../../kit/carry';
import { hush, remark } from '../../kit/remark';
import { searchWin } from '../../kit/turns';
import { boxesOverlap, clamp, type Node, type Point, plus } from '../../stage';
import { PourLevel } from './PourLevel';
import type { Refusal } from './pour';
import { Vessel } from './Vessel';
import {
  type Deed,
  isVessel,
  mayStand,
  measuring,
  type Scales,
  SIDES,
  type Side,
  sideOf,
  vessels,
  WEIGHTS,
  weighing,
} from './weights';

/** Degrees: at the most, for the least difference, and more for each gram. */
const LEAN = { most: 8, least: 3, more: 0.25 };
/** From one thing on a plate to the next. */
const ROOM = 68;

type Loads = Pick<Scales, Side>;

/** Water is poured until the balance is level, which it may be only three times. */
export class REM_PourWater5 extends PourLevel<
  Scales,
  Deed,
  {
    weights: Node[];
    balance: Node;
    /** Where things are dropped that belong on a plate. */
    triggers: Record<Side, Node>;
    uses: Node;
    drop: number;
  }
> {
  protected readonly glasses = vessels;
  readonly rules = weighing;
  protected override readonly far = 50;
  private isExplained = false;
  /** What can be seen on the plates: by the rules it may have gone home already. */
  private shown: Loads = this.now;

  protected override get items(): readonly Node[] {
    return [...this.given.vessels, ...this.given.weights];
  }

  // ---- Where things stand

  /** A vessel stands near the post, and weights beyond it in the order in which they came. */
  private placeOn(side: Side, item: number): Point {
    const { balance, drop } = this.given;
    const pan = balance.need(Balance).given.pans[side === 'left' ? 0 : 1];
    const weights = this.shown[side].filter((other) => !isVessel(other));
    const place = weights.includes(item) ? weights.indexOf(item) : weights.length;
    const outwards = side === 'left' ? -1 : 1;
    const x = outwards * (isVessel(item) ? -72 : 30 + ROOM * place);
    const foot = this.node.toLocal(pan.toWorld({ x, y: -drop }));
    return plus(foot, { x: 0, y: this.items[item].height / 2 });
  }

  protected override homeOf(item: number): Point {
    const side = sideOf(this.shown, item);
    return side ? this.placeOn(side, item) : super.homeOf(item);
  }

  protected override goalOf(item: number): string | undefined {
    if (isVessel(item)) {
      const target = super.goalOf(item);
      if (target) return target;
    }
    const { triggers } = this.given;
    const { worldBox } = this.items[item];
    return SIDES.find((side) => boxesOverlap(triggers[side].worldBox, worldBox));
  }

  protected override settle(item: number, goal?: string): void {
    const side = SIDES.find((one) => one === goal);
    const before = sideOf(this.now, item);
    if (goal !== undefined && !side) super.settle(item, goal);
    else if (side && side !== before && mayStand(this.now, item, side))
      this.take({ put: item, on: side });
    else if (before && side !== before) this.take({ off: item });
    else this.goHome(item);
  }

  protected override refusalOf(pour: { from: number; to: number }): Refusal | undefined {
    return this.now.water[pour.from] === 0 ? 'empty' : super.refusalOf(pour);
  }

  override wayOf(deed: Deed): Point[] {
    if ('from' in deed) return super.wayOf(deed);
    if ('off' in deed) return [this.homeOf(deed.off), super.homeOf(deed.off)];
    const { x, y } = this.given.triggers[deed.on];
    return [this.homeOf(deed.put), { x, y }];
  }

  // ---- The balance

  protected override async show(deed: Deed, before: Scales): Promise<void> {
    hush(this.node);
    if ('from' in deed) {
      this.shown = without(before, deed.from);
      await super.show(deed, before);
    } else if ('off' in deed) {
      this.shown = without(before, deed.off);
      await glide(this.items[deed.off], super.homeOf(deed.off)).end();
    } else {
      this.shown = without(before, deed.put);
      await glide(this.items[deed.put], this.placeOn(deed.on, deed.put)).end();
      soundManager.playSound('luozi');
      this.shown = { ...this.shown, [deed.on]: [...this.shown[deed.on], deed.put] };
      if (!isVessel(deed.put)) this.explain();
    }
    if (this.now.uses < before.uses) await this.useUp();
  }

  /** Whoever has laid down a first weight hears from an empty cup what it is good for. */
  private explain(): void {
    const { water } = this.now;
    const empty = [2, 1].filter((cup) => water[cup] === 0);
    const [cup] = [...empty.filter((one) => sideOf(this.now, one)), ...empty];
    if (this.isExplained || cup === undefined) return;
    this.isExplained = true;
    const words = sideOf(this.now, cup) ? '往我这儿倒点水！' : '把我放到另一边，\n倒点水！';
    remark(this.given.vessels[cup], words, {}, 3);
  }

  /** The tip's words measure each portion, and so does the way that it shows, where that still wins. */
  protected override *seek(from: Scales): Generator<void, Deed[] | null> {
    return (yield* searchWin(measuring, from)) ?? (yield* searchWin(weighing, from));
  }

  /** It has come to rest level: that costs a use, and without any it falls. */
  private async useUp(): Promise<void> {
    const { uses, balance } = this.given;
    await this.wait(0.6);
    soundManager.playSound('ding');
    write(uses, 'uses', `可使用次数${this.now.uses}`);
    if (this.now.uses > 0) return;
    await this.wait(0.3);
    soundManager.playSound('creak');
    this.shown = { left: [], right: [] };
    for (const [i, pan] of balance.need(Balance).given.pans.entries()) {
      pan.order = -1;
      pan.tween().to(3, { y: -2000, angle: i === 0 ? 720 : -720 }, 'cubicIn');
    }
    await Promise.all(this.items.map((node, i) => glide(node, super.homeOf(i)).end()));
  }

  private loadOf(side: Side): number {
    const weights = this.shown[side].map((item) =>
      isVessel(item)
        ? this.given.vessels[item].need(Vessel).amount
        : WEIGHTS[item - vessels.length],
    );
    return weights.reduce((sum, weight) => sum + weight, 0);
  }

  /** The beam follows the water that runs in, and all that stands on the plates follows the beam. */
  override update(): void {
    super.update();
    const { beam } = this.given.balance.need(Balance).given;
    const difference = this.loadOf('left') - this.loadOf('right');
    const { least, more, most } = LEAN;
    const goal =
      Math.abs(difference) < 0.2
        ? 0
        : Math.sign(difference) * clamp(least + more * Math.abs(difference), 0, most);
    beam.angle += (goal - beam.angle) * 0.12;
    for (const side of SIDES)
      for (const item of this.shown[side])
        if (item !== this.held) this.items[item].position = this.placeOn(side, item);
  }
}

const without = ({ left, right }: Loads, item: number): Loads => ({
  left: left.filter((other) => other !== item),
  right: right.filter((other) => other !== item),
});
