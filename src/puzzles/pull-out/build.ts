import type { Who } from '../../kit/actors';
import { boxHolds, Node } from '../../stage';
import { Collider, TouchDrag } from '../../stage/physics';
import { block } from './Block';
import { type Piece, readTower } from './drawing';
import { guest } from './guests';
import { rope } from './rope';
import {
  cloud,
  domino,
  marble,
  PENDULUM,
  pendulum,
  pivot,
  rocker,
  scales,
  slab,
  slide,
  stone,
} from './things';
import { SHEEP, WOLF, wolf } from './wolf';

// Small letters are blocks that fingers pull. The others:

/** Who must not fall. */
const guests: Readonly<Record<string, Who>> = {
  D: 'dog',
  S: 'sheep',
  P: 'pig',
  C: 'chick',
  R: 'rabbit',
  M: 'mouse',
};

/** The wolf, and the sheep for him. */
const hunted: Readonly<Record<string, (piece: Piece) => Node>> = {
  W: (piece) => slippery(wolf(feetOf(piece), tallIn(piece))),
  Y: (piece) => named(SHEEP, slippery(guest('sheep', feetOf(piece), tallIn(piece)))),
};

/** What fingers can't pull. */
const things: Readonly<Record<string, (piece: Piece) => Node>> = {
  '#': stone,
  X: slab,
  Z: slab,
  I: domino,
  O: marble,
  U: rocker,
  Q: pendulum,
  '\\': slide,
  '/': slide,
  '=': scales,
  '^': pivot,
  '~': cloud,
};

/** A rope straight down, or from a cloud to the heavy marble, else to the wolf. */
const ROPE = '|';
const CLOUD = '*';

const feetOf = ({ x, y, height }: Piece) => ({ x, y: y - height / 2 });
const tallIn = ({ cell }: Piece) => 1.75 * cell;
const named = (name: string, node: Node): Node => Object.assign(node, { name });

/** What is pulled away below him hardly takes him along. */
function slippery(node: Node): Node {
  node.need(Collider).friction = 0.05;
  return node;
}

function make(piece: Piece): Node {
  const { letter } = piece;
  const maker = hunted[letter] ?? things[letter];
  if (maker) return maker(piece);
  const who = guests[letter];
  if (!who) throw new Error(`nobody knows "${letter}"`);
  const node = guest(who, feetOf(piece), tallIn(piece));
  return who === 'dog' ? named('Doge', node) : node;
}

function hang({ letter, x, y, height, cell }: Piece, bodies: readonly Node[]): Node {
  const below = { x, y: y - height / 2 - 0.4 * cell };
  const named = (name: string) => bodies.find((body) => body.name === name);
  const load =
    letter === ROPE
      ? bodies.find(({ box }) => boxHolds(box, below))
      : (named(PENDULUM) ?? named(WOLF));
  if (!load) throw new Error('nothing hangs on the rope');
  if (letter === CLOUD) return rope({ x, y }, load);
  return rope({ x, y: y + height / 2 }, load, { x: x - load.x, y: load.height / 2 });
}

const isBlock = ({ letter }: Piece) => /[a-z]/.test(letter);
const isRope = ({ letter }: Piece) => letter === ROPE || letter === CLOUD;

/** How fingers hold blocks: softly, or so firmly that a quick one whips them out below a tower. */
const SOFT = { linger: 0.5, frequency: 6, strength: 15 };
const FIRM = { linger: 0.5, frequency: 12, strength: 80 };

/** A drawing come alive. */
export interface Tower {
  pieces: Piece[];
  /** All that fingers pull. */
  blocks: Node;
  others: Node[];
  wolf?: Node;
  left: number;
  right: number;
  top: number;
}

export function buildTower(
  drawing: string,
  widest: number,
  { isCounted = false, isFirm = false, smooth = '' } = {},
): Tower {
  const pieces = readTower(drawing, widest);
  // It reaches beyond every screen, so that it hears all touches.
  const room = { width: 750, height: 2100, anchorX: 0, anchorY: 0.2 };
  const blocks = new Node('blocks', room)
    .append(
      ...pieces
        .filter(isBlock)
        .map((piece) => block(piece, isCounted, smooth.includes(piece.letter))),
    )
    .add(TouchDrag, isFirm ? FIRM : SOFT);
  const others = pieces.filter((piece) => !isBlock(piece) && !isRope(piece)).map(make);
  const bodies = [...blocks.children, ...others];
  others.push(...pieces.filter(isRope).map((piece) => hang(piece, bodies)));
  return {
    pieces,
    blocks,
    others,
    wolf: others.find(({ name }) => name === WOLF),
    left: Math.min(...pieces.map(({ x, width }) => x - width / 2)),
    right: Math.max(...pieces.map(({ x, width }) => x + width / 2)),
    top: Math.max(...pieces.map(({ y, height }) => y + height / 2)),
  };
}
