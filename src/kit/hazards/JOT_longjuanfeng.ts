import { GAME_EVENT } from '../../framework/events';
import { soundManager } from '../../framework/soundManager';
import { Component, Node, type NodeProps, sprite, stage } from '../../stage';
import { Body, Collider, type Contact, type ContactListener } from '../../stage/physics';

/** Two pictures in turns look like one that turns. */
export class JOT_longjuanfeng extends Component<{ ljfSprite: Node; ljfSprite2: Node }> {
  private index = 0;

  override start(): void {
    this.every(0.2, () => this.turn(), { first: 0 });
  }

  private turn(): void {
    const { ljfSprite, ljfSprite2 } = this.given;
    ljfSprite.active = this.index % 2 === 0;
    ljfSprite2.active = !ljfSprite.active;
    this.index++;
  }
}

/** Walks to the right and back, again and again, while play goes on. */
class Stroll extends Component<{ reach: number }> {
  override onLoad(): void {
    const { node } = this;
    const { reach } = this.given;
    const seconds = Math.abs(reach) / 80;
    const stroll = () =>
      node
        .tween()
        .by(seconds, { x: reach }, 'sineInOut')
        .by(seconds, { x: -reach }, 'sineInOut')
        .forever();
    stage.bus.on(GAME_EVENT.DRAWLINE_GAME_RUN, stroll, this);
    stage.bus.on(GAME_EVENT.DRAWLINE_GAME_OVER, () => node.stopTweens(), this);
  }
}

/** Lifts everything that gets into it, all alike whatever it weighs. */
class Draught extends Component<{ lift: number }> implements ContactListener {
  private readonly lifted = new Set<Body>();
  private blows = false;

  override onLoad(): void {
    stage.bus.on(GAME_EVENT.DRAWLINE_GAME_RUN, () => this.blow(true), this);
    stage.bus.on(GAME_EVENT.DRAWLINE_GAME_OVER, () => this.blow(false), this);
  }

  private blow(on: boolean): void {
    this.blows = on;
    if (on) this.every(1.9, this.howl, { first: 0 });
    else this.cancel(this.howl);
  }
  private readonly howl = () => soundManager.playSound('wind');

  onContactBegin({ other }: Contact): void {
    this.lifted.add(other.node.need(Body));
  }
  onContactEnd({ other }: Contact): void {
    const body = other.node.get(Body);
    if (body) this.lifted.delete(body);
  }

  override update(): void {
    if (!this.blows) return;
    const { lift } = this.given;
    for (const body of this.lifted)
      if (body.isValid) body.applyForce({ x: 0, y: lift * body.mass });
  }
}

/** A whirlwind that lifts what gets into it; x and y are its foot. It walks as far as `reach`. */
export function whirlwind({
  height = 260,
  lift = 700,
  reach = 0,
  ...props
}: NodeProps & { height?: number; lift?: number; reach?: number }): Node {
  const ljfSprite = sprite('things/whirlwind-red', { height, anchorY: 0 });
  const ljfSprite2 = sprite('things/whirlwind-red', { height, anchorY: 0, active: false });
  ljfSprite2.scaleX *= -1;
  const shape = {
    polygon: [
      { x: -0.12 * height, y: 0 },
      { x: 0.12 * height, y: 0 },
      { x: 0.45 * height, y: height },
      { x: -0.45 * height, y: height },
    ],
  };
  return new Node('whirlwind', props, ljfSprite, ljfSprite2)
    .add(Body, { type: 'static' })
    .add(Collider, { shape, sensor: true })
    .add(JOT_longjuanfeng, { ljfSprite, ljfSprite2 })
    .add(Draught, { lift })
    .add(Stroll, { reach });
}
