import { GAME_EVENT } from '../../framework/events';
import { soundManager } from '../../framework/soundManager';
import {
  Component,
  dot,
  drawing,
  minus,
  Node,
  type NodeProps,
  Overlap,
  type Point,
  type Shape,
  sprite,
  stage,
  times,
} from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { DEADLY } from './tags';
import { wooden } from './wood';

const ways = {
  LEFT: { x: -1, y: 0 },
  RIGHT: { x: 1, y: 0 },
  UP: { x: 0, y: 1 },
  DOWN: { x: 0, y: -1 },
} satisfies Record<string, Point>;

/**
 * Drives its body to and fro while the stage is alive, or from the very beginning. What is in its way
 * can hold it up.
 */
export class POTK_MoveTrap extends Component<{
  /** The way it goes first. */
  MoveType: keyof typeof ways;
  canMoveRadio?: number;
  MoveSpeed?: number;
  /** Seconds at each end. */
  StopTime?: number;
  /** It doesn't wait for a line. */
  isautoMove?: boolean;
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
    if (this.given.isautoMove) this.onEventOpen();
  }

  private onEventOpen(): void {
    this.isMove = true;
    if (!this.turning) this.updateVelocity();
  }
  private onEventClose(): void {
    this.isMove = false;
    this.turning = false;
    this.cancelAll();
    this.node.need(Body).velocity = { x: 0, y: 0 };
  }

  private updateVelocity(): void {
    const { MoveType, MoveSpeed = 100 } = this.given;
    this.turning = false;
    this.node.need(Body).velocity = times(ways[MoveType], this.outbound ? MoveSpeed : -MoveSpeed);
    soundManager.playSound('swing');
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

/** Pushes what lies before it to the right, and comes back. */
export function pusher({ reach, ...props }: NodeProps & { reach: number }): Node {
  const box = { x: -30, y: -45, width: 60, height: 90 };
  return drawing({ name: 'pusher', ...props, width: 60, height: 90 }, ...wooden(box))
    .add(Body, { type: 'kinematic' })
    .add(Collider)
    .add(POTK_MoveTrap, { MoveType: 'RIGHT', canMoveRadio: reach, MoveSpeed: 150, StopTime: 5 });
}

/**
 * A spiked ball that will go up and down where the dots are, or elsewhere when it is turned. One that
 * is `restless` goes there from the beginning, rests `StopTime` seconds at each end, and nothing holds
 * it up.
 */
export function patrol({
  reach,
  speed,
  restless = false,
  StopTime,
  ...props
}: NodeProps & { reach: number; speed: number; restless?: boolean; StopTime?: number }): Node {
  const shape = { circle: 45 };
  const way: Shape = {
    line: [
      { x: 0, y: 70 },
      { x: 0, y: reach },
    ],
    stroke: { color: 0xffffff, width: 7, dash: [4, 20] },
    alpha: 0.9,
  };
  const trap = new Node('trap', {}, sprite('things/mine-red', { width: 100 }))
    .add(Body, { type: restless ? 'kinematic' : 'dynamic' })
    .add(Collider, { shape, density: 70 })
    .add(Overlap, { shape: { circle: 50 }, tag: DEADLY }) // One feels the spikes first.
    .add(POTK_MoveTrap, {
      MoveType: 'UP',
      canMoveRadio: reach,
      MoveSpeed: speed,
      StopTime,
      isautoMove: restless,
    });
  return new Node('patrol', props, drawing({ name: 'way' }, way), trap);
}
