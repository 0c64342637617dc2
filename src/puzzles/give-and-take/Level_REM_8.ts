/*
 * Pieces of a face are dragged onto their slots, and a piece let go well enough over its own slot
 * glides home and is locked. When the last one has arrived, the face itself starts to listen for a
 * tap, which joins the pieces to it and wins.
 */
import { soundManager } from '../../framework/soundManager';
import { type Gesture, LevelBase, TOUCH_TYPE } from '../../shell/levels';
import { distance, type Node, plus } from '../../stage';

/** Px a second. */
const SPEED = 400;

export interface Part {
  part: Node;
  slot: Node;
  /** Where it sits on the finished face. */
  place: Node;
}

/** A face in pieces: each has its place, and the whole wants to be tapped. */
export class Level_REM_8 extends LevelBase<{ parts: readonly Part[]; Emo: Node }> {
  private readonly fixed = new Set<Node>();
  protected override readonly glad = [this.given.Emo];

  override onLoad(): void {
    for (const one of this.given.parts)
      this.RegisterTouchMove(one.part, this.MoveFun, () => this.EndFun(one));
  }

  private readonly MoveFun: Gesture = (kind, _offset, delta, part) => {
    if (kind !== TOUCH_TYPE.DOUBLE_ZOOM) part.position = plus(part.position, delta);
  };

  private async EndFun({ part, slot }: Part): Promise<void> {
    const [own, goal] = [part.worldBox, slot.worldBox];
    // The length both boxes share along one axis; negative when they lie apart.
    const common = (from: 'x' | 'y', size: 'width' | 'height') =>
      Math.min(own[from] + own[size], goal[from] + goal[size]) - Math.max(own[from], goal[from]);
    // More than half must overlap both ways: a piece of 90 by 110 needs over 45 across and over 55
    // down.
    const isIn = common('x', 'width') > own.width / 2 && common('y', 'height') > own.height / 2;
    if (!isIn) return;
    this.OffTouchMove(part);
    soundManager.playSound('luozi');
    const seconds = distance(part.position, slot.position) / SPEED;
    await part
      .tween()
      .to(seconds, { ...slot.position })
      .end();
    // Counted only after the glide, so the face cannot be tapped while the last piece is still
    // moving.
    this.fixed.add(part);
    if (this.fixed.size === this.given.parts.length)
      this.given.Emo.onTouch({ start: () => this.winClick() }, this);
  }

  private winClick(): void {
    const { Emo, parts } = this.given;
    this.OffTouchMove(Emo);
    for (const { part, place } of parts) {
      // From here the piece's position is measured from the face, as that of its place is.
      part.moveTo(Emo);
      part.position = place.position;
    }
    this.Win();
  }
}
