/*
 * Builds the scene of the crow level as one tree of nodes and hands it to `Level_PIM_Crow`. Small
 * helpers make the bottle, the stones and the puddle; `fable` joins them with the land, the sky
 * and the crow. The level component gets the very nodes that stand in the tree, so what it moves
 * is what is seen. The exported record holds the builder itself, and each call makes a fresh tree.
 */
import { drawing, Node, type Prefab, sprite, stage } from '../../stage';
import { crow } from './crow';
import { Fish } from './Fish';
import { Level_PIM_Crow } from './Level_PIM_Crow';
import { ground, nightMask, sky } from './land';

/** The inside of the bottle, seen from its middle. */
const inside = [
  [-68, -114],
  [68, -114],
  [68, 14],
  [54, 44],
  [26, 74],
  [26, 112],
  [-26, 112],
  [-26, 74],
  [-54, 44],
  [-68, 14],
].map(([x, y]) => ({ x, y }));

function bottle(): Node {
  // Larger than the inside, so that the clip gives it its shape: 80 against 68 to each side, and
  // down to 6 - 140 = -134 where the glass ends at -114. Moved up by more than 20, it would leave
  // a gap at the bottom.
  const water = drawing(
    { name: 'Water', y: 6, opacity: 140 },
    { box: { x: -80, y: -140, width: 160, height: 140 }, fill: 0x4db8f5 },
    { box: { x: -80, y: -8, width: 160, height: 8 }, fill: 0xb5e8ff },
  );
  const size = { width: 170, height: 264 };
  const hole = drawing({ ...size, clip: true }, { polygon: inside, fill: 0xffffff }).append(water);
  return new Node('bottle', { ...size, y: -218, order: 2 }, hole, sprite('crow/bottle'));
}

/** Small to the eye, but as large as a thumb. */
const stone = (x: number, y: number, angle: number): Node =>
  new Node(
    'stone',
    { x, y, width: 92, height: 92 },
    sprite('things/rock', { name: 'pebble', height: 66, angle }),
  );

function puddle(): Node {
  // Here x is the middle: a drop at -40 with a width of 170 runs from -125 to 45. The corner of 17
  // is half the height, which makes the ends round.
  const drop = (x: number, y: number, width: number) => ({
    box: { x: x - width / 2, y, width, height: 34 },
    corner: 17,
    fill: 0x5fc3f5,
  });
  return drawing(
    { name: 'liushui', x: -150, y: -350, opacity: 0 },
    drop(0, 0, 190),
    drop(-40, -16, 170),
    drop(70, 8, 120),
  );
}

function fable(): Node {
  const [land, air, mask] = [ground(), sky(), nightMask()];
  const sun = sprite('things/sun', { x: 240, y: 330, height: 150 });
  const moon = sprite('things/moon', { x: 60, y: 60, height: 130, opacity: 0, order: 5 });
  const tree = sprite('crow/tree', { x: -250, y: 58, height: 470 });
  const shuzhi = sprite('crow/twig', { x: -112, y: 150, height: 260, anchorY: 0.34 });
  const rock = sprite('things/rock', { name: 'rock', x: -250, y: -330, height: 170 });
  const stoneRoot = new Node(
    'stones',
    { order: 1 },
    stone(-80, -474, 0),
    stone(30, -460, 70),
    stone(140, -478, 160),
    stone(250, -462, 250),
  );
  const river = new Node(
    'river',
    { x: 30, y: -10, width: 300, height: 110 },
    sprite('things/fish', { height: 64 }).add(Fish),
  );
  const hero = crow({ x: 168, y: -310 });
  const pitcher = bottle();
  const liushui = puddle();
  const line = drawing({ order: 5 });
  const parts = [air, sun, moon, land, river, shuzhi, tree, liushui, rock, stoneRoot];
  // A high screen shows more of the sky, and of the meadow.
  return new Node(
    'level',
    { y: -0.15 * stage.extraHeight },
    ...parts,
    pitcher,
    hero,
    mask,
    line,
  ).add(Level_PIM_Crow, {
    crow: hero,
    bottle: pitcher,
    liushui,
    rock,
    stoneRoot,
    sky: air,
    ground: land,
    mask,
    moon,
    sun,
    tree,
    shuzhi,
    river,
    line,
  });
}

export const prefabs: Record<string, Prefab> = { Level_PIM_Crow: fable };
