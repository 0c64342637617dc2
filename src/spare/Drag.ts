import { Component, Label, type Node, type Point, type Prefab, type Touch } from '../stage';

const FADE = 0.2;
const SPOKEN = 2;

/**
 * Lets the player drag a node to its target: over the target's area it snaps into place for good, else
 * it goes back. The level says where these are. It can say something, too.
 */
export class Drag extends Component<{
  /** The speech bubble, with a label. */
  speakLabelPref: Prefab;
}> {
  /** Where the node goes when it is let go elsewhere; without one it stays there. */
  private prePos: Point | null = null;
  private targetPos: Point | null = null;
  private isInArea = false;
  private canMove = true;
  private speakLabel: Node | null = null;
  private deafen = (): void => {};

  override start(): void {
    this.deafen = this.node.onTouch(
      { move: (touch) => this.follow(touch), lift: () => this.letGo() },
      this,
    );
  }

  setPrePos(place: Point): void {
    this.prePos = place;
  }
  setTargetPos(place: Point): void {
    this.targetPos = place;
  }
  setIsInArea(isIn: boolean): void {
    this.isInArea = isIn;
  }
  setCanMove(may: boolean): void {
    this.canMove = may;
  }

  private follow(touch: Touch): void {
    const { parent } = this.node;
    if (this.canMove && parent) this.node.position = touch.in(parent);
  }

  private letGo(): void {
    if (!this.canMove) return;
    if (this.isInArea) this.goTargetPos();
    else if (this.prePos) this.node.tween().to(0.2, { ...this.prePos });
  }

  goTargetPos(): void {
    this.deafen();
    if (this.targetPos) this.node.tween().to(0.1, { ...this.targetPos });
  }

  speak(words: string): void {
    this.speakLabel?.destroy();
    const bubble = this.given.speakLabelPref();
    const label = bubble.getBelow(Label);
    if (label) label.text = words;
    bubble.opacity = 0;
    this.speakLabel = bubble;
    this.node.append(bubble);
    bubble
      .tween()
      .to(FADE, { opacity: 255 })
      .wait(SPOKEN)
      .to(FADE, { opacity: 0 })
      .call(() => bubble.destroy());
  }
}
