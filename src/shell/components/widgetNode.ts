import { Component, stage } from '../../stage';

/** Raises a node by half of what the screen is higher than the design. */
export class widgetNode extends Component {
  /** Others look at the places that it leaves. */
  override get startsFirst(): boolean {
    return true;
  }

  override start(): void {
    this.node.y += stage.extraHeight / 2;
  }
}
