import { soundManager } from '../../framework/soundManager';
import { Actor, feel } from '../../kit/actors';
import { placeOf } from '../../kit/board';
import { Walker } from '../../kit/units';
import {
  drawing,
  length,
  minus,
  type Node,
  type Overlap,
  type OverlapListener,
  type Point,
  plus,
  times,
} from '../../stage';
import type { KAV_ThroughRiver } from './KAV_ThroughRiver';
import type { Laid, River, Walk } from './river';
import { PITCH, type Step, stepsOver, straightTo } from './steps';

/** How far sheep throw each other back, and in how many seconds. */
const KNOCK = { reach: 100, seconds: 0.5 };

/** A sheep that goes wherever planks lead it. */
export class ThroughItem extends Walker<{ river: River; cell: number }> implements OverlapListener {
  GameWin = false;
  /** Caught, or thrown back by another sheep: nothing else happens to it. */
  WasCathed = false;
  private level: KAV_ThroughRiver | null = null;

  show(mood: Actor['mood']): void {
    feel(this.node, mood);
  }

  protected override stride(left: boolean): void {
    super.stride(left);
    soundManager.playSound('step');
  }

  /** Where planks lead it. */
  wayOver(planks: readonly Laid[]): { walk: Walk; steps: Step[] } {
    const { river, cell } = this.given;
    const walk = river.walk(cell, planks);
    const steps: Step[] = [];
    for (const leg of walk.legs)
      steps.push(...stepsOver(river, leg, steps.at(-1)?.place ?? this.node.position));
    return { walk, steps };
  }

  MoveStart(level: KAV_ThroughRiver, planks: readonly Laid[]): void {
    this.level = level;
    const { walk, steps } = this.wayOver(planks);
    this.follow(steps, () => this.arrive(level, walk));
  }

  private arrive(level: KAV_ThroughRiver, { ending, end }: Walk): void {
    const place = placeOf(this.given.river.grid, end, PITCH);
    const goOn = (then: () => void) => this.follow([straightTo(this.node.position, place)], then);
    if (ending === 'goal') goOn(() => this.eat(level, level.thingOn(end)));
    else if (ending === 'water') goOn(() => this.sink(level));
    else if (ending === 'wolf') this.WasCath(level, end);
    else {
      this.show('sad');
      level.Lose(ending === 'stone' ? level.thingOn(end) : this.node);
    }
  }

  private eat(level: KAV_ThroughRiver, cabbage: Node): void {
    this.GameWin = true;
    cabbage.tween().to(0.15, { scaleX: 1.2, scaleY: 1.2 }).to(0.15, { scaleX: 0, scaleY: 0 });
    this.show('happy');
    this.node.getBelow(Actor)?.hop(2);
    soundManager.playSound('PlayerEat');
    level.CheckGameWin();
  }

  private WasCath(level: KAV_ThroughRiver, cell: number): void {
    this.WasCathed = true;
    this.show('scared');
    const { grid } = this.given.river;
    const isOwnCell = grid.signs[cell] === 'W';
    const place = isOwnCell ? this.node.position : placeOf(grid, cell, PITCH);
    this.follow([straightTo(this.node.position, place)], () => level.leap(cell, this.node));
  }

  /** Two sheep that meet throw each other into the water. */
  onOverlapEnter(other: Overlap): void {
    const { level } = this;
    if (!level || this.WasCathed || !other.node.get(ThroughItem)) return;
    this.WasCathed = true;
    this.show('scared');
    soundManager.playSound('knock');
    const away = minus(this.node.position, other.node.position);
    const place = plus(this.node.position, times(away, KNOCK.reach / Math.max(1, length(away))));
    this.node.stopTweens('walk');
    this.node
      .tween()
      .tagged('walk')
      .to(KNOCK.seconds, { ...place }, 'quadOut')
      .call(() => this.sink(level));
  }

  private sink(level: KAV_ThroughRiver): void {
    const { node } = this;
    this.show('scared');
    soundManager.playSound('splash');
    node.getBelow(Actor)?.rest();
    for (const child of node.children)
      child.tween().by(0.8, { y: -60, angle: -15 }, 'quadIn').to(0.1, { opacity: 0 });
    this.splash(node.position);
    this.after(0.8, () => level.Lose(node));
  }

  private splash(place: Point): void {
    const circle = { circle: { x: 0, y: 0 }, radius: 46 };
    const ring = drawing(
      { ...place, scale: 0.1, order: this.node.order + 1 },
      { ...circle, stroke: { color: 0xffffff, width: 9 } },
      { ...circle, radius: 26, stroke: { color: 0xffffff, width: 6 } },
    );
    this.node.parent?.append(ring);
    ring.tween().to(0.5, { scaleX: 1, scaleY: 0.6 }, 'quadOut').to(0.5, { opacity: 0 });
  }
}
