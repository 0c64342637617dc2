import { uiModule } from '../../framework/boxes';
import { soundManager } from '../../framework/soundManager';
import { hearCarrying } from '../../kit/carry';
import { hush, isSpeaking, remark } from '../../kit/remark';
import { think } from '../../kit/thought';
import { TurnLevel } from '../../kit/turns';
import { orderAt } from '../../kit/units';
import type { Culprit, LevelInfo } from '../../shell/levels';
import { distance, type Node, type Point, plus } from '../../stage';
import { dangers, isTooHeavy, kindsAt, rulesOf, type Trip, type Turn } from './crossing';
import type { River } from './crossings';
import { headOf, Passenger } from './passengers';

const TRIP = 1;
/** How near to the boat somebody is dropped into it. */
const NEAR = 130;
/** So far around somebody's middle a finger means him. */
const BREADTH = 50;
const SEAT = 104;
/** Seconds from one hop of those who want to go ashore to the next. */
const URGE = 1.5;

interface Meal {
  eater: Passenger;
  victim: Passenger;
}

const failures = { uneven: '每次运的数量不同', few: '没有用三次运完' };

/** Passengers, a boat and rules: who gets everybody across? */
export class KAV_WolfAndSheep extends TurnLevel<
  Trip,
  Turn,
  {
    river: River;
    field: Node;
    Ferry: Node;
    /** Where riders want to stand. */
    ghosts: Node;
    /** Where the boat lies at each bank. */
    moorings: { near: Point; far: Point };
    passengers: Node[];
  }
> {
  readonly rules = rulesOf(this.given.river);
  private held: Node | null = null;
  private isUnderWay = false;
  private seats: (Passenger | undefined)[] = [];

  override Init(info: LevelInfo): Promise<void> {
    const { field, passengers } = this.given;
    let from: Point = field.position;
    hearCarrying(field, this, {
      things: () => (this.isFree ? passengers : []),
      away: (node, place) => distance(field.toLocal(node.worldMiddle), place) - BREADTH,
      lift: (node) => {
        this.lift(node);
        from = node.position;
      },
      move: (node, _, way) => {
        node.position = plus(from, way);
      },
      drop: (node, _, isTap) => this.drop(node, isTap),
    });
    return super.Init(info);
  }

  override start(): void {
    this.every(URGE, () => {
      if (this.isFree && !this.held && this.now.boat === 'far') this.urge();
    });
  }

  /** Those aboard want to go ashore. After the last trip one says so, and hides no place there. */
  private urge(): void {
    const { aboard } = this;
    for (const one of aboard) one.hop();
    const isLast = aboard.length > 0 && this.those('near').length === 0;
    if (isLast && !isSpeaking(this.given.field))
      remark(aboard[0].node, '带我上岸！', { tail: 'above' });
  }

  private those(where: Trip['at'][number]): Passenger[] {
    const there = this.given.passengers.filter((_, i) => this.now.at[i] === where);
    return there.map((node) => node.need(Passenger));
  }
  private get aboard(): Passenger[] {
    return this.those('aboard');
  }

  private lift(node: Node): void {
    this.held = node;
    node.moveTo(this.given.field, { keepPlace: true });
    node.order = 5000;
    node.tween().to(0.08, { scaleX: 1.08, scaleY: 1.08 });
  }

  /** In the boat, ashore, or back to where he was; a tap takes him to the other one. */
  private drop(node: Node, isTap: boolean): void {
    this.held = null;
    node.tween().to(0.1, { scaleX: 1, scaleY: 1 });
    const isAboard = this.aboard.some((one) => one.node === node);
    const isNear = distance(node.position, this.given.Ferry.position) < NEAR;
    this.go(node, isTap ? !isAboard : isNear);
  }

  private go(node: Node, aboard: boolean): void {
    const who = this.given.passengers.indexOf(node);
    hush(node);
    if (aboard !== (this.now.at[who] === 'aboard')) this.take(who);
    this.settle();
  }

  OnBtnStartMove(): void {
    const { busy } = this.given.river;
    if (this.isUnderWay && busy) uiModule.showMessageBox(busy);
    else if (!this.held) this.take('row');
  }

  protected override refuse(turn: Turn): void {
    const { river, Ferry, field } = this.given;
    if (turn === 'row')
      uiModule.showMessageBox(
        this.aboard.length === 0 ? (river.empty ?? '不能空船') : '它不会划船',
      );
    else if (this.now.at[turn] === this.now.boat) {
      remark(field, '船上坐满了！', { x: Ferry.x, y: Ferry.y + 250 });
      this.ShowWrong(Ferry);
    }
  }

  protected show(turn: Turn): Promise<void> | void {
    if (turn === 'row') return this.row();
    soundManager.playSound(this.now.at[turn] === 'aboard' ? 'luozi' : 'step');
  }

  /** Nobody moves up for another one, where seats are counted. */
  private takeSeats(): void {
    const { aboard, seats: before } = this;
    const { seats = aboard.length } = this.given.river;
    this.seats = Array.from({ length: seats }, (_, i) => aboard.find((one) => one === before[i]));
    for (const one of aboard)
      if (!this.seats.includes(one)) this.seats[this.seats.indexOf(undefined)] = one;
  }

  /** Everybody goes to his place, and shows what will happen when the boat leaves. */
  private settle(): void {
    const { field, Ferry } = this.given;
    this.takeSeats();
    const { length } = this.seats;
    const room = Math.min(SEAT, 300 / length);
    for (const [i, one] of this.seats.entries())
      one?.settle(Ferry, { x: (i - (length - 1) / 2) * room, y: 6 }, 0);
    for (const bank of ['near', 'far'] as const)
      for (const one of this.those(bank)) {
        const home = one.given.places[bank];
        one.settle(field, home, orderAt(home.y));
      }
    this.foretell();
  }

  /** Riders wait to be told to land: across the river they already see themselves ashore. */
  private showLanding(): void {
    const { ghosts } = this.given;
    for (const ghost of [...ghosts.children]) ghost.destroy();
    if (this.now.boat === 'near') return;
    for (const one of this.aboard) {
      const ghost = one.ghostAt('far');
      ghost.onTouch({ end: () => this.go(one.node, false) }, this);
      ghosts.append(ghost);
    }
  }

  private foretell(): void {
    this.showLanding();
    for (const node of this.given.passengers) {
      node.need(Passenger).mood = 'calm';
      think(node);
    }
    this.dip();
    if (this.won) this.cheer();
    // Who still waits across makes the boat leave; after the last trip nobody is left alone.
    const leaves = this.aboard.length > 0 && this.those('near').length > 0;
    const [meal] = leaves ? this.mealsOn(this.now.boat) : [];
    if (!meal) return;
    meal.eater.mood = 'happy';
    think(meal.eater.node, headOf(meal.victim.kind));
    meal.victim.mood = 'scared';
  }

  /** A boat that won't bear everybody lies low already, and they notice. */
  private dip(): void {
    const { river, Ferry, moorings } = this.given;
    const isLow = isTooHeavy(river, kindsAt(river, this.now, 'aboard'));
    if (isLow) for (const one of this.aboard) one.mood = 'sad';
    const { y } = moorings[this.now.boat];
    Ferry.stopTweens('dip');
    Ferry.tween()
      .tagged('dip')
      .to(0.2, { y: isLow ? y - 20 : y, angle: isLow ? 5 : 0 }, 'quadOut');
  }

  /** Who would eat whom on a bank. */
  private mealsOn(bank: Trip['boat']): Meal[] {
    const there = this.those(bank);
    const kinds = there.map(({ kind }) => kind);
    const first = (kind: string) => there[kinds.indexOf(kind)];
    return dangers(this.given.river, kinds).map(([eater, victim]) => ({
      eater: first(eater),
      victim: first(victim),
    }));
  }

  private async row(): Promise<void> {
    const { Ferry, moorings, ghosts, river, field } = this.given;
    const { boat, end } = this.now;
    hush(field);
    for (const ghost of [...ghosts.children]) ghost.destroy();
    soundManager.playSound('wind');
    if (boat === 'near') this.wonder();
    Ferry.stopTweens('dip');
    this.isUnderWay = true;
    const trip = Ferry.tween()
      .tagged('trip')
      .to(TRIP, { ...moorings[boat] }, 'sineInOut')
      .call(() => {
        this.isUnderWay = false;
      });
    if (end === 'sunk') {
      await this.wait(TRIP / 2);
      this.sink();
    } else if (end !== 'eaten' || river.isFeast) await trip.end();
    if (end === 'eaten') await this.feast();
    if (end === 'uneven' || end === 'few') uiModule.showMessageBox(failures[end]);
    if (!end) this.settle();
  }

  /** Few think of taking somebody back, and he least of all. */
  private wonder(): void {
    const { rowers } = this.given.river;
    const guest = this.aboard.find(({ kind }) => rowers && !rowers.includes(kind));
    if (guest) remark(guest.node, '我怎么又回来了？');
  }

  /** Everybody is glad but the wolf. */
  private cheer(): void {
    const all = this.those('far');
    for (const one of all) one.hop();
    const wolf = all.find(({ kind }) => kind === '狼');
    if (!wolf) return;
    wolf.mood = 'sad';
    remark(wolf.node, '一口都没吃到……');
  }

  /** What is eaten once the boat has left. */
  private get meals(): Meal[] {
    const all = [...this.mealsOn('near'), ...this.mealsOn('far')];
    return this.given.river.isFeast ? all : all.slice(0, 1);
  }

  private async feast(): Promise<void> {
    for (const meal of this.meals) await this.pounce(meal);
    await this.wait(0.3);
  }

  private async pounce({ eater, victim }: Meal): Promise<void> {
    const isLate = !victim.node.active;
    const { x, y } = victim.node;
    const side = Math.sign(eater.node.x - x);
    think(eater.node);
    eater.node.order = 5000;
    victim.mood = 'scared';
    await eater.node
      .tween()
      .to(0.5, { x: isLate ? x + 100 * side : x, y }, 'quadIn')
      .end();
    if (isLate) {
      eater.mood = 'sad';
      return;
    }
    victim.node.active = false;
    soundManager.playSound('Attack');
    eater.node.tween().to(0.2, { scaleX: 1.5, scaleY: 1.5 }).to(0.1, { scaleX: 1.2, scaleY: 1.2 });
  }

  private sink(): void {
    const { Ferry } = this.given;
    Ferry.stopTweens('trip');
    soundManager.playSound('pitfall');
    for (const one of this.aboard) one.mood = 'sad';
    Ferry.tween().to(1, { y: Ferry.y - 46, angle: 12, opacity: 130 }, 'quadIn');
  }

  protected override culprits(): Culprit[] {
    if (this.now.end !== 'eaten') return [this.given.Ferry];
    return this.meals.map(({ eater }) => eater.node).filter(({ active }) => active);
  }
}
