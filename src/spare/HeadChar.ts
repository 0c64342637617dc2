import { Component } from '../stage';

/** Keeps a node upright, however those that carry it turn. */
export class HeadChar extends Component<{ autoRot?: boolean }> {
  /** After everything else has moved. */
  override lateUpdate(): void {
    if (this.given.autoRot !== false) this.node.worldAngle = 0;
  }
}
