import { invite } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { hearSettling, isOnButton } from '../../kit/carry';
import { remark } from '../../kit/remark';
import { TurnLevel } from '../../kit/turns';
import type { Culprit, LevelInfo } from '../../shell/levels';
import { type Button, distance, type Node, type Point, plus } from '../../stage';
import { Clock } from './clock';
import { FryingEgg, WIDTH } from './eggs';
import { type Deed, frying, isDone, type Kitchen } from './pan';

/** So large are eggs that are done: all of them have room on the plate. */
const DONE = 0.74;
/** Seconds for a minute. */
const MINUTE = 1;

/** Three eggs are to be fried on both faces in three minutes, and the pan has room for two. */
export class Level_DU_JianJiDan extends TurnLevel<
  Kitchen,
  Deed,
  {
    eggs: Node[];
    /** A round pan: its width is its diameter. */
    pan: Node;
    slots: Point[];
    /** Where each egg lies in the end. */
    plate: Point[];
    clock: Node;
    fry: Node;
  }
> {
  readonly rules = frying;
  private readonly homes = this.given.eggs.map(({ position }) => position);
  private held: Node | null = null;
  /** Who lies in which place of the pan. */
  private readonly inSlot: (number | undefined)[] = this.given.slots.map(() => undefined);

  override Init(info: LevelInfo): Promise<void> {
    const { eggs } = this.given;
    hearSettling<number, string>(this.node, this, {
      things: () => (this.isFree ? [...eggs.keys()].filter((i) => !this.egg(i).isMoving) : []),
      // On the plate they lie closely, and one that is not done may lie under them.
      away: (i, place) =>
        distance(eggs[i].position, place) - WIDTH / (this.now.eggs[i].at === 'plate' ? 4 : 2),
      nodeOf: (i) => eggs[i],
      lift: (i) => {
        this.held = eggs[i];
        this.egg(i).offerFlip(this.now.eggs[i], false);
      },
      goalOf: (i) => (this.isOverPan(i) && this.freeSlot(i) !== undefined ? 'pan' : undefined),
      foretell: () => {},
      settle: (i, goal) => this.settle(i, goal === 'pan'),
    });
    return super.Init(info);
  }

  private egg(i: number): FryingEgg {
    return this.given.eggs[i].need(FryingEgg);
  }

  private isOverPan(i: number): boolean {
    const { eggs, pan } = this.given;
    const reach = pan.width / 2 + (this.egg(i).isRaw ? 0 : 30 - WIDTH / 2);
    return distance(eggs[i].position, pan.position) <= reach;
  }

  /** The first place that nobody else has. */
  private freeSlot(i: number): number | undefined {
    const free = this.inSlot.findIndex((owner) => owner === undefined || owner === i);
    return free < 0 ? undefined : free;
  }

  private settle(i: number, inPan: boolean): void {
    this.held = null;
    const { eggs, slots } = this.given;
    const egg = this.egg(i);
    const slot = inPan ? this.freeSlot(i) : undefined;
    const before = this.inSlot.indexOf(i);
    if (before >= 0) this.inSlot[before] = undefined;
    if (slot !== undefined) {
      this.inSlot[slot] = i;
      if (egg.isRaw) egg.crackAt(slots[slot]);
      else egg.slideTo(slots[slot], 0.2);
    } else {
      const place = isOnButton(eggs[i], this.node) ? this.homes[i] : eggs[i].position;
      egg.slideTo(place, 0.1, isDone(this.now.eggs[i]) ? DONE : 1);
    }
    if (before >= 0 !== (slot !== undefined))
      this.take(slot === undefined ? { take: i } : { put: i });
    egg.offerFlip(this.now.eggs[i]);
    invite(this.given.fry, this.isPanFull && this.now.minutes === 0);
  }

  private get isPanFull(): boolean {
    return !this.inSlot.includes(undefined);
  }

  turnOver(which: string): void {
    const i = Number(which);
    if (this.held || this.egg(i).isMoving) return;
    this.take({ flip: i });
  }

  /** Nothing may move in the pan: who still cracks would not lie on it for a whole minute. */
  OnBtnCooked(_data?: string, button?: Button): void {
    if (this.isResting) this.take('fry');
    else button?.refuse();
  }

  protected show(deed: Deed): Promise<void> | void {
    if (deed === 'fry') return this.fry();
    if (!('flip' in deed)) return;
    const egg = this.now.eggs[deed.flip];
    this.egg(deed.flip).turnOver(egg);
    this.egg(deed.flip).offerFlip(egg);
  }

  private async fry(): Promise<void> {
    const { eggs, clock, fry, pan } = this.given;
    invite(fry, false);
    const frying = this.inSlot.filter((i) => i !== undefined);
    for (const [i, egg] of this.now.eggs.entries()) this.egg(i).offerFlip(egg, false);
    if (frying.length > 0) soundManager.playSound('sizzle');
    else remark(pan, '空锅也费时间！', { x: 0, y: 0 });
    for (const i of frying) this.egg(i).sizzle(MINUTE);
    await clock.need(Clock).pass(this.now.minutes, MINUTE);
    for (const [i, egg] of this.now.eggs.entries()) {
      this.egg(i).show(egg);
      this.egg(i).offerFlip(egg);
      if (egg.at === 'plate' && this.inSlot.includes(i)) await this.serve(i);
    }
    if (this.rules.verdict(this.now) === 'won') for (const egg of eggs) egg.need(FryingEgg).cheer();
  }

  private async serve(i: number): Promise<void> {
    this.inSlot[this.inSlot.indexOf(i)] = undefined;
    soundManager.playSound('ding');
    await this.egg(i).slideTo(this.given.plate[i], 0.4, DONE);
    soundManager.playSound('plate');
  }

  protected override culprits(): Culprit[] {
    const burnt = this.now.eggs.findIndex((egg) => egg.burnt);
    return [burnt >= 0 ? this.given.eggs[burnt] : this.given.clock];
  }

  /** For whoever plays by the rules: where a finger goes for a deed. */
  wayOf(deed: Deed): Point[] | string {
    const { eggs, fry, pan } = this.given;
    if (deed === 'fry') return fry.name;
    if ('flip' in deed) return this.egg(deed.flip).given.btn.name;
    if ('put' in deed) return [eggs[deed.put].position, pan.position];
    return [eggs[deed.take].position, plus(pan.position, { x: 310, y: 80 })];
  }

  get isResting(): boolean {
    return this.isFree && !this.held && !this.given.eggs.some((_, i) => this.egg(i).isMoving);
  }
}
