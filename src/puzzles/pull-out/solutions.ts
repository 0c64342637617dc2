import { LevelBase } from '../../shell/levels';
import { type Move, type Solution, startAgain } from '../../shell/solution';
import { type Node, plus } from '../../stage';
import { countTowers } from './countTowers';
import { COUNT_WIDTH, DESK, HUNT_WIDTH, type Piece, readPull, readTower } from './drawing';
import { huntTowers } from './huntTowers';

const piecesOf = (name: string): Piece[] =>
  countTowers[name]
    ? readTower(countTowers[name].drawing, COUNT_WIDTH)
    : readTower(huntTowers[name].drawing, HUNT_WIDTH);

/** Whoever pulls calmly here takes along what lies on the blocks: the tip shows swipes. */
const SWIFT = 'DragBlock_JOT_25';

/**
 * Blocks by their letters, each with the side to which it is pulled, one after the other; "a<&b>" takes
 * two at once.
 */
export function pulls(name: string, plan: string): Solution {
  const pieces = piecesOf(name);
  const seconds = name === SWIFT ? 0.25 : undefined;
  return plan.split(' ').flatMap((pull) => {
    const hands = pull.split('&').map((one) => readPull(pieces, one));
    const fingers = hands.map(({ piece, way }) => way.map((step) => plus(piece, step)));
    // A single block may have come down with its tower by then.
    const move = fingers.length > 1 ? { fingers } : { in: pull[0], draw: hands[0].way, seconds };
    return [move, { wait: 1.5 }];
  });
}

const ways: Record<string, string> = {
  Level_PIM_Block1: 'a< c> d< f>',
  DragBlock_PIM_1: 'a< e> b<',
  Level_PIM_Block2: 'a< c> d< f>',
  Level_PIM_Block5: 'b<',
  Level_PIM_Block6: 'a>',
  DragBlock_PIM_4: 'a< b< c<',
  // Its cradles tip over when one side is free for long.
  DragBlock_PIM_7: 'a<&c> d<&f>',
  DragBlock_PIM_2: 'a>2 b>',
  DragBlock_PIM_3: 'd< f> b>',
  DragBlock_PIM_5: 'a< b> c<',
  DragBlock_PIM_6: 'a< d> b< e> c<',
  DragBlock_PIM_8: 'a^1> c< d>',
  DragBlock_PIM_9: 'a< d>',
  DragBlock_PIM_10: 'b> a>',
  DragBlock_PIM_11: 'd> c>',
  DragBlock_PIM_12: 'a> b< c<',
  DragBlock_PIM_13: 'a>',
  DragBlock_PIM_14: 'd< b>',
  DragBlock_PIM_15: 'a>',
  DragBlock_PIM_16: 'b>',
  DragBlock_JOT_25: 'a< b> c< d> e<',
  DragBlock_JOT_26: 'a< b> c< d>',
  DragBlock_JOT_17: 'c> a<',
  DragBlock_JOT_18: 'a>2.4',
  DragBlock_JOT_19: 'a^2<6',
  DragBlock_JOT_20: 'b< a<',
  DragBlock_JOT_21: 'a< b>',
  DragBlock_JOT_22: 'a< c>',
  DragBlock_JOT_23: 'a>',
  DragBlock_JOT_24: 'a>2.4 b<',
  DragBlock_JOT_27: 'a<',
  DragBlock_JOT_28: 'a^5<1.8',
  DragBlock_JOT_29: 'a<',
  DragBlock_PIM_30: 'a< b> c< d> h< j> k< m> e<',
  DragBlock_PIM_31: 'a< c> b>',
};

/** Takes the ruler and swings it through what is on the desk. */
const swing: Move = {
  seconds: 0.25,
  draw: [
    { x: 240, y: -270 },
    { x: -330, y: -270 },
  ],
};

export const solutions: Record<string, Solution> = {
  Level_JOT_ChouJiMu: [swing],
  Level_JOT_ChouJiMu2: [swing, { wait: 3.5 }, swing],
  ...Object.fromEntries(Object.entries(ways).map(([name, plan]) => [name, pulls(name, plan)])),
};

/** What is still to be pulled. Where nothing is and nothing more will happen, only a new start helps. */
export function wayOn(level: Node): Solution | undefined {
  const game = level.getBelow(LevelBase);
  const name = game?.levelInfo.name ?? '';
  const plan = ways[name]?.split(' ');
  if (!plan) return undefined;
  const pieces = piecesOf(name);
  const isThere = (pull: string) => {
    const [piece, block] = [pieces.find(({ letter }) => letter === pull[0]), level.find(pull[0])];
    return piece && block && block.y > DESK && Math.abs(block.x - piece.x) < piece.cell;
  };
  const left = plan.map((pull) => pull.split('&').filter(isThere).join('&')).filter(Boolean);
  if (left.length > 0) return pulls(name, left.join(' '));
  return game?.isStuck ? startAgain : [];
}
