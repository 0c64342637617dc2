import { popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { Component, clamp, type Label, Node, sprite, stage } from '../../stage';

/** Px of a jump, at most. */
const REACH = 100;

/** Somebody on the board who jumps aside and says something cheeky. */
export class Joker extends Component<{ bubble: Node; words: Label; board: Node }> {
  private hush = () => {
    this.given.bubble.active = false;
  };

  /** Jumps a little, towards that x if one is given. */
  dodge(line: string, to = this.node.x + REACH * (2 * stage.random() - 1)): void {
    const { board, bubble, words } = this.given;
    const { node } = this;
    const { x, y, width, height } = board.box;
    node.tween().to(
      0.12,
      {
        x: clamp(clamp(to, node.x - REACH, node.x + REACH), x + 90, x + width - 90),
        y: clamp(node.y + 100 * stage.random() - 50, y + 90, y + height - 110),
      },
      'quadOut',
    );
    node.need(Actor).hop(2);
    soundManager.playSound('tanchuang');
    words.text = line;
    bubble.active = true;
    this.cancel(this.hush);
    this.after(1, this.hush);
  }

  /** He won't keep that up for ever. */
  sweat(): void {
    const { height, children } = this.node;
    const drops = children.filter(({ name }) => name === 'sweat').length;
    const side = drops % 2 ? -1 : 1;
    const place = { x: side * 0.3 * height, y: 0.3 * height, scaleX: side };
    const drop = new Node('sweat', place, sprite('things/sweat', { height: 0.24 * height }));
    this.node.append(drop);
    popIn(drop.children[0]);
  }

  /** Worn out, he falls asleep in a corner of the board. */
  doze(): void {
    const { board } = this.given;
    const { node } = this;
    const { x, y, width } = board.box;
    const sign = sprite('things/sleep', {
      x: 0.34 * node.height,
      y: 0.4 * node.height,
      height: 70,
    });
    this.after(1.6, () => {
      for (const drop of node.children.filter(({ name }) => name === 'sweat')) drop.destroy();
      node.append(sign);
      popIn(sign);
      node.need(Actor).mood = 'sad';
    });
    const corner = { x: x + width - 105, y: y + 130, scaleX: 0.6, scaleY: 0.6 };
    node.tween().wait(1).to(0.6, corner, 'sineInOut');
  }

  flee(): void {
    const { node } = this;
    this.given.bubble.active = false;
    node
      .tween()
      .to(1, { opacity: 0, y: node.y + 60 }, 'quadOut')
      .call(() => node.destroy());
  }
}
