import { Component, type Node, stage } from '../stage';

const raise = (node: Node): void => {
  node.y += stage.extraHeight / 2;
};

/** Raises a node by half of what the screen is higher than the design. */
export class widgetNode extends Component {
  /** Others look at the places that it leaves. */
  override get startsFirst(): boolean {
    return true;
  }

  override start(): void {
    raise(this.node);
  }
}

/** The same as soon as the node is loaded, for whoever takes its place then. */
export class widgetNodeCustom extends Component {
  override onLoad(): void {
    raise(this.node);
  }
}
