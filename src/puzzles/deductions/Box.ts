import { Component, type Node, Sprite, stage } from '../../stage';

/** What a box holds, or its label promises. */
export type Kind = 0 | 1 | 2;
const MIX = 2;

export const candies = ['things/strawberry', 'things/chocolate'] as const;

const RISE = 190;

/** A box with a lid, and a label that need not tell the truth. */
export class Box extends Component<{
  holds: Kind;
  lid: Node;
  candy: Node;
  /** One for each kind; only the one that is promised can be seen. */
  labels: readonly Node[];
}> {
  isOpen = false;
  private promised: Kind = 0;

  get says(): Kind {
    return this.promised;
  }
  set says(kind: Kind) {
    this.promised = kind;
    for (const [i, label] of this.given.labels.entries()) label.active = i === kind;
  }

  get isRight(): boolean {
    return this.says === this.given.holds;
  }

  /** One candy comes out and goes back. Of a mix it may be either. */
  async look(): Promise<void> {
    const { candy, holds, lid } = this.given;
    this.isOpen = true;
    candy.need(Sprite).picture = candies[holds === MIX ? Math.floor(stage.random() * 2) : holds];
    lid.tween().to(0.5, { angle: -90 }, 'backOut');
    candy.active = true;
    await candy
      .tween()
      .to(0.5, { y: RISE }, 'backOut')
      .wait(0.5)
      .to(0.5, { y: 0 }, 'backOut')
      .end();
    candy.active = false;
    await lid.tween().to(0.5, { angle: 0 }, 'backIn').end();
    this.isOpen = false;
  }

  /** Everybody may see what is in it. */
  reveal(): void {
    const { candy, holds, lid } = this.given;
    lid.stopTweens();
    candy.stopTweens();
    lid.tween().to(0.3, { angle: -90 }, 'backOut');
    candy.active = true;
    candy.need(Sprite).picture = candies[holds === 1 ? 1 : 0];
    candy.tween().to(0.4, { y: RISE * 0.8 }, 'backOut');
    if (holds !== MIX) return;
    const other = candy.clone();
    other.need(Sprite).picture = candies[1];
    candy.parent?.append(other);
    candy.tween().to(0.3, { x: -38 });
    other.tween().to(0.4, { x: 38, y: RISE * 0.8 }, 'backOut');
  }
}
