import { soundManager } from '../../framework/soundManager';
import { glide, hearSettling } from '../../kit/carry';
import { hop, wriggle } from '../../kit/hop';
import { Rehearsal } from '../../kit/rehearsal';
import { hush, remark } from '../../kit/remark';
import { freeRoom } from '../../kit/room';
import { TurnLevel } from '../../kit/turns';
import type { Culprit, LevelInfo } from '../../shell/levels';
import type { Move } from '../../shell/solution';
import { between, clamp, distance, type Node, type Point, sprite, stage } from '../../stage';
import { Bather } from './Bather';
import { commonCorners } from './lands';
import { Mask } from './Mask';
import { moveObj } from './moveObj';
import { NearObj } from './NearObj';
import { type Deed, foesOf, MIDDLE, NOWHERE, type Peace, rulesOf } from './quarrel';
import type { Village } from './villages';

const RUSH = 0.22;
const FIDGET = 2.5;
/** So far around somebody's middle a finger means him; beside him it means the loose plot. */
const BREADTH = 46;
const PLOT = 90;

/** Seconds from a quarrel until they fight, until the rings mark it, and until the level is lost. */
const AGHAST = 0.15;
const MARKED = 1.15;
const LOST = 1.5;
/** From the middle of the dust to that of words which it doesn't hide. */
const ABOVE_DUST = 165;

/** What a resident says who is touched: even in disguise one can be heard. */
function answerOf(one: Node): string {
  if (one.get(Bather)?.isHidden) return '咕噜咕噜……';
  const mask = one.get(Mask);
  if (!mask) return '哼哼！';
  return mask.isOn ? '哼哼……嗡？' : '嗡嗡！';
}

/** Where a middle that was pulled out comes to rest: below its ring. */
export interface Exit {
  /** Whoever drops it farther than this from its hole has pulled it out. */
  away: number;
  y: number;
  reach: number;
}

/** Everybody gets a place. Whoever is put beside somebody who can't bear him starts a fight. */
export class NearJudge extends TurnLevel<
  Peace,
  Deed,
  {
    village: Village;
    land: Node;
    /** The plots, and whoever lives on them, in the land's space. */
    gridRoot: Node;
    moveRoot: Node;
    exit: Exit;
  }
> {
  readonly rules = rulesOf(this.given.village);
  private readonly foesOf = foesOf(this.given.village);
  private readonly plots = [...this.given.gridRoot.children];
  readonly people = [...this.given.moveRoot.children];
  protected override readonly glad = this.people;

  private readonly rehearsal = new Rehearsal(this.people);

  override Rehearse(move?: Move, seconds?: number): void {
    this.rehearsal.act(move, seconds);
  }

  override Init(info: LevelInfo): Promise<void> {
    const { land, village } = this.given;
    const residents = this.people.slice(0, -village.visitors.length);
    const guests = this.people.slice(-village.visitors.length);
    const middle = village.isLoose ? this.plots[MIDDLE] : undefined;
    hearSettling<Node, number>(land, this, {
      things: () => {
        if (!this.isFree) return [];
        return middle && !this.now.isFree ? [middle, ...guests] : guests;
      },
      away: (thing, place) => {
        const far = distance(thing.position, place);
        return thing === middle ? Math.max(1, far - PLOT) : far - BREADTH;
      },
      nodeOf: (thing) => thing,
      lift: (thing) => {
        for (const one of residents) hush(one);
        if (thing !== middle) return;
        for (const rider of this.riders) rider.moveTo(middle, { keepPlace: true });
      },
      goalOf: (thing) => (thing === middle ? undefined : this.plotUnder(thing)),
      foretell: (thing, plot) => this.foretell(this.people.indexOf(thing), plot),
      settle: (thing, plot = NOWHERE, isTap) => {
        if (thing === middle) this.dropMiddle(middle);
        else this.settle(this.people.indexOf(thing), plot);
        if (plot === NOWHERE && village.lost && !isTap) this.say(thing, village.lost);
      },
    });
    for (const one of residents) one.onTouch({ start: () => this.say(one, answerOf(one)) }, this);
    return super.Init(info);
  }

  /** As soon as somebody finds no place at all, the middle shows that it is not quite fast. */
  override start(): void {
    const { opening } = this.given.village;
    if (opening) this.say(this.people[this.people.length - 1], opening, 4);
    const middle = this.plots[MIDDLE];
    this.every(FIDGET, () => {
      const isThere = this.given.village.isLoose && !this.now.isFree && middle.order === 0;
      if (isThere && this.isFree && this.isFull) wriggle(middle);
    });
  }

  private get isFull(): boolean {
    return this.now.at.some(
      (place, who) =>
        place === NOWHERE && this.plots.every((_, i) => this.foesOf(this.now, who, i).length > 0),
    );
  }

  /** Whoever stands on the middle. */
  private get riders(): Node[] {
    return this.people.filter((_, i) => this.now.at[i] === MIDDLE);
  }

  private plotUnder(one: Node): number | undefined {
    const plot = this.plots.findIndex((node) => node.need(NearObj).holds(one));
    return plot < 0 ? undefined : plot;
  }

  /** The plot under whoever is carried lights up, and whoever would mind him bristles. */
  private foretell(who: number, plot?: number): void {
    const all = plot === undefined || who < 0 ? [] : this.foesOf(this.now, who, plot);
    const foes = all.filter((foe) => !this.people[foe].get(Bather)?.isHidden);
    for (const [i, node] of this.plots.entries())
      node.need(NearObj).show(i !== plot ? undefined : foes.length > 0 ? 'refused' : 'wanted');
    for (const [i, one] of this.people.entries())
      one.need(moveObj).feel(foes.includes(i) ? 'cross' : 'calm');
  }

  private settle(who: number, plot: number): void {
    const one = this.people[who];
    glide(one, plot === NOWHERE ? this.inSight(one) : this.plots[plot].position);
    if (plot !== NOWHERE) soundManager.playSound('luozi');
    this.take([who, plot]);
  }

  /** Where somebody was dropped, but not below the page's buttons, where no finger would get him back. */
  private inSight(one: Node): Point {
    const { top, bottom } = freeRoom();
    const { x, y } = one.worldPosition;
    const wide = stage.width / 2 - BREADTH;
    return this.given.land.toLocal({
      x: clamp(x, -wide, wide),
      y: clamp(y, bottom + BREADTH, top - BREADTH),
    });
  }

  /** Out of its ring it stays out; else it slips back into its hole. */
  private async dropMiddle(middle: Node): Promise<void> {
    const { exit, village, moveRoot } = this.given;
    const home = village.plots[MIDDLE].middle;
    const isOut = distance(middle.position, home) > exit.away;
    const x = clamp(middle.x, -exit.reach, exit.reach);
    soundManager.playSound(isOut ? 'rockDrop' : 'lineDrop');
    if (isOut) this.take('pull');
    await glide(middle, isOut ? { x, y: exit.y } : home).end();
    for (const rider of this.riders)
      if (rider.parent === middle) rider.moveTo(moveRoot, { keepPlace: true });
  }

  protected show(): Promise<void> | void {
    const { quarrel } = this.now;
    if (quarrel) return this.quarrel(quarrel);
    if (this.now.isBare) this.unmask();
    if (this.rules.verdict(this.now) === 'won') this.enjoy();
  }

  /** Whoever comes to live beside a masked one is let into the secret. */
  private unmask(): void {
    const friend = this.people.find((one) => one.get(Mask)?.drop());
    if (friend) this.say(friend, '嘘，自己人！');
  }

  private enjoy(): void {
    const bather = this.people.find((one) => one.get(Bather)?.rise());
    for (const one of this.people) hop(one, 3, 16);
    const { plots } = this.given.village;
    const dreamer = this.people[this.now.at.findIndex((plot) => plots[plot].isSky)];
    if (bather) this.say(bather, '被你发现啦！');
    else this.say(dreamer ?? this.people[0], '终于清静了！');
  }

  /** Only one speaks at a time. */
  private say(one: Node, words: string, seconds?: number): void {
    hush(this.node);
    remark(one, words, {}, seconds);
  }

  /** What looked right is told why it is not, while they fight. */
  private async quarrel(quarrel: readonly number[]): Promise<void> {
    const fighters = quarrel.map((i) => this.people[i]);
    this.after(MARKED, () => this.MarkLoss(...fighters));
    const words = this.complaintOf(quarrel);
    if (words) this.shout(words, fighters);
    for (const one of fighters) one.get(Bather)?.rise();
    const owner = this.ownerAmong(quarrel);
    if (owner) this.standApart(owner, fighters[0]);
    this.after(AGHAST, () => this.fight(fighters));
    await this.wait(LOST);
  }

  /** Whoever lives already where the newcomer was put. */
  private ownerAmong([newcomer, ...foes]: readonly number[]): Node | undefined {
    const { at } = this.now;
    const owner = foes.find((foe) => at[foe] === at[newcomer]);
    return owner === undefined ? undefined : this.people[owner];
  }

  private standApart(left: Node, right: Node): void {
    left.tween().by(AGHAST, { x: -BREADTH }, 'quadOut');
    right.tween().by(AGHAST, { x: BREADTH }, 'quadOut');
  }

  private complaintOf(quarrel: readonly number[]): string | undefined {
    const [newcomer, ...foes] = quarrel;
    const { at } = this.now;
    const { plots, complaint } = this.given.village;
    if (foes.some((foe) => this.people[foe].get(Bather)?.isHidden)) return '我在泡澡呢！';
    if (this.ownerAmong(quarrel)) return '这里有人啦！';
    const isAskew = foes.every((foe) => commonCorners(plots[at[newcomer]], plots[at[foe]]) === 1);
    return complaint ?? (isAskew ? '斜着也算相邻！' : undefined);
  }

  /** Words out of the dust: above it, or below where the title is too near. */
  private shout(words: string, fighters: readonly Node[]): void {
    hush(this.node);
    const { land } = this.given;
    const [{ x }] = fighters;
    const heights = fighters.map(({ y }) => y);
    const above = { x, y: Math.max(...heights) + ABOVE_DUST };
    const below = { x, y: Math.min(...heights) - ABOVE_DUST, tail: 'above' as const };
    const hasRoom = land.toWorld(above).y < freeRoom().top;
    remark(land, words, hasRoom ? above : below, 2 * LOST);
  }

  /** All who mind the newcomer rush at him, and are back at their places when the dust has settled. */
  protected async fight([newcomer, ...foes]: Node[]): Promise<void> {
    const homes = foes.map((one) => one.position);
    foes.forEach((one, i) => {
      one.need(moveObj).feel('cross');
      one.order = 1000;
      one.tween().to(RUSH, { ...between(homes[i], newcomer.position, 0.7) }, 'quadIn');
    });
    newcomer.need(moveObj).feel('cross');
    await this.wait(RUSH);
    soundManager.playSound('Attack');
    await this.raiseDust(newcomer.position);
    foes.forEach((one, i) => {
      one.tween().to(RUSH, { ...homes[i] }, 'quadOut');
    });
  }

  /** Until it settles. */
  protected async raiseDust(place: Point): Promise<void> {
    const cloud = sprite('things/smoke', { ...place, height: 210, scale: 0.2, order: 3000 });
    this.given.moveRoot.append(cloud);
    await cloud.tween().to(0.2, { scaleX: 1, scaleY: 1, angle: 30 }, 'backOut').end();
    await cloud
      .tween()
      .to(0.09, { angle: -25, scaleX: 1.12 })
      .to(0.09, { angle: 25, scaleX: 0.95 })
      .repeat(2)
      .end();
    cloud
      .tween()
      .to(0.2, { opacity: 0, scaleX: 1.3, scaleY: 1.3 })
      .call(() => cloud.destroy());
  }

  protected override culprits(): Culprit[] {
    return (this.now.quarrel ?? []).map((i) => this.people[i]);
  }
}
