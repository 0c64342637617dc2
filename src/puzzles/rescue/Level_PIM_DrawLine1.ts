import { Actor } from '../../kit/actors';
import { type DrawMan, TimedRescue } from '../../kit/draw';
import { remark } from '../../kit/remark';
import { distance, length, type Node, type Point } from '../../stage';
import { Body } from '../../stage/physics';

/** Px/s. */
const CALM = 25;
const FAST = 100;
/** What was never nearer (px) has hurt nobody. */
const CLOSE = 200;

export interface Words {
  /** What whoever is hurt says about what came, in levels whose first idea is sure to fail. */
  lament?: string;
  /** What he says instead, no matter what has hurt him. */
  wish?: string;
  /** What he says when he is saved and nothing has got to him. */
  relief?: string;
}

/** The little man stands still. */
export class Level_PIM_DrawLine1 extends TimedRescue<Words> {
  protected readonly lessTimeNum = 4;
  /** Nothing has got to anybody, or it was held there. */
  private isHeld = true;

  override update(seconds: number): void {
    super.update(seconds);
    if (!this.running || this.hadEnd) return;
    for (const man of this.men) this.shrink(man);
    this.watch();
  }

  private watch(): void {
    const coming = this.allRig.filter(
      ({ node, velocity }) => length(velocity) > FAST && !this.men.includes(node),
    );
    const isClose = ({ worldCenter }: Body) =>
      this.men.some((man) => distance(worldCenter, man.worldPosition) < CLOSE);
    this.isHeld = coming.length === 0 || (this.isHeld && !coming.some(isClose));
  }

  protected override complaintOf(man: DrawMan): string | undefined {
    const { lament, wish } = this.given;
    const own = super.complaintOf(man);
    if (!man.hurtBy) return undefined;
    if (wish || !lament) return wish ?? own;
    if (own && (this.isHeld || man.isFromAbove)) return own;
    return this.isHeld ? '线把我推下去了！' : lament;
  }

  /** Whoever falls, or is being pushed off a cliff, isn't saved yet. */
  protected override get isMoving(): boolean {
    return this.men.some((man) => length(man.need(Body).velocity) > CALM);
  }

  /** Nothing moves him any more. */
  override Win(position?: Point): void {
    super.Win(position);
    for (const man of this.men) man.need(Body).type = 'static';
    const { protectedMan: man, relief } = this.given;
    if (relief && this.isHeld && this.won) remark(man, relief);
  }

  /** He bends away from what comes. */
  private shrink(man: Node): void {
    const threat = this.threatTo(man);
    const side = threat ? Math.sign(threat.worldCenter.x - man.worldPosition.x) : 0;
    man.need(Actor).lean(7 * side);
  }
}
