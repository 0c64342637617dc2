import { actor } from '../../kit/actors';
import { drawing, Node, type Prefab, sprite, stage } from '../../stage';
import { Dialog1, Dialog2, Dialog3, Dialog4, Dialog5 } from './baits';
import { Level_PIM_DoNotMove } from './Level_PIM_DoNotMove';

const PATH = -150;
const GRASS = 0x9fdc6c;
const LIGHT = 0xade57b;

/** A path through the wood, past the ox's home. */
function wood(top: number): Node {
  const edge = (side: number) =>
    Array.from({ length: 25 }, (_, i) => {
      const y = (i / 24 - 0.5) * (stage.height + 20);
      return { x: PATH + side * 104 + 14 * Math.sin(y / 70 + side), y };
    });
  const polygon = [...edge(-1), ...edge(1).reverse()];
  const { width, height } = stage;
  const patch = (x: number, y: number, size: number) => ({
    box: { x: x - size, y: y - size / 3, width: 2 * size, height: (2 * size) / 3 },
    corner: size / 3,
    fill: LIGHT,
  });
  const tree = (x: number, y: number, height: number) =>
    sprite(x > 0 ? 'tricks/tree' : 'tricks/fir', { x, y, height });
  return new Node(
    'wood',
    {},
    drawing(
      {},
      { box: { x: -width / 2, y: -height / 2, width, height }, fill: GRASS },
      patch(230, 60, 130),
      patch(-280, 260, 110),
      patch(250, 380, 120),
      patch(-260, -60, 120),
      patch(200, -480, 170),
      patch(-240, -560, 150),
      { polygon, fill: 0xd9b06f, shift: { x: 0, y: -8 } },
      { polygon, fill: 0xf3d9a0 },
    ),
    tree(-330, top - 60, 230),
    tree(80, top - 10, 190),
    tree(300, top - 120, 270),
    tree(-335, top - 330, 250),
    sprite('things/bush', { x: -310, y: -170, height: 100 }),
    sprite('tricks/house', { x: PATH - 145, y: -290, height: 290 }),
  );
}

function forest(...dialogPage: Prefab[]): Node {
  const top = stage.height / 2 - 240;
  const ox = actor('cow', { x: PATH, y: top - 230, height: 230 });
  const hunter = actor('hunter', { x: 235, y: -330, height: 290 });
  const place = { x: 105, y: -140, scale: 0.6 };
  const bow = sprite('tricks/longbow-drawn', { ...place, anchorY: 0.6 });
  const arrow = sprite('tricks/longbow-arrow', { ...place, anchorY: 0.25 });
  const bushes = [140, 290].map((x) => sprite('things/bush', { x, y: -330, height: 140 }));
  const { width, height } = stage;
  const parts = [wood(top), ox, hunter, bow, arrow, ...bushes];
  return new Node('level', { width, height }, ...parts).add(Level_PIM_DoNotMove, {
    dialogPage,
    ox,
    bow,
    arrow,
    hunter,
  });
}

export const prefabs: Record<string, Prefab> = {
  Level_PIM_DoNotMove1: () => forest(Dialog3, Dialog2, Dialog4),
  Level_PIM_DoNotMove2: () => forest(Dialog5, Dialog2, Dialog1),
};
