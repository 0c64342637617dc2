import { wag } from '../../framework/parts';
import { Component, clamp, Drawing, distance, drawing, type Node, type Shape } from '../../stage';
import { Body, physics } from '../../stage/physics';
import { Impact } from './impact';

/** Px/s from which on air seems to rush by. */
const FAST = 150;

const white = 0xffffff;

/** Three streaks above something of that size. */
const streaks = (size: number): Shape[] =>
  [-0.3, 0, 0.3].map((x) => {
    const from = size * (x === 0 ? 0.68 : 0.6);
    const line = [
      { x: x * size, y: from },
      { x: x * size, y: from + size * (x === 0 ? 0.6 : 0.45) },
    ];
    return { line, stroke: { color: white, width: 8 }, alpha: 0.85 };
  });

/** While a thing hangs, one sees where it will land; then how it falls. */
class Falling extends Component<{ way: Node; picture: Node; color: number }> {
  private hangs = false;

  private get body(): Body {
    return this.node.need(Body);
  }

  override start(): void {
    if (this.body.gravityScale !== 0) {
      this.letGo();
      return;
    }
    this.hangs = true;
    const { way, picture, color } = this.given;
    wag(picture, 3, Infinity, 0.1);
    way.angle = -this.node.worldAngle;
    const below = (y: number) => ({ x: 0, y: -y * this.node.height });
    const from = this.node.worldPosition;
    const hit = physics.castRayToClosest(from, way.toWorld(below(20)));
    if (!hit || distance(from, hit.point) < 1.2 * this.node.height) return;
    const line = [below(0.7), way.toLocal(hit.point)];
    const stroke = { color, width: 7, dash: [4, 20] } as const;
    way.need(Drawing).draw({ line, stroke, alpha: 0.9 });
  }

  private letGo(): void {
    const { way, picture } = this.given;
    this.hangs = false;
    picture.stopTweens();
    picture.angle = 0;
    way
      .need(Drawing)
      .clear()
      .draw(...streaks(this.node.height));
    way.opacity = 0;
  }

  override update(): void {
    if (this.hangs && this.body.gravityScale !== 0) this.letGo();
  }

  override lateUpdate(): void {
    const { way } = this.given;
    way.angle = -this.node.worldAngle;
    if (!this.hangs) way.opacity = clamp((-this.body.velocity.y - FAST) * 3, 0, 255);
  }
}

/** Puts a picture on a body that hangs until something lets it go. Dots of that colour lead down. */
export function hanging(node: Node, picture: Node, color = white): Node {
  const way = drawing({ name: 'way' });
  node.append(way, picture);
  return node.add(Falling, { way, picture, color });
}

/** The same for what is heavy. */
export const falling = (node: Node, picture: Node): Node =>
  hanging(node, picture).add(Impact, { sound: 'rockDrop', sparks: true });
