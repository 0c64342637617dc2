import { background } from '../../framework/parts';
import { face } from '../../kit/face';
import { fromEach } from '../../kit/fromEach';
import { movesLeft } from '../../kit/movesLeft';
import { freeRoom } from '../../kit/room';
import { boxAround, drawing, Node, type Prefab, sprite } from '../../stage';
import { Level_FoldPentacle } from './Level_FoldPentacle';
import { Level_JOT_match } from './Level_JOT_match';
import { Level_JOT_match2 } from './Level_JOT_match2';
import { type Gathering, gatherings, LENGTH, stars, sticks } from './riddles';
import type { Riddle } from './rules';

function stageFor(riddle: Riddle, pieces: readonly Node[], ghost: Node, below: readonly Node[]) {
  const { middle, height } = freeRoom();
  Object.assign(ghost, { name: 'ghost', active: false, opacity: 110 });
  const size = { width: 750, height: height - 100, y: middle + 28 };
  const matchNodes = new Node('matchNodes', size, ...below, ghost, ...pieces);
  const { left, moves } = movesLeft('还能移');
  return { moves, given: { riddle, matchNodes, pieces, ghost, left } };
}

const stick = (): Node => sprite('tricks/long-match', { height: LENGTH + 12 });

function stickRiddle(riddle: Riddle): Node {
  const pieces = riddle.start.split(' ').map((name) => Object.assign(stick(), { name }));
  const isCup = riddle === sticks.Level_JOT_match1;
  const pear = isCup
    ? new Node(
        'pear',
        { y: LENGTH * 0.5, width: 100, height: 130 },
        sprite('things/pear', { height: 150 }),
        face({ size: 36, look: 'calm', y: -22 }),
      )
    : undefined;
  const { moves, given } = stageFor(riddle, pieces, stick(), pear ? [pear] : []);
  if (isCup) given.matchNodes.scale = 1.25;
  return new Node('sticks', {}, background('wood'), moves, given.matchNodes).add(Level_JOT_match, {
    ...given,
    pear,
    reach: 100,
  });
}

function gathering(riddle: Gathering): Node {
  const { pitch, slots, piece, cheer, isRing } = riddle;
  const isBall = piece === 'things/basketball';
  const isWhole = piece === 'figures/chick' || piece === 'figures/sheep';
  const height = pitch * (isWhole ? 1.2 : 0.86);
  const picture = () => sprite(piece, { name: 'picture', height });
  const pieces = riddle.start.split(' ').map((name) => new Node(name, {}, picture()));
  const hollows = slots.map(({ x, y }) => ({ circle: { x, y }, radius: pitch * 0.3 }));
  const { x, y, width, height: high } = boxAround(slots);
  const room = pitch * 0.5 + 8;
  const ground = {
    box: { x: x - room, y: y - room, width: width + 2 * room, height: high + 2 * room },
    corner: 48,
  };
  const [lip, floor] = isBall ? [0xb9743f, 0xf0c98f] : [0x58ad4b, 0xa9df78];
  const holes = drawing(
    {},
    { ...ground, fill: lip, shift: { x: 0, y: -12 } },
    { ...ground, fill: floor },
    ...hollows.map((hole) => ({ ...hole, fill: 0xffffff, alpha: 0.45, shift: { x: 0, y: -4 } })),
    ...hollows.map((hole) => ({ ...hole, fill: isBall ? 0xb98a5c : 0x4fa34a, alpha: 0.3 })),
  );
  const { moves, given } = stageFor(riddle, pieces, picture(), [holes]);
  return new Node(
    'gathering',
    {},
    background(isBall ? 'wood' : 'meadow'),
    moves,
    given.matchNodes,
  ).add(Level_JOT_match2<object>, { ...given, cheer, isRing, reach: pitch * 0.6 });
}

const star = (): Node =>
  new Node('picture', {}, sprite('things/star', { height: 128 }), face({ size: 34, y: -2 }));

/** A cross that lacks one star. */
function starCross(): Node {
  const pieces = stars.start.split(' ').map((name) => new Node(name, {}, star()));
  const dots = stars.slots.map(({ x, y }) => ({ circle: { x, y }, radius: 15, fill: 0xc9b8ff }));
  const sky = drawing({ opacity: 90 }, ...dots);
  const { moves, given } = stageFor(stars, pieces, sprite('things/star', { height: 128 }), [sky]);
  const pill = sprite('ui/pill', { width: 330, height: 72 });
  const counts = Object.assign(given.left.node, { x: 0 });
  given.left.restyle({ size: 38 });
  const place = { y: moves.y };
  return new Node(
    'stars',
    {},
    background('night'),
    new Node('counts', place, pill, counts),
    given.matchNodes,
  ).add(Level_FoldPentacle, { ...given, reach: 84 });
}

export const prefabs: Record<string, Prefab> = {
  ...fromEach(sticks, (riddle: Riddle) => () => stickRiddle(riddle)),
  ...fromEach(gatherings, (riddle: Gathering) => () => gathering(riddle)),
  Level_REM_FoldPentacle: starCross,
};
