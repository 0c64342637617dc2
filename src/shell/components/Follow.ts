import { Component, minus, type Node, type Point, plus } from '../../stage';

/** Ties a node to another one. */
export class Follow extends Component<{
  target?: Node;
  /** True: it begins at its mirror image beyond the target. False: it keeps its place beside it. */
  old?: boolean;
}> {
  /** From the node to the target when the target was set. */
  private offset: Point = { x: 0, y: 0 };

  override onLoad(): void {
    const { target } = this.given;
    if (target) this.Target = target;
  }

  set Target(target: Node) {
    this.given.target = target;
    this.offset = minus(target.position, this.node.position);
  }

  override update(): void {
    const { target, old = true } = this.given;
    if (target) this.node.position = (old ? plus : minus)(target.position, this.offset);
  }
}
