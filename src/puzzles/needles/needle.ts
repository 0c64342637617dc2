import { Node, type NodeProps, type PictureName, sprite, stage } from '../../stage';
import type { Task } from './tasks';

/** From the middle of the cushion to the middle of a needle that sticks in it. */
export const DEPTH = 246;
/** Where a needle waits to be thrown, and where the next one comes from, seen from the cushion. */
export const READY = DEPTH - 530;
export const FAR = DEPTH - 1200;

const pictureOf = ({ kind }: Task): PictureName => `things/needle-${kind}`;

/** It turns around the middle of the cushion. It is as wide as its girth, but never too thin to see. */
export function needle(task: Task, props: NodeProps = {}): Node {
  const width = Math.max(15, task.girth * 5.3);
  const look = { name: 'picture', y: -DEPTH, width, height: 150 };
  return new Node('needle', props, sprite(pictureOf(task), look));
}

/** Stands for one of the last needles. */
export const needleIcon = (task: Task): Node => sprite(pictureOf(task), { height: 74 });

export function shiver(one: Node): void {
  const picture = one.child('picture');
  picture?.stopTweens();
  picture?.tween().to(0.03, { angle: 7 }).to(0.06, { angle: -7 }).to(0.03, { angle: 0 }).repeat(3);
}

/** Tumbles down to the left or right, in front of all else. */
export function fall(one: Node, layer: Node): void {
  const picture = one.child('picture');
  if (!picture) return;
  picture.moveTo(layer, { keepPlace: true });
  picture.order = 1;
  const x = stage.random() < 0.5 ? -200 : 200;
  picture.tween().together(
    (part) => part.by(1.5, { x, angle: -360 }),
    (part) => part.by(1.5, { y: -1500 }, 'quadIn'),
  );
}
