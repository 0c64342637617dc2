import { breathe } from '../../framework/parts';
import {
  Component,
  drawing,
  type Node,
  type NodeProps,
  type PictureName,
  sprite,
} from '../../stage';

/** Jumps for joy, again and again. */
class Hop extends Component<{ wait: number }> {
  override start(): void {
    this.node
      .tween()
      .wait(this.given.wait)
      .by(0.2, { y: 34 }, 'quadOut')
      .by(0.2, { y: -34 }, 'quadIn')
      .wait(0.9 - this.given.wait)
      .forever();
  }
}

/** Breathes calmly. */
class Breathe extends Component {
  override start(): void {
    breathe(this.node);
  }
}

/** A friend who looks over the panel; x and y are the middle of the feet. */
const friend = (picture: PictureName, place: NodeProps): Node =>
  sprite(picture, { anchorY: 0, ...place });

export const hopping = (picture: PictureName, place: NodeProps, wait = 0): Node =>
  friend(picture, place).add(Hop, { wait });

export const breathing = (picture: PictureName, place: NodeProps): Node =>
  friend(picture, place).add(Breathe);

/** Lets soft drops fall from where its node is. */
export class Rain extends Component<{ width: number; way: number }> {
  override start(): void {
    let count = 0;
    this.every(0.16, () => this.drop(count++));
  }

  private drop(count: number): void {
    const { width, way } = this.given;
    // The golden ratio spreads them evenly, without a pattern that the eye could see.
    const x = (((count * 0.618) % 1) - 0.5) * width;
    const drop = drawing(
      { name: 'drop', x },
      {
        line: [
          { x: 0, y: 0 },
          { x: -5, y: -14 },
        ],
        stroke: { color: 0x6f7bff, width: 8 },
      },
    );
    this.node.append(drop);
    drop
      .tween()
      .by(0.55, { x: -way * 0.35, y: -way }, 'sineIn')
      .to(0.12, { opacity: 0, scaleY: 0.3 })
      .call(() => drop.destroy());
  }
}
