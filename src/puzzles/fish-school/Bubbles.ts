import {
  Component,
  drawing,
  type Node,
  type Point,
  plus,
  sprite,
  stage,
  turned,
} from '../../stage';

const MOST = 60;

/** Lets bubbles rise in its node. The oldest ones make room for new ones. */
export class Bubbles extends Component {
  private readonly bubbles: Node[] = [];

  /** So many, each of about that size, from a place and its surroundings. */
  blow(place: Point, size: number, count = 1): void {
    for (let i = 0; i < count; i++) {
      const bubble = this.next();
      const way = turned({ x: 0, y: size * (0.6 + stage.random()) }, stage.random() * 360);
      const scale = (size * (0.5 + stage.random() * 0.5)) / bubble.width;
      Object.assign(bubble, { position: place, scale: scale * 0.4, opacity: 230 });
      bubble
        .tween()
        .to(0.3, { ...plus(place, way), scaleX: scale, scaleY: scale }, 'quadOut')
        .to(0.5 + stage.random() * 0.4, { opacity: 0, scaleX: scale * 0.6, scaleY: scale * 0.6 });
    }
  }

  /** A ring on the water, which grows to that radius. */
  ring(place: Point, radius: number, seconds = 0.5): void {
    const shape = {
      circle: { x: 0, y: 0 },
      radius,
      stroke: { color: 0xffffff, width: radius / 7 },
    };
    const ring = drawing({ name: 'ring', ...place, scale: 0.25, opacity: 200 }, shape);
    this.node.append(ring);
    ring
      .tween()
      .to(seconds, { scaleX: 1, scaleY: 1, opacity: 0 }, 'quadOut')
      .call(() => ring.destroy());
  }

  private next(): Node {
    const oldest = this.bubbles.length < MOST ? undefined : this.bubbles.shift();
    const bubble = oldest ?? sprite('things/soap-bubble');
    bubble.stopTweens();
    this.bubbles.push(bubble);
    if (!bubble.parent) this.node.append(bubble);
    return bubble;
  }
}
