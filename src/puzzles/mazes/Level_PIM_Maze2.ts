import { soundManager } from '../../framework/soundManager';
import { hearFinger } from '../../kit/board';
import { hop, tipOver } from '../../kit/hop';
import { Haste } from '../../kit/hurry';
import type { Ink } from '../../kit/line';
import { sayDrawn } from '../../kit/remark';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import { between, distance, minus, type Node, type Point, plus } from '../../stage';
import { physics } from '../../stage/physics';
import { Food } from './Food';
import { playStep, Trail } from './Trail';

/** How near to a pen a finger takes it up. */
const THUMB = 44;

/** One of the two, with his pen and his goal. */
export interface Walker {
  node: Node;
  pen: Node;
  draw: Node;
  ink: Ink;
  target: Node;
}

/**
 * Two walk at the same time, each on the way that was drawn for him. They must both arrive, and
 * never meet. The walk begins as soon as both have a way.
 */
export class Level_PIM_Maze2 extends LevelBase<{
  mazePanel: Node;
  walkers: Walker[];
  /** How near is met, or arrived. */
  dis?: number;
  /** Seconds for each point of a way. */
  moveTime?: number;
}> {
  private readonly walkers = this.given.walkers.map((walker) => ({
    ...walker,
    trail: new Trail(walker.pen, walker.draw, walker.ink),
    shadow: Object.assign(walker.node.clone(), { active: false, opacity: 165 }),
  }));
  protected override readonly glad = this.given.walkers.map(({ node }) => node);
  private readonly dis = this.given.dis ?? 40;
  private readonly moveTime = this.given.moveTime ?? 0.05;

  override Init(levelInfo: LevelInfo): Promise<void> {
    const page = super.Init(levelInfo);
    this.given.mazePanel.append(...this.walkers.map(({ shadow }) => shadow));
    let held: { trail: Trail; grip: Point; before: number } | null = null;
    const take = (at: Point) => {
      const near = this.walkers.find(({ pen }) => distance(pen.position, at) <= THUMB);
      if (!near) return null;
      const { trail, pen } = near;
      return { trail, grip: minus(pen.position, at), before: trail.points.length };
    };
    hearFinger(this.given.mazePanel, this, 10, {
      start: (at) => {
        held = take(at);
        if (this.verdict) {
          this.haste.tap();
          return;
        }
        const { walkers } = this;
        const done = walkers.find(
          ({ node, trail }) => trail.points.length > 0 && distance(node, at) <= THUMB,
        );
        if (done && !held) sayDrawn(done.node);
        // Who is touched answers; a touch beside them shows whom to touch.
        else for (const { node, trail } of walkers) if (!held || held.trail === trail) hop(node);
      },
      follow: (at) => {
        held ??= take(at);
        if (this.verdict || !held) return;
        held.trail.lead(plus(at, held.grip));
        this.foresee(held.trail);
      },
      lift: () => {
        if (this.verdict) return;
        const waiting = this.walkers.filter(({ trail }) => trail.points.length === 0);
        if (waiting.length === 0) this.run();
        // "And what about me?"
        else if (held) for (const { node } of waiting) hop(node, 2);
      },
      lose: () => {
        if (!this.verdict) held?.trail.goBack(held.before);
      },
    });
    return page;
  }

  /** While a way is drawn, the other one's shadow shows where he will be by then. */
  private foresee(drawn: Trail): void {
    for (const { trail, shadow } of this.walkers) {
      const { points } = trail;
      const there = points[Math.min(drawn.points.length, points.length) - 1];
      shadow.active = trail !== drawn && there !== undefined;
      if (there) shadow.position = there;
    }
  }

  private get haste(): Haste {
    return this.given.mazePanel.need(Haste);
  }

  private async run(): Promise<void> {
    const { meeting } = this;
    const missed = this.walkers
      .filter(({ trail, target }) => distance(trail.place(Infinity), target.position) >= this.dis)
      .map(({ target }) => target);
    this.conclude(meeting < 0 && missed.length === 0 ? 'won' : 'lost');
    for (const { shadow } of this.walkers) shadow.active = false;
    this.haste.setOff();
    await Promise.all(this.walkers.map((walker) => this.walk(walker, meeting)));
    this.haste.arrive();
    await this.wait(2 * this.moveTime);
    if (this.hadEnd) return;
    if (missed.length > 0) return this.Lose(...missed);
    for (const { node, target } of this.walkers) {
      hop(node, 4, 20);
      target.get(Food)?.eat();
    }
    this.Win();
  }

  private async walk(
    { node, trail }: { node: Node; trail: Trail },
    meeting: number,
  ): Promise<void> {
    for (const [i, point] of trail.points.entries()) {
      if (this.hadEnd) return;
      playStep(i);
      await node
        .tween()
        .to(this.moveTime / this.haste.factor, { ...point })
        .end();
      if (i === meeting) this.quarrel();
    }
  }

  /** The point of their ways at which they see each other, and are near; -1 when they never do. */
  private get meeting(): number {
    const { mazePanel } = this.given;
    const [one, other] = this.walkers.map(({ trail }) => trail);
    const longest = Math.max(one.points.length, other.points.length);
    return Array.from({ length: longest }, (_, i) => [one.place(i), other.place(i)]).findIndex(
      ([a, b]) =>
        distance(a, b) < this.dis &&
        physics.castRay(mazePanel.toWorld(a), mazePanel.toWorld(b)).length === 0,
    );
  }

  private quarrel(): void {
    if (this.hadEnd) return;
    const [a, b] = this.walkers.map(({ node }) => node);
    soundManager.playSound('Attack');
    for (const node of [a, b]) {
      node.stopTweens();
      tipOver(node);
    }
    this.ShowObj('ef_Die', (dust) => {
      dust.worldPosition = between(a.worldPosition, b.worldPosition, 0.5);
    });
    this.Lose(a);
  }
}
