import { Component } from './component';
import { clamp, type Point } from './geometry';
import type { Node } from './node';
import { type Touch, topTarget, toWorld } from './touch';
import { Tween } from './tween';

/** A finger may wander this far on a button before the tap becomes a scroll. */
const SLACK = 14;
/** What is left of the speed after each step, and of the way back to the edge. */
const FRICTION = 0.95;
const SPRING = 0.8;

/**
 * A window onto a taller node, scrolled by the finger. The content's upper edge (anchorY 1) hangs
 * at the window's.
 */
export class ScrollView extends Component<{ content: Node }> {
  private offset = 0;
  private speed = 0;
  private held = false;
  private glide?: Tween<ScrollView>;

  override onLoad(): void {
    this.node.clip = true;
    this.scrolled = 0;
    const hold = (held: boolean) => {
      this.held = held;
      if (held) this.stop();
    };
    this.node.onTouch(
      { watch: true, start: () => hold(true), move: (t) => this.drag(t), lift: () => hold(false) },
      this,
    );
  }

  /** How far the content is scrolled down from its top. */
  get scrolled(): number {
    return this.offset;
  }
  set scrolled(offset: number) {
    this.offset = offset;
    const { ownBox } = this.node;
    this.given.content.y = ownBox.y + ownBox.height + offset;
  }

  get longest(): number {
    const { content } = this.given;
    return Math.max(0, content.height * content.scaleY - this.node.height);
  }

  scrollTo(offset: number, seconds = 0): void {
    this.stop();
    const goal = clamp(offset, 0, this.longest);
    if (seconds === 0) this.scrolled = goal;
    else {
      this.glide = new Tween<ScrollView>(this, this.node)
        .to(seconds, { scrolled: goal }, 'quadOut')
        .call(() => this.stop());
    }
  }

  /** On its way to where `scrollTo` sent it. */
  get gliding(): boolean {
    return this.glide !== undefined;
  }

  private stop(): void {
    this.speed = 0;
    this.glide?.stop();
    this.glide = undefined;
  }

  private drag(touch: Touch): void {
    if (touch.nodes.length > 1) {
      if (touch.travelled < SLACK) return;
      touch.claim(this.node);
    }
    const way = touch.movedIn(this.node).y;
    this.scrolled += this.beyond === 0 ? way : way / 2;
    this.speed = way;
  }

  /** How far it is pulled over one of its ends. */
  private get beyond(): number {
    return Math.min(0, this.offset) + Math.max(0, this.offset - this.longest);
  }

  override update(): void {
    if (this.held || this.glide) return;
    const { beyond } = this;
    if (beyond !== 0) {
      this.speed = 0;
      const left = Math.abs(beyond) < 0.5 ? 0 : beyond * SPRING;
      this.scrolled += left - beyond;
    } else if (this.speed !== 0) {
      this.scrolled += this.speed;
      this.speed = Math.abs(this.speed) < 0.2 ? 0 : this.speed * FRICTION;
    }
  }
}

/** Scrolls what lies under a place of the screen, as a mouse wheel does. */
export function turnWheel(place: Point, way: number): void {
  const view = topTarget(toWorld(place))?.getAbove(ScrollView);
  view?.scrollTo(view.scrolled + way);
}
