import { uiModule } from '../../framework/boxes';
import { invite } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { glide } from '../../kit/carry';
import { wriggle } from '../../kit/hop';
import { between, distance, distanceToSegment, type Node, type Point, plus } from '../../stage';
import { PourLevel } from './PourLevel';
import type { Glass } from './pour';
import * as riddles from './riddles';
import { Stream } from './Stream';
import { type Deed, filling, type Sink } from './tap';
import { Vessel } from './Vessel';

const NEAR = 100;
const TAP = 'tap';
/** How far a bottle leans that is poured away. */
const AWAY = { x: 60, y: 100 };

/** Two bottles and a tap: whatever is measured comes from pouring one into the other. */
export class KAV_WaterInjection extends PourLevel<
  Sink,
  Deed,
  { Watertap: Node; connectionPoint: Point; spout: Point }
> {
  protected readonly glasses: readonly Glass[] = riddles.fourLitres;
  /** Whoever stands under the tap can pour from there. */
  protected readonly isStraight: boolean = true;
  readonly rules = filling(this.glasses, this.isStraight);
  protected override readonly full: string = '杯中水满了';
  protected override readonly empty: string = '杯中没水，倒不了水';

  // ---- Bottles that are carried

  /** Where a bottle stands under the tap: its foot is always on the grate. */
  private placeUnder(i: number): Point {
    const { connectionPoint, vessels } = this.given;
    return plus(connectionPoint, { x: 0, y: vessels[i].height / 2 });
  }

  protected override homeOf(i: number): Point {
    return this.now.under === i ? this.placeUnder(i) : super.homeOf(i);
  }

  /** Whoever lets go of it with its middle on the grate means that, too. */
  private isNearTap(i: number): boolean {
    const { connectionPoint, vessels } = this.given;
    return distanceToSegment(vessels[i].position, connectionPoint, this.placeUnder(i)) < NEAR;
  }

  protected override goalOf(carried: number): string | undefined {
    const { under } = this.now;
    const { vessels } = this.given;
    const isFree = under === undefined || under === carried;
    const other = vessels.findIndex(
      (node, i) => i !== carried && distance(node.position, vessels[carried].position) < NEAR,
    );
    if (this.isStraight && other >= 0) return String(other);
    if (isFree && this.isNearTap(carried)) return TAP;
    return this.isStraight || under !== carried ? super.goalOf(carried) : undefined;
  }

  protected override settle(carried: number, goal?: string): void {
    const isUnder = this.now.under === carried;
    if (goal === TAP && !isUnder) this.take({ put: carried });
    else if (goal === undefined && isUnder) {
      // It was meant for the other bottle.
      if (super.goalOf(carried) !== undefined) uiModule.showMessageBox('先放回桌上，再倒过去');
      this.take('back');
    } else super.settle(carried, goal === TAP ? undefined : goal);
  }

  // ---- The tap, and what is poured away

  OnBtnTapePour(): void {
    const { under } = this.now;
    if (!this.isFree) return;
    if (under === undefined) for (const bottle of this.given.vessels) wriggle(bottle);
    else this.take('fill');
  }

  OnBtnPour(bottle: string): void {
    this.take({ away: Number(bottle) });
  }

  protected override refuse(turn: Deed): void {
    if (turn === 'fill') uiModule.showMessageBox('杯中水满了');
    else if (typeof turn === 'object' && 'away' in turn) uiModule.showMessageBox('杯中已经没水了');
    else super.refuse(turn);
  }

  override wayOf(turn: Deed): Point[] {
    if (turn === 'fill') return [this.given.Watertap.position];
    if (turn === 'back' && this.now.under !== undefined)
      return [this.homeOf(this.now.under), super.homeOf(this.now.under)];
    if (typeof turn === 'string') return [];
    if ('put' in turn) return [this.homeOf(turn.put), this.placeUnder(turn.put)];
    if ('away' in turn) return [this.node.find(`btnPour${turn.away}`)?.position ?? { x: 0, y: 0 }];
    return super.wayOf(turn);
  }

  protected override async show(turn: Deed, before: Sink): Promise<void> {
    if (turn === 'fill') await this.fill(before);
    else if (turn === 'back' && before.under !== undefined) await this.goHome(before.under);
    else if (typeof turn === 'string') return;
    else if ('put' in turn) await this.put(turn.put);
    else if ('away' in turn) await this.pourAway(turn.away, before);
    else await super.show(turn, before);
    const { under, water } = this.now;
    const isThirsty = under !== undefined && water[under] < this.glasses[under].capacity;
    invite(this.given.Watertap, isThirsty);
  }

  private async put(bottle: number): Promise<void> {
    await glide(this.given.vessels[bottle], this.placeUnder(bottle)).end();
    soundManager.playSound('luozi');
  }

  private async fill({ water, under = 0 }: Sink): Promise<void> {
    const { Watertap, stream, spout, vessels } = this.given;
    const bottle = vessels[under].need(Vessel);
    const { capacity } = this.glasses[under];
    soundManager.playSound('squeak');
    Watertap.stopTweens();
    await Watertap.tween().to(0.08, { angle: -5 }).to(0.12, { angle: 0 }, 'backOut').end();
    const run = stream.need(Stream);
    const missing = capacity - water[under];
    await this.act(0.4 + (1.1 * missing) / capacity, (share) => {
      bottle.amount = water[under] + missing * share;
      run.run(spout, bottle.node.y + bottle.surface, bottle.share);
    });
    run.stop();
    soundManager.playSound('ding');
  }

  /** It leans outwards, where nothing stands. */
  private async pourAway(i: number, { water }: Sink): Promise<void> {
    const { vessels, stream } = this.given;
    const node = vessels[i];
    const bottle = node.need(Vessel);
    const home = node.position;
    const side = home.x < 0 ? -1 : 1;
    const floor = home.y - node.height / 2 - 26;
    const over = plus(home, { x: -side * AWAY.x, y: AWAY.y });
    const run = stream.need(Stream);
    node.order = 2000;
    const first = bottle.angleFor(water[i]);
    await this.act(0.35, (share) => {
      node.position = between(home, over, share);
      node.angle = -side * first * share;
    });
    await this.act(0.8, (share) => {
      bottle.amount = water[i] * (1 - share);
      node.angle = -side * bottle.angleFor(bottle.amount);
      run.run(bottle.lip(side), floor, 1 - share);
    });
    run.stop();
    const { angle } = node;
    await this.act(0.35, (share) => {
      node.position = between(over, home, share);
      node.angle = angle * (1 - share);
    });
    node.order = 0;
  }
}

/** The same with larger bottles, which have to come home from the tap first. */
export class KAV_WaterInjection2 extends KAV_WaterInjection {
  protected override readonly glasses = riddles.fiveLitres;
  protected override readonly isStraight = false;
  override readonly rules = filling(this.glasses, this.isStraight);
  protected override readonly full = '瓶中水满了';
  protected override readonly empty = '瓶中没水，倒不了水';
}
