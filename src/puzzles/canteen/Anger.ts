import { ProgressBar } from '../../framework/parts';
import type { Mood } from '../../kit/actors';
import type { Customer } from '../../kit/customer';
import { Component, type Node, type PictureName, Sprite, Tween } from '../../stage';

const PER_SHAKE = 0.03;

const bands: { below: number; mood: Mood; face: PictureName }[] = [
  { below: 0.3, mood: 'calm', face: 'things/face-smile' },
  { below: 0.6, mood: 'sad', face: 'things/face-think' },
  { below: Infinity, mood: 'angry', face: 'things/face-angry' },
];

/** How angry the customer is, from 0 to 1: on a bar, and in his face. */
export class Anger extends Component<{ bar: Node; face: Node; customer: Customer }> {
  value = 0;
  /** What the bar shows on its way there. */
  private shown = 0;

  get isAngry(): boolean {
    return this.value >= 0.6;
  }

  private get band() {
    return bands.find(({ below }) => this.value < below) ?? bands[2];
  }

  /** Something else moves him more: for a moment, or for good when no time is told. */
  feel(mood: Mood, seconds = Infinity): void {
    const { customer } = this.given;
    this.cancelAll();
    customer.feel(mood);
    this.after(seconds, () => customer.feel(this.band.mood));
  }

  set share(share: number) {
    this.shown = share;
    this.given.bar.need(ProgressBar).share = share;
  }
  get share(): number {
    return this.shown;
  }

  grow(): void {
    this.value += PER_SHAKE;
    new Tween<{ share: number }>(this, this.node).to(0.2, { share: this.value });
    this.feel(this.isAngry ? 'angry' : 'sad', 0.45);
    const { face } = this.given;
    face.need(Sprite).picture = this.band.face;
    face.stopTweens();
    face.tween().to(0.08, { scaleX: 1.3, scaleY: 1.3 }).to(0.15, { scaleX: 1, scaleY: 1 });
  }
}
