import { hop } from '../../kit/hop';
import {
  boxHolds,
  Component,
  clamp,
  Node,
  type PictureName,
  type Point,
  Sprite,
  sprite,
} from '../../stage';
import type { Beam } from './beams';
import { CELL, middleOf } from './looks';

/** At which a block glides to its cell, in px per second. */
const GLIDE = 220;

/** How far a block gives way to a push that can't move it. */
const STRAIN = 4;

/** Stands on the middle of its first cell. Its picture may shake without it. */
export class Block extends Component<Beam & { picture: Node }> {
  /** Where it is in its lane. */
  get place(): number {
    return this.node[this.given.axis];
  }
  set place(place: number) {
    this.node[this.given.axis] = place;
  }

  /** How far from its place it is shown while a tip needs it there. */
  away = 0;

  seemsAt(place: Point): boolean {
    const { axis } = this.given;
    return boxHolds(this.node.box, { ...place, [axis]: place[axis] - this.away });
  }

  pretend(away: number, seconds: number): void {
    this.away = away;
    const { picture, axis } = this.given;
    // A tip may be put away in the middle of a move.
    picture.stopTweens();
    picture.tween().to(seconds, { [axis]: this.rest + away });
  }

  /** Where its picture is on it. */
  private get rest(): number {
    return ((this.given.length - 1) * CELL) / 2;
  }

  /** In as many seconds, or at its own speed if that takes less. Left to itself it slows down. */
  glide(place: number, seconds?: number): Promise<void> {
    const own = Math.abs(place - this.place) / GLIDE;
    return this.node
      .tween()
      .to(
        Math.min(own, seconds ?? own),
        { [this.given.axis]: place },
        seconds ? 'linear' : 'quadOut',
      )
      .end();
  }

  lift(isHeld: boolean): void {
    this.node.order = isHeld ? 1 : 0;
    const scale = isHeld ? 1.035 : 1;
    this.strain(0);
    this.given.picture.tween().to(0.08, { scaleX: scale, scaleY: scale }, 'quadOut');
  }

  /** The finger is that far ahead, but something is in the way. */
  strain(way: number): void {
    const { axis, picture } = this.given;
    picture[axis] = this.rest + clamp(way / 20, -STRAIN, STRAIN);
  }

  /** Something ran against it. */
  shake(way: number): void {
    const { axis, picture } = this.given;
    picture
      .tween()
      .by(0.04, { [axis]: way }, 'quadOut')
      .by(0.1, { [axis]: -way }, 'quadIn');
  }

  cheer(isGlad: boolean): void {
    this.given.picture.need(Sprite).picture = isGlad ? 'things/red-beam-happy' : 'things/red-beam';
    if (isGlad) hop(this.node, 2);
  }
}

function pictureOf({ isRed, axis, length }: Beam): PictureName {
  if (isRed) return 'things/red-beam';
  if (axis === 'x') return length === 3 ? 'things/beam-3' : 'things/beam-2';
  return length === 3 ? 'things/post-3' : 'things/post-2';
}

export function block(beam: Beam): Node {
  const { axis, lane, at, length } = beam;
  const long = { size: length * CELL, anchor: 0.5 / length, place: middleOf(at) };
  const wide = { size: CELL, anchor: 0.5, place: middleOf(lane) };
  const [x, y] = axis === 'x' ? [long, wide] : [wide, long];
  const picture = sprite(pictureOf(beam), { name: 'picture', [axis]: (long.size - CELL) / 2 });
  const props = {
    x: x.place,
    width: x.size,
    anchorX: x.anchor,
    y: y.place,
    height: y.size,
    anchorY: y.anchor,
  };
  return new Node('block', props, picture).add(Block, { ...beam, picture });
}
