import { Component, type Node } from '../../stage';
import { splash } from './river';

/** Makes somebody look like another one until it is washed off. */
export class Dye extends Component<{ picture: Node; color: number }> {
  washOff(): void {
    const { picture, color } = this.given;
    const { node } = this;
    node.parent?.append(splash(node.position, color));
    picture.active = true;
    node.destroy();
  }
}
