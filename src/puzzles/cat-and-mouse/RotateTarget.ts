import { showNumber } from '../../framework/parts';
import { Component, Label, type Node } from '../../stage';

/** Whom she hunts. */
export class RotateTarget extends Component<{ ValueChange: number; ShowValue: Node }> {
  getValue(): number {
    return this.given.ValueChange;
  }

  override update(): void {
    showNumber(this.given.ShowValue.need(Label), this.getValue());
  }
}
