import { LINE } from '../../kit/draw';
import { remark } from '../../kit/remark';
import { Component } from '../../stage';
import type { Contact, ContactListener } from '../../stage/physics';

/** On a rock: whoever hears it on his roof takes it for a visitor. */
export class Knock extends Component<{ answer: string }> implements ContactListener {
  private isHeard = false;

  onContactBegin({ other }: Contact): void {
    const man = this.node.parent?.child('man');
    if (this.isHeard || other.node.name !== LINE || !man?.active) return;
    this.isHeard = true;
    remark(man, this.given.answer, { tail: 'left' });
  }
}
