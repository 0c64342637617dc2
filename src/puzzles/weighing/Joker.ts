import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { Component, type Label, type Node, stage } from '../../stage';

/** Somebody on the board who jumps aside and says something cheeky. */
export class Joker extends Component<{ bubble: Node; words: Label; board: Node }> {
  private hush = () => {
    this.given.bubble.active = false;
  };

  dodge(line: string): void {
    const { board, bubble, words } = this.given;
    const { node } = this;
    const { x, y, width, height } = board.box;
    const within = (value: number, from: number, to: number) => Math.min(Math.max(value, from), to);
    node.tween().to(
      0.12,
      {
        x: within(node.x + 200 * stage.random() - 100, x + 90, x + width - 90),
        y: within(node.y + 100 * stage.random() - 50, y + 90, y + height - 110),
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

  flee(): void {
    const { node } = this;
    this.given.bubble.active = false;
    node
      .tween()
      .to(1, { opacity: 0, y: node.y + 60 }, 'quadOut')
      .call(() => node.destroy());
  }
}
