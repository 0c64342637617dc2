import { beckon, colours, pressable } from '../../framework/parts';
import { readGrid } from '../../kit/board';
import { clashMark, dot, type JoinEnd } from '../../kit/join';
import { PLAY_MIDDLE } from '../../kit/room';
import type { Solution } from '../../shell/solution';
import {
  cellPlace,
  click,
  distance,
  drawing,
  insidePolygon,
  Node,
  type Point,
  type Shape,
  sprite,
  turned,
} from '../../stage';
import { HoldLesson } from './HoldLesson';
import { KAV_CircuitConnection } from './KAV_CircuitConnection';
import type { DotsGiven, KAV_HuaXianLianDian } from './KAV_HuaXianLianDian';

/** Dots on a board, as their author describes them. Places are given as "column,row". */
export interface DotBoard {
  /** Each letter stands twice. */
  drawing: string;
  /** The board's corners; without them it is round. */
  outline?: string;
  /** Lines may leave it. */
  isOpen?: boolean;
  /** A way to win: the corners of each letter's line. */
  ways: { [letter: string]: string };
  /** A dot that can be moved, and where to. */
  moves?: readonly [from: string, to: string];
}

const PITCH = 95;
const RADIUS = 316;
const circle = Array.from({ length: 60 }, (_, i) => turned({ x: RADIUS, y: 0 }, i * 6));

const placesOf = (board: DotBoard, places = ''): Point[] =>
  places
    .split(' ')
    .filter(Boolean)
    .map((place) => {
      const [x, y] = place.split(',').map(Number);
      return cellPlace(x, y, { ...readGrid(board.drawing), width: PITCH });
    });

const outlineOf = (board: DotBoard): Point[] =>
  board.outline ? placesOf(board, board.outline) : circle;

function dotsOf(board: DotBoard): Omit<JoinEnd, 'node'>[] {
  const { signs, columns } = readGrid(board.drawing);
  return signs.flatMap((letter, cell) => {
    const [at] = placesOf(board, `${cell % columns},${Math.floor(cell / columns)}`);
    return /[a-e]/.test(letter) ? { letter, at } : [];
  });
}

/** A card on which everything lies. */
function card(polygon: Point[]): Node {
  const layer = (fill: number, width: number, shift?: Point): Shape => ({
    polygon,
    fill,
    shift,
    stroke: { color: fill, width },
  });
  return drawing(
    {},
    layer(colours.lavender, 34, { x: 0, y: -10 }),
    layer(0xffffff, 34),
    layer(0xfff6e2, 14),
  );
}

/** Four arrows: this one can be moved. */
const loose = (): Node =>
  beckon(
    drawing(
      {},
      ...[0, 90, 180, 270].map((angle) => ({
        polygon: [
          { x: -13, y: 52 },
          { x: 13, y: 52 },
          { x: 0, y: 68 },
        ].map((corner) => turned(corner, angle)),
        fill: 0x7f5cec,
      })),
    ),
  );

export function dotLevel(Level: typeof KAV_HuaXianLianDian, board: DotBoard): Node {
  const outline = outlineOf(board);
  const ends = dotsOf(board).map((end) => ({ ...end, node: dot(end.letter, end.at) }));
  const [held] = placesOf(board, board.moves?.[0]);
  const CanMoveNode = held && ends.find(({ at }) => distance(at, held) < 1);
  CanMoveNode?.node.append(loose());
  const drawn = drawing({ name: 'lines' });
  const warning = clashMark();
  const ring = drawing({ name: 'ring' });
  const phyStage = new Node(
    'GameArea',
    { y: PLAY_MIDDLE, width: 740, height: 880 },
    card(outline),
    drawn,
    ...ends.map(({ node }) => node),
    ring,
    warning,
  );
  if (CanMoveNode) {
    const { letter, at } = CanMoveNode;
    const shadow = Object.assign(dot(letter, at), { active: false, opacity: 150 });
    phyStage.append(shadow).add(HoldLesson, { at, ring, shadow });
  }
  const given: DotsGiven = {
    phyStage,
    ends,
    drawn,
    warning,
    CanMoveNode,
    ring,
    board,
    holds: (at) => insidePolygon(at, outline),
    OutIsFail: !board.isOpen,
  };
  return new Node('level', {}, phyStage).add(Level, given);
}

/** A board with a battery, a lamp and a switch. */
export function circuitLevel(board: DotBoard): Node {
  const outline = outlineOf(board);
  const ends = dotsOf(board).map((end) => ({ ...end, node: dot(end.letter, end.at) }));
  const drawn = drawing({ name: 'lines' });
  const lamp = sprite('things/bulb-off', { name: 'lamp', height: 150, y: 340 });
  const battery = sprite('things/battery', { name: 'battery', height: 110, x: -150, y: -350 });
  const switchNode = pressable(
    {
      name: 'switch',
      width: 190,
      height: 130,
      x: 130,
      y: -350,
      click: click(KAV_CircuitConnection, 'OnBtnSwichOn', '0'),
    },
    sprite('things/switch-off', { height: 110 }),
  );
  const phyStage = new Node(
    'GameArea',
    { y: PLAY_MIDDLE, width: 740, height: 880 },
    card(outline),
    drawn,
    ...ends.map(({ node }) => node),
    lamp,
    battery,
    switchNode,
  );
  return new Node('level', {}, phyStage).add(KAV_CircuitConnection, {
    phyStage,
    ends,
    drawn,
    lamp,
    battery,
    switches: [switchNode],
    holds: (at) => insidePolygon(at, outline),
  });
}

/** Holding still for a while, as far as a finger can. */
const held = (at: Point): Point[] =>
  Array.from({ length: 60 }, (_, i) => ({ x: at.x + (i % 2) * 10, y: at.y }));

/** How far it has got: where the dot is that can be moved, and which letters are joined. */
interface State {
  heldAt?: Point;
  joined?: readonly string[];
}

export function solutionOf(board: DotBoard, { heldAt, joined = [] }: State = {}): Solution {
  const dots = dotsOf(board).filter(({ letter }) => !joined.includes(letter));
  const [from, to] = placesOf(board, board.moves?.join(' '));
  const moved = (at: Point) => (from && distance(at, from) < 1 ? to : at);
  const lines = [...new Set(dots.map(({ letter }) => letter))].sort().map((letter) => {
    const [start, end] = dots.filter((one) => one.letter === letter);
    return [moved(start.at), ...placesOf(board, board.ways[letter]), moved(end.at)];
  });
  const now = heldAt ?? from;
  const mayMove = dots.some(({ at }) => from && distance(at, from) < 1);
  const drags =
    mayMove && distance(now, to) > 30
      ? [{ draw: [...held(now), to], seconds: 7, in: 'GameArea' }]
      : [];
  return [...drags, ...lines.map((draw) => ({ draw, in: 'GameArea' }))];
}
