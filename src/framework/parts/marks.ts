import { Component, drawing, Node, sprite, stage, turned } from '../../stage';
import { colours } from './colours';

/** Little stars that fly out once, evenly around the middle. */
class Stars extends Component<{ count: number; reach: number }> {
  override onLoad(): void {
    const { count, reach } = this.given;
    for (let i = 0; i < count; i++) {
      const way = turned({ x: 0, y: reach }, (i * 360) / count + 24);
      const spark = sprite('ui/spark', { color: i % 2 ? colours.white : 0xffd02a, scale: 0.6 });
      const start = { x: way.x / 2, y: way.y / 2 };
      this.node.append(Object.assign(spark, start));
      spark
        .tween()
        .to(0.25, { ...way, scaleX: 1.9, scaleY: 1.9 }, 'quadOut')
        .to(0.25, { opacity: 0, scaleX: 1, scaleY: 1 })
        .call(() => spark.destroy());
    }
  }
}

export const stars = (count = 5, reach = 200): Node =>
  new Node('stars').add(Stars, { count, reach });

/** Solved. Who shows it lets it pop up from a small scale. */
export const tickMark = (): Node =>
  new Node('tick', { width: 240, height: 240, order: 100 }, stars(), sprite('ui/tick'));

/** Shakes its node sideways once, for a moment. */
class Shake extends Component {
  override onLoad(): void {
    const { node } = this;
    node.tween().wait(0.2).by(0.05, { x: 8 }).by(0.1, { x: -16 }).by(0.05, { x: 8 });
  }
}

/** Wrong. */
export const crossMark = (): Node =>
  new Node('cross', { width: 240, height: 240, order: 100 }, sprite('ui/cross').add(Shake));

/** Closes in on something that the eye must not miss. */
class Close extends Component {
  override onLoad(): void {
    const { node } = this;
    Object.assign(node, { scale: 2, opacity: 0 });
    node
      .tween()
      .to(0.22, { scaleX: 1, scaleY: 1, opacity: 255 }, 'backOut')
      .to(0.25, { scaleX: 1.08, scaleY: 1.08 }, 'sineInOut')
      .to(0.25, { scaleX: 1, scaleY: 1 }, 'sineInOut')
      .repeat(9);
  }
}

/** This is what went wrong. */
export function ringMark(radius: number): Node {
  const circle = { circle: { x: 0, y: 0 }, radius };
  return drawing(
    { name: 'ring', order: 90 },
    { ...circle, stroke: { color: colours.white, width: 20 } },
    { ...circle, stroke: { color: 0xff7a1f, width: 10 } },
  ).add(Close);
}

/** Blows a soft cloud where somebody vanished. */
class Puff extends Component {
  override onLoad(): void {
    for (let i = 0; i < 6; i++) {
      const way = turned({ x: 70, y: 0 }, i * 60 + stage.random() * 40);
      const cloud = sprite('things/smoke', { height: 90 });
      this.node.append(cloud);
      cloud
        .tween()
        .to(0.45, { ...way, angle: 60 }, 'quadOut')
        .to(0.25, { opacity: 0 })
        .call(() => cloud.destroy());
    }
  }
}

export const deathPuff = (): Node => new Node('puff', { order: 90 }).add(Puff);

/** A coin that jumps up and fades. */
class Leap extends Component {
  override onLoad(): void {
    const { node } = this;
    node
      .tween()
      .by(0.35, { y: 110 }, 'quadOut')
      .by(0.25, { y: -30 }, 'quadIn')
      .to(0.2, { opacity: 0 })
      .call(() => node.destroy());
  }
}

export const coin = (): Node =>
  new Node('coin', { order: 90 }, sprite('things/coin', { width: 80 }).add(Leap));
