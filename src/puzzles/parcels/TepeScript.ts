import { colours } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Component, clamp, Drawing, drawing, type Node, type Point, stage } from '../../stage';

const COLORS = [0xff8a1f, colours.green, 0x3590f4, 0xf065b0, 0xffd04a];
/** Where the crackers go off, seen from the level's middle. */
const PLACES: Point[] = [
  { x: 0, y: 200 },
  { x: -230, y: -52 },
  { x: 239, y: 0 },
  { x: -212, y: 300 },
  { x: 230, y: 320 },
  { x: 0, y: 345 },
];

/** A roll of tape. Who pulls it out to its end gets a few crackers for his curiosity. */
export class TepeScript extends Component<{ tape: Node; level: Node; length: number }> {
  private pulled = 0;
  private isDone = false;

  override onLoad(): void {
    const { length } = this.given;
    this.node.onTouch(
      {
        move: (touch) => {
          if (this.isDone) return;
          this.pulled = clamp(this.pulled - touch.movedIn(this.node).y, 0, length);
          this.show();
          if (this.pulled === length) this.Over();
        },
      },
      this,
    );
    this.show();
  }

  private show(): void {
    const end = -26 - this.pulled;
    const box = { x: -15, y: end, width: 30, height: 26 - end - 20 };
    this.given.tape
      .need(Drawing)
      .clear()
      .draw(
        { box, corner: 4, fill: 0xffe3a1 },
        { box: { x: -15, y: end, width: 30, height: 8 }, corner: 3, fill: 0xe8b45c },
      );
  }

  private Over(): void {
    this.isDone = true;
    this.node.tween().to(0.2, { opacity: 0 });
    PLACES.forEach((place, i) => {
      this.after(0.2 * i, () => this.crack(place));
    });
  }

  private crack({ x, y }: Point): void {
    soundManager.playSound('normalMode/pao');
    for (let i = 0; i < 12; i++) {
      const turn = (i / 12) * 2 * Math.PI;
      const far = 70 + 60 * stage.random();
      const fill = COLORS[i % COLORS.length];
      const piece = drawing({ x, y, order: 90 }, { circle: { x: 0, y: 0 }, radius: 9, fill });
      this.given.level.append(piece);
      piece
        .tween()
        .to(0.5, { x: x + far * Math.cos(turn), y: y + far * Math.sin(turn) }, 'quadOut')
        .to(0.5, { opacity: 0, y: y + far * Math.sin(turn) - 70 }, 'quadIn')
        .call(() => piece.destroy());
    }
  }
}
