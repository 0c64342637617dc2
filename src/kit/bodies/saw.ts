import { GAME_EVENT } from '../../framework/events';
import { soundManager } from '../../framework/soundManager';
import { Component, type Node, type NodeProps, Overlap, sprite, stage } from '../../stage';
import { Body, Collider, Hinge } from '../../stage/physics';
import { DEADLY } from './tags';

/** A saw that turns while the stage is alive, and flings away what lies on it. */
class Saw extends Component<{ speed: number }> {
  private readonly whirr = () => soundManager.playSound('saw');

  override onLoad(): void {
    const { speed } = this.given;
    stage.bus.on(GAME_EVENT.DRAWLINE_GAME_RUN, () => this.turn(speed), this);
    stage.bus.on(GAME_EVENT.DRAWLINE_GAME_OVER, () => this.turn(0), this);
  }

  private turn(speed: number): void {
    this.node.need(Hinge).motorSpeed = speed;
    this.cancel(this.whirr);
    if (speed !== 0) this.every(1.2, this.whirr, { first: stage.random() });
  }
}

/** It sits in a slot of the ground. */
export function saw({
  size,
  speed = -400,
  slot,
  ...props
}: NodeProps & { size: number; speed?: number; slot: Node }): Node {
  const shape = { circle: size * 0.48 };
  return sprite('things/gear-red', { name: 'saw', ...props, width: size })
    .add(Body)
    .add(Collider, { shape, density: 5, friction: 1 })
    .add(Overlap, { shape, tag: DEADLY })
    .add(Hinge, { to: slot, motorSpeed: 0 })
    .add(Saw, { speed });
}
