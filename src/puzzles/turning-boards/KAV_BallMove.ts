/*
 * Turns a set of boards while a button is held, and lets a ball rolling over them decide the
 * outcome. A touch only stores a speed, which each update passes on to the boards' bodies. The
 * ball looks up the level above itself and reports a win or a loss by the tag of what it hits, or
 * a loss when it falls off the screen.
 */
import { soundManager } from '../../framework/soundManager';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import { Component, type Node, type Point, plus, stage } from '../../stage';
import { Body, type Contact, type ContactListener } from '../../stage/physics';

export const GOAL = 123;
export const HAZARD = 444;

/** All boards turn together, for as long as a button is held. */
export class KAV_BallMove extends LevelBase<{
  RotatePlatform: Node;
  CtrBtn: Node;
  RotateSpeed: number;
}> {
  private speed = 0;

  override Init(info: LevelInfo): Promise<void> {
    const page = super.Init(info);
    // The order of the children decides the direction: the first turns by minus the speed, any
    // other by plus.
    this.given.CtrBtn.children.forEach((button, i) => {
      const start = () => this.OnBtnRotate(i);
      button.onTouch({ start, lift: () => this.OnBtnRotateCancel(), fingers: 1 }, this);
    });
    return page;
  }

  private OnBtnRotate(index: number): void {
    this.speed = (index === 0 ? -1 : 1) * this.given.RotateSpeed;
    soundManager.playSound('creak');
  }
  private OnBtnRotateCancel(): void {
    this.speed = 0;
  }

  /**
   * Written in every update, also when it is zero, so the boards stop once the button is let go.
   */
  override update(): void {
    for (const board of this.given.RotatePlatform.children)
      board.need(Body).angularVelocity = this.speed;
  }
}

/** The ball decides how the level ends. */
export class MoveBallNew extends Component implements ContactListener {
  private get Stage(): KAV_BallMove | undefined {
    return this.node.getAbove(KAV_BallMove);
  }
  /** In the level's space. */
  private get place(): Point {
    // Adds just one parent, which is enough as long as the ball's parent lies directly in the
    // level.
    return plus(this.node, this.node.parent ?? { x: 0, y: 0 });
  }

  onContactBegin({ other }: Contact): void {
    if (other.tag === HAZARD) {
      this.Stage?.Lose(other.node);
      this.node.active = false;
    } else if (other.tag === GOAL) {
      this.Stage?.Win(this.place);
      this.node.need(Body).velocity = { x: 0, y: 0 };
      // As a sensor the goal no longer pushes the ball away.
      other.sensor = true;
    }
  }

  override update(): void {
    if (this.node.y < -stage.height / 2) this.Stage?.Lose();
  }
}
