import { showNumber } from '../../framework/parts';
import { Component, Label, type Node } from '../../stage';

const ABOVE = 52;

/** Whom she hunts. */
export class RotateTarget extends Component<{ ValueChange: number; ShowValue: Node }> {
  getValue(): number {
    return this.given.ValueChange;
  }

  override update(): void {
    const { ShowValue } = this.given;
    showNumber(ShowValue.need(Label), this.getValue());
    // At the planet's side a number beyond its mouse would leave the screen.
    const { x, y } = this.node.worldPosition;
    ShowValue.worldPosition = { x, y: y + ABOVE };
    ShowValue.worldAngle = 0;
  }
}
