import type { ProgressBar } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { CutLevel } from '../../kit/cut';
import { type Node, type Point, type Prefab, stage } from '../../stage';
import type { Land } from './Land';
import type { Scenery } from './Scenery';
import { Thief } from './Thief';

export interface Territory {
  land: Land;
  scenery: Scenery;
  areaProgressBar: ProgressBar;
  thiefProto: Prefab;
  /** Where each of them starts. */
  thiefCreatePoints: readonly Point[];
  police_1: Node;
  police_2: Node;
}

/** The land is small enough below this share. */
const GOAL = 0.3;

/** Thieves roam on fenced land. Strokes cut off what they don't need, until they are fenced in. */
export abstract class TerritoryLevel extends CutLevel<Territory> {
  /** Px per second. */
  protected abstract readonly moveSpeed: number;
  /** How many steps ahead thieves see the fence. */
  protected abstract readonly foresight: number;
  /** How far from their starting points they may begin. */
  protected abstract readonly scatter: number;
  /** Steps for which they wait at first. */
  protected abstract test: number;

  /** What is still fenced in. */
  land = this.given.land;
  thiefArr: Thief[] = [];

  /** The stroke that cuts when the finger drew this one. */
  protected abstract reach(from: Point, to: Point): [from: Point, to: Point];

  override start(): void {
    const { thiefCreatePoints, thiefProto, areaProgressBar } = this.given;
    const chance = () => this.scatter * stage.random();
    for (const { x, y } of thiefCreatePoints) {
      const thief = Object.assign(thiefProto(), { x: x + chance(), y: y + chance(), order: 88 });
      this.node.append(thief.add(Thief));
      this.thiefArr.push(thief.need(Thief));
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

  protected cutNew(from: Point, to: Point): boolean {
    const pieces = this.tryCut(from, to);
    const thievesOn = (piece: Land) =>
      this.thiefArr.filter(({ node }) => piece.holds(node.position));
    const most = Math.max(...pieces.map((piece) => thievesOn(piece).length));
    const kept = pieces.findIndex((piece) => thievesOn(piece).length === most);
    const dropped = pieces.filter((_, i) => i !== kept);
    this.land = pieces[kept];
    const { scenery, land: whole, areaProgressBar } = this.given;
    scenery.giveBack(dropped, this.land);
    this.escape(this.thiefArr.filter(({ node }) => !this.land.keeps(node.position)));
    if (this.hadEnd) return true;
    const share = this.land.area / whole.area;
    areaProgressBar.share = share;
    if (share < GOAL) this.fenceIn();
    return true;
  }

  private escape(thieves: readonly Thief[]): void {
    if (thieves.length === 0) return;
    this.thiefArr = this.thiefArr.filter((thief) => !thieves.includes(thief));
    for (const thief of thieves) thief.runOff();
    this.given.scenery.mourn();
    this.Lose(...thieves.map(({ node }) => node));
  }

  private fenceIn(): void {
    for (const { node } of this.thiefArr) node.need(Actor).mood = 'scared';
    this.given.scenery.celebrate(this.thiefArr.map(({ node }) => node));
    soundManager.playSound('lineDrop');
    this.Win();
  }

  override update(seconds: number): void {
    if (this.won || --this.test > 0) return;
    const step = this.moveSpeed * seconds;
    for (const thief of this.thiefArr) thief.roam(this.land, step, this.foresight, seconds);
  }
}
