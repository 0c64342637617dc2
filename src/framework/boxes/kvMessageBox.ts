import { Component, type Node, type PictureName, stage } from '../../stage';
import { toast } from '../parts';

/** Rises, can be read, and goes by itself. */
class MessageBox extends Component<{ seconds: number }> {
  override start(): void {
    const { node } = this;
    const { y } = node;
    Object.assign(node, { y: y - 40, opacity: 0, scale: 0.8 });
    node
      .tween()
      .to(0.2, { y, opacity: 255, scaleX: 1, scaleY: 1 }, 'backOut')
      .wait(this.given.seconds)
      .to(0.3, { y: y + 40, opacity: 0 })
      .call(() => node.destroy());
  }

  /** Makes room for a newer message. */
  giveWay(): void {
    this.node.stopTweens();
    this.node
      .tween()
      .to(0.1, { opacity: 0 })
      .call(() => this.node.destroy());
  }
}

export function hushMessages(parent: Node): void {
  for (const earlier of parent.children) earlier.get(MessageBox)?.giveWay();
}

/** Takes the place of an earlier message; play goes on below it. */
export function kvMessageBox(
  parent: Node,
  words: string,
  picture?: PictureName,
  y = stage.height * 0.06,
): Node {
  hushMessages(parent);
  const seconds = 1.2 + words.length * 0.06;
  const box = toast(words, { picture, y });
  box.name = 'kvMessageBox';
  return box.add(MessageBox, { seconds });
}
