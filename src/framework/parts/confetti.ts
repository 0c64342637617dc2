import { Component, drawing, Node, type Shape, stage } from '../../stage';

const PIECES = 70;
const PAPERS = [0x7f5cec, 0x3590f4, 0x43bd4c, 0xf0446a, 0xfff27a, 0xffffff];

const random = (least: number, most: number): number => least + stage.random() * (most - least);

function paper(i: number): Shape {
  const fill = PAPERS[i % PAPERS.length];
  if (i % 5 === 0) return { circle: { x: 0, y: 0 }, radius: random(6, 9), fill };
  const width = random(22, 28);
  return { box: { x: -width / 2, y: -8, width, height: 16 }, corner: 4, fill };
}

/** Lets coloured paper fall over the whole screen, once. */
class Confetti extends Component {
  override onLoad(): void {
    for (let i = 0; i < PIECES; i++) this.drop(i);
  }

  private drop(i: number): void {
    const edge = stage.height / 2 + 30;
    const place = { x: random(-375, 375), y: edge + random(0, 500), angle: random(0, 360) };
    const piece = drawing({ name: 'paper', ...place }, paper(i));
    this.node.append(piece);
    const seconds = random(2.6, 4.4);
    const sway = random(20, 60) * (i % 2 ? 1 : -1);
    piece
      .tween()
      .together(
        (fall) => fall.to(seconds, { y: -edge, angle: random(-500, 500) }),
        (sideways) =>
          sideways
            .by(seconds / 4, { x: sway }, 'sineInOut')
            .by(seconds / 4, { x: -sway }, 'sineInOut')
            .repeat(2),
        (turn) => turn.to(0.3, { scaleY: 0.2 }).to(0.3, { scaleY: 1 }).repeat(Math.ceil(seconds)),
      )
      .call(() => piece.destroy());
  }
}

export const confetti = (): Node => new Node('confetti').add(Confetti);
