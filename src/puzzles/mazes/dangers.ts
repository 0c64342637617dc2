import { soundManager } from '../../framework/soundManager';
import { blast, goOff } from '../../kit/blast';
import { hop, tipOver } from '../../kit/hop';
import { Component, distance, minus, type Node, type Point, type Tween } from '../../stage';

/** From where a danger hears a pen. */
const EARSHOT = 120;
/** From where it strikes. */
export const TOO_NEAR = 60;

/** It stirs when a line comes near, and hurts whoever walks into it. */
export abstract class Danger extends Component {
  private hears = false;
  /** It can't strike any more. */
  protected isOver = false;

  reaches(place: Point): boolean {
    return !this.isOver && distance(place, this.node.position) < TOO_NEAR;
  }

  listen(pen: Point): void {
    const hears = !this.isOver && distance(pen, this.node.position) < EARSHOT;
    if (hears && !this.hears) {
      hop(this.node, 2, 16);
      soundManager.playSound('hunted');
    }
    this.hears = hears;
  }

  abstract strike(victim: Node): void;
}

/** Rears up and darts at its victim, who turns green and falls back. */
class Snake extends Danger {
  strike(victim: Node): void {
    const { node } = this;
    const { x, y } = minus(victim.position, node.position);
    node
      .tween()
      .by(0.08, { x, y, scaleX: 0.8, scaleY: 0.8 }, 'quadOut')
      .by(0.35, { x: -x, y: -y }, 'sineInOut');
    victim.order = 10;
    victim.color = 0xa9dd6c;
    victim.tween().by(0.3, { x: 1.6 * x, y: 1.6 * y }, 'quadOut');
    soundManager.playSound('sting');
    tipOver(victim);
  }
}

/** Goes off, and its victim flies through the air. */
export class Mine extends Danger {
  private readonly flash = blast({ height: 210 });

  override onLoad(): void {
    this.node.append(this.flash);
  }

  /** Only once. */
  explode(): Tween<Node> {
    this.isOver = true;
    this.node.child('picture')?.destroy();
    soundManager.playVibrate();
    return goOff(this.flash);
  }

  strike(victim: Node): void {
    this.explode().wait(0.6).to(0.4, { opacity: 60 });
    victim.order = 10;
    victim
      .tween()
      .by(0.4, { x: -60, y: 330, angle: 400 }, 'quadOut')
      .by(0.4, { x: -60, y: -370, angle: 230 }, 'quadIn');
  }
}

/** By their pictures. */
export const dangers = { 'things/snake-red': Snake, 'things/mine-red': Mine } as const;
