import { glide } from '../../kit/carry';
import { fitted } from '../../kit/fitted';
import { hop, land } from '../../kit/hop';
import { remark } from '../../kit/remark';
import { Component, Node, type PictureName, stage } from '../../stage';

/** Where more always come, so many of them are in sight. */
const IN_SIGHT = 5;
/** Seconds. */
const HOP = 0.21;

/** Those who wait in a line below the board. Whoever stands at its left end is next. */
export class Stock extends Component<{ waiting: Node[]; pitch: number; isEndless: boolean }> {
  readonly line = [...this.given.waiting];
  private readonly places = this.line.map(({ x }) => x);
  private hasSent = false;

  /** Whoever is next leaves the line, and the others hop up. Where more always come, one sees them come. */
  send(): Node {
    const { pitch, isEndless } = this.given;
    const [next] = this.line.splice(0, 1);
    next.stopTweens();
    if (isEndless) {
      const another = next.clone();
      another.position = { x: stage.width / 2 + pitch, y: 0 };
      this.node.append(another);
      this.line.push(another);
      if (!this.hasSent) this.promise();
    }
    this.hasSent = true;
    for (const [i, one] of this.line.entries()) {
      const x = this.places[i];
      land(one);
      one.stopTweens();
      const hops = Math.max(1, Math.round((one.x - x) / (2 * pitch)));
      one.tween().to(hops * HOP, { x });
      hop(one, hops);
    }
    return next;
  }

  /** Nobody needs to save them up. It stands below them, clear of the board. */
  private promise(): void {
    remark(this.node, '多的是，放心用！', { tail: 'above' });
  }

  /** He is next, whether he is taken now or goes back into the line. */
  prefer(one: Node): void {
    this.line.splice(this.line.indexOf(one), 1);
    this.line.unshift(one);
    for (const [i, other] of this.line.entries()) glide(other, { x: this.places[i], y: 0 });
  }
}

export function stockOf(picture: PictureName, size: number, count?: number): Node {
  const pitch = size * 1.04;
  const shown = count ?? IN_SIGHT;
  const waiting = Array.from({ length: shown }, (_, i) =>
    Object.assign(fitted(picture, size), { x: (i - (shown - 1) / 2) * pitch }),
  );
  return new Node('stock', { width: shown * pitch, height: size }, ...waiting).add(Stock, {
    waiting,
    pitch,
    isEndless: count === undefined,
  });
}
