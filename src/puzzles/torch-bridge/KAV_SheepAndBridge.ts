/*
 * Leads sheep over a bridge in parties of at most two, against a stock of minutes. Taps make sheep
 * ready and line them up; the button fixes the verdict, sends them walking, takes the minutes off
 * halfway and settles the party on the new bank. From the button until the arrival no input is
 * taken. The level's own side flips when a party sets out, but each sheep's side only when it
 * arrives, and several steps rely on that difference.
 */
import { uiModule } from '../../framework/boxes';
import { colours, writeNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor, feel } from '../../kit/actors';
import { Walker } from '../../kit/units';
import { LevelBase } from '../../shell/levels';
import { Component, type Node, type Point } from '../../stage';
import { quickest } from './quickest';

/** Seconds for each minute that somebody takes. */
const OneTime = 0.3;
/**
 * For the walk from the bridge to the resting place: a sheep of 12 minutes needs 2.4 seconds.
 */
const BackTime = 0.2;
const STEP = 0.4;
const PARTY = 2;
const ALARM = 0xeb1919;

/** Takes so many minutes for the bridge. */
export class BridgeSheep extends Component<{ UseTime: number; places: readonly [Point, Point] }> {
  /**
   * The bank where it last arrived. While it crosses, this still names the bank it left.
   */
  isAcross = false;
  /**
   * Waiting at the bridge or walking over it.
   */
  isReady = false;
  isSettingOut = false;

  get minutes(): number {
    return this.given.UseTime;
  }
  get home(): Point {
    return this.given.places[this.isAcross ? 1 : 0];
  }
}

/** Two at a time, never without the torch, and before the wolf comes. */
export class KAV_SheepAndBridge extends LevelBase<{
  sheep: Node[];
  /** Before the bridge on either bank: the one with the torch stands at the second place. */
  waiting: readonly [near: readonly [Point, Point], far: readonly [Point, Point]];
  torch: Node;
  /** Where it lies in the grass while nobody holds it. */
  grass: readonly [near: Point, far: Point];
  /** On the bridge: it shows which way the next ones go. */
  arrow: Node;
  TimeLabel: Node;
  Wolf: Node;
  minutes?: number;
}> {
  private CurrTime = this.given.minutes ?? 30;
  /**
   * The bank of the torch, and during a crossing the one it is heading for.
   */
  private isAcross = false;
  private CanCtr = true;

  private get flock(): BridgeSheep[] {
    return this.given.sheep.map((node) => node.need(BridgeSheep));
  }
  /** Those who will go next, the fastest first. */
  private get party(): BridgeSheep[] {
    // The filter makes a new array, so sorting it leaves the flock in the order that the ids count
    // on.
    const ready = this.flock.filter(({ isReady }) => isReady);
    return ready.sort((a, b) => a.minutes - b.minutes);
  }

  OnClickSheep(id: string): void {
    if (!this.CanCtr) return;
    const one = this.flock[Number(id)];
    // A thumb that taps twice sends nobody back.
    if (one.isSettingOut) return;
    // A sheep that is ready already may step back even when the party is full; only a third one is
    // turned away.
    if (one.isAcross !== this.isAcross) uiModule.showMessageBox('没有手电');
    else if (!one.isReady && this.party.length === PARTY)
      uiModule.showMessageBox('每次最多运两只羊');
    else {
      one.isReady = !one.isReady;
      one.isSettingOut = true;
      this.after(STEP, () => {
        one.isSettingOut = false;
      });
      soundManager.playSound('step');
      this.lineUp();
    }
  }

  /** Whoever goes waits at the bridge, and the slowest of them holds the torch. */
  private lineUp(): void {
    const { party } = this;
    const spots = this.given.waiting[this.isAcross ? 1 : 0];
    for (const one of this.flock) {
      const place = party.indexOf(one);
      // Fills the places from the end: one sheep alone gets place 1, two get 0 and 1. The slowest
      // is last and so stands where the torch belongs.
      const goal = place < 0 ? one.home : spots[place + PARTY - party.length];
      one.node.need(Walker).moveNode(goal, STEP);
    }
    // With nobody ready this is undefined, and the torch goes back to the grass.
    this.hold(party[party.length - 1]);
  }

  private hold(one?: BridgeSheep): void {
    const { torch, grass } = this.given;
    if (one) {
      // Becomes a child of its holder and so walks along; the offsets below count from the sheep.
      torch.moveTo(one.node);
      Object.assign(torch, { x: 40, y: 46 });
    } else if (this.node.isValid) {
      torch.moveTo(this.node);
      torch.position = grass[this.isAcross ? 1 : 0];
    }
  }

  OnBtnMove(): void {
    if (!this.CanCtr) return;
    const { party } = this;
    if (party.length === 0) {
      uiModule.showMessageBox('无人可过桥');
      return;
    }
    this.CanCtr = false;
    // The party is sorted, so its last member sets the pace. Twelve minutes take 12 * 0.3 = 3.6
    // seconds on the screen.
    const slowest = party[party.length - 1].minutes;
    const crossing = slowest * OneTime;
    this.isAcross = !this.isAcross;
    // Asked after the flip but before anybody's own side changes, so the party has to be counted
    // in by hand.
    const isLast = this.flock.every((one) => one.isAcross || party.includes(one));
    // Using up exactly what is left still counts as in time. Only more than that loses.
    if (slowest > this.CurrTime) this.conclude('lost');
    else if (this.isAcross && isLast) this.conclude('won');
    const ends = this.given.waiting[this.isAcross ? 1 : 0];
    party.forEach(({ node }, i) => {
      node.need(Walker).moveNode(ends[i + PARTY - party.length], crossing);
    });
    // Halfway the minutes go. If they did not suffice, the wolf comes right then, and the arrival
    // is skipped.
    this.after(crossing / 2, () => this.pass(slowest));
    this.after(crossing, () => {
      if (this.verdict !== 'lost') this.arrive(party);
    });
  }

  private pass(minutes: number): void {
    // Never shows less than nothing, even when the party took longer than there was time.
    this.CurrTime = Math.max(0, this.CurrTime - minutes);
    const { TimeLabel } = this.given;
    writeNumber(TimeLabel, 'minutes', this.CurrTime);
    const number = TimeLabel.child('minutes');
    if (number) number.color = ALARM;
    this.after(0.2, () => {
      if (number) number.color = colours.white;
    });
    soundManager.playSound('ding');
    if (this.verdict === 'lost') this.callWolf();
  }

  private arrive(party: readonly BridgeSheep[]): void {
    for (const one of party) {
      // Must come before the walk home, because home is looked up by this side.
      one.isAcross = this.isAcross;
      one.isReady = false;
      one.node.need(Walker).moveNode(one.home, one.minutes * BackTime);
    }
    this.hold();
    this.given.arrow.tween().to(0.3, { angle: this.isAcross ? -90 : 90 }, 'backOut');
    if (this.won) {
      for (const { node } of this.flock) node.getBelow(Actor)?.hop();
      this.Win();
    } else if (this.CurrTime === 0) this.callWolf();
    else {
      // Compares the best possible rest with the time. After 1 and 12 cross, 18 minutes are left
      // but 19 are needed, so the level can't be won any more.
      this.isStuck = this.least > this.CurrTime;
      this.after(0.1, () => {
        this.CanCtr = true;
      });
    }
  }

  /** The minutes that everybody still needs. */
  private get least(): number {
    const on = (bank: boolean) =>
      this.flock.filter(({ isAcross }) => isAcross === bank).map(({ minutes }) => minutes);
    return quickest(on(false), on(true), this.isAcross);
  }

  /** He fetches everybody who is not across. */
  private callWolf(): void {
    this.conclude('lost');
    const { Wolf } = this.given;
    // Being ready adds those on the bridge, also one who is bringing the torch back and still
    // counts as across.
    const left = this.flock.filter(({ isAcross, isReady }) => !isAcross || isReady);
    Wolf.active = true;
    // One chain for the whole hunt, so the sheep are caught one after another and the loss follows
    // the last.
    const hunt = Wolf.tween().wait(0.4);
    for (const { node } of left) {
      // Stops the walk first, so that the position copied below is where the sheep stays.
      node.stopTweens();
      feel(node, 'scared');
      hunt
        .to(0.4, { ...node.position }, 'quadIn')
        .call(() => {
          node.active = false;
          soundManager.playSound('Attack');
        })
        .wait(0.1);
    }
    hunt.call(() => this.Lose(Wolf));
  }
}
