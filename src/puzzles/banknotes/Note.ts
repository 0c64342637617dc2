import { soundManager } from '../../framework/soundManager';
import { Component, Node, type Point, sprite } from '../../stage';

/** A banknote stands like a 1 while it is flat, and like a 0 when its ends meet. */
export class Note extends Component<{ flat: Node; ring: Node }> {
  get digit(): 0 | 1 {
    return this.given.flat.active ? 1 : 0;
  }

  fold(isFolded = this.digit === 1): void {
    const { flat, ring } = this.given;
    if (isFolded === (this.digit === 0)) return;
    soundManager.playSound(isFolded ? 'boing' : 'swap');
    flat.active = !isFolded;
    ring.active = isFolded;
    const shown = isFolded ? ring : flat;
    shown.stopTweens();
    Object.assign(shown, isFolded ? { scaleX: 0.4, scaleY: 1.3 } : { scaleX: 1.4, scaleY: 0.7 });
    shown.tween().to(0.3, { scaleX: 1, scaleY: 1 }, 'backOut');
  }

  /** It can be bent, but not by so little. */
  bow(): void {
    const shown = this.digit === 1 ? this.given.flat : this.given.ring;
    shown.stopTweens();
    shown
      .tween()
      .to(0.1, { scaleX: 1.2, scaleY: 0.84 }, 'quadOut')
      .to(0.25, { scaleX: 1, scaleY: 1 }, 'backOut');
  }
}

export function banknote(place: Point & { angle: number }): Node {
  const flat = sprite('tricks/note-flat', { name: 'flat', height: 166 });
  const ring = sprite('tricks/note-ring', { name: 'ring', height: 166, active: false });
  return new Node('note', { ...place, order: place.x, width: 72, height: 166 }, flat, ring).add(
    Note,
    { flat, ring },
  );
}
