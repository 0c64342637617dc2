import { Actor } from '../../kit/actors';
import { DrawLevelBase_1 } from '../../kit/draw';
import type { Node } from '../../stage';
import { Body } from '../../stage/physics';

/** Seconds for one foot. */
const FOOT = 0.2;

/** As soon as the line is drawn, a dog dashes off after what he should not eat. */
export class level_NE_Drawline21 extends DrawLevelBase_1<{ node_dog: Node }> {
  protected readonly lessTimeNum = 4;
  private leftFoot = false;

  /** Here things have weight from the beginning. */
  protected override freeze(): void {
    this.allRig = this.given.phyStage.getAllBelow(Body);
  }

  protected override run(): void {
    super.run();
    this.given.node_dog.need(Body).applyForce({ x: 400000, y: 0 });
    this.every(FOOT, () => this.step(), { first: 0 });
  }

  private step(): void {
    this.leftFoot = !this.leftFoot;
    this.given.node_dog.need(Actor).step(this.leftFoot);
  }
}
