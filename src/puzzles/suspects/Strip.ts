import { soundManager } from '../../framework/soundManager';
import { LevelBase } from '../../shell/levels';
import { Component, clamp, Node, type Touch } from '../../stage';

/** Whose finger goes no farther taps. */
const TAP = 16;
/** Part of a page after which the next one comes; a quick finger needs less. */
const SHARE = 0.22;
const SLIDE = 0.22;

const modulo = (value: number, count: number): number => ((value % count) + count) % count;

/** One slice of everybody, side by side in a ring. A finger pushes it on from one to the next. */
export class Strip extends Component<{
  /** In their order. */
  slices: readonly Node[];
  /** Between two of them. */
  pitch: number;
  /** Which is seen at first. */
  first: number;
}> {
  /** Where the strip is, in slices; whole numbers when it rests. */
  private readonly at = new Node('at');
  onTurned: () => void = () => {};

  override onLoad(): void {
    this.node.append(this.at);
    this.at.x = this.given.first;
    let from = 0;
    this.node.onTouch(
      {
        start: () => {
          this.at.stopTweens();
          from = this.at.x;
        },
        move: (touch) => {
          if (!this.isLocked) this.at.x = from - this.wayOf(touch) / this.given.pitch;
        },
        lift: (touch) => this.release(Math.round(from), this.wayOf(touch), touch),
        lose: () => this.turn(Math.round(from)),
      },
      this,
    );
  }

  private get isLocked(): boolean {
    return this.node.getAbove(LevelBase)?.verdict !== undefined;
  }

  private wayOf(touch: Touch): number {
    return touch.in(this.node).x - touch.startIn(this.node).x;
  }

  /** Who taps beside the figure wants to see more of that side. */
  private release(from: number, way: number, touch: Touch): void {
    const { x } = touch.in(this.node);
    const pages = -way / this.given.pitch;
    const isTap = Math.abs(way) < TAP && Math.abs(x) > this.given.pitch * 0.3;
    const count = isTap ? 1 : Math.ceil(Math.abs(pages) - SHARE);
    this.turn(from + Math.max(0, count) * Math.sign(isTap ? x : pages));
  }

  turn(to: number): void {
    if (this.isLocked) return;
    this.at
      .tween()
      .to(SLIDE, { x: to }, 'quadOut')
      .call(() => {
        soundManager.playSound('glide');
        this.onTurned();
      });
  }

  /** None while it moves. */
  get current(): number | undefined {
    const { x } = this.at;
    return Number.isInteger(x) ? modulo(x, this.given.slices.length) : undefined;
  }

  override update(): void {
    const { pitch, slices } = this.given;
    const half = slices.length / 2;
    for (const [i, slice] of slices.entries()) {
      const away = modulo(i - this.at.x + half, slices.length) - half;
      slice.x = away * pitch;
      slice.opacity = 255 * clamp(1.6 - Math.abs(away) * 1.2, 0, 1);
    }
  }
}
