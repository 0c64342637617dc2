import { type Background, background, colours } from '../../framework/parts';
import type { Who } from '../../kit/actors';
import { ground } from '../../kit/bodies';
import { Guide } from '../../kit/guide';
import { boxHolds, Node, Overlap, type Prefab, plus, text } from '../../stage';
import { Collider, TouchDrag } from '../../stage/physics';
import { block, LevelBlockItem } from './Block';
import { rulers } from './bottle';
import { type CountTower, countTowers } from './countTowers';
import { COUNT_WIDTH, DESK, HUNT_WIDTH, MIDDLE, type Piece, readPull, readTower } from './drawing';
import { guest } from './guests';
import { LevelBlock2, LevelBlock3, LevelBlockGoLong } from './hunts';
import { type HuntTower, huntTowers } from './huntTowers';
import { LevelBlock } from './LevelBlock';
import {
  cloud,
  marble,
  PENDULUM,
  pendulum,
  pivot,
  rope,
  scales,
  slab,
  slide,
  stone,
} from './things';
import { BlockLang, BlockLang4, SHEEP, WOLF, wolf } from './wolf';

/** Who stands there, by the letter for him. */
const guests: Readonly<Record<string, Who>> = {
  D: 'dog',
  S: 'sheep',
  P: 'pig',
  C: 'chick',
  R: 'rabbit',
  M: 'mouse',
  K: 'monkey',
};

/** A rope straight down, or from a cloud to the heavy marble. */
const ROPE = '|';
const CLOUD = '*';

/** What fingers can't pull. */
const things: Readonly<Record<string, (piece: Piece) => Node>> = {
  '#': stone,
  X: slab,
  Z: slab,
  O: marble,
  Q: pendulum,
  '\\': slide,
  '/': slide,
  '=': scales,
  '^': pivot,
  '~': cloud,
};

/** How much wider than its tower a desk is on each side. */
const LEDGE = 50;

/** What is pulled away below them hardly takes the wolf and his sheep along. */
const SLIPPERY = 0.05;

function somebody({ letter, x, y, height, cell }: Piece): Node {
  const feet = { x, y: y - height / 2 };
  if (letter === 'W') {
    const hunter = wolf(feet, 1.75 * cell);
    hunter.need(Collider).friction = SLIPPERY;
    return hunter;
  }
  const node = guest(guests[letter] ?? 'sheep', feet, 1.75 * cell);
  if (letter === 'D') node.name = 'Doge';
  if (letter === 'Y') {
    node.name = SHEEP;
    node.need(Collider).friction = SLIPPERY;
  }
  return node;
}

function hang({ letter, x, y, height, cell }: Piece, bodies: readonly Node[]): Node {
  const below = { x, y: y - height / 2 - 0.4 * cell };
  const load = bodies.find(({ box, name }) =>
    letter === ROPE ? boxHolds(box, below) : name === PENDULUM,
  );
  if (!load) throw new Error('nothing hangs on the rope');
  if (letter === CLOUD) return rope({ x, y }, load);
  return rope({ x, y: y + height / 2 }, load, { x: x - load.x, y: load.height / 2 });
}

interface Built {
  pieces: Piece[];
  blocks: Node;
  others: Node[];
  left: number;
  right: number;
}

function build(drawing: string, widest: number, isCounted: boolean): Built {
  const pieces = readTower(drawing, widest);
  const isBlock = ({ letter }: Piece) => /[a-z]/.test(letter);
  const isRope = ({ letter }: Piece) => letter === ROPE || letter === CLOUD;
  // It reaches beyond every screen, so that it hears all touches.
  const room = { width: 750, height: 2100, anchorX: 0, anchorY: 0.2 };
  const blocks = new Node(
    'blocks',
    room,
    ...pieces.filter(isBlock).map((piece) => block(piece, isCounted)),
  ).add(TouchDrag, { linger: 0.5, frequency: 6, strength: 15 });
  const others = pieces
    .filter((piece) => !isBlock(piece) && !isRope(piece))
    .map((piece) => (things[piece.letter] ?? somebody)(piece));
  const bodies = [...blocks.children, ...others];
  others.push(...pieces.filter(isRope).map((piece) => hang(piece, bodies)));
  return {
    pieces,
    blocks,
    others,
    left: Math.min(...pieces.map(({ x, width }) => x - width / 2)),
    right: Math.max(...pieces.map(({ x, width }) => x + width / 2)),
  };
}

/** The tower's place. Who stands on the desk itself is out, unless it `holdsAll`. */
function zone(left: number, right: number, holdsAll = false) {
  const [bottom, top] = [holdsAll ? DESK - 30 : DESK + 45, 2000];
  return {
    box: { width: right - left, height: top - bottom },
    at: { x: (left + right) / 2, y: (top + bottom) / 2 },
  };
}

const desk = (left: number, right: number): Node =>
  ground({ left: left - LEDGE, right: right + LEDGE, top: DESK, bottom: DESK - 120 });

const scenery = (place?: Background): Node[] =>
  place ? [new Node('scenery', { x: MIDDLE, y: 667 }, background(place))] : [];

const sign = (name: string, x: number): Node =>
  text('', {
    ...{ name, x, y: DESK - 66, size: 44 },
    ...{ color: colours.white, outline: { color: colours.violet, width: 9 } },
  });

/** A hand shows newcomers a pull. */
function guide(level: Node, pieces: readonly Piece[], hint: string): void {
  const { piece, way } = readPull(pieces, hint);
  level.add(Guide, { way: way.map((point) => plus(piece, point)) });
}

function countOut({ drawing, needNum, place, hint }: CountTower): Node {
  const { pieces, blocks, others, left, right } = build(drawing, COUNT_WIDTH, true);
  const timeLess = sign('TimeLess', MIDDLE + 140);
  const blockLess = sign('BlockLess', MIDDLE);
  const things = [...scenery(place), desk(left, right), blocks, ...others, blockLess, timeLess];
  const level = new Node('tower', {}, ...things)
    .add(Overlap, { shape: zone(left - 10, right + 10), tag: 9 })
    .add(LevelBlock, { blocks, needNum, timeLess, blockLess });
  if (hint) guide(level, pieces, hint);
  return level;
}

const levels = { LevelBlock2, LevelBlock3, LevelBlockGoLong };

function hunt({ drawing, level, place, isBouncy, isSteady, ...rules }: HuntTower): Node {
  const { blocks, others, left, right } = build(drawing, HUNT_WIDTH, false);
  const hunter = others.find(({ name }) => name === WOLF) ?? new Node('nobody');
  if (isBouncy) hunter.add(BlockLang4, { needNum: rules.needkillYang });
  else hunter.add(BlockLang);
  if (isSteady) for (const one of blocks.children) one.add(LevelBlockItem);
  return new Node('tower', {}, ...scenery(place), desk(left, right), blocks, ...others)
    .add(Overlap, { shape: zone(left - LEDGE, right + LEDGE, isBouncy), tag: 9 })
    .add(levels[level], { blocks, wolf: hunter, ...rules });
}

const each = <T>(towers: Record<string, T>, build: (tower: T) => Node): [string, Prefab][] =>
  Object.entries(towers).map(([name, tower]) => [name, () => build(tower)]);

export const prefabs: Record<string, Prefab> = Object.fromEntries([
  ...Object.entries(rulers),
  ...each(countTowers, countOut),
  ...each(huntTowers, hunt),
]);
