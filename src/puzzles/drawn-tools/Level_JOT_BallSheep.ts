import { Actor } from '../../kit/actors';
import type { TOUCH_TYPE } from '../../shell/levels';
import { distance, minus, type Node, type Point, type Touch } from '../../stage';
import { Body, Collider, physics } from '../../stage/physics';
import { Sling } from './sling';
import { ToolLevel } from './ToolLevel';

/** How near to the stone (px) a finger must begin. */
const REACH = 180;
const SECONDS = 4;
/** Stones fly fast and fall fast. */
const GRAVITY = { x: 0, y: -900 };

/**
 * The drawn shape is the stone of a sling, with which all sheep must be shot into their pen. It is
 * drawn over the sling, which stops no pen.
 */
export class Level_JOT_BallSheep extends ToolLevel<{
  yangNodes: Node;
  winNode: Node;
  sling: Node;
}> {
  private holding?: Touch;
  private isCounting = false;

  override onLoad(): void {
    physics.gravity = GRAVITY;
  }

  private get sling(): Sling {
    return this.given.sling.need(Sling);
  }

  protected override make(stroke: readonly Point[]): void {
    super.make(stroke);
    if (this.tool) this.sling.lay(this.tool);
    this.after(0.5, () => this.teach());
  }

  /** Nobody needs it who pulls already. */
  protected override teach(): void {
    if (!this.holding && !this.isCounting) super.teach();
  }

  protected override DrawMove(kind: TOUCH_TYPE, touch: Touch): void {
    const { tool, holding } = this;
    if (!tool) {
      super.DrawMove(kind, touch);
      return;
    }
    const { phyStage } = this.given;
    const start = touch.startIn(phyStage);
    if (!holding && !this.hadEnd && distance(start, tool.position) < REACH + tool.width / 2) {
      this.holding = touch;
      this.sling.grab();
    }
    if (this.holding === touch) this.sling.pullBy(minus(touch.in(phyStage), start));
  }

  protected override forget(): void {
    if (this.holding) this.sling.putBack();
    this.holding = undefined;
    super.forget();
  }

  protected override Draw(): boolean {
    if (!this.tool) return super.Draw();
    if (this.holding) this.shoot();
    return false;
  }

  private shoot(): void {
    this.holding = undefined;
    if (!this.sling.letGo() || this.isCounting) return;
    this.isCounting = true;
    this.countDown(SECONDS, () => this.judge());
  }

  private judge(): void {
    const { yangNodes, winNode } = this.given;
    const outside = yangNodes.children.filter((sheep) => !winNode.holds(sheep.worldPosition));
    if (outside.length > 0) this.Lose(...outside);
    else this.Win({ x: 375, y: 700 });
  }

  /** They get up again, on the ground of their pen. */
  override Win(position?: Point): void {
    super.Win(position);
    this.takeStoneAway();
    for (const sheep of this.given.yangNodes.children) {
      sheep.need(Body).fixedRotation = true;
      sheep.tween().to(0.3, { angle: 360 * Math.round(sheep.angle / 360) }, 'backOut');
      const actor = sheep.need(Actor);
      actor.mood = 'happy';
      actor.hop();
    }
  }

  /** A sheep may lie on it, high above the pen. */
  private takeStoneAway(): void {
    const { tool } = this;
    if (!tool) return;
    tool.need(Collider).sensor = true;
    tool.need(Body).type = 'static';
    tool.tween().to(0.2, { opacity: 0 });
  }
}
