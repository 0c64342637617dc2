import { popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { hearSettling } from '../../kit/carry';
import { Face } from '../../kit/face';
import { hop } from '../../kit/hop';
import { remark } from '../../kit/remark';
import { TurnLevel } from '../../kit/turns';
import type { Culprit, LevelInfo } from '../../shell/levels';
import { Drawing, distance, minus, type Node, type Point } from '../../stage';
import { coat } from './coat';
import { type Dab, type Goal, MapColouring, type MapState, type Paint, regionAt } from './map';

/** So near the other paint a drop falls into it. */
const NEAR = 90;

/** There are only two paints for a map that needs three. They are carried there, or tapped and then the place. */
export class Level_REM_ColorComplex extends TurnLevel<
  MapState,
  Dab,
  {
    /** Holds the map and the drops, and hears the fingers. */
    table: Node;
    map: Node;
    regions: readonly Node[];
    /** What a finger takes out of each bowl. */
    drops: Readonly<Record<Paint, Node>>;
    bowls: readonly Node[];
  }
> {
  readonly rules = new MapColouring();
  protected override readonly glad = this.given.regions;
  private readonly homes = new Map<Node, Point>();
  private hasComplained = false;
  /** The paint that was tapped: it goes wherever is tapped next. */
  private chosen?: Paint;

  override Init(info: LevelInfo): Promise<void> {
    const { drops, table } = this.given;
    for (const drop of Object.values(drops)) this.homes.set(drop, drop.position);
    hearSettling<Paint, Goal>(table, this, {
      things: () => (this.isFree ? this.rules.paints(this.now) : []),
      away: (paint, place) => distance(place, drops[paint]) - 60,
      nodeOf: (paint) => drops[paint],
      goalOf: (paint) => this.under(paint),
      foretell: (paint, goal) => this.foretell(paint, goal),
      lift: () => this.choose(),
      settle: (paint, goal, isTap) => {
        this.settle(paint, goal);
        if (isTap) this.choose(paint);
      },
    });
    table.onTouch({ start: (touch) => this.paintAt(touch.in(table)) }, this);
    return super.Init(info);
  }

  private choose(paint?: Paint): void {
    const swell = (of: Paint, scale: number) => {
      const drop = this.given.drops[of];
      drop.stopTweens();
      drop.tween().to(0.15, { scaleX: scale, scaleY: scale }, 'backOut');
    };
    if (this.chosen) swell(this.chosen, 1);
    this.chosen = paint;
    if (paint) swell(paint, 1.2);
  }

  private paintAt(place: Point): void {
    const region = regionAt(minus(place, this.given.map));
    if (this.chosen && region !== undefined) this.take([this.chosen, region]);
  }

  private homeOf(drop: Node): Point {
    return this.homes.get(drop) ?? drop.position;
  }

  private under(paint: Paint): Goal | undefined {
    const { bowls, drops, map } = this.given;
    const drop = drops[paint];
    const home = this.homeOf(drop);
    const isInOther = bowls.some(
      (bowl) => distance(bowl, home) > NEAR && distance(bowl, drop) < NEAR,
    );
    return isInOther ? 'paint' : regionAt(minus(drop, map));
  }

  /** The region that would get the paint shows it already. */
  private foretell(paint: Paint, goal?: Goal): void {
    this.given.regions.forEach((region, i) => {
      const now = i === goal ? paint : this.now.regions[i];
      region.children[0]
        .need(Drawing)
        .clear()
        .draw(...coat(i, now, i === goal));
    });
  }

  private settle(paint: Paint, goal: Goal | undefined): void {
    const { bowls, drops } = this.given;
    const drop = drops[paint];
    if (paint === 'O' && goal === 'paint') {
      const bowl = bowls.find((one) => distance(one, drop) < NEAR);
      if (bowl) this.homes.set(drop, bowl.position);
    }
    const home = this.homeOf(drop);
    drop.stopTweens();
    Object.assign(drop, { ...home, order: 0 });
    popIn(drop, 0.25);
    if (goal !== undefined) this.take([paint, goal]);
  }

  protected async show([paint, onto]: Dab): Promise<void> {
    if (onto === 'paint') return this.mix(paint);
    soundManager.playSound('plate');
    this.foretell(paint);
    hop(this.given.regions[onto]);
    const clashes = this.rules.clashes(this.now);
    this.given.regions.forEach((region, i) => {
      const isBare = this.now.regions[i] === '.';
      region.need(Face).look = clashes.includes(i) ? 'sad' : isBare ? 'asleep' : 'happy';
    });
    if (clashes.includes(onto)) {
      this.say('撞衫啦！', this.given.regions[onto]);
      await this.wait(0.4);
    } else if (clashes.length === 0) this.askForThird();
  }

  /** The last region touches both paints, and tells what it would like. */
  private askForThird(): void {
    const { regions, isMixed } = this.now;
    const last = regions.indexOf('.');
    if (isMixed || regions.split('.').length !== 2) return;
    this.say('我想要第三种颜色！', this.given.regions[last]);
    for (const drop of Object.values(this.given.drops)) if (drop.active) hop(drop, 2, 24);
  }

  private say(words: string, { x, y }: Point): void {
    remark(this.given.map, words, { x: x * 0.8, y: y + 130 });
  }

  /** The new paint comes up where the drop has fallen. */
  private async mix(paint: Paint): Promise<void> {
    const { drops } = this.given;
    soundManager.playSound('merge');
    const target = drops[paint === 'R' ? 'Y' : 'R'];
    drops.R.active = false;
    drops.Y.active = false;
    const { O } = drops;
    this.homes.set(O, this.homeOf(target));
    Object.assign(O, { ...this.homeOf(target), active: true });
    popIn(O, 0.4);
    await this.wait(0.4);
  }

  override update(): void {
    super.update();
    if (!this.isStuck || this.hasComplained) return;
    this.hasComplained = true;
    this.say('红色和黄色都没有了……', { x: 0, y: -420 });
  }

  protected override culprits(): Culprit[] {
    return this.rules.clashes(this.now).map((i) => this.given.regions[i]);
  }
}
