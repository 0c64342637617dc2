import { soundManager } from '../../framework/soundManager';
import { hop } from '../../kit/hop';
import { remark } from '../../kit/remark';
import { LevelBase } from '../../shell/levels';
import { clamp, type Node, type Tween } from '../../stage';

/** How something red leaves the cake that it was taken for a strawberry on, to the left (-1) or right. */
const exits = {
  flies: (tween: Tween<Node>, side: number) =>
    tween.by(1.2, { x: side * 320, y: 900, angle: -side * 40 }, 'sineIn'),
  rolls: (tween: Tween<Node>, side: number) =>
    tween
      .by(0.25, { x: side * 90, y: -150 }, 'quadIn')
      .by(1.1, { x: side * 700, angle: -side * 900 }),
  hops: (tween: Tween<Node>, side: number) =>
    tween
      .by(0.2, { x: side * 60, y: -100 }, 'quadIn')
      .by(0.2, { x: side * 70, y: 70 }, 'quadOut')
      .by(0.5, { x: side * 160, y: -1300 }, 'quadIn'),
};

/** Whoever has picked so many others sees it peep out. */
const PATIENCE = 3;

export interface Topping {
  words: string;
  exit: keyof typeof exits;
}

/** On every cake is something red. Whatever is no strawberry says so, and goes. */
export class Level_DU_2 extends LevelBase<{
  cake: Node;
  /** Sunk in the cream, but for its tip. */
  strawberry: Node;
  others: readonly { cake: Node; red: Node; topping: Topping }[];
}> {
  protected override readonly glad = [this.given.cake];
  private readonly sunk = this.given.strawberry.y;
  private fooled = 0;

  override onLoad(): void {
    const { cake, others } = this.given;
    cake.onTouch({ end: () => this.OnBtnStrawberryCake() }, this);
    for (const other of others) {
      const stop = other.cake.onTouch(
        {
          end: () => {
            if (this.hadEnd) return;
            stop();
            this.leave(other.red, other.topping);
            hop(other.cake);
          },
        },
        this,
      );
    }
  }

  private leave(red: Node, { exit, words }: Topping): void {
    const { x, y } = this.node.toLocal(red.worldPosition);
    const side = x > 0 ? -1 : 1;
    const pins = red.child('pins');
    remark(this.node, words, { x: clamp(x, -230, 230), y: y + (pins ? 160 : 95) }, 1.1);
    red.moveTo(this.node, { keepPlace: true });
    red.order = 70;
    soundManager.playSound(exit === 'flies' ? 'wind' : 'boing');
    const tween = red.tween();
    if (pins) {
      pins.tween().to(0.15, { scaleX: 1, scaleY: 1 }, 'backOut');
      tween.wait(0.8);
    }
    exits[exit](tween.by(0.15, { y: 40 }, 'quadOut'), side).call(() => {
      red.destroy();
      this.laugh();
    });
  }

  /** The strawberry can't help laughing at whoever falls for others, until it shows itself. */
  private laugh(): void {
    if (this.hadEnd) return;
    const { strawberry } = this.given;
    soundManager.playSound('giggle');
    if (++this.fooled < PATIENCE) return;
    strawberry.stopTweens();
    strawberry
      .tween()
      .to(0.12, { y: this.sunk + 26 }, 'quadOut')
      .wait(0.3)
      .to(0.15, { y: this.sunk }, 'quadIn');
  }

  OnBtnStrawberryCake(): void {
    const { cake, strawberry } = this.given;
    this.OffTouchMove(cake);
    // It shows itself, green leaves and all.
    strawberry.stopTweens();
    strawberry.tween().to(0.4, { y: this.sunk + 64, angle: 360 }, 'backOut');
    hop(cake, 3, 26);
    this.Win();
  }
}
