import { uiModule } from '../../framework/boxes';
import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { think } from '../../kit/thought';
import { orderAt } from '../../kit/units';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import { distance, type Node, type Point, type Touch } from '../../stage';
import { canRow, danger, isTooHeavy } from './crossing';
import type { River } from './crossings';
import { headOf, Passenger } from './passengers';

const TRIP = 1;
/** Whose finger goes no farther taps. */
const TAP = 14;
/** How near to the boat somebody is dropped into it. */
const NEAR = 130;
const SEAT = 104;
/** Seconds from one hop of those who want to go ashore to the next. */
const URGE = 1.5;

/** Passengers, a boat and rules: who gets everybody across? */
export class KAV_WolfAndSheep extends LevelBase<{
  river: River;
  field: Node;
  Ferry: Node;
  /** Where riders want to stand. */
  ghosts: Node;
  /** Where the boat lies at each bank. */
  moorings: readonly [near: Point, far: Point];
  passengers: Node[];
}> {
  private isAcross = false;
  private isRowing = false;
  private held: Node | null = null;

  override Init(info: LevelInfo): Promise<void> {
    const page = super.Init(info);
    for (const node of this.given.passengers)
      node.onTouch(
        {
          start: () => this.lift(node),
          move: (touch) => this.drag(node, touch),
          lift: (touch) => this.drop(node, touch),
        },
        this,
      );
    return page;
  }

  override start(): void {
    this.every(URGE, () => {
      if (this.isAcross && !this.isRowing && !this.held && !this.hadEnd)
        for (const one of this.aboard) one.hop();
    });
  }

  protected get everybody(): Passenger[] {
    return this.given.passengers.map((node) => node.need(Passenger));
  }
  protected get aboard(): Passenger[] {
    return this.everybody.filter(({ isAboard }) => isAboard);
  }

  private bank(isAcross: boolean): Passenger[] {
    return this.everybody.filter((one) => !one.isAboard && one.isAcross === isAcross);
  }

  private lift(node: Node): void {
    if (this.held || this.isRowing || this.hadEnd) return;
    this.held = node;
    node.moveTo(this.given.field, { keepPlace: true });
    node.order = 5000;
    node.tween().to(0.08, { scaleX: 1.08, scaleY: 1.08 });
  }

  private drag(node: Node, touch: Touch): void {
    if (node !== this.held) return;
    const { x, y } = touch.movedIn(this.given.field);
    node.position = { x: node.x + x, y: node.y + y };
  }

  /** In the boat, ashore, or back to where he was; a tap takes him to the other one. */
  private drop(node: Node, touch: Touch): void {
    if (node !== this.held) return;
    this.held = null;
    node.tween().to(0.1, { scaleX: 1, scaleY: 1 });
    const { field, Ferry } = this.given;
    const one = node.need(Passenger);
    const isTap = distance(touch.startIn(field), touch.in(field)) < TAP;
    const isNear = distance(node.position, Ferry.position) < NEAR;
    const wantsAboard = isTap ? !one.isAboard : isNear;
    this.go(one, wantsAboard);
  }

  private go(one: Passenger, aboard: boolean): void {
    if (one.isAcross === this.isAcross && aboard !== one.isAboard) this.change(one, aboard);
    this.settle();
    if (this.everybody.every(({ isAcross, isAboard }) => isAcross && !isAboard)) this.arriveAll();
  }

  private change(one: Passenger, boards: boolean): void {
    const { seats = Infinity } = this.given.river;
    if (boards && this.aboard.length >= seats) {
      this.ShowWrong(this.given.Ferry);
      return;
    }
    one.isAboard = boards;
    soundManager.playSound(boards ? 'luozi' : 'step');
  }

  /** Everybody goes to his place, and shows what will happen when the boat leaves. */
  private settle(): void {
    const { field, Ferry } = this.given;
    const { aboard } = this;
    for (const one of this.everybody) {
      const { node } = one;
      const parent = one.isAboard ? Ferry : field;
      node.moveTo(parent, { keepPlace: true });
      const seat = aboard.indexOf(one) - (aboard.length - 1) / 2;
      const room = Math.min(SEAT, 300 / aboard.length);
      const place = one.isAboard ? { x: seat * room, y: 6 } : one.home;
      node.order = one.isAboard ? 0 : orderAt(place.y);
      node.stopTweens('settle');
      node
        .tween()
        .tagged('settle')
        .to(0.16, { ...place }, 'quadOut');
    }
    this.foretell();
  }

  /** Riders don't land by themselves: across the river they already see themselves ashore. */
  private showLanding(): void {
    const { ghosts } = this.given;
    for (const ghost of [...ghosts.children]) ghost.destroy();
    if (!this.isAcross || this.isRowing) return;
    for (const one of this.aboard) {
      const { ghost } = one;
      ghost.onTouch({ end: () => this.go(one, false) }, this);
      ghosts.append(ghost);
    }
  }

  private foretell(): void {
    this.showLanding();
    for (const one of this.everybody) {
      one.mood = 'calm';
      think(one.node);
    }
    this.dip();
    if (this.aboard.length === 0) return;
    const pair = this.endangered(this.isAcross);
    if (!pair) return;
    pair.eater.mood = 'happy';
    think(pair.eater.node, headOf(pair.victim.kind));
    pair.victim.mood = 'scared';
  }

  /** A boat that won't bear everybody lies low already, and they notice. */
  private dip(): void {
    const { river, Ferry, moorings } = this.given;
    const kinds = this.aboard.map(({ kind }) => kind);
    const isLow = isTooHeavy(river, kinds);
    if (isLow) for (const one of this.aboard) one.mood = 'sad';
    const { y } = moorings[this.isAcross ? 1 : 0];
    Ferry.stopTweens('dip');
    Ferry.tween()
      .tagged('dip')
      .to(0.2, { y: isLow ? y - 20 : y, angle: isLow ? 5 : 0 }, 'quadOut');
  }

  /** Who would eat whom on a bank. */
  private endangered(isAcross: boolean): { eater: Passenger; victim: Passenger } | null {
    const bank = this.bank(isAcross);
    const kinds = danger(
      this.given.river,
      bank.map(({ kind }) => kind),
    );
    const eater = bank.find(({ kind }) => kind === kinds?.[0]);
    const victim = bank.find((one) => one !== eater && one.kind === kinds?.[1]);
    return eater && victim ? { eater, victim } : null;
  }

  OnBtnStartMove(): void {
    if (this.isRowing || this.hadEnd || this.held) return;
    const { river } = this.given;
    const load = this.aboard.map(({ kind }) => kind);
    if (load.length === 0) uiModule.showMessageBox(river.empty ?? '不能空船');
    else if (!canRow(river, load)) uiModule.showMessageBox('它不会划船');
    else this.row(isTooHeavy(river, load));
  }

  private row(isTooHeavy: boolean): void {
    this.isRowing = true;
    this.showLanding();
    const { Ferry, moorings } = this.given;
    const goal = moorings[this.isAcross ? 0 : 1];
    soundManager.playSound('wind');
    Ferry.stopTweens('dip');
    const trip = Ferry.tween()
      .tagged('trip')
      .to(TRIP, { ...goal }, 'sineInOut');
    if (isTooHeavy) {
      this.after(TRIP / 2, () => this.sink());
      return;
    }
    trip.call(() => this.arrive());
    const pair = this.endangered(this.isAcross) ?? this.endangered(!this.isAcross);
    if (pair) this.pounce(pair.eater, pair.victim);
  }

  private arrive(): void {
    this.isRowing = false;
    this.isAcross = !this.isAcross;
    for (const one of this.aboard) one.isAcross = this.isAcross;
    if (this.hadEnd) return;
    this.foretell();
    this.landed(this.aboard.length);
  }

  /** The boat has reached a bank with so many aboard. */
  protected landed(_count: number): void {}

  protected get isFarBank(): boolean {
    return this.isAcross;
  }

  private pounce({ node: eater }: Passenger, { node: victim }: Passenger): void {
    think(eater);
    eater.order = 5000;
    const spring = eater.tween().to(0.5, { ...victim.position }, 'quadIn');
    spring.call(() => {
      victim.active = false;
      soundManager.playSound('Attack');
    });
    spring.to(0.2, { scaleX: 1.5, scaleY: 1.5 }).to(0.1, { scaleX: 1.2, scaleY: 1.2 });
    this.Lose(eater);
  }

  private sink(): void {
    const { Ferry } = this.given;
    Ferry.stopTweens('trip');
    soundManager.playSound('pitfall');
    for (const one of this.aboard) one.mood = 'sad';
    Ferry.tween().to(1, { y: Ferry.y - 46, angle: 12, opacity: 130 }, 'quadIn');
    this.Lose(Ferry);
  }

  private arriveAll(): void {
    for (const { node } of this.everybody) node.getBelow(Actor)?.hop();
    this.Win();
  }
}
