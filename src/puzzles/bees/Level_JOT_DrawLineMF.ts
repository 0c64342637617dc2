import type { Mood } from '../../kit/actors';
import { JOT_mafengwo, JOT_mfLine, mafengMan } from '../../kit/bees';
import { Impact } from '../../kit/bodies';
import { Band, LINE, TimedRescue } from '../../kit/draw';
import { remark } from '../../kit/remark';
import { type Culprit, GAME_EVENT, type LevelInfo, TOUCH_TYPE } from '../../shell/levels';
import { distance, lengthOf, Node, type Point, stage, type Touch } from '../../stage';
import { Collider, physics } from '../../stage/physics';

/** Px from which on a stroke is one. */
const SHORTEST = 80;
/** Px of a band's edge. */
const WIDEST = 2400;
/** How far from him bees look for a gap. */
const ROUND = 330;
/** A bee this near is frightening. */
const NEAR = 260;

export interface SwarmRules {
  /** Until the time is up; 10 when left out. */
  seconds?: number;
  /** Of the whole line, however long it is. */
  lineMass?: number;
  lineRestitution?: number;
  /** Two fingers may draw together. */
  isDoubleDraw?: boolean;
  /** The only spring that is loaded, where not all are. */
  tanhuangNode?: Node;
}

/** One line must keep the bees away until the time is up. */
export class Level_JOT_DrawLineMF extends TimedRescue<SwarmRules> {
  protected readonly lessTimeNum: number = this.given.seconds ?? 10;
  protected override readonly isPenSolid = true;
  protected override readonly pens = this.given.isDoubleDraw ? 2 : 1;
  protected hives: JOT_mafengwo[] = [];
  private band = new Band();
  private hasComplained = false;

  override Init(levelInfo: LevelInfo): Promise<void> {
    this.hives = this.given.phyStage.getAllBelow(JOT_mafengwo);
    // Where there are two to protect, every second hive is after the other one.
    for (const [i, { given }] of this.hives.entries()) {
      const man = this.men[i % this.men.length];
      given.attNode ??= man;
      given.attTwoNode ??= this.lure(man);
    }
    return super.Init(levelInfo);
  }

  /** Bees that something keeps away from him fly after this, and so come from all sides. */
  private lure({ x, y }: Node): Node {
    const place = new Node('lure', { x: x + ROUND, y: y + 60 });
    place
      .tween()
      .to(1.3, { x: x - ROUND }, 'sineInOut')
      .to(1.3, { x: x + ROUND }, 'sineInOut')
      .forever();
    this.given.phyStage.append(place);
    return place;
  }

  protected override isLine(stroke: readonly Point[]): boolean {
    return lengthOf(stroke) >= SHORTEST;
  }

  protected override DrawMove(kind: TOUCH_TYPE, touch: Touch): void {
    if (this.running) return;
    if (kind !== TOUCH_TYPE.SINGLE && this.given.isDoubleDraw) this.drawBand(touch);
    else super.DrawMove(kind, touch);
  }

  /** Two fingers draw a closed band between them, as long as nothing stands there. */
  private drawBand(touch: Touch): void {
    if (lengthOf(this.colliderPoints) > WIDEST) return;
    const { phyStage } = this.given;
    const isFree = (next: Point, ...others: Point[]) =>
      others.every(
        (other) => physics.castRay(phyStage.toWorld(next), phyStage.toWorld(other)).length === 0,
      );
    if (!this.band.grow(touch, phyStage, isFree)) return;
    const [first, second] = this.band.edges;
    this.show([...first].reverse().concat(second, first[first.length - 1]));
  }

  protected override forget(): void {
    super.forget();
    this.band = new Band();
  }

  /** There is one line only. */
  protected override Draw(): boolean {
    if (this.running || !super.Draw()) return false;
    this.temper();
    this.attack();
    return true;
  }

  protected attack(): void {
    for (const man of this.men) man.need(mafengMan).startGame();
    for (const hive of this.hives) hive.startAtt();
    this.fireSprings();
  }

  protected fireSprings(): void {
    stage.bus.emit(GAME_EVENT.DL_TanHuang);
  }

  /** Makes the line what it is among bees. */
  private temper(): void {
    const line = this.given.phyStage.child(LINE);
    const collider = line?.need(Collider);
    if (!line || !collider?.shape || !('line' in collider.shape)) return;
    const { lineMass = 50, lineRestitution = 0.1 } = this.given;
    collider.density = lineMass / collider.shape.line.length;
    collider.friction = 0.5;
    collider.restitution = lineRestitution;
    line.attach(new JOT_mfLine()).init();
    // Bees knock all the time.
    line.need(Impact).given.pause = 1.1;
  }

  /** One sees at once what has happened, though he suffers for a while. */
  override update(seconds: number): void {
    super.update(seconds);
    const hurt = this.men.find((man) => man.get(mafengMan)?.culprit);
    const culprit = hurt?.get(mafengMan)?.culprit;
    if (!hurt || !culprit?.isValid) return;
    this.MarkLoss(culprit);
    const words = this.hives.find(({ bees }) => bees.includes(culprit))?.given.excuse;
    if (words && !this.hasComplained) remark(hurt, words, {}, 3);
    this.hasComplained = true;
  }

  protected override get isHurt(): boolean {
    return this.men.some((man) => man.need(mafengMan).isHurt);
  }

  protected override moodOf(man: Node): Mood {
    if (man.need(mafengMan).isHurt) return 'sad';
    const isNear = (bee: Node) =>
      bee.isValid && distance(bee.worldPosition, man.worldPosition) < NEAR;
    return this.hives.some(({ bees }) => bees.some(isNear)) ? 'scared' : super.moodOf(man);
  }

  override Win(position?: Point): void {
    stage.bus.emit(GAME_EVENT.STOP_ATT);
    super.Win(position);
  }

  override Lose(...culprits: Culprit[]): void {
    stage.bus.emit(GAME_EVENT.STOP_ATT);
    super.Lose(...culprits);
  }

  /** How he suffers, `mafengMan` shows. */
  protected override perish(): void {}
}
