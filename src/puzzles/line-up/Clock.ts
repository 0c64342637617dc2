import { soundManager } from '../../framework/soundManager';
import { Component, Label, Node, sprite, text } from '../../stage';

const YELLOW = 0xf1c13a;
const RED = 0xf1503a;

/** Tells how many seconds are left. */
export class Clock extends Component<{ label: Node }> {
  show(seconds: number): void {
    this.given.label.need(Label).text = `倒计时：${Math.max(0, seconds)}`;
  }

  private blush(): void {
    const label = this.given.label.need(Label);
    label.restyle({ color: RED });
    this.after(0.25, () => label.restyle({ color: YELLOW }));
  }

  /** There is little time left. */
  hurry(): void {
    soundManager.playSound('knock');
    this.blush();
    this.node
      .tween()
      .to(0.1, { scaleX: 1.12, scaleY: 1.12 }, 'quadOut')
      .to(0.2, { scaleX: 1, scaleY: 1 }, 'quadIn');
  }

  /** Lost seconds fly off. */
  lose(seconds: number): void {
    this.blush();
    const lost = text(`-${seconds}`, {
      size: 72,
      color: RED,
      outline: { color: 0xffffff, width: 14 },
      x: 130,
      order: 1,
    });
    this.node.append(lost);
    lost.tween().by(0.9, { x: 70, y: -190, angle: -25 }, 'quadIn');
    lost
      .tween()
      .wait(0.5)
      .to(0.4, { opacity: 0 })
      .call(() => lost.destroy());
  }
}

export function clock(): Node {
  const label = text('倒计时：0', { name: 'CountLabel', size: 52, color: YELLOW, y: 2 });
  const plate = sprite('ui/toast', { width: 350, height: 112 });
  return new Node('clock', { width: 350, height: 112 }, plate, label).add(Clock, { label });
}
