import { GAME_EVENT } from '../../shell/levels';
import { Component, dot, minus, type Point, stage, times } from '../../stage';
import { Body } from '../../stage/physics';

const ways = {
  LEFT: { x: -1, y: 0 },
  RIGHT: { x: 1, y: 0 },
  UP: { x: 0, y: 1 },
  DOWN: { x: 0, y: -1 },
} satisfies Record<string, Point>;

/** Drives its body to and fro while the stage is alive. What is in its way can hold it up. */
export class POTK_MoveTrap extends Component<{
  /** The way it goes first. */
  MoveType: keyof typeof ways;
  canMoveRadio?: number;
  MoveSpeed?: number;
  /** Seconds at each end. */
  StopTime?: number;
}> {
  private initPos: Point = { x: 0, y: 0 };
  private isMove = false;
  private outbound = true;
  private turning = false;

  override onLoad(): void {
    stage.bus.on(GAME_EVENT.DRAWLINE_GAME_RUN, this.onEventOpen, this);
    stage.bus.on(GAME_EVENT.DRAWLINE_GAME_OVER, this.onEventClose, this);
  }
  override onEnable(): void {
    this.initPos = this.node.position;
  }

  private onEventOpen(): void {
    this.isMove = true;
    this.updateVelocity();
  }
  private onEventClose(): void {
    this.isMove = false;
    this.cancelAll();
    this.node.need(Body).velocity = { x: 0, y: 0 };
  }

  private updateVelocity(): void {
    const { MoveType, MoveSpeed = 100 } = this.given;
    this.turning = false;
    this.node.need(Body).velocity = times(ways[MoveType], this.outbound ? MoveSpeed : -MoveSpeed);
  }

  override update(): void {
    if (!this.isMove || this.turning) return;
    const { MoveType, canMoveRadio = 200, StopTime = 0 } = this.given;
    const gone = dot(minus(this.node.position, this.initPos), ways[MoveType]);
    if (this.outbound ? gone < canMoveRadio : gone > 0) return;
    this.outbound = !this.outbound;
    this.turning = true;
    this.node.need(Body).velocity = { x: 0, y: 0 };
    this.after(StopTime, () => this.updateVelocity());
  }
}
