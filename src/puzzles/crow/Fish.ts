import { Component } from '../../stage';

/** A fish leaps out of the river now and then, for whoever looks there. */
export class Fish extends Component {
  override start(): void {
    this.node.opacity = 0;
    this.every(5, () => this.leap(this.node.x > 0 ? -50 : 70), { first: 3 });
  }

  leap(x: number): void {
    const { node } = this;
    node.stopTweens();
    Object.assign(node, { x: x + 40, y: -20, angle: -50, opacity: 255 });
    node
      .tween()
      .together(
        (way) => way.by(0.8, { x: -80, angle: 110 }),
        (arc) => arc.by(0.4, { y: 90 }, 'quadOut').by(0.4, { y: -90 }, 'quadIn'),
      )
      .set({ opacity: 0 });
  }
}
