import { glide } from '../../kit/carry';
import { fitted } from '../../kit/fitted';
import { hop, land } from '../../kit/hop';
import { Component, Node, type PictureName, stage } from '../../stage';

/** Seconds. */
const HOP = 0.21;

/** Those who wait in a line below the board. Whoever stands at its left end is next. */
export class Stock extends Component<{ waiting: Node[]; pitch: number; isEndless: boolean }> {
  readonly line = [...this.given.waiting];
  private readonly places = this.line.map(({ x }) => x);

  /** Whoever is next leaves the line, and the others hop up. Where more always come, another one follows. */
  send(): Node {
    const { pitch, isEndless } = this.given;
    const [next] = this.line.splice(0, 1);
    next.stopTweens();
    if (isEndless) {
      const another = next.clone();
      another.position = { x: this.places[this.line.length] + pitch, y: 0 };
      this.node.append(another);
      this.line.push(another);
    }
    for (const [i, one] of this.line.entries()) {
      const x = this.places[i];
      land(one);
      one.stopTweens();
      one.tween().to(HOP, { x });
      hop(one);
    }
    return next;
  }

  /** He is next, whether he is taken now or goes back into the line. */
  prefer(one: Node): void {
    this.line.splice(this.line.indexOf(one), 1);
    this.line.unshift(one);
    for (const [i, other] of this.line.entries()) glide(other, { x: this.places[i], y: 0 });
  }
}

export function stockOf(picture: PictureName, size: number, count?: number): Node {
  const isEndless = count === undefined;
  const pitch = size * (isEndless ? 1.2 : 1.04);
  // A line that never ends goes on beyond the edge of the screen.
  const shown = count ?? Math.ceil(stage.width / pitch);
  const first = isEndless ? 0.8 * pitch - stage.width / 2 : ((1 - shown) / 2) * pitch;
  const waiting = Array.from({ length: shown }, (_, i) =>
    Object.assign(fitted(picture, size), { x: first + i * pitch }),
  );
  return new Node('stock', { width: shown * pitch, height: size }, ...waiting).add(Stock, {
    waiting,
    pitch,
    isEndless,
  });
}
