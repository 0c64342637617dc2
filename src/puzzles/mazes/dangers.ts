import { soundManager } from '../../framework/soundManager';
import { blast, goOff } from '../../kit/blast';
import { hop, tipOver } from '../../kit/hop';
import { Component, distance, minus, type Node, type Point } from '../../stage';

/** From where a danger hears a pen. */
const EARSHOT = 120;

/** It stirs when a line comes near, and hurts whoever walks into it. */
export abstract class Danger extends Component {
  private hears = false;

  listen(pen: Point): void {
    const hears = distance(pen, this.node.position) < EARSHOT;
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

/** Seconds for its way to and fro. */
const ROUND = 3.1;

/** Rolls to and fro, so far to each side. */
export class Roller extends Component<{ far: number }> {
  private middle = 0;
  private time = 0;

  override onLoad(): void {
    this.middle = this.node.x;
  }

  /** Where it will be so much later, seen from its middle. */
  placeIn(seconds: number): number {
    return -this.given.far * Math.cos((2 * Math.PI * (this.time + seconds)) / ROUND);
  }

  override update(seconds: number): void {
    this.time += seconds;
    const x = this.placeIn(0);
    this.node.x = this.middle + x;
    const picture = this.node.child('picture');
    if (picture) picture.angle = -1.4 * x;
  }
}

/** Goes off, and its victim flies through the air. */
class Mine extends Danger {
  private readonly flash = blast({ height: 210 });

  override onLoad(): void {
    this.node.append(this.flash);
  }

  strike(victim: Node): void {
    const { flash, node } = this;
    const roller = node.get(Roller);
    if (roller) roller.enabled = false;
    node.child('picture')?.destroy();
    goOff(flash).wait(0.6).to(0.4, { opacity: 60 });
    soundManager.playVibrate();
    victim.order = 10;
    victim
      .tween()
      .by(0.4, { x: -60, y: 330, angle: 400 }, 'quadOut')
      .by(0.4, { x: -60, y: -370, angle: 230 }, 'quadIn');
  }
}

/** By their pictures. */
export const dangers = { 'things/snake-red': Snake, 'things/mine-red': Mine } as const;
