import { Actor } from '../../kit/actors';
import { GAME_EVENT } from '../../shell/levels';
import { Component, type Node, type Point, stage } from '../../stage';
import { Body, Collider, type Contact, type ContactListener } from '../../stage/physics';
import { HandLevel } from './HandLevel';

/** Degrees from which on a chick has fallen over. */
const FALLEN = 10;
/** Degrees per second with which whoever still leans goes down in the end. */
const FALL = 200;

/** Hangs in the air until it is hit, and must not touch the walls. */
export class Level_JOT_BallItem extends Component implements ContactListener {
  onContactBegin({ other }: Contact): void {
    const { node } = other;
    if (node.name === 'wall') stage.bus.emit(GAME_EVENT.DRAWLINE_LOSE, node);
    if (node.name === 'drawLine') this.node.need(Body).gravityScale = 1;
  }
}

/** With the drawn shape the player bats a ball, which must knock over all chicks in time. */
export class Level_JOT_Ball2 extends HandLevel<{ ballNodes: Node; chickenNodes: Node }> {
  protected override toolGroup = 'bat' as const;

  protected override begin(): void {
    super.begin();
    for (const ball of this.given.ballNodes.children) ball.need(Body).gravityScale = 0;
    this.every(1, () => this.check(), { times: 9 });
  }

  private get standing(): Node[] {
    return this.given.chickenNodes.children.filter(({ angle }) => Math.abs(angle) < FALLEN);
  }

  private check(): void {
    if (this.standing.length === 0) this.Win({ x: 375, y: 700 });
  }

  protected judge(): void {
    this.check();
    this.Lose(...this.standing);
  }

  /** Nobody stays up because the ball lies on his head. */
  override Win(position?: Point): void {
    super.Win(position);
    const { ballNodes, chickenNodes } = this.given;
    for (const ball of ballNodes.children) {
      ball.need(Collider).sensor = true;
      ball.need(Body).type = 'static';
    }
    for (const chick of chickenNodes.children)
      chick.need(Body).angularVelocity = Math.sign(chick.angle) * FALL;
  }

  override update(): void {
    const { standing } = this;
    for (const chick of this.given.chickenNodes.children)
      chick.need(Actor).mood = standing.includes(chick) ? 'calm' : 'happy';
  }
}
