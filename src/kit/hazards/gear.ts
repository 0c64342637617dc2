import { GAME_EVENT } from '../../framework/events';
import { soundManager } from '../../framework/soundManager';
import { Component, type Node, type NodeProps, type Point, sprite, stage } from '../../stage';
import { Body, Collider, Hinge } from '../../stage/physics';

const TEETH = 8;

/** The picture's outline, for a width of 1. */
const outline: Point[] = Array.from({ length: TEETH * 4 }, (_, i) => {
  const radius = i % 4 < 2 ? 0.49 : 0.38;
  const turn = ((i - 0.5) / (TEETH * 2)) * Math.PI;
  return { x: radius * Math.cos(turn), y: radius * Math.sin(turn) };
});

/** Turns from play's beginning to its end. */
class Turn extends Component<{ speed: number }> {
  private readonly creak = () => soundManager.playSound('creak');

  override onLoad(): void {
    stage.bus.on(GAME_EVENT.DRAWLINE_GAME_RUN, () => this.turn(this.given.speed), this);
    stage.bus.on(GAME_EVENT.DRAWLINE_GAME_OVER, () => this.turn(0), this);
  }

  private turn(speed: number): void {
    this.node.need(Hinge).motorSpeed = speed;
    this.cancel(this.creak);
    if (speed !== 0) this.every(2.5, this.creak, { first: 0 });
  }
}

/** A cogwheel that carries along whatever lies on it, at `speed` degrees/s; it hurts nobody. */
export const gear = ({
  size,
  speed = -60,
  ...props
}: NodeProps & { size: number; speed?: number }): Node =>
  sprite('things/gear', { name: 'gear', ...props, width: size })
    .add(Body)
    .add(Collider, {
      shape: { polygon: outline.map(({ x, y }) => ({ x: x * size, y: y * size })) },
      density: 5,
      friction: 1,
    })
    .add(Hinge, { motorSpeed: 0 })
    .add(Turn, { speed });
