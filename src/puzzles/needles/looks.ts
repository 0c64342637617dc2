import { colours } from '../../framework/parts';
import { drawing, Node, type NodeProps, type PictureName, sprite, stage, text } from '../../stage';
import type { Kind, Task } from './tasks';

/** From the middle of the cushion to the middle of a needle that sticks in it. */
export const DEPTH = 246;
/** To the middle of the needle that is ready. */
export const LAUNCH = 530;
const LENGTH = 150;
export const CUSHION = 185;

/** The cushion and its lower edge wear another colour with each kind of needle. */
export const dresses: Readonly<Record<Kind, { face: number; lip: number }>> = {
  pin: { face: 0x9a7bf2, lip: 0x5536b8 },
  spear: { face: 0xffb04d, lip: 0xc25a10 },
  javelin: { face: 0xff8fb0, lip: 0xb3325f },
  syringe: { face: 0xffd84a, lip: 0xcf8a12 },
};

/** What touches its neighbours is as wide as the girth says; needles that one can't see are none. */
const widthOf = (girth: number): number => Math.max(15, girth * 5.3);

const pictureOf = ({ kind }: Task): PictureName => `things/needle-${kind}`;

/** It turns around the middle of the cushion. */
export function needle(task: Task, props: NodeProps = {}): Node {
  const size = { width: widthOf(task.girth), height: LENGTH };
  return new Node(
    'needle',
    props,
    sprite(pictureOf(task), { name: 'picture', y: -DEPTH, ...size }),
  );
}

/** One of the last needles to go. */
export const needleIcon = (task: Task): Node => sprite(pictureOf(task), { height: 74 });

export function cushion() {
  const placed = text('0', { name: 'placed', size: 76, color: colours.ink });
  const badge = drawing(
    { name: 'NumbersCenter', order: 3 },
    { circle: { x: 0, y: -5 }, radius: 70, fill: colours.deepViolet, alpha: 0.5 },
    { circle: { x: 0, y: 0 }, radius: 70, fill: 0xfffdf6 },
  ).append(placed);
  const face = sprite('things/cushion', { name: 'face', order: 1 });
  // Its lower edge stays below while it turns.
  const lip = drawing(
    { name: 'lip' },
    { circle: { x: 0, y: -9 }, radius: CUSHION, fill: colours.white },
  );
  const wheel = new Node('wheel', {}, face);
  const gloss = drawing(
    { name: 'gloss', order: 2 },
    {
      arc: { x: 0, y: 0 },
      radius: CUSHION - 26,
      ...{ from: 112, to: 158, alpha: 0.5 },
      stroke: { color: colours.white, width: 16 },
    },
  );
  const rays = sprite('ui/rays', { name: 'rays', order: -1, active: false });
  const guest = sprite('things/hedgehog', { name: 'guest', order: 4, active: false, width: 250 });
  return { placed, badge, face, lip, wheel, gloss, rays, guest };
}

/** So large that wheel and launcher fill what the page leaves them. */
export function fitted(): NodeProps {
  const scale = Math.min(1.09, (964 + stage.extraHeight) / 940);
  return { y: -35 + 142 * scale, scale };
}
