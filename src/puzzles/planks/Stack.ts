import { popIn } from '../../framework/parts';
import { Component, Label, type Node } from '../../stage';
import type { BoardType } from './river';

/** Planks of one kind that are left. */
export class Stack extends Component<{ type: BoardType; count: number; label: Node; top: Node }> {
  private left = this.given.count;

  get BoardNum(): number {
    return this.left;
  }
  set BoardNum(count: number) {
    const { label, top } = this.given;
    this.left = count;
    label.need(Label).text = `×${count}`;
    popIn(label, 0.15);
    top.opacity = count > 0 ? 255 : 70;
  }
}
