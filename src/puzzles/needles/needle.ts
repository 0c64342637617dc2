import { colours, wag } from '../../framework/parts';
import { Component, drawing, Node, type PictureName, sprite, stage, turned } from '../../stage';
import type { Task } from './tasks';

/** From the middle of the cushion to the middle of a needle that sticks in it. */
export const DEPTH = 246;
/** Where a needle waits to be thrown, and where the next one comes from, seen from the cushion. */
export const READY = DEPTH - 530;
export const FAR = DEPTH - 1200;

const pictureOf = ({ kind }: Task): PictureName => `things/needle-${kind}`;

export class CoreBallNeedle extends Component<{ picture: Node }> {
  /** In degrees of the cushion. */
  set girth(girth: number) {
    this.given.picture.width = Math.max(12, girth * 5.25);
  }

  shiver(by: number): void {
    const { picture } = this.given;
    picture.stopTweens();
    wag(picture, by, 3, 0.03);
  }

  /** Tumbles down to the left or right, in front of all else. */
  fall(layer: Node): void {
    const { picture } = this.given;
    picture.stopTweens();
    picture.moveTo(layer, { keepPlace: true });
    picture.order = 1;
    const x = stage.random() < 0.5 ? -200 : 200;
    // For a moment one sees what it hit.
    picture
      .tween()
      .wait(0.1)
      .together(
        (part) => part.by(1.5, { x, angle: -360 }),
        (part) => part.by(1.5, { y: -1500 }, 'quadIn'),
      );
  }
}

/** Its node turns around the middle of the cushion. */
export function needle(task: Task, y: number): CoreBallNeedle {
  const picture = sprite(pictureOf(task), { y: -DEPTH, height: 170 });
  return new Node('needle', { y }, picture).attach(new CoreBallNeedle({ picture }));
}

/** Flashes up for a moment where two needles meet. */
export function clash(): Node {
  const polygon = Array.from({ length: 16 }, (_, i) =>
    turned({ x: 0, y: i % 2 ? 34 : 88 }, i * 22.5),
  );
  const star = drawing(
    { y: -DEPTH, order: 2, scale: 0.2 },
    { polygon, fill: colours.white, stroke: { color: 0xffd02a, width: 10 } },
  );
  star
    .tween()
    .to(0.12, { scaleX: 1, scaleY: 1, angle: 20 }, 'backOut')
    .to(0.2, { opacity: 0 })
    .call(() => star.destroy());
  return star;
}

/** Stands for one of the last needles. */
export const needleIcon = (task: Task): Node => sprite(pictureOf(task), { height: 62 });
