import { Face, type Look } from '../../kit/face';
import { Component, clamp, Drawing, type Node, type Shape } from '../../stage';

/** It grows fat with its score. */
export const radiusOf = (score: number): number => clamp(20 + score * 0.13, 15, 37);

/** The ball, with a face for everything that happens to it. */
export class MazBall extends Component<{ body: Node; face: Node }> {
  private size = 0;

  get radius(): number {
    return this.size;
  }

  set radius(radius: number) {
    this.size = radius;
    const shade: Shape = { circle: { x: 0, y: 0 }, radius, fill: 0xd9548f };
    this.given.body
      .need(Drawing)
      .clear()
      .draw(
        shade,
        { circle: { x: -radius * 0.06, y: radius * 0.08 }, radius: radius * 0.9, fill: 0xff8fbd },
        {
          circle: { x: -radius * 0.35, y: radius * 0.5 },
          radius: radius * 0.16,
          fill: 0xffffff,
          alpha: 0.7,
        },
      );
    this.given.face.scale = radius / 24;
  }

  feel(look: Look): void {
    this.given.face.need(Face).look = look;
  }

  /** It swells, or shrinks. */
  grow(radius: number): void {
    this.radius = radius;
    const { node } = this;
    node.stopTweens('grow');
    node
      .tween()
      .tagged('grow')
      .set({ scale: 0.7 })
      .to(0.35, { scaleX: 1, scaleY: 1 }, 'elasticOut');
  }
}
