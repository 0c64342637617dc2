import { background, colours } from '../../framework/parts';
import { freeRoom } from '../../kit/room';
import { drawing, Node, type Shape, sprite, stage, text, turned } from '../../stage';
import { Level_PIM_Sleep } from './Level_PIM_Sleep';

const SHEEP = 8;
const RADIUS = 272;
const HEAD = 290;
const SKIN = 0xffd3b0;
/** His eyes, from the middle of his head. */
const EYES = [-0.151, 0.147].map((x) => ({ x: x * HEAD, y: -0.17 * HEAD }));
const EYE = { width: 0.1 * HEAD, height: 0.165 * HEAD };

/** A head on a pillow, with lids that can sink. */
function sleepless() {
  const lids = EYES.map(({ x, y }) =>
    drawing(
      { x, y: y + EYE.height / 2, scaleY: 0 },
      {
        box: { x: -EYE.width / 2, y: -EYE.height, ...EYE },
        corner: 8,
        fill: SKIN,
      },
    ),
  );
  const closed = EYES.map(
    ({ x, y }): Shape => ({
      arc: { x, y: y + 6 },
      radius: 17,
      from: 200,
      to: 340,
      stroke: { color: 0x3a2d5c, width: 9 },
    }),
  );
  const closeEye = drawing({ name: 'closeEye', opacity: 0 }, ...closed);
  const zzz = sprite('things/sleep', { name: 'zzz', x: 120, height: 120, opacity: 0 });
  const pillow = drawing(
    {},
    { box: { x: -178, y: -126, width: 356, height: 226 }, corner: 74, fill: 0x9fb4ee },
    { box: { x: -178, y: -116, width: 356, height: 226 }, corner: 74, fill: 0xeaf0ff },
    { box: { x: -150, y: -96, width: 300, height: 186 }, corner: 60, fill: 0xffffff, alpha: 0.6 },
  );
  const blanket = drawing(
    {},
    { box: { x: -196, y: -196, width: 392, height: 96 }, corner: 44, fill: 0x3f7fd6 },
    { box: { x: -196, y: -188, width: 392, height: 92 }, corner: 44, fill: 0x7fb6ff },
    { box: { x: -196, y: -128, width: 392, height: 32 }, corner: 16, fill: 0xffffff },
  );
  const head = sprite('tricks/head-man', { width: HEAD });
  return { closeEye, lids, zzz, bed: [pillow, head, ...lids, closeEye, blanket] };
}

export function sheepRing(): Node {
  const { top, middle } = freeRoom();
  const y = middle - 40;
  const { bed, closeEye, lids, zzz } = sleepless();
  zzz.y = y + 130;
  const flock = Array.from({ length: SHEEP }, (_, i) => {
    const at = turned({ x: 0, y: RADIUS }, (i * 360) / SHEEP);
    return new Node('sheep', at, sprite('figures/sheep', { name: 'picture', height: 158 }));
  });
  const sheepRoot = new Node('ring', { y, width: 750, height: 820 }, ...flock);
  const counter = text('0:100', {
    y: top - 52,
    size: 74,
    color: colours.white,
    outline: { color: colours.violet, width: 15 },
  });
  const { height } = stage;
  const dark = drawing(
    { name: 'dark', opacity: 0 },
    { box: { x: -380, y: -height / 2, width: 760, height }, fill: colours.night },
  );
  return new Node(
    'level',
    {},
    background('night'),
    new Node('bed', { y }, ...bed),
    dark,
    sheepRoot,
    zzz,
    counter,
  ).add(Level_PIM_Sleep, { zzz, closeEye, sheepRoot, counter, lids, dark });
}
