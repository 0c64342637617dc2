import { colours, type ProgressBar, popIn } from '../../framework/parts';
import { CUT_THROUGH, CutLevel, SHORT } from '../../kit/cut';
import {
  distance,
  distanceToSegment,
  dot,
  drawing,
  minus,
  type Node,
  type Point,
  type Prefab,
  plus,
  stage,
  times,
  unit,
} from '../../stage';
import type { Land } from './Land';
import type { Scenery } from './Scenery';
import { Thief } from './Thief';

export interface Territory {
  land: Land;
  scenery: Scenery;
  areaProgressBar: ProgressBar;
  /** Words that are shown when only a little is missing. */
  nearly: Node;
  thiefProto: Prefab;
  /** Where each of them starts. */
  thiefCreatePoints: readonly Point[];
  police_1: Node;
  police_2: Node;
}

/** The land is small enough below this share. */
const GOAL = 0.3;
/** Up to this share the bar looks as if it was at its mark. */
const NEARLY = 0.34;

/** Px from the new fence within which somebody stood in its way, and half the gap that he leaves. */
const ON_FENCE = 60;
const GAP = 55;

/** Thieves roam on fenced land. Strokes cut off what they don't need, until they are fenced in. */
export abstract class TerritoryLevel extends CutLevel<Territory> {
  /** Px per second. */
  protected abstract readonly moveSpeed: number;
  /** How many steps ahead thieves see the fence. */
  protected abstract readonly foresight: number;
  /** How far from their starting points they may begin. */
  protected abstract readonly scatter: number;
  /** Steps for which they wait at first. */
  protected abstract pause: number;

  /** What is still fenced in. */
  land = this.given.land;
  thieves: Thief[] = [];

  /** The stroke that cuts when the finger drew this one. */
  protected abstract reach(from: Point, to: Point): [from: Point, to: Point];

  override start(): void {
    const { thiefCreatePoints, thiefProto, areaProgressBar } = this.given;
    const chance = () => this.scatter * stage.random();
    for (const { x, y } of thiefCreatePoints) {
      const thief = Object.assign(thiefProto(), { x: x + chance(), y: y + chance(), order: 88 });
      this.node.append(thief.add(Thief));
      this.thieves.push(thief.need(Thief));
    }
    areaProgressBar.share = 1;
  }

  /** The pieces that a finger's stroke would make. */
  tryCut(from: Point, to: Point): Land[] {
    return this.land.cut(...this.reach(from, to));
  }

  protected override mayCut(from: Point, to: Point): boolean {
    return !this.hadEnd && this.tryCut(from, to).length > 0;
  }

  /** Newcomers stop on the land. A tap is no stroke. */
  protected override refuse(from: Point, to: Point): void {
    if (this.verdict || distance(from, to) < SHORT) return;
    this.given.scenery.explain(CUT_THROUGH);
  }

  /** Thieves keep the piece on which most of them are. */
  protected cutNew(from: Point, to: Point): boolean {
    const pieces = this.tryCut(from, to);
    const counts = pieces.map(
      (piece) => this.thieves.filter(({ node }) => piece.holds(node.position)).length,
    );
    const kept = counts.indexOf(Math.max(...counts));
    this.land = pieces[kept];
    const free = pieces.filter((_, i) => i !== kept);
    this.given.scenery.fenceOff(this.land, free);
    const strays = this.thieves.filter(({ node }) => !this.land.keeps(node.position));
    if (strays.length > 0) this.letGo(strays);
    else this.giveBack(free);
    return true;
  }

  private letGo(strays: readonly Thief[]): void {
    this.thieves = this.thieves.filter((thief) => !strays.includes(thief));
    for (const thief of strays) thief.runOff();
    this.showGap(strays);
    this.given.scenery.mourn();
    this.Lose(...strays.map(({ node }) => node));
  }

  /** A fence can't be built through somebody: there it shines red. */
  private showGap(strays: readonly Thief[]): void {
    const gaps = this.land.newSides.flatMap(([from, to]) => {
      const along = unit(minus(to, from));
      return strays
        .filter(({ node }) => distanceToSegment(node.position, from, to) < ON_FENCE)
        .map(({ node }) => {
          const at = plus(from, times(along, dot(minus(node.position, from), along)));
          const line = [-GAP, GAP].map((aside) => plus(at, times(along, aside)));
          return { line, stroke: { color: colours.harm, width: 26 } };
        });
    });
    this.node.append(drawing({ name: 'gap', order: 87 }, ...gaps));
  }

  private giveBack(free: readonly Land[]): void {
    const { areaProgressBar, land, nearly, scenery } = this.given;
    const share = this.land.area / land.area;
    areaProgressBar.share = share;
    scenery.giveBack(free);
    nearly.active = share >= GOAL && share < NEARLY;
    if (nearly.active) popIn(nearly);
    if (share >= GOAL) return;
    scenery.celebrate(this.thieves.map(({ node }) => node));
    this.Win();
  }

  override update(seconds: number): void {
    if (this.won || --this.pause > 0) return;
    const step = this.moveSpeed * seconds;
    for (const thief of this.thieves) thief.roam(this.land, step, this.foresight, seconds);
  }
}
