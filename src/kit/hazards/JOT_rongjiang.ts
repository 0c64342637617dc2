import { GAME_EVENT } from '../../framework/events';
import { soundManager } from '../../framework/soundManager';
import { Component, Node, type NodeProps, type Prefab, sprite, stage } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { LAVA } from '../bees';

const DROPS = 10;

/** Spits lava again and again, from play's beginning to its end. */
export class JOT_rongjiang extends Component<{ yangjiangNode: Prefab; crater: number }> {
  private readonly erupt = () => {
    const { yangjiangNode, crater } = this.given;
    soundManager.playSound('erupt');
    for (let i = 0; i < DROPS; i++) {
      const drop = yangjiangNode();
      this.node.append(drop);
      drop.y = crater;
      const [x, y] = [200 * (2 * stage.random() - 1), 300 * (1 + stage.random())];
      drop.need(Body).velocity = { x, y };
    }
  };

  override onLoad(): void {
    stage.bus.on(GAME_EVENT.DRAWLINE_GAME_RUN, this.penfa, this);
    stage.bus.on(GAME_EVENT.DRAWLINE_GAME_OVER, () => this.cancel(this.erupt), this);
  }

  penfa(): void {
    this.every(2, this.erupt, { first: 1 });
  }
}

/** Goes when it has left the screen, or has cooled down. */
class Cooling extends Component {
  override start(): void {
    const { node } = this;
    node
      .tween()
      .wait(3)
      .to(0.3, { opacity: 0 })
      .call(() => node.destroy());
  }

  override update(): void {
    if (this.node.worldPosition.y < -stage.height / 2) this.node.destroy();
  }
}

const drop = (): Node =>
  new Node(LAVA, { order: 3 }, sprite('things/lava-drop-red', { height: 40 }))
    .add(Body)
    .add(Collider, { shape: { circle: 11 }, density: 0.3 })
    .add(Cooling);

/** A volcano of that height; x and y are the middle of its foot. */
export function volcano({ height = 240, ...props }: NodeProps & { height?: number }): Node {
  const picture = sprite('things/volcano', { height, anchorY: 0 });
  const cone = [
    { x: -0.41 * height, y: 0 },
    { x: 0.41 * height, y: 0 },
    { x: 0.12 * height, y: 0.72 * height },
    { x: -0.12 * height, y: 0.72 * height },
  ];
  return new Node('volcano', props, picture)
    .add(Body, { type: 'static' })
    .add(Collider, { shape: { polygon: cone }, friction: 0.2 })
    .add(JOT_rongjiang, { yangjiangNode: drop, crater: 0.8 * height });
}
