import { soundManager } from '../../framework/soundManager';
import { Face } from '../../kit/face';
import { Component, Drawing, type Node, type Overlap, type OverlapListener } from '../../stage';
import { tube } from './looks';

/** Px a second. */
const GROWTH = 150;
const PIECE = 0;

/** Who catches the pieces. */
export interface Catcher {
  addNowCount(): void;
}

/** Its head stays where it is: when the neck grows, the body goes down. */
export class Tortoise
  extends Component<{ gbNode: Node; gsNode: Node; level?: Catcher }>
  implements OverlapListener
{
  /** Lengths that are still to grow. */
  private readonly addLengthStack: number[] = [];
  private isAdd = false;
  private drawn = 0;

  onOverlapEnter({ tag, node }: Overlap): void {
    if (tag !== PIECE) return;
    this.gbAddLength(node.height);
    node.active = false;
    node.destroy();
    this.given.level?.addNowCount();
  }

  private gbAddLength(length: number): void {
    this.addLengthStack.push(length);
    this.addLengthAni();
  }

  private addLengthAni(): void {
    if (this.isAdd) return;
    const length = this.addLengthStack.pop();
    if (length === undefined) return;
    this.isAdd = true;
    const { gbNode, gsNode } = this.given;
    soundManager.playSound('creak');
    gsNode.tween().by(length / GROWTH, { y: -length });
    gbNode
      .tween()
      .by(length / GROWTH, { height: length })
      .call(() => {
        this.isAdd = false;
        this.addLengthAni();
      });
  }

  override lateUpdate(): void {
    const { gbNode } = this.given;
    if (gbNode.height === this.drawn) return;
    this.drawn = gbNode.height;
    gbNode
      .need(Drawing)
      .clear()
      .draw(...tube(gbNode.height, -gbNode.height));
  }

  set look(look: 'calm' | 'happy' | 'sad' | 'wow') {
    const face = this.node.getBelow(Face);
    if (face) face.look = look;
  }
}
